/*
 * Draws one review as a row that slides open to two actions, with a red dot as long as it is
 * unread. It keeps no state of its own: the list passes in the message and the callbacks, and a
 * change comes back as a new message object.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { getNotificationTime } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { SwipeActionRow } from '@/components/lists/SwipeableRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { ReviewMessage } from './ReviewMessages'
import { writerOf } from './writerOf'

/**
 * The callbacks take no arguments. Whoever draws the row ties them to its message, so the row need
 * not know the store or the navigation.
 */
interface Props {
  message: ReviewMessage
  onPress: () => void
  onRead: () => void
  onDelete: () => void
}

/** A review in a list of mail. It slides open to what can be done with it. */
export const MyReviewMessageItem = observer(function MyReviewMessageItem({ message, ...props }: Props) {
  // `email` is undefined where the writer wanted no name, and its line is then left out. The name
  // goes through `writerOf`, which gets the whole message.
  const { email, review, createTime, isRead } = message
  // Titles, colours and handlers all come from this one array, so the index that the row reports
  // fits the button that was drawn: 0 marks as read, 1 deletes. Reordering the entries is
  // therefore harmless, while separate lists could drift apart. The first title is made of two
  // translations, joined without a space.
  const actions = [
    {
      title: ['Marked', 'Read']
        .map((key) => translate(`notification_MyReviewMessageItem_${key}_label`))
        .join(''),
      color: AppColors.grey3,
      run: props.onRead,
    },
    { title: translate('lang_delete'), color: AppColors.red, run: props.onDelete },
  ]
  return (
    <SwipeActionRow
      buttons={actions.map(({ title }) => title)}
      buttonColors={actions.map(({ color }) => color)}
      onBtnPress={(index) => actions[index]?.run()}
    >
      <Touchable style={styles.row} onPress={props.onPress}>
        <View style={styles.line}>
          {!isRead && <View accessible accessibilityLabel={translate('IM_Unread')} style={styles.dot} />}
          <Text numberOfLines={1} style={styles.name}>
            {writerOf(message)}
          </Text>
          <Text style={textSmallGrey}>{getNotificationTime(createTime)}</Text>
          <Picture source={images.icon.arrow_right_grey} size={12} />
        </View>
        {email && <Text style={textSmallGrey}>{email}</Text>}
        <Text numberOfLines={2} style={styles.text}>
          {review}
        </Text>
      </Touchable>
    </SwipeActionRow>
  )
})

const styles = StyleSheet.create({
  row: {
    gap: AppDimens.space_4,
    padding: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: AppColors.red },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  text: { ...textNormalBlack, lineHeight: 20 },
})
