import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { AnonymityRow } from '../common/AnonymityRow'
import { isAnonymous } from '../common/terms'
import { EnquirySummaryCard } from '../offer/EnquirySummaryCard'
import { CargoStatus, type CharterOffer } from '../records'
import { CloseEnquiry } from './CloseEnquiry'
import { Comparison } from './Comparison'
import { OfferCard } from './OfferCard'
import { cargoOffers, isOpen } from './Offers'

export interface OffersParams {
  enquiryId: string
  title?: string
}

/** A charterer's enquiry with the offers for it, to compare. */
export default observer(function OffersScreen({ navigation, route }: ScreenProps<OffersParams>) {
  const { enquiryId, title } = route.params
  const [{ page, read, setAnonymous }] = useState(cargoOffers)
  useRefresh(() => page.load(enquiryId), onOpen, onReturn(navigation))

  const openTerms = ({ offerId }: CharterOffer) => {
    const { enquiryNo } = page.data?.enquiry ?? {}
    navigation.navigate('CharteringShipownerOfferTermsScreen', { offerId, enquiryId, enquiryNo })
  }
  return (
    <RecordPage title={title ?? translate('CH_offers_received')} navigation={navigation} store={page}>
      {({ enquiry, offers }) => {
        const compared = offers.filter(isOpen)
        const { cargoStatus = CargoStatus.STATUS_OPEN } = enquiry
        const isWaiting = cargoStatus === CargoStatus.STATUS_OPEN
        return (
          <>
            <EnquirySummaryCard isOwn enquiry={enquiry} />
            {compared.length > 1 && <Comparison offers={compared} onOpen={openTerms} />}
            {offers.map((offer) => (
              <OfferCard key={offer.offerId} offer={offer} onOpen={() => openTerms(offer)} />
            ))}
            {offers.length === 0 && (
              <Section padded>
                {isWaiting ? (
                  <EmptyView
                    text={translate('CH_no_offers_yet')}
                    action={translate('CH_find_vessel_title')}
                    onAction={() => navigation.navigate('FindVessel')}
                  />
                ) : (
                  <EmptyView text={translate('CH_no_offers')} />
                )}
              </Section>
            )}
            {isWaiting && (
              <Section>
                <AnonymityRow isOn={isAnonymous(enquiry)} onChange={setAnonymous} />
              </Section>
            )}
            <CloseEnquiry enquiryId={enquiryId} status={enquiry.cargoStatus} read={read} />
          </>
        )
      }}
    </RecordPage>
  )
})
