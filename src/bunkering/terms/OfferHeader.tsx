import { observer } from 'mobx-react-lite'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { makeDelivery } from '../deal/BunkerCardHelpers'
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
  const payment = getPayMethod(paymentMethod)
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
        payment !== '--' && { leftText: translate('BU_Payment_Method'), rightText: payment },
      ]}
      remarks={rfqDetails?.remarks}
    />
  )
})
