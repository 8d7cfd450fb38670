import { observer } from 'mobx-react-lite'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { emailRow, phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { openDealChat } from '../deal/openDealChat'
import type { OfferRecord } from '../records'

/** Who makes an offer, with what was written along with it. */
export const SupplierCard = observer(function SupplierCard({ offer }: { offer: OfferRecord }) {
  const { companyName, companyLogoUrl, reviewRating = 4.5, details, rfqDetails } = offer
  // What its supplier has left out, an offer repeats from the enquiry.
  const own = (field: 'remarks' | 'contactName' | 'contactEmail' | 'contactNo') =>
    details[field] === rfqDetails?.[field] ? undefined : details[field]
  const [remarks, person, email, number] = [
    own('remarks'),
    own('contactName'),
    own('contactEmail'),
    own('contactNo'),
  ]
  const files = details.attachment
  return (
    <>
      <PartyCard
        title={translate('BU_supplier_info')}
        logo={companyLogoUrl}
        name={companyName}
        under={<Stars value={reviewRating} size={14} />}
        onChat={offer.sellerChatId ? () => openDealChat(offer) : undefined}
        rows={[
          person && { leftText: translate('common_contact_person'), rightText: person },
          email && emailRow(translate('lang_Email_box'), email),
          number && phoneRow(translate('common_phone_no'), number, details.contactNoCountry),
          remarks && { leftText: translate('lang_remarks'), rightText: remarks },
        ]}
      />
      {files?.length ? (
        <Section title={translate('lang_Attachments')} padded>
          <DocumentListView store={{ documents: files }} preview />
        </Section>
      ) : null}
    </>
  )
})
