/*
 * Fills the records with sample orders of cash and of endorsements, so that each of three accounts
 * has them in many states. Each sample is begun in the past and then led through a list of steps
 * by playOn, which uses the same apply as real deals. Cash starts as a placed order, since its
 * price is fixed, while an endorsement starts as a request that has yet to be quoted. The lists of
 * steps decide both how many samples there are and how old each one is.
 */
import { marineOrderTypes } from '@/core/settings/codes'
import { fileAddress } from '../../files'
import { bidsOf, open } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY } from '../../market/times'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { KIND, placeOrder } from '.'
import { cashService, cashTerms } from './cash'
import { endorsementService } from './endorsements'
import { papersFor, usualFor } from './endorsementTable'
import type { Request, Wanted } from './records'
import { SAMPLE_STEP } from './steps'

/**
 * The order matters: the first sample of the first account is the one that sets the place from
 * which the numbers count.
 */
const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const
type Account = (typeof ACCOUNTS)[number]

const contactOf = (account: Account) => {
  const { name: contactPerson, email, phoneNumber: contactNo, phoneDialingCode } = userNamed(account)
  return {
    contactPerson,
    email,
    contactNo,
    contactNoCountry: phoneDialingCode,
    contactNoCode2d: 'SG',
    companyName: 'Northern Lantern Shipping Pte. Ltd.',
  }
}

/**
 * Spreading this copies only the outer object, so the samples start out with the same two arrays.
 * Replace them in a sample; do not change them in place.
 */
const nothing = { supplierInfos: [], attachments: [], paymentInfo: {} }

function cashWanted(account: Account, index: number): Wanted {
  const { portId, name: portName } = portAt('SGSIN')
  // With five lists in CASH, the index runs from 0 to 4 and takes the vessels at 3 to 7, the same
  // ones for each account.
  const { vessel_id, name_of_ship: vesselName, imo, mmsi } = vessels[index + 3] ?? {}
  return {
    ...nothing,
    type: marineOrderTypes.cash,
    serviceInfos: [cashService],
    contactInfo: contactOf(account),
    orderInfo: {
      portId,
      portName,
      vesselId: String(vessel_id ?? ''),
      vesselName,
      imo: String(imo),
      mmsi: String(mmsi),
      eta: Date.now() + (index + 2) * DAY,
      ctmLocation: index % 2 ? 'BERTH' : 'ANCHORAGE',
      vesselEmail: 'master@lantern.example',
    },
    // Whoever needs none leaves the agent out.
    localAgent: index
      ? {
          companyName: 'Straits Quay Agencies',
          contactPerson: 'Devi Raman',
          email: 'ops@straitsquay.example',
          contactNo: '61230045',
          contactNoCountry: '65',
        }
      : undefined,
  }
}

const SEAFARERS = [
  { crewName: 'Arjun Menon', crewRank: '1', isTanker: true, isIndian: true },
  { crewName: 'Olena Kravets', crewRank: '3', isTanker: false, isIndian: false },
  { crewName: 'Jomar Dizon', crewRank: '12', isTanker: true, isIndian: true },
  { crewName: 'Budi Santoso', crewRank: '15', isTanker: false, isIndian: false },
]

function endorsementWanted(account: Account, index: number): Wanted {
  // There are more samples than seafarers, so the index wraps round: sample 5 of 4 seafarers is
  // again the one at place 1.
  const seafarer = SEAFARERS[index % SEAFARERS.length] ?? SEAFARERS[0]
  if (!seafarer) throw new Error('There are no seafarers')
  // The types follow from the rank and the two flags, and the papers below follow from the types,
  // so a sample brings just the papers its request calls for.
  const endorsementTypeIds = usualFor(seafarer.crewRank, seafarer)
  return {
    ...nothing,
    type: marineOrderTypes.endorsement,
    serviceInfos: [endorsementService],
    contactInfo: contactOf(account),
    orderInfo: {
      crewName: seafarer.crewName,
      crewRankId: seafarer.crewRank,
      endorsementTypeIds,
      vesselType: seafarer.isTanker ? 1 : 0,
      indianOrFilipino: seafarer.isIndian ? 1 : 0,
      mailingAddress: '12 Beacon Road, #04-01, Singapore 079903',
      mailingType: 'Normal',
      billingSameToMailing: 1,
      billingAddress: '',
    },
    endorsementRequirements: papersFor(endorsementTypeIds).map((requirementId, place) => {
      const fileName = `Paper ${place + 1}, ${seafarer.crewName}.pdf`
      const file = { fileName, fileType: 'application/pdf', fileSize: 840 }
      return { requirementId, attachments: [{ ...file, filePath: fileAddress(`services/${fileName}`) }] }
    }),
  }
}

