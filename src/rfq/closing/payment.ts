import { MyParseFloat } from '@/common/numbers'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'

/** Codes of the businesses that have something paid. */
export type PaymentSource = 'BU' | 'SS' | 'PA' | 'MS' | 'CTM' | 'CW'

/** What is paid. A business may add fields of its own, for its way on. */
export interface HandOff {
  /** The quotation that was accepted; in ship supply the order. */
  quotationId: string
  /** In ship supply, where it differs from the order that is paid. */
  salesOrderId?: string
  /** In `currency`. */
  feeAmount: number
  /** US dollars without one. */
  currency?: string
  /** The company that is paid. */
  ownerId?: string
  /** The number of the request. */
  orderNo?: string
  /** The seller is the platform itself; with 1, some businesses ask for no proof of a transfer. */
  isByHRB?: number | boolean
  /** Ship supply: `feeAmount` in US dollars. */
  grandTotalAmountUsd?: number
  /** Ship supply: the term that the buyer's company has agreed, as a `PaymentType`. */
  companyPaymentTerm?: string
  /** "MS-DOWN" for the balance of an order that is partly paid. */
  paymentDesc?: string
  /** Port agency: the estimated costs, and not the final ones. */
  isPDA?: boolean
  /** Above the amounts. */
  title?: string
  /** What the page shows in place of `feeAmount`. */
  moneyList?: { title: string; value: number }[]
  /** Where a user goes who leaves without paying; else one screen back. */
  goBackCallBack?(): void
}

/** The parameters of the payment page. */
export interface Payment extends HandOff {
  source: PaymentSource
  /** For the button of the page that says it is paid. */
  afterPayment(page: ScreenNavigation): void
}

/** Says where a business goes on once something is paid, and answers what opens the payment page. */
export const paymentFor =
  <Paid extends HandOff>(source: PaymentSource, after: (page: ScreenNavigation, paid: Paid) => void) =>
  (navigation: Pick<ScreenNavigation, 'navigate'>, paid: Paid) =>
    navigation.navigate('BunkerPaymentSelectScreen', {
      ...paid,
      // Records of the other side may write amounts as text.
      feeAmount: MyParseFloat(paid.feeAmount),
      grandTotalAmountUsd: paid.grandTotalAmountUsd && MyParseFloat(paid.grandTotalAmountUsd),
      source,
      afterPayment: (page) => after(page, paid),
    })
