import { observer } from 'mobx-react-lite'
import { Fragment, use, useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { URLRouter } from '@/core/navigation/URLRouter'
import { translate } from '@/i18n/translate'
import { MESSAGE_MAX_WIDTH } from '../bubbleSizes'
import { beginningOf } from './longText'
import type { BubbleProps } from './MessageContent'
import { StayHere } from './StayHere'

export const TextBubble = observer(function TextBubble({
  message,
  isOwn,
  isHistory,
  onLongPress,
}: BubbleProps) {
  const { text = '' } = message.body
  const stayHere = use(StayHere)
  // The list gives the view of one message to another.
  const [read, setRead] = useState({ text, parts: 1 })
  const parts = read.text === text ? read.parts : 1
  const { pieces, hasMore } = beginningOf(text, parts)
  const readOn = () => {
    stayHere()
    setRead({ text, parts: parts + 1 })
  }
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[styles.bubble, isOwn && styles.own, isHistory && styles.history]}
      onLongPress={onLongPress}
    >
      <Text style={styles.text} selectable={isHistory}>
        {pieces.map(({ text: piece, address }, index) =>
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
      {hasMore && (
        <TextButton
          buttonText={translate('lang_more')}
          color={AppColors.legendBlue}
          style={styles.more}
          onPress={readOn}
        />
      )}
    </Pressable>
  )
})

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
  more: { alignSelf: 'flex-start', marginTop: 8 },
  link: { color: AppColors.legendBlue, textDecorationLine: 'underline' },
})
