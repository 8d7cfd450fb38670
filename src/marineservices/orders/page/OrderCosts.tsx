/*
 * Shows the money side of an order: its charges, its total and its invoices. Two price sections
 * read the same `paymentInfo`, one listing the charges row by row, the other putting the discount
 * into a disabled promotion row; `VesselService` picks one of them by the type of the order. The
 * invoice list reads `order.invoiceInfo` instead. Amounts are shown as they come with the order,
 * and none is added up or checked against the total here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import { PriceRows } from '@/kit/prices/PriceRows'
import { discountTitle, promotionTitle } from '../../prices'
import { PromotionSelectRow } from '../../request/PromotionSelectRow'
import { NewMSStatus } from '../statuses'
import type { OrderProps } from './parts'

/** What it costs, or has cost. Without a total, the page says so: nobody takes what has no price. */
export const OrderPrice = observer(function OrderPrice({ order }: OrderProps) {
  // An order without `paymentInfo` still gets its section: the empty object leaves each field
  // undefined, the optional rows fall away and the total row stays, with no amount.
  const { paymentInfo = {}, promotionType } = order.details
  const { totalAmount, subTotal, discount } = paymentInfo
  // Gives `false` for a missing amount and for 0 alike, so a charge of 0 has no row while one of
  // 120 does. The total is not built with this and therefore stays in the list whatever its value.
  const row = (label: string, amount?: number) => Boolean(amount) && { title: translate(label), amount }
  // Such a row carries `text` where the others carry an amount; without a method there is no row.
  const paidBy = (label: string, method?: string) =>
    method ? { title: translate(label), text: getPayMethod(method) } : undefined
  return (
    <Section title={translate('MS_order_price')} padded>
      <PriceRows
        currency={paymentInfo.currency}
        lines={[
          order.status === NewMSStatus.Unpaid && row('lang_Sub_Total', subTotal),
          row('MS_estimated_cost', paymentInfo.estimatedCost),
          row('MS_actual_cost', paymentInfo.actualCost),
          row('MS_pay_remaining_balance', paymentInfo.payRemainingBalance),
          row('MS_adminstrative_charge', paymentInfo.downCharge),
          row('MS_adminstrative_Final', paymentInfo.finalCharge),
          Boolean(discount) && {
            title: translate(discountTitle(promotionType)),
            amount: discount,
            look: 'off',
          },
          { title: translate('lang_Total_Amount'), amount: totalAmount, look: 'total' },
          paidBy('MS_Payment_Method_of_Down_Payment', paymentInfo.downPaymentMethod),
          paidBy('MS_Payment_Method_of_final_Payment', paymentInfo.finalPaymentMethod),
        ]}
      />
    </Section>
  )
})

/** Of the first generation: its buyer has chosen a promotion. */
export const FirstOrderPrice = observer(function FirstOrderPrice({ order }: OrderProps) {
  const { paymentInfo = {}, promotionType } = order.details
  const { totalAmount, subTotal, discount, currency } = paymentInfo
  // May be undefined, and then the row below has no name. A missing discount is shown as an amount
  // of 0 behind the minus sign, since the row itself is always drawn.
  const promotion = promotionTitle(promotionType)
  return (
    <Section title={translate('MS_order_price')} padded>
      <PriceRows currency={currency} lines={[{ title: translate('lang_Sub_Total'), amount: subTotal }]} />
      <PromotionSelectRow
        disabled
        label={translate('MS_promotion')}
        name={promotion && translate(promotion)}
        promotion={`- ${money(discount ?? 0, currency)}`}
        labelStyle={textNormalGrey}
        style={styles.promotion}
      />
      <PriceRows
        currency={currency}
        lines={[{ title: translate('lang_Total_Amount'), amount: totalAmount, look: 'total' }]}
      />
    </Section>
  )
})

/** A press opens one, and the phone keeps it from there. */
export const InvoiceDownloadList = observer(function InvoiceDownloadList({ order }: OrderProps) {
  const { proformaInvoiceUrl, taxInvoiceUrl } = order.invoiceInfo ?? {}
  // Only the address comes with the order, so the name and the PDF type are added here for the
  // list view. An entry without an address is dropped: with a tax invoice alone, one document is
  // left.
  const documents = [
    { name: translate('MS_proforma_invoice'), documentUrl: proformaInvoiceUrl },
    { name: translate('MS_tax_invoice'), documentUrl: taxInvoiceUrl },
  ]
    .filter(({ documentUrl }) => documentUrl)
    .map((invoice) => ({ ...invoice, type: 'application/pdf' }))
  // Leaves before the section is drawn, so that no heading stands over an empty list.
  if (!documents.length) return null
  return (
    <Section title={translate('Invoice')} padded>
      <DocumentListView store={{ documents }} preview />
    </Section>
  )
})

const styles = StyleSheet.create({
  // As the rows around it.
  promotion: { minHeight: 0, paddingHorizontal: 0, paddingVertical: AppDimens.space_4, borderBottomWidth: 0 },
})
