import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { MyParseFloat } from '@/common/numbers'
import { paymentText } from '@/components/forms/payments'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { type Amount, money } from '@/kit/prices/money'
import type { DetailRow } from '@/kit/record/InfoRows'
import type { EnquiryForm, GradeLine } from '../records'

// Rows for `InfoRows`, on the cards of both sides and on their pages.

const strong = { color: AppColors.red, fontWeight: AppDimens.weight_600 } as const

const validity = (label: string, time?: number): DetailRow => ({
  leftText: translate(label),
  rightText: format(time, DISPLAY_TIME_V1),
  rightTextStyle: strong,
})

/** Until when suppliers may answer. */
export const makeEnquiryValidity = (time?: number) => validity('QuotationHeader_Enquiry_Validity', time)
/** Until when an offer holds. */
export const makeQuotionValidity = (time?: number) => validity('BU_Quotion_Validity', time)

/** Where it is delivered, to which vessel, and when that is there. */
export const makeDelivery = ({
  portName,
  optPortName = portName,
  vesselName,
  eta,
  etd,
}: Partial<EnquiryForm>): [port: DetailRow, vessel: DetailRow, stay: DetailRow] => [
  { leftText: translate('BU_selected_delivery_port'), rightText: optPortName },
  { leftText: translate('lang_VesselName'), rightText: vesselName },
  { leftText: translate('BU_ETA'), rightText: `${format(dayOf(eta))} - ${format(dayOf(etd))}` },
]

const payment = (rightText: string): DetailRow => ({ leftText: translate('BU_Payment_Method'), rightText })

/** How an order was paid; before that, how its buyer wants to pay, if the enquiry says so. */
export function makePayment(form: Partial<EnquiryForm> = {}, paidBy?: string) {
  const paid = getPayMethod(paidBy)
  if (paid !== '--') return payment(paid)
  const { paymentMethod: code, paymentMethodLabel: label } = form
  const { paymentMethodDesc: description, creditLineDays: lineDays } = form
  return code ? payment(paymentText({ code, label, description, lineDays })) : false
}

export const makeTotal = (amount: Amount, label = 'Total'): DetailRow => ({
  leftText: translate(label),
  rightText: MyParseFloat(amount) ? money(amount, 'USD') : '',
  rightTextStyle: strong,
})

/** "VLSFO, LSMGO" */
export const makeGradeList = (lines: readonly GradeLine[] = []): DetailRow => ({
  leftText: translate('BU_quoting_details_grad'),
  rightText: lines.map(({ grade }) => grade).join(', '),
})
