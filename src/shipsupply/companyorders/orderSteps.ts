import { storedMethod } from '@/components/forms/payments'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import type { CompanyOrder, CompanyOrderStatus } from './records'

export type NextStep = 'price' | 'confirm' | 'pay' | 'handOver' | 'finish' | 'review'

interface Turn {
  step?: NextStep
  /** The key of what the reader waits for, where the other side goes on. */
  waits?: string
}

type Turns = Partial<Record<CompanyOrderStatus, Turn>>

const BUYER: Turns = {
  NW: { waits: 'SS_company_order_next' },
  PD: { step: 'confirm' },
  CMD: { step: 'pay' },
  PAING: { waits: 'SS_co_preparing' },
  PAD: { step: 'finish' },
  FIN: { step: 'review' },
}

const SELLER: Turns = {
  NW: { step: 'price' },
  PD: { waits: 'SS_co_wait_confirm' },
  CMD: { waits: 'SS_co_wait_payment' },
  PAING: { step: 'handOver' },
  PAD: { step: 'finish' },
}

/** Two of the terms of payment lead to a button here; by all others the two see to it themselves. */
const isPaidHere = ({ paymentMethod = '' }: CompanyOrder) => ['CASH', 'CREDIT'].includes(paymentMethod)

/** Supplies alone are brought: nobody brings a course or an insurance. */
export const isBrought = (role?: string) => !role || role === Role.ShipSupply

/** What the reader may do now, or waits for. */
export function turnOf(order: CompanyOrder, isBuyer: boolean, role?: string): Turn {
  const turn = (isBuyer ? BUYER : SELLER)[order.status] ?? {}
  if (turn.step === 'pay' && !isPaidHere(order)) return { waits: 'SS_co_pay_outside' }
  if (turn.step === 'review' && !order.allowableReview) return {}
  if (order.status === 'PAING' && !isBrought(role)) return { waits: 'SS_co_wait_payment' }
  return turn
}

/** "Apply credit line from supplier, 60 days", or the buyer's own words. */
export function paymentText({ paymentMethod, paymentDescription = '' }: CompanyOrder) {
  const method = storedMethod(paymentMethod)
  if (!method || method.otherInput) return paymentDescription
  const label = translate(method.labelKey)
  return method.numeric && paymentDescription
    ? `${label}, ${paymentDescription} ${translate('lang_days')}`
    : label
}
