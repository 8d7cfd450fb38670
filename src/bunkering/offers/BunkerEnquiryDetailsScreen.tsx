import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { BunkerApi } from '../BunkerApi'
import type { OfferKey } from './BunkeringOfferEditorStore'
import { OwnOffer } from './OwnOffer'

/** An enquiry that was closed before the supplier made an offer. */
export default observer(function BunkerEnquiryDetailsScreen({
  route,
  navigation,
}: ScreenProps<{ item: OfferKey }>) {
  const { rfqId } = route.params.item
  const [enquiry] = useState(() => new Loaded(BunkerApi.getrfqDetails))
  useRefresh(() => enquiry.load(rfqId), onOpen)
  return (
    <RecordPage title={translate('RFQHeader_Enquiry_Details')} navigation={navigation} store={enquiry}>
      {(record) => <OwnOffer offer={record} />}
    </RecordPage>
  )
})
