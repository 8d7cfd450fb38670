import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native'
import { type Draft, InputBar, MessageInput } from '@/chat'
import { useEvent } from '@/common/useEvent'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'

export interface TimelineInputBarHandle {
  showInput(): void
  hideInput(): void
  /** Brings up the keyboard. */
  showSoftware(): void
  clearText(): void
}

export interface TimelineInputBarProps {
  ref?: Ref<TimelineInputBarHandle>
  draft: Draft
  hint: string
  /** Posts the draft, and empties it once that has succeeded. */
  onSendPress(): unknown
  /** Lies over the lower edge of what it stands in. */
  isFloat?: boolean
  /** Otherwise it goes when the input loses the focus. */
  alwaysDisplay?: boolean
  /** Whether one that may go is there at first. */
  display?: boolean
  autoFocus?: boolean
  onFocus?(): void
  onChangeText?(text: string): void
  /** Left of what is written. */
  children?: ReactNode
}

/** The button whose press has taken the focus still gets that press. */
const UNTIL_PRESSED = 200

/** Writes into the timeline of an order. */
export const TimelineInputBar = observer(function TimelineInputBar({
  ref,
  draft,
  hint,
  onSendPress,
  isFloat,
  alwaysDisplay = true,
  display = true,
  autoFocus,
  onFocus,
  onChangeText,
  children,
}: TimelineInputBarProps) {
  const [isShown, setShown] = useState(alwaysDisplay || display)
  const input = useRef<TextInput>(null)
  useImperativeHandle(ref, () => ({
    showInput: () => setShown(true),
    hideInput: () => setShown(false),
    showSoftware: () => input.current?.focus(),
    clearText: () => draft.onChangeText(''),
  }))
  const change = useEvent((text: string) => {
    draft.onChangeText(text)
    onChangeText?.(text)
  })
  const heard = useMemo(
    (): Draft => ({
      get text() {
        return draft.text
      },
      onChangeText: change,
    }),
    [draft],
  )
  if (!isShown) return null
  const send = () => {
    Keyboard.dismiss()
    void onSendPress()
  }
  return (
    <View style={isFloat && styles.float}>
      <InputBar>
        {children}
        <MessageInput
          ref={input}
          draft={heard}
          hint={hint}
          autoFocus={autoFocus}
          onFocus={onFocus}
          onBlur={() => !alwaysDisplay && setTimeout(setShown, UNTIL_PRESSED, false)}
          onSend={send}
        />
        <ImageButton
          icon={images.icon.send}
          accessibilityLabel={translate('IM_Send')}
          style={barButton}
          onPress={send}
        />
      </InputBar>
    </View>
  )
})

const styles = StyleSheet.create({ float: { position: 'absolute', bottom: 0, left: 0, right: 0 } })

export const { barButton } = StyleSheet.create({
  barButton: { width: 44, height: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
})
