import { observer } from 'mobx-react-lite'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { PartyCard } from '@/kit/record/PartyCard'
import { openDealChat } from '../deal/openDealChat'
import type { OfferRecord } from '../records'

/** Who makes an offer, with what was written along with it. */
export const SupplierCard = observer(function SupplierCard({ offer }: { offer: OfferRecord }) {
  const { companyName, companyLogoUrl, reviewRating = 4.5, details, rfqDetails } = offer
  // Without own remarks, an offer repeats the buyer's.
  const remarks = details.remarks !== rfqDetails?.remarks && details.remarks
  const files = details.attachment
  return (
    <>
      <PartyCard
        title={translate('BU_supplier_info')}
        logo={companyLogoUrl}
        name={companyName}
        under={<Stars value={reviewRating} size={14} />}
        onChat={offer.sellerChatId ? () => openDealChat(offer) : undefined}
        rows={[remarks && { leftText: translate('lang_remarks'), rightText: remarks }]}
      />
      {files?.length ? (
        <Section title={translate('lang_Attachments')} padded>
          <DocumentListView store={{ documents: files }} preview />
        </Section>
      ) : null}
    </>
  )
})
