/*
 * Covers an order from the wait for quotations to the form that goes with an acceptance. While it
 * is open, the suppliers asked are listed as waiting; once it is quoted, their offers can be
 * chosen between, and the form collects what is still unknown about the call. The choice and the
 * typed values go into the store `page`, while `order` supplies what is already settled. In any
 * other status `Quotations` draws nothing.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { NoteBar } from '@/components/display/NoteBar'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { OfferChoice } from '@/kit/prices/OfferChoice'
import { InfoRows } from '@/kit/record/InfoRows'
import { PositionFields } from '../../forms/PositionFields'
import { CallContact, ServicePortField, StayFields, VesselField } from '../../request/CallFields'
import { isNewOrder } from '../kinds'
import { NewMSStatus } from '../statuses'
import type { CategoryOrderStore } from './CategoryOrderStore'
import { type OrderProps, partsOf } from './parts'

interface QuotedProps extends OrderProps {
  page: CategoryOrderStore
}

/** Who was asked, and from the second quotation on the choice between them. */
export const Quotations = observer(function Quotations({ page, order }: QuotedProps) {
  const { supplierInfos = [], finalSupplierInfo, paymentInfo } = order.details
  // A supplier who was asked but has not answered has no `quotationId` and is no offer: of three
  // asked with two answers, two are passed on.
  const quoted = supplierInfos.filter(({ quotationId }) => quotationId)
  if (order.status === NewMSStatus.Open && supplierInfos.length > 0)
    return (
      <Section title={translate('MS_selected_suppliers')} padded>
        <InfoRows
          hiddenColon
          rows={supplierInfos.map(({ supplierName }) => ({
            leftText: supplierName,
            rightText: translate('PA_waiting_quote'),
          }))}
        />
      </Section>
    )
  // From here on the order is quoted. The offers are keyed by supplier, so `page.choose` is given
  // a supplier and not a quotation, and each offer brings its own currency.
  if (order.status !== NewMSStatus.Quoted) return null
  return (
    <OfferChoice
      title={translate('lang_Quotation')}
      currency={paymentInfo?.currency}
      shown={finalSupplierInfo?.supplierId}
      onChoice={page.choose}
      offers={quoted.map(({ supplierId, supplierName, totalAmount, currency }) => ({
        id: supplierId,
        name: supplierName,
        amount: totalAmount,
        currency,
      }))}
    />
  )
})

/** What the supplier has to know when the quotation is accepted. */
export const NewQuotedOrderFormView = observer(function NewQuotedOrderFormView({ page, order }: QuotedProps) {
  const { call, position } = page
  // What the kind of order needs: a position, a stay, rows of its own, or fields to leave out.
  // `leavesOut` is optional and defaults to nothing left out.
  const { hasPosition, isAnywhere, asks, callRows, leavesOut = [] } = partsOf(order)
  // A port or vessel named in the request is passed on as settled. Without a port name the port
  // field appears only where `isAnywhere` holds, and a kind that leaves out the port never shows
  // it.
  const { portName, vesselId, debunkering } = order.details.orderInfo
  // The price is for the place that was named, and in an emergency for the vessel.
  const asksPosition = hasPosition && !(isAnywhere && debunkering?.latitude)
  // Position fields and ready rows exclude each other. A kind that has a position and is
  // `isAnywhere` asks for it while `debunkering` gives no latitude; with a latitude of 1.2 the
  // fields go, and its `callRows`, if it has them, are shown instead.
  return (
    <>
      {!isNewOrder(order.type) && call.fault && (
        <NoteBar
          label={translate('MS_Order_details_Attention')}
          text={translate('MS_Order_details_have_incomplete_information')}
          style={styles.note}
        />
      )}
      <Section title={translate('MS_Vessel_Details')}>
        {(isAnywhere || portName) && !leavesOut.includes('port') && (
          <ServicePortField call={call} isSettled={Boolean(portName)} />
        )}
        <VesselField call={call} isKnown isSettled={isAnywhere && Boolean(vesselId)} />
        {asks.includes('eta') && <StayFields call={call} />}
      </Section>
      {asksPosition && <PositionFields position={position} />}
      {callRows && !asksPosition && (
        <Section title={translate(isAnywhere ? 'MS_vessel_position' : 'MS_service_details')} padded>
          <InfoRows rows={callRows(order)} />
        </Section>
      )}
      <CallContact call={call} />
    </>
  )
})

const styles = StyleSheet.create({ note: { marginHorizontal: 0, marginBottom: 0 } })
