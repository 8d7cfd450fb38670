import { currentUser } from '@/core/user/currentUser'
import type { Payment, PaymentSource } from '@/rfq'
import type { OtpCode } from '../FinanceApi'

/** What is sent, whichever way it is paid. */
export const paymentOf = (id: string, part = '') => ['payment', id, part].filter(Boolean).join(' ')

export const currencyOf = ({ currency }: Payment) => currency || 'USD'

/** For which payment the methods are wanted. */
export interface MethodQuery {
  payerCompanyId: string
  payeeCompanyId?: string
  platEntity: 'X800'
  bizMode: 'SELF_EMPLOYED' | 'UN_SELF_EMPLOYED'
  buType: PaymentSource
  amount: number
  txCurrency: string
  orderNo?: string
  txType: 'COLLECTION'
  txPath: 'PLATFORM_COLLECTION'
}

export const methodQuery = (payment: Payment): MethodQuery => ({
  payerCompanyId: currentUser.userInformation.companyId,
  payeeCompanyId: payment.ownerId,
  platEntity: 'X800',
  bizMode: payment.isByHRB ? 'SELF_EMPLOYED' : 'UN_SELF_EMPLOYED',
  buType: payment.source,
  amount: payment.feeAmount,
  txCurrency: currencyOf(payment),
  orderNo: payment.orderNo,
  txType: 'COLLECTION',
  txPath: 'PLATFORM_COLLECTION',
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
