/*
 * Describes how a crewing enquiry and the bid on it move from one status to the next, and hands
 * both descriptions to `defineKind`. An offer or requote is checked by `refuseTerms` and written
 * into the bid by `setTerms`; both match the agency's rows to those of the enquiry by rank,
 * through `answersTo`. The enquiry falls due at `endOf` and then names `expire` for its bids too.
 */
import { pairUp } from '@/common/pairUp'
import type { ManningCrewRow, ManningRequest, ManningTerms } from '@/crewing/manning/records'
import { askForReview } from '../company/invitations'
import type { Deal } from '../market/deals'
import { defineKind, type Step } from '../market/kinds'
import { buyerOf } from '../market/parties'
import { DAY } from '../market/times'
import { crewOf, type Enquiry, enquiryOf, isAmount, totalsOf } from './terms'

const OPEN_FOR = 7 * DAY

/**
 * Without a history the time is 0, which puts `endOf` seven days after the epoch, long past.
 */
const sentAt = ({ history }: Deal) => history[0]?.time ?? 0
export const endOf = (enquiry: Deal) => sentAt(enquiry) + OPEN_FOR

/** Of the crew that the agency sends back, each rank as it was asked for. */
const answersTo = (enquiry: Enquiry, given: readonly ManningCrewRow[] = []) =>
  pairUp(enquiry.details.enquiryDetailList, given, (row, { rank }) => row.rank === rank)

function refuseTerms(bid: Deal, { enquiryDetailList, monthlyFee, otherServiceFeeList }: ManningTerms) {
  const crew = answersTo(enquiryOf(bid), enquiryDetailList)
  const fees = otherServiceFeeList.map(({ serviceFeeSalary }) => serviceFeeSalary)
  // A rank without an answer fails here, and so does an amount such as `-5` or `1e3`; `0` passes.
  const isPriced = crew.every((row) => row && isAmount(row.salary)) && [monthlyFee, ...fees].every(isAmount)
  return isPriced ? undefined : 'Please enter the price of your offer'
}

/** Of all that the form sends back, only what an agency may set counts. */
function setTerms(bid: Deal, { enquiryDetailList, monthlyFee, otherServiceFeeList }: ManningTerms) {
  const enquiry = enquiryOf(bid)
  const answers = answersTo(enquiry, enquiryDetailList)
  // The rows of the enquiry lead, so ranks that nobody asked for drop out and the order stays. A
  // rank without an answer keeps the values of its own row.
  const crew = enquiry.details.enquiryDetailList.map((row, index) => {
    const { num, salary, countryId, countryInfo, country_name, country_name_ch } = answers[index] ?? row
    return { ...row, num, salary, countryId, countryInfo, country_name, country_name_ch }
  })
  Object.assign(bid.details, { enquiryDetailList: crew, monthlyFee, otherServiceFeeList })
}

const offer: Pick<Step, 'by' | 'refuse' | 'change'> = { by: 'seller', refuse: refuseTerms, change: setTerms }

function inviteReview(bid: Deal) {
  const email = buyerOf(bid)?.email
  if (bid.seller?.companyId && email && !bid.isSample) askForReview(bid.seller.companyId, email)
}

const quotationSteps: Record<string, Step> = {
  offer: { ...offer, from: ['O'], to: 'Q', request: 'Q' },
  /** Also after the enquiry has run out: the two may come to terms in their chat. */
  requote: { ...offer, from: ['Q', 'E'] },
  accept: { by: 'buyer', from: ['Q'], to: 'Z', request: 'Z', answers: ['requote'], change: inviteReview },
  expire: { from: ['O', 'Q'], to: 'E' },
}

const terms = (bid: Deal): ManningTerms => ({
  enquiryDetailList: crewOf(enquiryOf(bid)),
  monthlyFee: 850,
  otherServiceFeeList: [{ serviceFeeName: 'Visas and medical checks', serviceFeeSalary: 2400 }],
})

/**
 * A quoted deal shows the same stage as an open one: Q gives O, while Z and E stay as they are.
 */
const stageOf = ({ status }: Deal) => (status === 'Q' ? 'O' : status)

export const enquiries = defineKind<ManningRequest>({
  steps: { expire: { from: ['O', 'Q'], to: 'E', bids: 'expire', due: endOf } },
  stage: stageOf,
})

export const quotations = defineKind<Partial<ManningTerms>>({
  steps: quotationSteps,
  examples: { offer: terms, requote: terms },
  stage: stageOf,
  // The crew itself comes later.
  meanwhile: { Z: 'The buyer has already accepted an offer' },
  // Without rows the price is 0. Two people at 1500 give 3000; `monthlyFee` and the other fees are
  // left out.
  price: ({ details }) => totalsOf(details.enquiryDetailList ?? []).totalMonthlySalary,
})
