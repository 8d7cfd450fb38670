import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { BunkerApi } from '../BunkerApi'
import { supplierStep } from '../orders/BunkerSellOrderListItem'
import { isUnderWay, NextStepBar } from '../orders/NextStepBar'
import { BunkerNegotidateStore } from '../terms/BunkerNegotidateStore'
import type { OfferKey } from './BunkeringOfferEditorStore'
import { OwnOffer } from './OwnOffer'

/** An enquiry to read: one that was closed before the supplier made an offer, or one that its chat leads to. */
export default observer(function BunkerEnquiryDetailsScreen({
  route,
  navigation,
}: ScreenProps<{ item: OfferKey }>) {
  const { rfqId } = route.params.item
  const [enquiry] = useState(() => new Loaded(BunkerApi.getrfqDetails))
  useRefresh(
    () => {
      const { isBuyer, offerData } = BunkerNegotidateStore
      // Who sells bunkers buys some too: the card in a chat does not say on which side the user is there.
      if (!isBuyer || offerData?.rfqId !== rfqId) return enquiry.load(rfqId)
      navigation.replace('SupplierOffersScreen', { item: { id: rfqId } })
    },
    onOpen,
    onReturn(navigation),
  )
  return (
    <RecordPage
      title={translate('RFQHeader_Enquiry_Details')}
      navigation={navigation}
      store={enquiry}
      foot={(record) => isUnderWay(record) && <NextStepBar {...supplierStep(record)} />}
    >
      {(record) => <OwnOffer offer={record} />}
    </RecordPage>
  )
})
