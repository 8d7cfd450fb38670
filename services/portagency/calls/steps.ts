/*
 * Lays down as data the moves a port call and each agency's account for it can make: who may act,
 * from which status, what is refused and what changes. An account goes from "O" through "A" and
 * "V" to "Z", or leaves "O" for "X" or "E". Alongside the status, `details.payment` tracks the
 * money, and later steps check it. For agencies without users, desk steps fill in generated
 * figures thirty seconds after the event they wait for. Steps change `details` in place, and some
 * also write to the call behind the account. Both tables are handed to `defineKind` at the end.
 */
import { Big } from 'big.js'
import { BizType } from '@/chat/ChatConstants'
import type { Completion } from '@/portagency/PortAgencyApi'
import type { AccountDetails, PortCall } from '@/portagency/records'
import { idAs, since, timeOf } from '../../market/deals'
import { defineKind, type Step } from '../../market/kinds'
import { usersOf } from '../../market/parties'
import { NOT_PAYABLE } from '../../market/payments'
import {
  type Account,
  type AgencyAccount,
  callBehind,
  estimateOf,
  finalOf,
  hasOffer,
  isOutdated,
  owedFor,
} from './records'
import { balanceOf, linesOf, prefundOf, toDollars } from './sums'
import { taskOf } from './task'
import { usualCosts } from './usualCosts'

/** For agencies without a user, the desk answers. */
const hasNobody = (account: AgencyAccount) => usersOf(account, 'seller').length === 0
/**
 * Infinity lies beyond any clock time, so a step whose condition fails does not come due.
 */
const byDeskAfter = (time: number, isDue: boolean) => (isDue ? time + 30_000 : Number.POSITIVE_INFINITY)

/**
 * The `bids` values here and in `accept` are keys of `accountSteps`: an edit goes with "changed",
 * an expiry with "expire", an acceptance with "lose". Rename them together.
 */
const callSteps: Record<string, Step<PortCall>> = {
  edit: {
    by: 'buyer',
    from: ['O'],
    bids: 'changed',
    // The form replaces the details and nothing is merged, so a field it leaves out is lost.
    change(call, form: PortCall) {
      call.details = form
    },
  },
  /** A vessel that has arrived needs no estimate any more. */
  expire: { from: ['O'], to: 'E', bids: 'expire', due: ({ details }) => details.eta },
}

const NO_COSTS = 'Please enter the costs'
const NO_OFFER = 'The supplier has not made an offer yet'
/**
 * One line above zero is enough. Missing amounts count as 0, so an account with no lines, or with
 * zeros throughout, is not priced.
 */
const isPriced = (details: Partial<AccountDetails>, amount: 'pdaUsd' | 'actUsd') =>
  linesOf(details).some((line) => (line[amount] ?? 0) > 0)

/** What became of it is not for the agency to say. */
const written = (account: AgencyAccount, form: AccountDetails): Account => {
  // Taken from the stored account and spread after the form, so a seller's form cannot overwrite
  // what was paid or how. Clearing `isToRevise` marks a requested revision as answered.
  const { payment, paid, paymentMethod, pdaAdminCharge, fdaAdminCharge } = account.details
  return { ...form, payment, paid, paymentMethod, pdaAdminCharge, fdaAdminCharge, isToRevise: undefined }
}

const estimate: Pick<Step<Account>, 'from' | 'refuse' | 'change'> = {
  from: ['O'],
  refuse: (_, form: Partial<AccountDetails>) => (isPriced(form, 'pdaUsd') ? undefined : NO_COSTS),
  change(account, form: AccountDetails) {
    account.details = written(account, form)
  },
}

const final: Pick<Step<Account>, 'to' | 'request' | 'refuse' | 'change'> = {
  to: 'V',
  request: 'V',
  refuse(account, form: Partial<AccountDetails>) {
    // "PPM" is set on acceptance when a prefund is due, and `pay` turns it into "PRP". Until then
    // no final account can be handed in.
    if (account.details.payment === 'PPM') return 'The buyer has not paid yet'
    return isPriced(form, 'actUsd') ? undefined : NO_COSTS
  },
  change(account, form: AccountDetails) {
    account.details = written(account, form)
  },
}

const bySettling: Pick<Step<Account>, 'by' | 'tells' | 'change'> = {
  by: 'desk',
  tells: { buyer: 'Timeline_New_Comment' },
  change(account) {
    account.details = exampleFinal(account)
  },
}

