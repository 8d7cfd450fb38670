import { reaction, when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { LoadState } from '@/components/page/LoadState'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_CHAT_CREATE_MESSAGE, EVENT_CHAT_FILL_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { MessageDirection } from '../client/IMConstant'
import { Conversation } from '../conversation/Conversation'
import { isBeforeEyes, useChat } from '../conversation/useChat'
import type { ConversationRecord } from '../records'
import { ChatOtherDataStore } from './ChatOtherDataStore'
import { DealChatStore } from './DealChatStore'
import { DealComposer } from './DealComposer'
import type { RenderCustomView } from './dealCards'
import { announce, closeDeal, showDeal } from './dealChats'
import { LoadEarlier } from './LoadEarlier'
import { useDealParts } from './useDealParts'

/** What names the business record that the chat is about; each business has its own word for it. */
export interface DealParams {
  supplyId?: string
  transactionId?: string
  offerId?: string
  sourceId?: string
}

interface EmbeddedChatViewProps {
  ref?: Ref<Pick<DealChatStore, 'State' | 'Actions'>>
  navi: ScreenNavigation
  route: { params?: DealParams }
  renderCustomView?: RenderCustomView
}

/** The chat of a deal, under whatever its screen shows of the deal. */
export default observer(function EmbeddedChatView({
  ref,
  navi,
  route: { params = {} },
  renderCustomView,
}: EmbeddedChatViewProps) {
  const [deal] = useState(() => new DealChatStore(true))
  useImperativeHandle(ref, () => deal)
  const { transactionId, offerId, sourceId } = params
  const supplyId = params.supplyId ?? (transactionId ? undefined : (offerId ?? sourceId))

  useEffect(() => {
    deal.offerId = offerId
    showDeal(deal)
    const stop = navi.addListener('focus', () => showDeal(deal))
    return () => {
      stop()
      closeDeal(deal)
    }
  }, [deal, navi, offerId])
  useEffect(() => {
    if (supplyId) void deal.order.load({ supplyId })
    else if (transactionId) void deal.order.load({ transactionId })
  }, [deal, supplyId, transactionId])

  return (
    <LoadState store={deal.order}>
      {(conversation) => (
        <WhenSeen navi={navi}>
          <DealConversation
            deal={deal}
            conversation={conversation}
            navi={navi}
            renderCustomView={renderCustomView}
          />
        </WhenSeen>
      )}
    </LoadState>
  )
})

/** Whatever is in a chat counts as read when it opens, so it does not open under another screen. */
function WhenSeen({ navi, children }: { navi: ScreenNavigation; children: ReactNode }) {
  const [isSeen, setSeen] = useState(() => navi.isFocused())
  useEffect(() => navi.addListener('focus', () => setSeen(true)), [navi])
  return isSeen && children
}

interface DealConversationProps extends Pick<EmbeddedChatViewProps, 'navi' | 'renderCustomView'> {
  deal: DealChatStore
  conversation: ConversationRecord
}

const DealConversation = observer(function DealConversation({
  deal,
  conversation,
  navi,
  renderCustomView,
}: DealConversationProps) {
  const chat = useChat(conversation, navi)
  const { store } = chat

  useEffect(() => {
    deal.side = ChatOtherDataStore.data
    deal.take(store)
    announce()
    return when(
      () => store.messages !== undefined,
      () => {
        EventBus.publish(EVENT_CHAT_CREATE_MESSAGE, store.conversationId)
        EventBus.publish(EVENT_CHAT_FILL_MESSAGE, deal.State.messages)
      },
    )
  }, [deal, store])

  // The other side of the deal sees how far this one has read.
  useEffect(() => {
    const newest = () => store.messages?.findLast(({ direction }) => direction === MessageDirection.receive)
    let told: string | undefined
    const tell = () => {
      const { messageId } = newest() ?? {}
      if (!messageId || messageId === told || !isBeforeEyes(navi)) return
      told = messageId
      void ChatOtherDataStore.readChatMessage(store.conversationId, messageId)
    }
    const stops = [reaction(newest, tell, { fireImmediately: true }), navi.addListener('focus', tell)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [store, navi])

  const { bar, renderCard } = useDealParts(store, navi, renderCustomView)
  return (
    <>
      {bar}
      <Conversation
        chat={chat}
        navigation={navi}
        renderCard={renderCard}
        isInDeal
        header={<LoadEarlier chatStore={store} />}
      >
        <DealComposer chatStore={store} navi={navi} onSend={deal.Actions.onSend} />
      </Conversation>
    </>
  )
})
