import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { BunkerApi } from '../BunkerApi'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { isBuyer } from '../deal/isBuyer'
import { joinDeal, readDeal } from '../deal/joinDeal'
import { supplierStep } from '../orders/BunkerSellOrderListItem'
import { isUnderWay, NextStepBar } from '../orders/NextStepBar'
import { sellOrders } from '../orders/OrdersStore'
import type { InvitationRecord, OfferRecord } from '../records'
import type { OfferKey } from './BunkeringOfferEditorStore'
import { OwnOffer } from './OwnOffer'

interface Read {
  /** Missing where the user is the buyer. */
  row?: Partial<InvitationRecord>
  deal: OfferRecord
}

/** A card in a chat knows nothing but the id. Only the row says whether there is an own offer. */
async function load(item: OfferKey): Promise<Result<Read>> {
  const carryOn = carryingOn()
  const { data: enquiry, ...answer } = await BunkerEnquiryApi.getOrderDetails(item.rfqId)
  if (!enquiry) return answer
  if (isBuyer(enquiry)) return { ...answer, data: { deal: joinDeal({ enquiry }) } }
  const found = item.status ? undefined : await carryOn(() => sellOrders.find(enquiry.rfqNo))
  const row: Partial<InvitationRecord> = found ?? item
  const { quotationId } = row
  if (!quotationId) return { ...answer, data: { row, deal: joinDeal({ enquiry, row }) } }
  const own = await carryOn(() =>
    readDeal(BunkerApi.getOfferDetail(quotationId), { enquiry, row, quotationId }),
  )
  return { ...own, data: own.data && { row, deal: own.data } }
}

/** An enquiry to read: one that was closed before the supplier made an offer, or one that its chat leads to. */
export default observer(function BunkerEnquiryDetailsScreen({
  route,
  navigation,
}: ScreenProps<{ item: OfferKey }>) {
  const { item } = route.params
  const [page] = useState(() => new Loaded(load))
  useRefresh(
    async () => {
      const read = await page.load(item)
      // Who sells bunkers buys some too.
      if (read && !read.row) navigation.replace('SupplierOffersScreen', { item: { id: item.rfqId } })
    },
    onOpen,
    onReturn(navigation),
  )
  return (
    <RecordPage
      title={translate('RFQHeader_Enquiry_Details')}
      navigation={navigation}
      store={page}
      foot={({ row, deal }) =>
        row && isUnderWay(deal) && <NextStepBar {...supplierStep({ ...row, ...deal })} />
      }
    >
      {({ row, deal }) => row && <OwnOffer offer={deal} />}
    </RecordPage>
  )
})
