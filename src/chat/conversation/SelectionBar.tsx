import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ButtonPairBar } from '@/components/named/ButtonPairBar'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import type { ChatStore } from '../ChatStore'
import type { ChatMessage } from '../records'

interface SelectionBarProps {
  chatStore: ChatStore
  onForward: (messages: readonly ChatMessage[]) => void
}

/** Stands in for the input while messages are picked. */
export const SelectionBar = observer(function SelectionBar({ chatStore, onForward }: SelectionBarProps) {
  const { bottom } = useSafeAreaInsets()
  const { selectedMessages } = chatStore
  const count = selectedMessages.length
  useEffect(
    () =>
      onBackKey(() => {
        chatStore.selectMoreChange(false)
        return true
      }),
    [chatStore],
  )
  return (
    <ButtonPairBar
      secondaryTitle={translate('IM_Cancel')}
      onSecondaryButtonPress={() => chatStore.selectMoreChange(false)}
      primaryTitle={`${translate('IM_Forward')}${count ? ` (${count})` : ''}`}
      disabledPrimaryButton={count === 0}
      onPrimaryButtonPress={() => onForward(selectedMessages)}
      style={{ paddingBottom: bottom }}
    />
  )
})
