import { observer } from 'mobx-react-lite'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { gotoIMScreen, MODUL_BU } from '@/kit/record/dealChat'
import { PartyCard } from '@/kit/record/PartyCard'
import type { OfferRecord } from '../records'

/** Who makes an offer, with what was written along with it. */
export const SupplierCard = observer(function SupplierCard({ offer }: { offer: OfferRecord }) {
  const { companyName, companyLogoUrl, reviewRating = 4.5, details, rfqDetails } = offer
  // Without own remarks, an offer repeats the buyer's.
  const remarks = details.remarks !== rfqDetails?.remarks && details.remarks
  return (
    <PartyCard
      title={translate('BU_supplier_info')}
      logo={companyLogoUrl}
      name={companyName}
      under={<Stars value={reviewRating} size={14} />}
      onChat={offer.sellerChatId ? () => gotoIMScreen(offer, MODUL_BU) : undefined}
      rows={[remarks && { leftText: translate('lang_remarks'), rightText: remarks }]}
    />
  )
})
