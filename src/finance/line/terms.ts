import { translate } from '@/i18n/translate'

/** What the credit line offers everybody. */
export const creditTerms = () => [
  { value: '20,000', unit: translate('lang_currency_usd'), caption: translate('CD_credit_line_up') },
  { value: '30', unit: translate('CD_days'), caption: translate('CD_payment_terms_up') },
  { value: '0', unit: '%', caption: translate('CD_repayment_interest') },
]
