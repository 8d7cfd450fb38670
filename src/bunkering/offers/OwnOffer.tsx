import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { OrderTimes } from '../deal/OrderTimes'
import { QuotationProductTable } from '../deal/QuotationProductTable'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import type { OfferRecord } from '../records'
import { OfferHeader } from '../terms/OfferHeader'
import { SupplierCard } from '../terms/SupplierCard'

/** An enquiry as its supplier reads it, once there is nothing more to offer. */
export const OwnOffer = observer(function OwnOffer({ offer }: { offer: OfferRecord }) {
  const { details, rfqDetails = {}, userContact = rfqDetails, quotationId } = offer
  return (
    <>
      <OfferHeader offer={offer} hasVessel />
      <ShipownerInfo contact={userContact} chat={quotationId ? offer : undefined} />
      <QuotationProductTable
        title={translate('BU_my_quotation')}
        data={details.productList}
        extraCost={details.extraCost}
        totalQuotationAmount={details.totalQuotationAmount}
        adminCharge={offer.adminCharge}
      />
      {quotationId && <SupplierCard offer={offer} />}
      <OrderTimes offer={offer} />
    </>
  )
})
