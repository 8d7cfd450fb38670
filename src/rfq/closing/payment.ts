import type { ScreenNavigation } from '@/core/navigation/NavigationService'

/** Codes of the businesses that have something paid. */
export type PaymentSource = 'BU' | 'SS' | 'PA' | 'MS' | 'CTM' | 'CW'

/** What is paid. */
export interface HandOff {
  quotationId: string
  feeAmount: number
  currency?: string
  /** The company that is paid. */
  ownerId?: string
  orderNo?: string
  /** What only some businesses have, also for the way back. */
  [more: string]: unknown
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
      source,
      afterPayment: (page) => after(page, paid),
    })
