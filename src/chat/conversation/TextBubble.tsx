import { Fragment } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { URLRouter } from '@/core/navigation/URLRouter'
import { MESSAGE_MAX_WIDTH } from '../bubbleSizes'
import { linksIn } from './links'
import type { BubbleProps } from './MessageContent'

export function TextBubble({ message, isOwn, isHistory, onLongPress }: BubbleProps) {
  const text = message.body.text ?? ''
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[styles.bubble, isOwn && styles.own, isHistory && styles.history]}
      onLongPress={onLongPress}
    >
      <Text style={styles.text} selectable={isHistory}>
        {linksIn(text).map(({ text: piece, address }, index) =>
          address ? (
            <Text
              // biome-ignore lint/suspicious/noArrayIndexKey: pieces never move.
              key={index}
              accessibilityRole="link"
              style={styles.link}
              onPress={() => URLRouter.followFromOutside(address)}
              onLongPress={onLongPress}
            >
              {piece}
            </Text>
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: pieces never move.
            <Fragment key={index}>{piece}</Fragment>
          ),
        )}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    maxWidth: MESSAGE_MAX_WIDTH,
    minHeight: MySize(40),
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  own: { backgroundColor: AppColors.lineBlue1 },
  history: { backgroundColor: AppColors.background },
  text: { fontSize: AppDimens.font_size_middle, lineHeight: MySize(23), color: AppColors.textBlack },
  link: { color: AppColors.legendBlue, textDecorationLine: 'underline' },
})