const done = ['pay', 'finish']
/**
 * Each list is one sample. The first has no steps and waits for its payment, since placeOrder has
 * already made the order.
 */
const CASH = [[], ['pay'], done, [...done, 'confirm'], ['lapse']]

const accepted = ['quote', 'accept', 'pay']
/**
 * Eight samples, from a request nobody has quoted to a confirmed order, then one that has expired
 * and one that leaves a balance. Their order fixes their numbers, so a new one belongs at the end
 * of the list.
 */
const ENDORSEMENTS = [
  ...[[], ['quote'], ['quote', 'accept'], accepted, [...accepted, 'finish']],
  ...[
    [...accepted, 'finish', 'confirm'],
    ['quote', 'expire'],
    [...accepted, 'corrected'],
  ],
]

/** With what a step of a sample comes. "corrected": the work is done, and has cost more. */
const FORMS: Record<string, { step?: string; form: object } | undefined> = {
  pay: { form: { paymentMethod: 'T_T' } },
  corrected: {
    step: 'finish',
    form: { extra: { serviceName: 'Amendment of a name', actualCost: 60 } },
  },
}

/**
 * The steps go one SAMPLE_STEP apart, the first of them one step after since. A sample with
 * exactly one step is not opened at the end, and so stays new to its buyer.
 */
function playOn(request: Request, steps: readonly string[], since: number) {
  for (const [index, name] of steps.entries()) {
    const { step = name, form = {} } = FORMS[name] ?? {}
    // A lapse is a step of the request itself. The others act on its first quotation, which must
    // exist before the first step, even before "quote".
    const deal = step === 'lapse' ? request : bidsOf(request)[0]
    if (!deal) throw new Error(`${request.no} cannot take ${step}`)
    apply(deal, step, form, since + (index + 1) * SAMPLE_STEP)
  }
  // Only the latest is news to whoever signs in.
  if (steps.length !== 1) open(request, 'buyer')
}

/** They count from a place of their own: what is added to others moves none of them. */
const [CASH_PLACE, ENDORSEMENT_PLACE] = [601, 651]

export function paperSamples() {
  // One step more than the list holds, so the last one falls a SAMPLE_STEP before now. With two
  // steps the sample begins three back, and they follow at two back and one back.
  const begun = (steps: readonly string[]) => Date.now() - (steps.length + 1) * SAMPLE_STEP
  const isFirst = (account: Account, index: number) => account === ACCOUNTS[0] && index === 0
  for (const account of ACCOUNTS)
    for (const [index, steps] of CASH.entries()) {
      // Only the very first sample names a place. The rest leave it undefined and are numbered on
      // from there.
      const sample = { time: begun(steps), place: isFirst(account, index) ? CASH_PLACE : undefined }
      const buyer = { userId: userNamed(account).id }
      playOn(placeOrder(buyer, cashWanted(account, index), cashTerms(), sample), steps, sample.time)
    }
  for (const account of ACCOUNTS)
    for (const [index, steps] of ENDORSEMENTS.entries()) {
      const place = isFirst(account, index) ? ENDORSEMENT_PLACE : undefined
      // An endorsement has to be quoted first, so it goes out as a request, to a single company.
      // That leaves no doubt whose quotation playOn moves.
      const request = sendRequest<Wanted>(
        {
          ...KIND,
          buyer: { userId: userNamed(account).id },
          companyIds: [companyNamed('Harborly')],
          details: endorsementWanted(account, index),
          isSample: true,
          place,
        },
        begun(steps),
      )
      playOn(request, steps, begun(steps))
    }
}
