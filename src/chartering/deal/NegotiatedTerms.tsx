import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { RecordInChat } from '@/kit/record/RecordInChat'
import { isTimeCharter } from '../common/dealRows'
import { getDailyHire, getFreight } from '../common/terms'
import type { CharterDeal } from '../records'
import type { chatHead } from './chatHead'
import { turnOf } from './turns'

interface NegotiatedTermsProps {
  offer: CharterDeal
  head: ReturnType<typeof chatHead>
  navigation: ScreenNavigation
}

/** Above the chat about an offer: what it comes to, whose turn it is, and the way on. */
export const NegotiatedTerms = observer(function NegotiatedTerms({
  offer,
  head: { shown, unfolded, isOffer },
  navigation,
}: NegotiatedTermsProps) {
  const { offerId, enquiryId, enquiryNo, isOrder } = offer
  const { step, says } = turnOf(offer, isOrder)
  const ids = { offerId, enquiryId }
  return (
    <RecordInChat
      title={isOffer ? offer.vesselName : offer.enquiryNo}
      end={
        isOffer && (
          <Text style={styles.price}>{(isTimeCharter(offer) ? getDailyHire : getFreight)(offer)}</Text>
        )
      }
      rows={unfolded}
      actions={[
        {
          title: translate('CH_view_terms'),
          onPress: () =>
            navigation.navigate('CharteringShipownerOfferTermsScreen', { ...ids, enquiryNo, isOrder }),
        },
        isOffer &&
          step === 'revise' && {
            title: translate('CH_Revise_Offer'),
            onPress: () => navigation.navigate('MakeOfferScreen', ids),
          },
      ]}
    >
      <InfoRows rows={shown} />
      <Text style={textSmallGrey}>{says}</Text>
    </RecordInChat>
  )
})

const styles = StyleSheet.create({
  price: { ...cardTitle, color: AppColors.red },
})
