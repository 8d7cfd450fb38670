import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim } from '@/core/api/guestRecords'
import { quietly } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import type { OfferRecord } from '../records'
import { BUOrderInfoView } from './BUOrderInfoView'

const readTimes = (enquiryId: string, companyId?: string) =>
  afterClaim(() => BunkerEnquiryApi.getOrderInfo(enquiryId, companyId))

interface OrderTimesProps {
  offer: OfferRecord
  /** As its buyer's lists name it. */
  enquiryId?: string
}

/** The times of a deal, as they stand whenever its offer was read. */
export const OrderTimes = observer(function OrderTimes({ offer, enquiryId }: OrderTimesProps) {
  const [orderInfo] = useState(() => new Loaded(readTimes))
  // Guests have other ids for their enquiries than an offer names.
  const asked = enquiryId ?? (currentUser.isLogin ? offer.rfqId : undefined)
  useEffect(() => {
    // The offer may have renewed itself.
    if (asked) void quietly(() => orderInfo.load(asked, offer.companyId))
  }, [orderInfo, offer, asked])
  return <BUOrderInfoView data={orderInfo.data} />
})