/** What one agency was asked for: its estimate while "O", its final account from "V" on. */
const accountSteps: Record<string, Step<Account>> = {
  changed: { from: ['O'], tells: { seller: 'RFQ_New_Private' } },
  offer: { ...estimate, by: 'seller', answers: ['changed'], tells: { buyer: 'Quotation_Sent' } },
  revise: {
    ...estimate,
    by: 'seller',
    answers: ['changed'],
    tells: { buyer: 'Quotation_Updated' },
    // Replaces the `refuse` that came with the spread, so the price check has to be called from
    // here. Without an earlier offer there is nothing to revise.
    refuse: (account, form) => (hasOffer(account) ? estimate.refuse?.(account, form) : NO_OFFER),
  },
  /** The desk estimates for agencies that nobody signs in for, and once more when the call has changed. */
  estimate: {
    by: 'desk',
    from: ['O'],
    tells: { buyer: 'Quotation_Sent' },
    // The wait runs from the last change of the call, or from the account's own start if there was
    // none. Once a current estimate exists the condition is false, so the desk does not estimate
    // again until the offer is outdated.
    due: (account) =>
      byDeskAfter(
        timeOf(account, 'changed') ?? since(account),
        (!hasOffer(account) || isOutdated(account)) && hasNobody(account),
      ),
    change(account) {
      account.details = exampleEstimate(account)
    },
  },
  accept: {
    by: 'buyer',
    from: ['O'],
    to: 'A',
    request: 'A',
    bids: 'lose',
    answers: ['offer', 'revise', 'estimate'],
    once: 'The buyer has already accepted an offer',
    tells: { seller: 'Quotation_Appointed' },
    // The buyer sends the amount they saw. If they saw 1,200 and the agency has since revised it
    // to 1,350, the acceptance is refused. Without an amount this check is skipped.
    refuse(account, { quotation }: { quotation?: number }) {
      if (!hasOffer(account)) return NO_OFFER
      const isOther = quotation !== undefined && quotation !== estimateOf(account)
      return isOther ? 'The supplier has changed this offer. Please check it again' : undefined
    },
    // Late changes from the buyer go to the call, not the account. The prefund then decides the
    // payment state: 1,000 at "80%" leaves 800 due and gives "PPM", while "0%" gives "PRP"
    // straight away. No share at all means the full total is due.
    change(account, { details = {} }: { details?: Partial<PortCall> }) {
      Object.assign(callBehind(account).details, details)
      const isDue = prefundOf(estimateOf(account), account.details.prefund) > 0
      Object.assign(account.details, { payment: isDue ? 'PPM' : 'PRP', paid: 0 })
    },
  },
  lose: { from: ['O'], to: 'X', tells: { seller: 'Quotation_Closed' } },
  expire: { from: ['O'], to: 'E' },
  pay: {
    by: 'buyer',
    from: ['A', 'Z'],
    tells: { seller: 'Timeline_New_Comment' },
    refuse: (account) => (owedFor(account) > 0 ? undefined : NOT_PAYABLE),
    // Adds what is owed now to what was paid before, with Big so that sums like 0.1 + 0.2 stay
    // exact. The admin charge is stored apart and not counted in `paid`. The second payment, in
    // "Z", appends its method after a comma, so the first one stays readable.
    change(account, { adminCharge, paymentMethod = '' }: { adminCharge?: number; paymentMethod?: string }) {
      const { details, status } = account
      const paid = new Big(details.paid ?? 0).plus(owedFor(account)).toNumber()
      if (status === 'A')
        Object.assign(details, { payment: 'PRP', paid, paymentMethod, pdaAdminCharge: adminCharge })
      else
        Object.assign(details, {
          payment: 'PCP',
          paid,
          fdaAdminCharge: adminCharge,
          paymentMethod: `${details.paymentMethod ?? ''},${paymentMethod}`,
        })
    },
  },
  deliver: {
    ...final,
    by: 'seller',
    from: ['A'],
    corrects: true,
    tells: { buyer: 'Timeline_New_Comment' },
  },
  redeliver: {
    ...final,
    by: 'seller',
    from: ['V'],
    answers: ['askRevise'],
    tells: { buyer: 'Timeline_New_Comment' },
  },
  /** And it sends their final accounts. */
  settle: {
    ...bySettling,
    from: ['A'],
    to: 'V',
    request: 'V',
    // If no prefund was asked there is no `pay` step, so the time falls back to 0 and the account
    // is due at once.
    due: (account) =>
      byDeskAfter(timeOf(account, 'pay') ?? 0, account.details.payment === 'PRP' && hasNobody(account)),
  },
  resettle: {
    ...bySettling,
    from: ['V'],
    // `exampleFinal` clears `isToRevise`, which ends this condition. One request therefore gets
    // one new account.
    due: (account) =>
      byDeskAfter(
        timeOf(account, 'askRevise') ?? 0,
        account.details.isToRevise === true && hasNobody(account),
      ),
  },
  askRevise: {
    by: 'buyer',
    from: ['V'],
    answers: ['deliver', 'redeliver', 'settle', 'resettle'],
    tells: { seller: 'Timeline_New_Comment' },
    // `isToRevise` stays set until a new final account or `complete` clears it.
    change: ({ details }) => void Object.assign(details, { isToRevise: true }),
  },
  complete: {
    by: 'buyer',
    from: ['V'],
    to: 'Z',
    request: 'Z',
    answers: ['deliver', 'redeliver', 'settle', 'resettle'],
    tells: { seller: 'Timeline_New_Comment' },
    // Same guard as in `accept`, against the final total: a buyer cannot complete on a figure that
    // has changed since they read it.
    refuse(account, { finalActualAmount }: { finalActualAmount?: number }) {
      const isOther = finalActualAmount !== undefined && finalActualAmount !== finalOf(account)
      return isOther ? 'The supplier has changed this offer. Please check it again' : undefined
    },
    // `finalActualAmount` is picked out so that it does not land in the call's details, and
    // `remarks` is renamed so that it does not overwrite the call's own remarks. With a final
    // total of 1,220 and 800 paid, 420 is open and the state is "PRP". Having paid the total or
    // more gives "PCP".
    change(account, { finalActualAmount, remarks: finalRemarks, ...contact }: Partial<Completion>) {
      const { details } = account
      Object.assign(callBehind(account).details, contact, { finalRemarks })
      details.isToRevise = undefined
      details.payment = balanceOf(finalOf(account), details.paid) > 0 ? 'PRP' : 'PCP'
    },
  },
  requestPayment: {
    by: 'seller',
    from: ['Z'],
    tells: { buyer: 'Timeline_New_Comment' },
    refuse: ({ details }) => (details.payment === 'PRP' ? undefined : 'The buyer has already paid'),
    change: ({ details }) => void Object.assign(details, { payment: 'PPC' }),
  },
}

