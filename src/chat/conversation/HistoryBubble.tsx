import { Pressable, StyleSheet, Text } from 'react-native'
import { DashedLine } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CARD_MESSAGE_WIDTH } from '../bubbleSizes'
import { ChatType, MessageType } from '../client/IMConstant'
import { excerpt } from '../list/conversationTexts'
import { forwardedIn } from '../messages/forwarded'
import type { ForwardedMessage } from '../records'
import type { BubbleProps } from './MessageContent'

const SHOWN = 4

const KINDS: Record<number, string> = {
  [MessageType.image]: '[image]',
  [MessageType.video]: '[video]',
  [MessageType.file]: '[file]',
}

function summary({ fromName = '', body, ext }: ForwardedMessage) {
  const text = ext?.historyType ? '[Chat History]' : excerpt(body.text)
  return `${fromName} : ${body.type === MessageType.text ? text : (KINDS[body.type] ?? '--')}`
}

/** Messages of another conversation that were forwarded as one. */
export function HistoryBubble({ message, isHistory, onLongPress }: BubbleProps) {
  const { chatType, fromName, toName } = message.ext ?? {}
  // Who takes part without a name is left out.
  const names = [fromName, toName].filter(Boolean).join(' and ')
  const title = chatType === ChatType.group ? 'Group Chat History' : `Chat History for ${names}`
  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.box, isHistory && styles.history]}
      onPress={() => NavigationService.push('ChatHistoryScreen', { targetMessage: message, title })}
      onLongPress={onLongPress}
    >
      <Text style={styles.title} numberOfLines={2}>
        {title}
      </Text>
      <DashedLine style={styles.line} />
      {forwardedIn(message)
        .slice(0, SHOWN)
        .map((forwarded, index) => (
          <Text key={forwarded.messageId ?? index} style={styles.summary} numberOfLines={1}>
            {summary(forwarded)}
          </Text>
        ))}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: {
    width: CARD_MESSAGE_WIDTH,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  history: { backgroundColor: AppColors.background },
  title: {
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  line: { marginVertical: 8 },
  summary: { fontSize: AppDimens.font_size_small, lineHeight: MySize(19), color: AppColors.placeholderColor },
})
