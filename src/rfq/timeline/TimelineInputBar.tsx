import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { type Draft, InputBar, MessageInput } from '@/chat'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'

export interface TimelineInputBarProps {
  draft: Draft
  hint: string
  /** Posts the draft, and empties it once that has succeeded. */
  onSendPress(): unknown
  /** Left of what is written. */
  children?: ReactNode
}

/** Writes into the timeline of an order. */
export const TimelineInputBar = observer(function TimelineInputBar({
  draft,
  hint,
  onSendPress,
  children,
}: TimelineInputBarProps) {
  const send = () => {
    Keyboard.dismiss()
    void onSendPress()
  }
  return (
    <InputBar>
      {children}
      <MessageInput draft={draft} hint={hint} onSend={send} />
      <ImageButton
        icon={images.icon.send}
        accessibilityLabel={translate('IM_Send')}
        style={barButton}
        onPress={send}
      />
    </InputBar>
  )
})

export const { barButton } = StyleSheet.create({
  barButton: { width: 44, height: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
})
