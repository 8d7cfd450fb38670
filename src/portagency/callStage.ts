import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { Standing } from './records'

type Page =
  | 'SOOfferListScreen'
  | 'PDADetailsScreen'
  | 'SOConfirmFDAScreen'
  | 'FDADetailsScreen'
  | 'PDASubmissionScreen'
  | 'FDASubmissionScreen'

interface Step {
  /** Of the button that leads there: a key. */
  title: string
  page: Page
  /** What can be done on the page of the account. */
  acts?: readonly ('accept' | 'pay' | 'askRevise' | 'confirm' | 'requestPayment')[]
}

const view = (page: Page, ...acts: NonNullable<Step['acts']>): Step => ({ title: 'view', page, acts })

export type Stage =
  | 'asked'
  | 'answered'
  | 'offered'
  | 'unpaid'
  | 'underWay'
  | 'final'
  | 'toRevise'
  | 'owed'
  | 'settled'
  | 'over'

/** What each side does next, and what a call waits for where its status does not say it. Cards, pages and chats go by it. */
const STAGES: Record<Stage, { waits?: string; owner: Step; agency?: Step }> = {
  asked: {
    owner: view('SOOfferListScreen'),
    agency: { title: 'lang_Make_Offer', page: 'PDASubmissionScreen' },
  },
  /** The owner has estimates to choose from. */
  answered: { owner: { title: 'PA_view_pda_here', page: 'SOOfferListScreen' } },
  /** One agency's estimate. */
  offered: {
    owner: view('PDADetailsScreen', 'accept'),
    agency: { title: 'lang_Revise_Offer', page: 'PDASubmissionScreen' },
  },
  /** Until the accepted estimate is paid, nothing is done for the vessel. */
  unpaid: {
    waits: 'PA_waitting_payment',
    owner: { title: 'PA_Pay_Now', page: 'PDADetailsScreen', acts: ['pay'] },
    agency: view('PDADetailsScreen'),
  },
  underWay: {
    owner: view('PDADetailsScreen'),
    agency: { title: 'PA_FDA_button_Title', page: 'FDASubmissionScreen' },
  },
  /** The final account waits for its owner. */
  final: {
    owner: { title: 'PA_check_FDA', page: 'SOConfirmFDAScreen', acts: ['askRevise', 'confirm'] },
    agency: view('FDADetailsScreen'),
  },
  toRevise: {
    waits: 'PA_revision_asked',
    owner: view('SOConfirmFDAScreen', 'confirm'),
    agency: { title: 'PA_Submit_Revised_FDA', page: 'FDASubmissionScreen' },
  },
  owed: {
    waits: 'PA_balance_due',
    owner: { title: 'PA_Pay_Now', page: 'FDADetailsScreen', acts: ['pay'] },
    agency: view('FDADetailsScreen', 'requestPayment'),
  },
  settled: { owner: view('FDADetailsScreen'), agency: view('FDADetailsScreen') },
  /** It has come to nothing. */
  over: { owner: view('PDADetailsScreen') },
}

export interface Staged extends Standing {
  /** In an owner's list. */
  quotationCount?: number
}

export function stageOf(call: Staged): Stage {
  const { status, paymentStatus, operationStatus, acceptedDttm, quotationId, quotationCount } = call
  switch (status) {
    case 'O':
      // It stays among the open ones until it is paid.
      if (acceptedDttm || paymentStatus === 'PPM') return 'unpaid'
      if (quotationId) return 'offered'
      return quotationCount ? 'answered' : 'asked'
    case 'A':
      return paymentStatus === 'PPM' ? 'unpaid' : 'underWay'
    case 'V':
      return operationStatus === 5 ? 'toRevise' : 'final'
    case 'Z':
      return paymentStatus === 'PRP' || paymentStatus === 'PPC' ? 'owed' : 'settled'
    default:
      return 'over'
  }
}

/** What the vessel has cost is there, and not only what was estimated. */
export const hasFinal = ({ status }: Pick<Standing, 'status'>) => status === 'V' || status === 'Z'

/** The key of a text. */
export const waitsFor = (call: Staged) =>
  STAGES[stageOf(call)].waits ?? (call.isOutdated ? 'PA_to_be_revised' : undefined)

function linkTo(page: Page, { rfqId, supplyId, quotationId }: Staged & { rfqId: string }): RouteLink {
  if (page === 'SOOfferListScreen') return [page, { rfqId }]
  if (page === 'PDASubmissionScreen') return [page, { rfqId, supplyId, quotationId }]
  return [page, { rfqId, quotationId: quotationId ?? '' }]
}

const nextIn = ({ acts = [], ...step }: Step, call: Staged & { rfqId: string }) => ({
  ...step,
  acts,
  link: linkTo(step.page, call),
})

export const ownersStep = (call: Staged & { rfqId: string }) => nextIn(STAGES[stageOf(call)].owner, call)

export function agencysStep(call: Staged & { rfqId: string }) {
  const { agency } = STAGES[stageOf(call)]
  return agency && nextIn(agency, call)
}
