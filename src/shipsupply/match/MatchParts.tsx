/*
 * Draws the sections of a match's page. The sections that only state facts read the loaded match
 * and return null when it has nothing for them. The payment choice and the purchase form write to
 * the shared Match store instead, so a way chosen in either place is the same paymentType.
 * PurchaseFacts needs both, because the way of payment is read from the store and not from the
 * match.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DATE_V4, DISPLAY_TIME_V2, format } from '@/common/dates'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { payee, SUPPLY_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { OptionRow } from '@/kit/form/rows'
import { Section } from '@/kit/page/Section'
import { emailRow, InfoRows } from '@/kit/record/InfoRows'
import { Steps } from '@/kit/record/Steps'
import { Timeline } from '@/kit/record/Timeline'
import { type EnquiryStatus, getStatuData, isAccepted } from '../common/supplyStatus'
import { OfferPrices, Written } from '../requests/EnquiryParts'
import type { SupplyEnquiry } from '../requests/records'
import type { Match } from './Match'
import { PAYMENT_WAYS, paymentWord } from './paymentWays'
import type { PaymentWay } from './records'

interface Matched {
  match: SupplyEnquiry
}

/**
 * The order matters, because a step counts as reached when its place here is below the step number
 * of the status. With step 2, the entries at 0 and 1 are reached and the one at 2 is still open.
 */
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
  // The empty object stands in for a status without data, so that taking step out of it gives
  // undefined instead of throwing.
  const { step } = getStatuData(status) ?? {}
  // TIPS is partial: a status that it does not list shows the steps without a text below them.
  const tip = status && TIPS[status]
  // A step of 0 is treated like a missing one. The tip goes with the steps, even if the status has
  // one.
  if (!step) return null
  return (
    <Section padded>
      <Steps steps={STEPS.map((title, index) => ({ title: translate(title), isReached: index < step }))} />
      {tip && <Text style={styles.tip}>{translate(tip)}</Text>}
    </Section>
  )
})

/** Until it is paid, the buyer may choose another way. */
export const PaymentRow = observer(function PaymentRow({ store }: { store: Match }) {
  // The options are made from PAYMENT_WAYS, which is what the cast back to PaymentWay relies on.
  return (
    <OptionRow
      label={translate('lang_cart_shoppingCart_step_pay')}
      options={PAYMENT_WAYS.map((value) => ({ value, label: paymentWord(value) }))}
      value={store.paymentType}
      onOption={(way) => store.setPaymentType(way as PaymentWay)}
    />
  )
})

/** The buyer confirms the order under a reference of his own. */
export const PurchaseForm = observer(function PurchaseForm({ store }: { store: Match }) {
  // The texts are held by the store and not by this section, so they are still there after the
  // page has been mounted anew. The reference is limited to 50 characters, the remarks to 100.
  return (
    <Section title={translate('SS_Purchase_Order')}>
      <FieldRow
        layout="above"
        frame="line"
        label={translate('SS_Your_Reference')}
        placeholder={translate('SS_Your_Reference_tip')}
        input={{ value: store.po, onChangeText: store.setPo, maxLength: 50 }}
      />
      <PaymentRow store={store} />
      <RemarksBox
        title={translate('lang_remarks')}
        maxLength={100}
        value={store.remarks}
        onChangeText={store.setRemarks}
      />
    </Section>
  )
})

/** What the offer comes to, and whom to ask about it. */
export const MatchPrices = observer(function MatchPrices({ match }: Matched) {
  // A missing total and a total of 0 are treated alike: the summary is left out, and the mail
  // address with it.
  if (!match.grandTotalAmount) return null
  return (
    <Section title={translate('SS_rfq_detail_quotation_summary')} padded>
      <OfferPrices isMatch enquiry={match} />
      <InfoRows hiddenColon rows={[emailRow(translate('lang_Email'), SUPPLY_EMAIL)]} />
    </Section>
  )
})

/** The purchase order, under the number by which the platform knows it. */
export const PurchaseFacts = observer(function PurchaseFacts({ match, store }: Matched & { store: Match }) {
  const { status, enquiryId, quotationCreateTime } = match
  if (!isAccepted(status)) return null
  // Before these two statuses the way of payment is still a choice in the store, so it is not yet
  // listed as a fact. A row whose condition fails goes into the list as a falsy value.
  const isPaid = status === 'Paid' || status === 'Completed'
  return (
    <Section title={translate('SS_Purchase_Order')} padded>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('SS_PO_ID'), rightText: enquiryId },
          quotationCreateTime && {
            leftText: translate('SS_mysettlement_detail_orderdate'),
            rightText: format(quotationCreateTime, DISPLAY_DATE_V4),
          },
          isPaid && {
            leftText: translate('lang_cart_shoppingCart_step_pay'),
            rightText: paymentWord(store.paymentType),
          },
          // The platform sells what it has found.
          payee && { leftText: translate('lang_supplier'), rightText: payee.companyName },
        ]}
      />
    </Section>
  )
})

/** What the supplier has reported of the delivery, with his papers. */
export const DeliveryReports = observer(function DeliveryReports({ match: { timelines = [] } }: Matched) {
  // The default in the parameters turns a missing field into an empty list, so a match without
  // timelines and one without entries both end here.
  if (!timelines.length) return null
  return (
    <Section title={translate('SS_co_deliveryInformation')} padded>
      <Timeline entries={timelines} icon={() => images.icon.infoTimeline}>
        {({ remarks, createTime, documentName: name = '', documentUrl: ossUrl }) => (
          <>
            <Text style={textNormalBlack}>{remarks}</Text>
            <Text style={textSmallGrey}>{createTime ? format(createTime, DISPLAY_TIME_V2) : ''}</Text>
            {ossUrl ? <DocumentListView store={{ documents: [{ name, ossUrl, type: '' }] }} preview /> : null}
          </>
        )}
      </Timeline>
    </Section>
  )
})

/** The offer on paper and, with the delivery, the invoice. */
export const Papers = observer(function Papers({ store: { offer, invoice } }: { store: Match }) {
  // The invoice comes before the quotation. flatMap drops a paper that has no address: if only
  // pdfUrl is there, the list holds the quotation alone, and with neither it is empty. Both loads
  // are read from the store, so a paper joins the list as soon as its address arrives.
  const documents = [
    { name: translate('SS_Invoice'), ossUrl: invoice.data },
    { name: translate('SS_Quotation'), ossUrl: offer.data?.pdfUrl },
  ].flatMap(({ name, ossUrl }) => (ossUrl ? { name, ossUrl, type: 'PDF' } : []))
  return <Written title={translate('lang_Attachments')} documents={documents} />
})

const styles = StyleSheet.create({
  tip: { ...textSmallGrey, textAlign: 'center' },
})
