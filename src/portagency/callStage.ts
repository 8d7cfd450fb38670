import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { CallPayment, Standing } from './records'

type Page = 'SOOfferListScreen' | 'PDADetailsScreen' | 'PDASubmissionScreen' | 'FDASubmissionScreen'

interface Step {
  /** Of the button that leads there: a key. */
  title: string
  page: Page
  /** What can be done on the page of the account. */
  acts?: readonly ('accept' | 'pay' | 'askRevise' | 'confirm' | 'requestPayment')[]
}

const view = (page: Page, ...acts: NonNullable<Step['acts']>): Step => ({ title: 'view', page, acts })

const payEstimate: Step = { title: 'PA_Pay_Now', page: 'PDADetailsScreen', acts: ['pay'] }
const sendFinal: Step = { title: 'PA_FDA_button_Title', page: 'FDASubmissionScreen' }

export type Stage =
  | 'asked'
  | 'answered'
  | 'offered'
  | 'unpaid'
  | 'unpaidUnderWay'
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
  /** Accepted, and still among the open ones: until it is paid, nothing is done for the vessel. */
  unpaid: { waits: 'PA_waitting_payment', owner: payEstimate, agency: view('PDADetailsScreen') },
  /** The agency looks after the vessel all the same. */
  unpaidUnderWay: { waits: 'PA_waitting_payment', owner: payEstimate, agency: sendFinal },
  underWay: { owner: view('PDADetailsScreen'), agency: sendFinal },
  /** The final account waits for its owner. */
  final: {
    owner: { title: 'PA_check_FDA', page: 'PDADetailsScreen', acts: ['askRevise', 'confirm'] },
    agency: view('PDADetailsScreen'),
  },
  toRevise: {
    waits: 'PA_revision_asked',
    owner: view('PDADetailsScreen', 'confirm'),
    agency: { title: 'PA_Submit_Revised_FDA', page: 'FDASubmissionScreen' },
  },
  owed: {
    waits: 'PA_balance_due',
    owner: { title: 'PA_Pay_Now', page: 'PDADetailsScreen', acts: ['pay'] },
    agency: view('PDADetailsScreen', 'requestPayment'),
  },
  settled: { owner: view('PDADetailsScreen'), agency: view('PDADetailsScreen') },
  /** It has come to nothing. */
  over: { owner: view('PDADetailsScreen') },
}

export interface Staged extends Standing {
  /** In an owner's list. */
  quotationCount?: number
}

/** The estimate at least. */
const PAID: readonly CallPayment[] = ['PRP', 'PPC', 'PCP']
/** In the end. */
const DUE: readonly CallPayment[] = ['PPM', 'PRP', 'PPC']

export function stageOf(call: Staged): Stage {
  // Where the status is left out, the payment may still tell.
  const { status = 'O', paymentStatus, operationStatus, acceptedDttm, quotationId, quotationCount } = call
  switch (status) {
    case 'O':
      // It may stay among the open ones until it is paid.
      if (paymentStatus && PAID.includes(paymentStatus)) return 'underWay'
      if (acceptedDttm || paymentStatus === 'PPM') return 'unpaid'
      if (quotationId) return 'offered'
      return quotationCount ? 'answered' : 'asked'
    case 'A':
      return paymentStatus === 'PPM' ? 'unpaidUnderWay' : 'underWay'
    case 'V':
      return Number(operationStatus) === 5 ? 'toRevise' : 'final'
    case 'Z':
      // Nobody may have paid the estimate either.
      return paymentStatus && DUE.includes(paymentStatus) ? 'owed' : 'settled'
    default:
      return 'over'
  }
}

const OPEN: readonly Stage[] = ['asked', 'answered', 'offered']

/** The owner has not decided yet. */
export const isOpen = (call: Staged) => OPEN.includes(stageOf(call))
export const isAccepted = (call?: Staged) => call !== undefined && !isOpen(call) && stageOf(call) !== 'over'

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

export function ownersStep(call: Staged & { rfqId: string }) {
  const { owner } = STAGES[stageOf(call)]
  // Where nothing says which account it is, the list of them does.
  return nextIn(call.quotationId ? owner : { ...owner, page: 'SOOfferListScreen' }, call)
}

export function agencysStep(call: Staged & { rfqId: string }) {
  const { agency } = STAGES[stageOf(call)]
  return agency && nextIn(agency, call)
}
