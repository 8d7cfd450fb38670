import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DATE_V4, DISPLAY_TIME_V2, format } from '@/common/dates'
import { TextButton } from '@/components/buttons/TextButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { Steps } from '@/kit/record/Steps'
import { type EnquiryStatus, getStatuData } from '../common/supplyStatus'
import { orderWords } from '../orders/orderStatus'
import { Written } from '../requests/EnquiryParts'
import type { Match } from './Match'
import { stepOf } from './matchSteps'
import type { MatchRecord } from './records'

interface Matched {
  match: MatchRecord
}

const STEPS = ['SS_send_enquiry', 'SS_AcceptOffer', 'SS_cartdetails_button_confirmorder']

/** What the buyer should know there. */
const TIPS: { [Status in EnquiryStatus]?: string } = {
  Pending_Quotation: 'SS_receive_quotation_within_24_hours',
  Received_Quotation: 'SS_Offer_tips',
  Quotation_Accepted: 'SS_payment_tips',
  Pending_Payment: 'SS_payment_tips',
}

/** How far it has come up to the payment. */
export const MatchProgress = observer(function MatchProgress({ match }: Matched) {
  const { status } = match
  const { step } = getStatuData(status) ?? {}
  // Once paying on delivery is asked for, there is nothing to pay yet.
  const tip = (status === 'Pending_Quotation' || stepOf(match)) && TIPS[status]
  if (!step) return null
  return (
    <Section padded>
      <Steps steps={STEPS.map((title, index) => ({ title: translate(title), isReached: index < step }))} />
      {tip && <Text style={styles.tip}>{translate(tip)}</Text>}
    </Section>
  )
})

/** The buyer confirms the order under a reference of his own. */
export const PurchaseForm = observer(function PurchaseForm({ store }: { store: Match }) {
  return (
    <Section title={translate('SS_Purchase_Order')}>
      <FieldRow
        layout="above"
        frame="line"
        label={translate('SS_Your_Reference')}
        placeholder={translate('SS_Your_Reference_tip')}
        input={{ value: store.po, onChangeText: store.setPo, maxLength: 50 }}
      />
      <RemarksBox
        title={translate('lang_remarks')}
        maxLength={100}
        value={store.remarks}
        onChangeText={store.setRemarks}
      />
    </Section>
  )
})

/** The purchase order as it was confirmed. */
export const PurchaseFacts = observer(function PurchaseFacts({ match: { order, purchase } }: Matched) {
  if (!order || !purchase) return null
  return (
    <Section title={translate('SS_Purchase_Order')} padded>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SS_PO_ID'), rightText: order.orderNo },
          {
            leftText: translate('SS_order_detail_Order_Time'),
            rightText: format(order.createTime, DISPLAY_DATE_V4),
          },
          purchase.po && { leftText: translate('SS_Your_Reference'), rightText: purchase.po },
          purchase.remarks && { leftText: translate('lang_remarks'), rightText: purchase.remarks },
        ]}
      />
    </Section>
  )
})

/** The way to all other accounts and methods. */
export const PayOtherwise = observer(function PayOtherwise({ onPress }: { onPress: () => void }) {
  return (
    <TextButton
      buttonText={translate('lang_Pay_from_other_holder')}
      color={AppColors.baseColor}
      onPress={onPress}
    />
  )
})

/** How it was paid, and whether the money has come. */
export const PaymentFacts = observer(function PaymentFacts({ match: { order } }: Matched) {
  if (!order?.paymentMethod) return null
  const { status, paymentMethod, orderPayTime, shipment } = order
  return (
    <Section title={translate('lang_Timeline_Payment')} padded>
      <InfoRows
        hiddenColon
        rows={[
          !shipment && {
            leftText: translate('lang_Status'),
            rightText: translate(orderWords(status)?.name ?? ''),
          },
          {
            leftText: translate('lang_cart_shoppingCart_step_pay'),
            rightText: getPayMethod(paymentMethod),
          },
          orderPayTime && {
            leftText: translate('SS_order_detail_Paid_Time'),
            rightText: format(orderPayTime, DISPLAY_TIME_V2),
          },
        ]}
      />
    </Section>
  )
})

/** The offer on paper and, with the delivery, the invoice. */
export const Papers = observer(function Papers({ store: { offer, invoice } }: { store: Match }) {
  const documents = [
    { name: translate('SS_Invoice'), ossUrl: invoice.data },
    { name: translate('SS_Quotation'), ossUrl: offer.data?.pdfUrl },
  ].flatMap(({ name, ossUrl }) => (ossUrl ? { name, ossUrl, type: 'PDF' } : []))
  return <Written title={translate('lang_Attachments')} documents={documents} />
})

const styles = StyleSheet.create({
  tip: { ...textSmallGrey, textAlign: 'center' },
})
