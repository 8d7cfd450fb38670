import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import type { PaymentWay } from './records'

export const PAYMENT_WAYS: readonly PaymentWay[] = ['cash', 'other']

export const paymentWord = (way: PaymentWay) =>
  way === 'other' ? getPayMethod('T_T') : translate('lang_cash_account')
