import type { AccountDetails, CallPayment, CallStatus, PortCall } from '@/portagency/records'
import { bidsOf, type Deal, requestOf } from '../../market/deals'
import { balanceOf, prefundOf, totalOf } from './sums'

/** What one agency asks, and what became of it. Without a currency it has not answered yet. */
export interface Account extends Partial<AccountDetails> {
  payment?: CallPayment
  /** In US dollars: before the call, and all that the owner has paid. */
  paid?: number
  /** How, as the payment page names it: before the call, and after it. */
  paymentMethod?: string
  pdaAdminCharge?: number
  fdaAdminCharge?: number
  /** The owner has asked for another final account. */
  isToRevise?: boolean
}

export type Call = Deal<PortCall>
export type AgencyAccount = Deal<Account>

export const callBehind = (account: Deal) => requestOf<PortCall>(account) as Call
export const accountsFor = (call: Deal) => bidsOf<Account>(call)

export const hasOffer = ({ details }: AgencyAccount) => details.selectedCurrency !== undefined

/** The owner has changed the call since the agency estimated it. */
export function isOutdated(account: AgencyAccount) {
  const last = account.history.at(-1)
  return account.status === 'O' && hasOffer(account) && last?.step === 'changed'
}

/** The one that the owner has accepted. */
export const acceptedFor = (call: Deal) => accountsFor(call).find(({ status }) => 'AVZ'.includes(status))

export const estimateOf = ({ details }: AgencyAccount) => totalOf(details, 'pdaUsd')
export const finalOf = ({ details }: AgencyAccount) => totalOf(details, 'actUsd')

/** What the owner has to pay now, in US dollars. */
export function owedFor(account: AgencyAccount) {
  const { payment, prefund, paid } = account.details
  if (account.status === 'A' && payment === 'PPM') return prefundOf(estimateOf(account), prefund)
  const isOpen = account.status === 'Z' && (payment === 'PRP' || payment === 'PPC')
  return isOpen ? balanceOf(finalOf(account), paid) : 0
}

export const statusOf = ({ status }: Deal) => status as CallStatus
