import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { offerRows, vesselRows } from '../common/dealRows'
import type { CharterDeal } from '../records'

/** What the owner offers, with the papers that came along. */
export const OfferTerms = observer(function OfferTerms({ offer }: { offer: CharterDeal }) {
  const { createdDttm } = offer
  const [vessel, ...terms] = offerRows(offer)
  const rows = [
    { leftText: translate('CH_co_shipowner'), rightText: offer.shipownerName },
    ...(createdDttm
      ? [{ leftText: translate('CH_Enquiry_date'), rightText: format(createdDttm, DISPLAY_TIME_V1) }]
      : []),
    vessel,
    ...vesselRows(offer),
    ...terms,
  ]
  const isSaid = (row?: DetailRow) => row?.rightText && row.rightText !== EMPTY_PLACEHOLDER
  return (
    <Section title={translate('CH_rfq_button_offerdetails')} padded>
      {/* With the recap, nothing is open any more. */}
      <InfoRows rows={offer.recapTime ? rows.filter(isSaid) : rows} />
      <DocumentListView store={{ documents: offer.makeOfferDocs }} preview />
    </Section>
  )
})
