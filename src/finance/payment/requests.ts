import { currentUser } from '@/core/user/currentUser'
import type { Payment, PaymentSource } from '@/rfq'
import type { OtpCode } from '../FinanceApi'

/** What is sent, whichever way it is paid. */
export const paymentOf = (id: string, part = '') => ['payment', id, part].filter(Boolean).join(' ')

export const currencyOf = ({ currency }: Payment) => currency || 'USD'

/** Who takes the money. */
export const TradeModeConstants = {
  MERCHANT_COLLECTION: 'MERCHANT_COLLECTION',
  PLATFORM_COLLECTION: 'PLATFORM_COLLECTION',
} as const

export const PAYMENT_OR_COLLECTION = { PAYMENT: 'PAYMENT', COLLECTION: 'COLLECTION' } as const

/** Whether the platform itself sells. */
export const EmployedConstants = {
  SELF_EMPLOYED: 'SELF_EMPLOYED',
  UN_SELF_EMPLOYED: 'UN_SELF_EMPLOYED',
} as const

/** For which payment the methods are wanted. */
export interface MethodQuery {
  payerCompanyId: string
  payeeCompanyId?: string
  platEntity: 'X800'
  bizMode: keyof typeof EmployedConstants
  buType: PaymentSource
  amount: number
  txCurrency: string
  orderNo?: string
  txType: keyof typeof PAYMENT_OR_COLLECTION
  txPath: keyof typeof TradeModeConstants
}

export const methodQuery = (payment: Payment): MethodQuery => ({
  payerCompanyId: currentUser.userInformation.companyId,
  payeeCompanyId: payment.ownerId,
  platEntity: 'X800',
  bizMode: EmployedConstants[payment.isByHRB ? 'SELF_EMPLOYED' : 'UN_SELF_EMPLOYED'],
  buType: payment.source,
  amount: payment.feeAmount,
  txCurrency: currencyOf(payment),
  orderNo: payment.orderNo,
  txType: PAYMENT_OR_COLLECTION.COLLECTION,
  txPath: TradeModeConstants.PLATFORM_COLLECTION,
})

/** The same for all businesses. Payer, payee and sum come from the server's record: it refuses when these differ. */
export interface PayRequest extends Partial<OtpCode> {
  source: PaymentSource
  quotationId: string
  salesOrderId?: string
  orderNo?: string
  ownerId?: string
  paymentType: string
  feeAmount: number
  currency: string
  paymentDesc?: string
  isPDA?: boolean
  /** Addresses of the files that prove a transfer. */
  attachments: string[]
}

export function payRequest(payment: Payment, paymentType: string, attachments: string[]): PayRequest {
  const { source, quotationId, salesOrderId, orderNo, ownerId, feeAmount, paymentDesc, isPDA } = payment
  const paid = { source, quotationId, salesOrderId, orderNo, ownerId, feeAmount, paymentDesc, isPDA }
  return { ...paid, currency: currencyOf(payment), paymentType, attachments }
}
