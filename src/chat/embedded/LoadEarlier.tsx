import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import type { ChatStore } from '../ChatStore'
import { LoadHistoryButton } from './LoadHistoryButton'

/** The list asks for older messages by itself; this is the way to them when that has failed. */
export const LoadEarlier = observer(function LoadEarlier({ chatStore }: { chatStore: ChatStore }) {
  const [isFirst, setFirst] = useState(false)
  const load = () => {
    void chatStore.loadMessages()
    setFirst(!chatStore.loadingPrevPage)
  }
  if (isFirst || (chatStore.messages?.length ?? 0) < MESSAGE_COUNT_PER_BATCH) return null
  return <LoadHistoryButton isLoadingHistory={chatStore.loadingPrevPage} onLoadHistory={load} />
})
