import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay, newDate } from '@/common/dates'
import { timeSince } from '@/common/timeSince'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ReceivedReview } from '@/core/api/reviews'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { SmallPictures } from '../files/SmallPictures'
import { AvatarImage } from './AvatarImage'

/** Of a review of today, how long ago it was written. */
function timeOf({ createTime, completeTime }: ReceivedReview) {
  const isOfToday = createTime && dayjs(newDate(createTime, true)).isSame(serverTime(), 'day')
  return isOfToday ? timeSince(createTime) : forDisplay(completeTime ?? createTime)
}

/** Whoever wrote it, and without a name the company. */
function writerOf({ anonymous, userName, userAvatar, userCompanyName, userCompanyLogoUrl }: ReceivedReview) {
  if (anonymous) return {}
  return userName ? { name: userName, face: userAvatar } : { name: userCompanyName, face: userCompanyLogoUrl }
}

/** What a buyer says of a seller. */
export const ReceivedReviewView = observer(function ReceivedReviewView({
  review,
}: {
  review: ReceivedReview
}) {
  const { rating, review: text, pictures } = review
  const { name, face } = writerOf(review)
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <AvatarImage size={28} source={face} />
        <Text numberOfLines={1} style={styles.by}>
          {name || translate('lang_anonymous_buyer')}
        </Text>
        {rating !== undefined && <Stars value={rating} size={12} />}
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
