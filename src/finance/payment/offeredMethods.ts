import { MyParseFloat } from '@/common/numbers'
import type { Payment } from '@/rfq'
import type { PaymentMethod } from './PaymentApi'
import type { PaymentType } from './PaymentType'
import { currencyOf } from './requests'

export interface OfferedMethod extends PaymentMethod {
  /** Proof that the money is on its way. */
  attachment: { hasAttachment: boolean; requireAttachment: boolean }
  /** The payer has to know the account. */
  accountInfoTips: boolean
}

const isOneOf = (codes: PaymentType[], alias: string) => (codes as string[]).includes(alias)

/** Paid by the buyer's own bank. */
const isTransfer = (alias: string) => isOneOf(['T_T'], alias)
const isCredit = (alias: string) => isOneOf(['CREDIT', 'SUPPLIER_CREDIT'], alias)

/** A buyer who has agreed to pay on delivery gets no credit line besides, and nobody else pays on delivery. */
function fitsTerm({ source, companyPaymentTerm: term }: Payment, alias: string) {
  if (source !== 'SS' || !term) return true
  return alias !== (term === 'COD' ? 'CREDIT' : 'COD')
}

/** What the payer can choose from, in the server's order. */
export function offeredMethods(payment: Payment, methods: PaymentMethod[]): OfferedMethod[] {
  const { source, isByHRB, feeAmount, grandTotalAmountUsd } = payment
  const isForeign = source === 'SS' && currencyOf(payment) !== 'USD'
  // Credit is kept in US dollars.
  const needed = isForeign ? (grandTotalAmountUsd ?? Number.POSITIVE_INFINITY) : feeAmount
  const isProofWaived = ['SS', 'MS'].includes(source) && isByHRB === 1
  return methods
    .filter(({ alias }) => fitsTerm(payment, alias))
    .map((method) => {
      const { alias, availableBalance, accountInfos } = method
      const hasAttachment = isTransfer(alias)
      return {
        ...method,
        status: isCredit(alias) ? MyParseFloat(availableBalance) >= needed : method.status,
        attachment: { hasAttachment, requireAttachment: hasAttachment && !isProofWaived },
        accountInfoTips: Boolean(accountInfos?.length) && isTransfer(alias),
      }
    })
}

export const canChoose = ({ alias, status, applyCredit }: OfferedMethod) =>
  status && (!isCredit(alias) || Boolean(applyCredit))
