import { comparer, reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactElement, type Ref, useEffect, useState } from 'react'
import type { ChatStore } from '../ChatStore'
import { MessageSearchDirection } from '../client/IMConstant'
import type { ChatMessage } from '../records'
import { BottomList, type BottomListHandle } from './BottomList'
import { MessageCell, type RenderCard } from './MessageCell'
import type { VoicePlayer } from './VoicePlayer'

/** In a flood of messages the list moves on this often, which leaves time for the keys that are typed meanwhile. */
const CALM = 100

const listOf = ({ shownMessages, isAtEnd }: ChatStore) => ({ messages: shownMessages, isAtEnd })

/** The messages as they are now; the first change after a pause shows at once. */
function useMessages(chatStore: ChatStore) {
  const [shown, setShown] = useState(() => listOf(chatStore))
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    let isBehind = false
    const show = () => {
      clearTimeout(timer)
      const newest = listOf(chatStore)
      setShown((last) => (comparer.shallow(last, newest) ? last : newest))
      isBehind = false
      timer = setTimeout(() => {
        timer = undefined
        if (isBehind) show()
      }, CALM)
    }
    const stop = reaction(
      () => listOf(chatStore),
      ({ messages }) => {
        // What the user has just sent does not wait.
        if (timer && !messages.at(-1)?.isPendingMessage) isBehind = true
        else show()
      },
      { fireImmediately: true, equals: comparer.shallow },
    )
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [chatStore])
  return shown
}

// The same through its whole life, or the row would be made anew when the server has taken it.
const keyOf = ({ localSeqId, messageId }: ChatMessage) => localSeqId || messageId || ''
const typeOf = ({ body, ext }: ChatMessage) =>
  ext?.event ? 'notice' : ext?.code || ext?.deal ? 'card' : body.type

interface MessageListProps {
  ref?: Ref<BottomListHandle>
  chatStore: ChatStore
  voices: VoicePlayer
  renderCard?: RenderCard
  isInDeal?: boolean
  header?: ReactElement
  onPress: () => void
  onDrag: () => void
}

export const MessageList = observer(function MessageList({
  ref,
  chatStore,
  voices,
  renderCard,
  isInDeal,
  header,
  ...touches
}: MessageListProps) {
  const { messages, isAtEnd } = useMessages(chatStore)
  return (
    <BottomList
      ref={ref}
      rows={messages}
      keyOf={keyOf}
      typeOf={typeOf}
      render={(item, previous, next) => (
        <MessageCell
          item={item}
          previous={previous}
          next={next}
          chatStore={chatStore}
          voices={voices}
          renderCard={renderCard}
          isInDeal={isInDeal}
        />
      )}
      header={header}
      isComplete={isAtEnd}
      isLoading={chatStore.loadingPrevPage && (chatStore.messages !== undefined || !messages.length)}
      onOlder={() => void chatStore.loadMessages()}
      onNewer={() => void chatStore.loadMessages({ searchDirection: MessageSearchDirection.down })}
      onNewest={chatStore.showNewest}
      {...touches}
      onReadingBack={chatStore.setReadingBack}
    />
  )
})
