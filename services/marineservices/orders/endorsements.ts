import type { Context } from 'hono'
import type { EndorsementFee, EndorsementPaper } from '@/marineservices/endorsement/records'
import {
  documentsData,
  documentsFor,
  endorsementTypes,
  FEE_CURRENCY,
  feesFor,
  ONLINE_PROCESSING_FEE,
  rankOf,
} from '@/marineservices/endorsement/tables'
import { textsIn } from '../../market/texts'
import type { Terms, Wanted } from './records'

export const endorsementService = { serviceId: '8001', serviceName: 'Crew Endorsement' }

const typesOf = ({ orderInfo: { endorsementTypeIds = [] } }: Wanted) =>
  endorsementTypes.filter(({ typeId }) => endorsementTypeIds.includes(typeId))

const pricesOf = (wanted: Wanted) =>
  feesFor(
    wanted.orderInfo.crewRankId,
    typesOf(wanted).map(({ typeId }) => typeId),
  )

export function endorsementTerms(wanted: Wanted): Terms {
  const subTotal = pricesOf(wanted).reduce((sum, price) => sum + price, 0)
  return {
    ...{ currency: FEE_CURRENCY, subTotal, onlineProcessingFee: ONLINE_PROCESSING_FEE },
    totalAmount: subTotal + ONLINE_PROCESSING_FEE,
    comments: 'The papers are complete. These are the fees of the consulate.',
  }
}

/** What it says of itself in the language of its reader. */
export function endorsementIn(c: Context, wanted: Wanted) {
  const say = textsIn(c.req.header('language'))
  const prices = pricesOf(wanted)
  const feeInfos: EndorsementFee[] = typesOf(wanted).map(({ type }, index) => ({
    ...{ feeName: say(type), currency: FEE_CURRENCY, feeAmount: prices[index] },
  }))
  const endorsementRequirements = wanted.endorsementRequirements?.map((paper) => {
    const kind = documentsData.find(({ id }) => id === paper.requirementId)
    return { ...paper, requirementTitle: kind && say(kind.title) }
  })
  return {
    feeInfos,
    endorsementRequirements,
    endorsementTypes: typesOf(wanted).map(({ type }) => ({ type: say(type) })),
  }
}

/** Why it cannot be taken. */
export function endorsementFault(wanted: Pick<Wanted, 'orderInfo'>, papers: readonly EndorsementPaper[]) {
  const { endorsementTypeIds = [], crewRankId } = wanted.orderInfo
  const { fees = {} } = rankOf(crewRankId) ?? {}
  if (!endorsementTypeIds.length || !endorsementTypeIds.every((id) => fees[id]))
    return 'This endorsement is not issued for this rank'
  const isThere = ({ id }: { id: string }) =>
    papers.some(({ requirementId, attachments }) => requirementId === id && attachments.length > 0)
  return documentsFor(endorsementTypeIds).every(isThere) ? undefined : 'A document is missing. Please add it'
}