/** What an agency answers when nobody types it. */
export const exampleEstimate = (account: AgencyAccount): AccountDetails => ({
  ...usualCosts(callBehind(account).details, account.seller?.companyId),
  prefund: '80%',
  remarks: 'Free pratique by e-mail, 12 hours before arrival.',
  contactName: 'Operations',
  contactEmail: 'ops@agency.example',
  contactNo: '65001020',
  contactNoCountry: '65',
  contactNoCode2d: 'SG',
})

/** Pilots waited, and the rest was as estimated. */
export function exampleFinal({ details }: AgencyAccount): Account & AccountDetails {
  // These defaults treat an account without a currency as dollars at a rate of 1, so the division
  // below leaves amounts unchanged.
  const { exchangeRate = 1, selectedCurrency = 'USD' } = details
  // Generic so that each job keeps its other fields, such as the bunker supplier. A job that is
  // absent stays absent.
  const actual = <Job extends { services: ReturnType<typeof linesOf> }>(job?: Job) =>
    job && {
      ...job,
      services: job.services.map((line) => {
        const more = /^pilotage/i.test(line.expenseItem) ? 220 : 0
        const actLocal = (line.pdaLocal ?? 0) + more
        // Only the raised line is converted again: 1,000 local plus 220 at a rate of 1.35 gives
        // 903.70 dollars. The others keep their estimated dollars, since converting there and back
        // can shift a cent.
        const actUsd = more ? toDollars(actLocal, exchangeRate) : line.pdaUsd
        return { ...line, actLocal, actUsd, reason: more ? 'The pilots had to wait an hour.' : undefined }
      }),
    }
  return {
    ...details,
    exchangeRate,
    selectedCurrency,
    isToRevise: undefined,
    cargoOperationsJobInfo: actual(details.cargoOperationsJobInfo),
    bunkeringOperationsJobInfo: actual(details.bunkeringOperationsJobInfo),
    husbandryJobInfo: actual(details.husbandryJobInfo),
    ata: Date.now() - 3 * 86_400_000,
    atd: Date.now() - 86_400_000,
    paConfirmDeliveryRemark: 'All went well.',
  }
}

export const calls = defineKind<PortCall>({
  steps: callSteps,
  // A form brings the whole call.
  examples: { edit: ({ details }) => ({ ...details, portStayHours: 96, remarks: 'Only on Sundays' }) },
  task: taskOf,
  card: ({ no, details }, say) => ({
    title: { text: `${say('lang_Port_Agency')} ${no}` },
    subTitle: { text: details.vesselName },
    content: [[say('lang_Port'), say(details.optPortName)]],
  }),
})

/**
 * Has to stay below `exampleEstimate`: the examples read that constant while the module loads,
 * whereas `accountSteps` reads it only when a step runs.
 */
export const accounts = defineKind<Account>({
  steps: accountSteps,
  examples: {
    offer: exampleEstimate,
    revise: exampleEstimate,
    deliver: exampleFinal,
    redeliver: exampleFinal,
  },
  hasQuotationId: true,
  // The chat about it is opened by the one, and made by the other.
  chat: (account) => ({
    bizType: BizType.PORT_AGENCY,
    withDesk: true,
    ids: { supplyId: idAs('supplyId', account), chatBizId: idAs('supplyId', account) },
  }),
  price: estimateOf,
  owed: owedFor,
  notice: () => undefined,
})
