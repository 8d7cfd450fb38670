import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { makeDelivery, makePayment } from '../deal/BunkerCardHelpers'
import { EnquiryStatusHeader } from '../deal/EnquiryStatusHeader'
import type { OfferRecord } from '../records'

/** How far an offer is, and what it is for. */
export const OfferHeader = observer(function OfferHeader({
  offer,
  hasVessel,
}: {
  offer: OfferRecord
  /** false where the vessel can be chosen below. */
  hasVessel: boolean
}) {
  const { details, rfqDetails, paymentMethod } = offer
  const [port, vessel, stay] = makeDelivery(details)
  return (
    <EnquiryStatusHeader
      isOffer
      rfqNo={offer.rfqNo}
      status={offer.status}
      validity={offer.quotationValidityDttm || offer.rfqValidityDttm}
      rows={[
        port,
        hasVessel && vessel,
        { leftText: translate('BU_IMO_No'), rightText: details.imo },
        stay,
        makePayment(rfqDetails, paymentMethod),
      ]}
      remarks={rfqDetails?.remarks}
      files={rfqDetails?.attachment}
    />
  )
})
