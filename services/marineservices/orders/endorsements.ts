/*
 * Prices an application for endorsements, describes it in the reader's language and checks whether
 * it can be taken. All three go through endorsementsIn, so the fees shown, the total and the check
 * rest on the same rows of the table.
 */
import type { Context } from 'hono'
import type { EndorsementFee, EndorsementPaper } from '@/marineservices/endorsement/records'
import { textsIn } from '../../market/texts'
import {
  endorsementsFor,
  FEE_CURRENCY,
  papersFor,
  paperTitle,
  processingFee,
  rankName,
} from './endorsementTable'
import type { Terms, Wanted } from './records'

export const endorsementService = { serviceId: '8001', serviceName: 'Crew Endorsement' }

const endorsementsIn = ({ orderInfo: { crewRankId, endorsementTypeIds = [] } }: Pick<Wanted, 'orderInfo'>) =>
  endorsementsFor(crewRankId, endorsementTypeIds)

/**
 * Fees of 100 and 50 give a subTotal of 150 and a totalAmount of 150 plus processingFee, which is
 * added once however many endorsements are wanted.
 */
export function endorsementTerms(wanted: Wanted): Terms {
  const subTotal = endorsementsIn(wanted).reduce((sum, { fee }) => sum + fee, 0)
  return {
    currency: FEE_CURRENCY,
    subTotal,
    onlineProcessingFee: processingFee,
    totalAmount: subTotal + processingFee,
    comments: 'The papers are complete. These are the fees of the consulate.',
  }
}

/** What it says of itself in the language of its reader. */
export function endorsementIn(c: Context, wanted: Wanted) {
  const say = textsIn(c.req.header('language'))
  const wished = endorsementsIn(wanted)
  const feeInfos: EndorsementFee[] = wished.map(({ name, fee }) => ({
    feeName: say(name),
    currency: FEE_CURRENCY,
    feeAmount: fee,
  }))
  // The titles are added to copies, so the stored papers keep only their ids. A paper that the
  // table does not know gets an undefined title.
  const endorsementRequirements = wanted.endorsementRequirements?.map((paper) => {
    const title = paperTitle(paper.requirementId)
    return { ...paper, requirementTitle: title && say(title) }
  })
  const endorsementTypes = wished.map(({ name }) => ({ type: say(name) }))
  return { feeInfos, endorsementRequirements, endorsementTypes }
}

/** Why it cannot be taken. */
export function endorsementFault(wanted: Pick<Wanted, 'orderInfo'>, papers: readonly EndorsementPaper[]) {
  const { endorsementTypeIds = [], crewRankId } = wanted.orderInfo
  const wished = endorsementsIn(wanted)
  // Fewer rows than ids means that an id is unknown or was sent twice. An endorsement unusual for
  // the rank still passes, because the table prices it at the highest fee rather than dropping it.
  if (!wished.length || wished.length < endorsementTypeIds.length || !rankName(crewRankId))
    return 'This endorsement is not issued for this rank'
  // A paper that is listed but has no attachments counts as missing.
  const isThere = (id: string) =>
    papers.some(({ requirementId, attachments }) => requirementId === id && attachments.length > 0)
  return papersFor(endorsementTypeIds).every(isThere) ? undefined : 'A document is missing. Please add it'
}
