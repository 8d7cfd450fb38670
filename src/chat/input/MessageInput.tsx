/*
 * A text field that grows with what is written, up to five lines. A transparent copy of the text
 * sets the height and the real field lies over it, so both must share one text style or their
 * lines would break differently. The text lives in the draft, not here.
 */
import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { isSendKey } from '@/platform/sendKey'

/** What is being written. Only this field draws again at a keystroke. */
export interface Draft {
  text: string
  /**
   * Passed to the field without its object, so it has to be bound.
   */
  onChangeText(text: string): void
}

interface MessageInputProps {
  ref?: Ref<TextInput>
  draft: Draft
  onSend: () => void
  /** Stands there while nothing is written. */
  hint?: string
  autoFocus?: boolean
  onFocus?: () => void
  onBlur?: () => void
}

export const MessageInput = observer(function MessageInput({
  ref,
  draft,
  onSend,
  hint = translate('IM_type_message_here'),
  ...rest
}: MessageInputProps) {
  // The zero-width space gives an empty draft, or a new line at the end, the height of a line.
  return (
    <View style={styles.frame}>
      {/* A browser does not fit the field to its text: this copy gives it its height. */}
      <Text style={[styles.text, styles.copy]} aria-hidden>
        {`${draft.text}\u200b`}
      </Text>
      <TextInput
        {...rest}
        ref={ref}
        multiline
        style={[styles.text, styles.field]}
        placeholder={hint}
        placeholderTextColor={AppColors.placeholderColor}
        accessibilityLabel={hint}
        value={draft.text}
        onChangeText={draft.onChangeText}
        onKeyPress={(event) => {
          if (!isSendKey(event)) return
          // Keeps the key from also putting a line break into the text.
          event.preventDefault()
          onSend()
        }}
      />
    </View>
  )
})

const LINE = MySize(22)

/**
 * The 18 is the padding of 9 above and below. With a LINE of 22, one line makes 40, the least
 * height, and five make 128.
 */
const styles = StyleSheet.create({
  frame: {
    flex: 1,
    minHeight: 40,
    maxHeight: 5 * LINE + 18,
    borderRadius: 20,
    backgroundColor: AppColors.background,
    overflow: 'hidden',
  },
  text: {
    paddingHorizontal: 14,
    paddingVertical: 9,
    fontSize: AppDimens.font_size_middle,
    lineHeight: LINE,
    color: AppColors.textBlack,
  },
  copy: { opacity: 0 },
  field: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0, textAlignVertical: 'top' },
})
