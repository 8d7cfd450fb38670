import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay, newDate } from '@/common/dates'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ReceivedReview } from '@/core/api/reviews'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { SmallPictures } from '../files/SmallPictures'
import { AvatarImage } from './AvatarImage'

dayjs.extend(relativeTime)

/** Of a review of today, how long ago it was written. */
function timeOf({ createTime, completeTime }: ReceivedReview) {
  const written = dayjs(newDate(createTime, true))
  const now = dayjs(serverTime())
  if (!createTime || !written.isSame(now, 'day')) return forDisplay(completeTime ?? createTime)
  // The server's time is known to the second only.
  const latest = written.isAfter(now) ? now : written
  return latest.locale(isChinese() ? 'zh-cn' : 'en').from(now)
}

/** What a buyer says of a seller. */
export const ReceivedReviewView = observer(function ReceivedReviewView({
  review,
}: {
  review: ReceivedReview
}) {
  const { userName, userCompanyName, anonymous, rating, review: text, pictures } = review
  const face = review.userAvatar || review.userCompanyLogoUrl
  const by = anonymous ? '' : userCompanyName || userName
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <AvatarImage size={28} source={anonymous ? undefined : face} />
        <Text numberOfLines={1} style={styles.by}>
          {by || translate('lang_anonymous_buyer')}
        </Text>
        <Stars value={rating} size={12} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <SmallPictures pictures={pictures} />
      <Text style={textSmallGrey}>{timeOf(review)}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  review: { gap: AppDimens.space_4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  by: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  text: { ...textNormalBlack, lineHeight: 20 },
})
