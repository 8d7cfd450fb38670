import { observer } from 'mobx-react-lite'
import type { ChatStore } from '../ChatStore'
import { LoadHistoryButton } from './LoadHistoryButton'

/** The list asks for older messages by itself; this is the way to them when that has failed. */
export const LoadEarlier = observer(function LoadEarlier({ chatStore }: { chatStore: ChatStore }) {
  if (!chatStore.messages || !chatStore.hasOlder) return null
  return (
    <LoadHistoryButton
      isLoadingHistory={chatStore.loadingPrevPage}
      onLoadHistory={() => void chatStore.loadMessages()}
    />
  )
})
