import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { offerRows, vesselRows } from '../common/dealRows'
import type { CharterDeal } from '../records'

/** What the owner offers, with the papers that came along. */
export const OfferTerms = observer(function OfferTerms({ offer }: { offer: CharterDeal }) {
  const [vessel, ...terms] = offerRows(offer)
  return (
    <Section title={translate('CH_rfq_button_offerdetails')} padded>
      <InfoRows
        rows={[
          { leftText: translate('CH_co_shipowner'), rightText: offer.shipownerName },
          vessel,
          // Its owner knows it.
          ...(offer.isOrder ? [] : vesselRows(offer)),
          ...terms,
        ]}
      />
      <DocumentListView store={{ documents: offer.makeOfferDocs }} preview />
    </Section>
  )
})
