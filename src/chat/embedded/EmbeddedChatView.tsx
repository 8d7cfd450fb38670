import { reaction, when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { LoadState } from '@/components/page/LoadState'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_CHAT_CREATE_MESSAGE, EVENT_CHAT_FILL_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { BizType } from '../ChatConstants'
import { MessageDirection } from '../client/IMConstant'
import { Conversation } from '../conversation/Conversation'
import { isBeforeEyes, useChat } from '../conversation/useChat'
import type { ChatCard, ConversationRecord } from '../records'
import { ChatOtherDataStore, type DealSide } from './ChatOtherDataStore'
import { DealChatStore } from './DealChatStore'
import { DealComposer } from './DealComposer'
import { announce, closeDeal, showDeal } from './dealChats'
import { type DealParams, openingOf } from './dealConversation'
import { useDealCards } from './dealParts'
import { LoadEarlier } from './LoadEarlier'
import { WhenSeen } from './WhenSeen'

interface EmbeddedChatViewProps {
  ref?: Ref<Pick<DealChatStore, 'State' | 'Actions'>>
  navi: ScreenNavigation
  route: { params?: DealParams }
  /** Who writes here, and in which line of business. */
  side: DealSide
  bizType: BizType
  /** Of the record that the screen shows: the user may send it along. */
  card?: ChatCard
}

/** The chat of a deal, under whatever its screen shows of the deal. */
export default observer(function EmbeddedChatView({
  ref,
  navi,
  route: { params },
  side,
  bizType,
  card,
}: EmbeddedChatViewProps) {
  const [deal] = useState(() => new DealChatStore(true))
  useImperativeHandle(ref, () => deal)
  const { sendRole, supplyId } = side

  useEffect(() => {
    deal.side = { sendRole, supplyId }
    showDeal(deal)
    const stop = navi.addListener('focus', () => showDeal(deal))
    return () => {
      stop()
      closeDeal(deal)
    }
  }, [deal, navi, sendRole, supplyId])
  useEffect(() => {
    const opening = openingOf(params)
    if (opening) void deal.order.load(opening)
  }, [deal, params])

  return (
    <LoadState store={deal.order}>
      {(conversation) => (
        <WhenSeen navi={navi}>
          <DealConversation
            deal={deal}
            conversation={conversation}
            bizType={bizType}
            card={card}
            navi={navi}
          />
        </WhenSeen>
      )}
    </LoadState>
  )
})

interface DealConversationProps extends Pick<EmbeddedChatViewProps, 'navi' | 'card' | 'bizType'> {
  deal: DealChatStore
  conversation: ConversationRecord
}

const DealConversation = observer(function DealConversation({
  deal,
  conversation,
  bizType,
  card,
  navi,
}: DealConversationProps) {
  const chat = useChat({ ...conversation, bizType, pendingMessage: card }, navi)
  const { store } = chat

  useEffect(() => {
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
      void ChatOtherDataStore.readChatMessage(store.conversationId, messageId, deal.side)
    }
    const stops = [reaction(newest, tell, { fireImmediately: true }), navi.addListener('focus', tell)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [deal, store, navi])

  return (
    <Conversation
      chat={chat}
      navigation={navi}
      renderCard={useDealCards(store, navi)}
      isInDeal
      header={<LoadEarlier chatStore={store} />}
    >
      <DealComposer chatStore={store} navi={navi} />
    </Conversation>
  )
})
