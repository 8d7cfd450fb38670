import { when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { LoadState } from '@/components/page/LoadState'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_CHAT_CREATE_MESSAGE, EVENT_CHAT_FILL_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { BizType } from '../ChatConstants'
import { Conversation } from '../conversation/Conversation'
import { useChat } from '../conversation/useChat'
import type { ChatCard, ConversationRecord } from '../records'
import type { DealSide } from './ChatOtherDataStore'
import { DealChatStore } from './DealChatStore'
import { DealComposer } from './DealComposer'
import { announce } from './dealChats'
import { type DealParams, openingOf } from './dealConversation'
import { useDealCards } from './dealParts'
import { LoadEarlier } from './LoadEarlier'
import { useShownDeal, useToldReading } from './useDealReader'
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
  useShownDeal(deal, navi, side)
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
            side={side}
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

interface DealConversationProps extends Pick<EmbeddedChatViewProps, 'navi' | 'card' | 'bizType' | 'side'> {
  deal: DealChatStore
  conversation: ConversationRecord
}

const DealConversation = observer(function DealConversation({
  deal,
  side,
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

  useToldReading(store, side)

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
