/*
 * Loads one enquiry with its offers through a store of its own and arranges them by how many
 * offers are still open. The route hands over a partial record, and the store's `load` makes
 * `page.data` of it. The foot reads that directly and must allow for its absence, while the body
 * receives it as an argument. Pressing an offer leads on to its terms, and both ways of editing
 * share one callback.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { makeDelivery, makePayment } from '../deal/BunkerCardHelpers'
import { EnquiryStatusHeader } from '../deal/EnquiryStatusHeader'
import { hasRunOut, isOpen } from '../deal/hasRunOut'
import { idsOf } from '../deal/idsOf'
import { QuotationProductTable } from '../deal/QuotationProductTable'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import { buyerStep } from '../orders/BunkerBuyOrderListItem'
import { isUnderWay, NextStepBar } from '../orders/NextStepBar'
import type { EnquiryRecord, OfferEntry } from '../records'
import { Comparison } from './Comparison'
import { SupplierOfferListItemView } from './SupplierOfferListItemView'
import { SupplierOffersStore } from './SupplierOffersStore'

interface SupplierOffersParams {
  /**
   * For a guest an id alone will do: `load` in the store looks up the rest of the row by it.
   */
  item: Partial<EnquiryRecord>
}

/** A buyer's enquiry with the offers for it, to compare. */
export default observer(function SupplierOffersScreen({
  navigation,
  route,
}: ScreenProps<SupplierOffersParams>) {
  const { item } = route.params
  // The initialiser runs once, so what is loaded outlives a render. A store made on each render
  // would begin empty again.
  const [store] = useState(() => new SupplierOffersStore())
  const { page } = store
  // Signing in counts as a reason to load, because the store reads an enquiry by one call for
  // guests and by another for users.
  useRefresh(() => page.load(item), onOpen, onReturn(navigation), onSignIn)

  // Undefined until something is loaded, so each button of the foot checks it first.
  const enquiry = page.data?.enquiry
  const edit = () =>
    navigation.navigate('SendingBunkeringEnquiryScreen', {
      enquiryId: enquiry && idsOf(enquiry).details,
      isEditing: true,
    })
  // Only an open offer is handed on with 'Confirm'. The comparison and the list both come through
  // here, so they cannot differ in that.
  const openOffer = (offer: OfferEntry) =>
    navigation.navigate('SupplierOfferTermsScreen', {
      offerDetailsParams: {
        offerStatus: isOpen(offer) ? 'Confirm' : '',
        enquiryDetails: enquiry,
        offerDetails: offer,
      },
    })
  return (
    <RecordPage
      title={translate('BU_Enquiry_Details')}
      navigation={navigation}
      store={page}
      rightText={enquiry?.status === 'O' ? translate('lang_edit') : undefined}
      onRightPress={edit}
      foot={
        <>
          {enquiry && isUnderWay(enquiry) && <NextStepBar {...buyerStep(enquiry)} />}
          {enquiry && hasRunOut(enquiry) && (
            <BottomButtonBar title={translate('BUTTON_MODIFY')} onPress={edit} />
          )}
          {enquiry && Boolean(enquiry.allowableReview) && (
            <BottomButtonBar
              title={translate('BU_Write_Review')}
              onPress={() =>
                navigation.navigate('BunkerOrderReviewScreen', { params: { orderInfo: enquiry } })
              }
            />
          )}
        </>
      }
    >
      {({ enquiry: { details = { productList: [] }, ...record }, offerList }) => {
        // With none open, what was asked for stands above the offers. With one, it stands below
        // them and there is no comparison. From two on, the comparison comes first, then the
        // offers, then what was asked for.
        const open = offerList.filter(isOpen)
        const [port, vessel, stay] = makeDelivery(details)
        const asked = (
          <>
            <QuotationProductTable data={details.productList} />
            <ShipownerInfo contact={details} />
          </>
        )
        return (
          <>
            <EnquiryStatusHeader
              rfqNo={record.rfqNo}
              status={record.status}
              validity={record.rfqValidityDttm}
              rows={[
                port,
                vessel,
                { leftText: translate('BU_IMO_No'), rightText: details.imo },
                stay,
                makePayment(details),
              ]}
              remarks={details.remarks}
              files={details.attachment}
            />
            {open.length === 0 && asked}
            {open.length > 1 && (
              <Comparison store={store} offers={open} grades={details.productList} onOpen={openOffer} />
            )}
            {offerList.map((offer) => (
              <SupplierOfferListItemView
                key={offer.companyId}
                item={offer}
                total={store.totalOf(offer)}
                enquiryId={record.rfqId ?? record.id}
                isCompared={open.length > 1 && open.includes(offer)}
                onItemClick={openOffer}
              />
            ))}
            {open.length > 0 && asked}
          </>
        )
      }}
    </RecordPage>
  )
})
