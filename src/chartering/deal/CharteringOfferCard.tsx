import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { shownText } from '@/chat'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { figuresOf, pricedAt, readOffer } from './offerMessage'

/** An owner's offer in the chat about the cargo. Its terms are one press away. */
export default observer(function CharteringOfferCard({
  message,
}: {
  message: { msgDetail: string; sent?: boolean }
}) {
  const offer = readOffer(message.msgDetail)
  if (!offer) return null
  const { offerId, enquiryId } = offer
  const enquiryNo = shownText(offer.enquiryNo)
  // Only what the user has sent has this mark, and owners send offers.
  const isOrder = message.sent !== undefined
  return (
    <View style={styles.card}>
      {/* Two companies have one chat for all their deals. */}
      {enquiryNo && <Text style={styles.number}>{enquiryNo}</Text>}
      <Text style={textSmallGrey}>{pricedAt(offer)}</Text>
      <InfoRows
        rows={figuresOf(offer).map((row) => ({
          ...row,
          rightText: shownText(row.rightText),
          rightTextStyle: styles.price,
        }))}
      />
      <Button
        theme="FLEX"
        title={translate('CH_view_terms')}
        style={styles.button}
        onPress={() =>
          NavigationService.navigate('CharteringShipownerOfferTermsScreen', {
            offerId,
            enquiryId,
            enquiryNo,
            isOrder,
          })
        }
      />
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    width: MySize(244),
    gap: AppDimens.space_4,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  number: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  price: { fontWeight: AppDimens.weight_700, color: AppColors.red },
  button: { alignSelf: 'flex-end', minHeight: 36, borderRadius: 18 },
})
