/*
 * Draws one forwarded message as a row: portrait on the left, then name and time above the
 * content. The content goes through the same MessageContent as elsewhere, told that it is history
 * and not the user's own. Whether the user wrote it matters here for the portrait alone.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V2, format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { currentUser } from '@/core/user/currentUser'
import { ChatListStore } from '../ChatListStore'
import { MessageContent } from '../conversation/MessageContent'
import { AVATAR } from '../conversation/MessageFrame'
import type { VoicePlayer } from '../conversation/VoicePlayer'
import { Portrait } from '../list/Portrait'
import type { ChatMessage } from '../records'

interface ChatHistoryMessageRowProps {
  item: ChatMessage
  /**
   * Handed on to the content. The history screen gives its rows one player in common.
   */
  voices?: VoicePlayer
}

/** A message among the records of a conversation: all on one side, whoever wrote them. */
export const ChatHistoryMessageRow = observer(function ChatHistoryMessageRow({
  item,
  voices,
}: ChatHistoryMessageRowProps) {
  const me = ChatListStore.easemobIMUserInfo
  const { ext, from, fromName, fromUserAvatarUrl, timestamp } = item
  // Its direction is that of whoever forwarded it.
  const isMine = from !== undefined && from === me.imUserName
  // An empty address counts as none, hence || and not ??. The user's own messages then fall back
  // to the profile picture, and those of others leave the choice to Portrait.
  const avatar = fromUserAvatarUrl || (isMine ? currentUser.userInformation.userAvatar : undefined)
  // The place for the portrait keeps its width when noShowImg leaves the portrait out, so names
  // and contents stay in line from row to row.
  return (
    <View style={styles.row}>
      <View style={styles.place}>{!item.noShowImg && <Portrait address={avatar} size={AVATAR} />}</View>
      <View style={styles.column}>
        <View style={styles.head}>
          <Text style={styles.name} numberOfLines={1}>
            {fromName || ext?.who?.imNickName}
          </Text>
          <Text style={styles.time} numberOfLines={1}>
            {format(timestamp, DISPLAY_TIME_V2)}
          </Text>
        </View>
        <MessageContent message={item} isOwn={false} isHistory voices={voices} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: MySize(10),
    paddingTop: 14,
    paddingLeft: MySize(14),
    backgroundColor: AppColors.white,
  },
  place: { width: AVATAR },
  column: {
    flex: 1,
    alignItems: 'flex-start',
    gap: 6,
    paddingRight: MySize(14),
    paddingBottom: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  head: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  name: { flex: 1, fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  time: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
