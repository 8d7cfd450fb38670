import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { getConversationTime } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { HighlightedText } from '@/components/display/HighlightedText'
import { SwipeActionRow } from '@/components/lists/SwipeableRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { CountBadge } from '@/components/media/BadgeIcon'
import { translate } from '@/i18n/translate'
import { ChatListStore } from '../ChatListStore'
import type { Conversation } from '../records'
import { previewOf, titleOf } from './conversationTexts'
import { Portraits } from './Portrait'
import { rowStyles } from './rowStyles'

export interface ConversationCellProps<Row extends Partial<Conversation>> {
  item: Row
  /** The line of business that it is about. */
  service?: string
  onConversationCellClick?: (item: Row) => void
  /** Makes the row open to a button that deletes it. */
  onDeleteClick?: (item: Row) => void
}

/** A conversation with its last message. */
export const ConversationCell = observer(function ConversationCell<Row extends Partial<Conversation>>({
  item,
  service,
  onConversationCellClick,
  onDeleteClick,
}: ConversationCellProps<Row>) {
  const conversation = item as Partial<Conversation> as Conversation
  const { latestMessage, messageInfo, messageUserInfos, unreadMessagesCount } = conversation
  const { sender, text } = previewOf(conversation, ChatListStore.easemobIMUserInfo)

  const row = (
    <Touchable
      disabled={!onConversationCellClick}
      style={rowStyles.row}
      onPress={() => onConversationCellClick?.(item)}
    >
      <View>
        <Portraits people={messageUserInfos} />
        <CountBadge text={unreadMessagesCount} color={AppColors.red} style={rowStyles.badge} />
      </View>
      <View style={rowStyles.texts}>
        <View style={rowStyles.line}>
          {Boolean(messageInfo?.groupChat && messageInfo.mute) && (
            <Text style={styles.tag} numberOfLines={1}>
              {translate('IM_group_forbidden')}
            </Text>
          )}
          <Text style={rowStyles.title} numberOfLines={1}>
            {messageInfo ? titleOf(conversation) : translate('IM_member')}
          </Text>
          {service && (
            <Text style={[styles.tag, styles.service]} numberOfLines={1}>
              {service}
            </Text>
          )}
          {latestMessage?.timestamp ? (
            <Text style={rowStyles.time} numberOfLines={1}>
              {getConversationTime(latestMessage.timestamp)}
            </Text>
          ) : null}
        </View>
        <HighlightedText
          text={text}
          searchKey={conversation.searchKey}
          style={rowStyles.content}
          numberOfLines={1}
        >
          {sender}
        </HighlightedText>
      </View>
    </Touchable>
  )
  if (!onDeleteClick) return row
  return (
    <SwipeActionRow buttons={[translate('lang_delete')]} onBtnPress={() => onDeleteClick(item)}>
      {row}
    </SwipeActionRow>
  )
}) as <Row extends Partial<Conversation>>(props: ConversationCellProps<Row>) => React.ReactElement

const styles = StyleSheet.create({
  tag: {
    maxWidth: MySize(84),
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: AppColors.grey12,
    fontSize: AppDimens.font_size_11,
    color: AppColors.labelColor,
    overflow: 'hidden',
  },
  service: { maxWidth: MySize(110), color: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
})
