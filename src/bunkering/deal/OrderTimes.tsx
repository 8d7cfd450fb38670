import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import type { OfferRecord } from '../records'
import { BUOrderInfoView } from './BUOrderInfoView'

interface OrderTimesProps {
  offer: OfferRecord
  /** As its buyer's lists name it. */
  enquiryId?: string
}

/** The times of a deal, as they stand whenever its offer was read. */
export const OrderTimes = observer(function OrderTimes({ offer, enquiryId }: OrderTimesProps) {
  const [orderInfo] = useState(() => new Loaded(BunkerEnquiryApi.getOrderInfo))
  useEffect(
    () => void orderInfo.load(enquiryId ?? offer.rfqId, offer.companyId),
    [orderInfo, offer, enquiryId],
  )
  return <BUOrderInfoView data={orderInfo.data} />
})
