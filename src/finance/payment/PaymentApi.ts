import { send, silent, withIds, withUser } from '@/core/api/calls'
import type { Call } from '@/core/request/serverApi'
import type { Operation } from '@/core/settings/operations'
import type { Payment, PaymentSource } from '@/rfq'
import { paths } from '../endpoints'
import type { PaymentInfo } from '../FinanceApi'
import type { MethodQuery, PayRequest } from './requests'

/** One way to pay, as offered to this payer for this amount. */
export interface PaymentMethod {
  id: string | number
  /** A `PaymentType`, or a newer code. */
  alias: string
  toolName: string
  /** It can be chosen now. */
  status: boolean
  description?: string
  /** Of the two kinds of credit. */
  availableBalance?: number
  creditCurrency?: string
  /** The payer has this credit. */
  applyCredit?: boolean
  /** The account that a transfer goes to. */
  accountInfos?: { name: string; content: string }[]
  /** What the provider charges, as a share of the amount. */
  rate?: number
}

interface PaidOrder {
  orderId: string
  /** The order at the payment provider, where the payment goes on. */
  thirdPayOrderId?: string
}

const PAY: Record<PaymentSource, Operation<'POST'>> = {
  BU: paths.payQuotaion,
  SS: paths.payQuotaion,
  PA: paths.payQuotaion,
  MS: paths.payMsQuotation,
  CTM: paths.payMsQuotation,
  CW: paths.payCWQuotation,
}

const BEGIN_AT_PROVIDER = { ...PAY, BU: paths.paypalCreateOrder, PA: paths.paypalCreateOrder }

/** Whoever pays says what came of it. */
const paying = { errors: false }

/** What the payment page asks of the servers, for all businesses. */
export const PaymentApi = {
  paymentMethodStrategy: (query: MethodQuery) =>
    send<PaymentMethod[]>(paths.paymentMethodStrategy, query, silent),

  /** What the server says of something that is to be paid. Ship supply pays orders, and the others quotations. */
  record: ({ source, quotationId: id }: Payment, call: Call = paying) =>
    source === 'SS'
      ? withUser((userId) => send<PaymentInfo>(withIds(paths.orderPayment, id, userId), call))
      : send<PaymentInfo>(withIds(paths.rfqPayment, id), call),

  pay: (request: PayRequest) => send<PaidOrder>(PAY[request.source], request, paying),

  /** Nothing is paid yet: that happens on the provider's page, and counts from `paypalConfirm` on. */
  beginAtProvider: (request: PayRequest) =>
    send<PaidOrder>(BEGIN_AT_PROVIDER[request.source], request, paying),
}
