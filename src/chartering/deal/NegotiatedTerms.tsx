import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionButtons } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { isTimeCharter, offerRows } from '../common/dealRows'
import { getDailyHire, getFreight } from '../common/terms'
import type { CharterOffer } from '../records'
import { turnOf } from './turns'

interface NegotiatedTermsProps {
  offer: CharterOffer
  navigation: ScreenNavigation
}

/** Above the chat about an offer: what it comes to, whose turn it is, and the way on. */
export const NegotiatedTerms = observer(function NegotiatedTerms({
  offer,
  navigation,
}: NegotiatedTermsProps) {
  const [isOpen, setOpen] = useState(false)
  const { offerId, enquiryId } = offer
  const { step, says } = turnOf(offer)
  const ids = { offerId, enquiryId }
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.vessel}>
          {offer.vesselName}
        </Text>
        <Text style={styles.price}>{(isTimeCharter(offer) ? getDailyHire : getFreight)(offer)}</Text>
      </View>
      <Text style={textSmallGrey}>{translate(says)}</Text>
      {isOpen && (
        // The chat below keeps most of the screen.
        <ScrollView style={styles.terms}>
          <InfoRows rows={offerRows(offer)} />
        </ScrollView>
      )}
      <View style={styles.foot}>
        <FoldLink folds isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
        <View style={styles.buttons}>
          <ActionButtons
            small
            actions={[
              {
                title: translate('CH_view_terms'),
                onPress: () => navigation.navigate('CharteringShipownerOfferTermsScreen', ids),
              },
              step === 'revise' && {
                title: translate('CH_Revise_Offer'),
                onPress: () => navigation.navigate('MakeOfferScreen', ids),
              },
            ]}
          />
        </View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_4,
    margin: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: AppDimens.space_small },
  vessel: { ...cardTitle, flexShrink: 1 },
  price: { ...cardTitle, color: AppColors.red },
  terms: { maxHeight: 180 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: AppDimens.space_min },
})
