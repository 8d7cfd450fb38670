import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ReceivedReview } from '@/core/api/reviews'
import { translate } from '@/i18n/translate'
import { SmallPictures } from '../files/SmallPictures'
import { AvatarImage } from './AvatarImage'

/** What a buyer says of a seller. */
export const ReceivedReviewView = observer(function ReceivedReviewView({
  review,
}: {
  review: ReceivedReview
}) {
  const { userName, userCompanyName, anonymous, rating, createTime, review: text, pictures } = review
  const by = anonymous ? '' : userCompanyName || userName
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <AvatarImage size={28} source={anonymous ? undefined : review.userCompanyLogoUrl} />
        <Text numberOfLines={1} style={styles.by}>
          {by || translate('lang_anonymous_buyer')}
        </Text>
        <Stars value={rating} size={12} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <SmallPictures pictures={pictures} />
      <Text style={textSmallGrey}>{forDisplay(createTime)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  review: { gap: AppDimens.space_4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  by: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  text: { ...textNormalBlack, lineHeight: 20 },
})
