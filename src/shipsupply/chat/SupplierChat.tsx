import { randomUUID } from 'expo-crypto'
import { Suspense, useState } from 'react'
import {
  BizType,
  CardMessageType,
  type ChatCard,
  chatStore,
  type DealParams,
  EmbeddedChatView,
  loadCard,
} from '@/chat'
import { EVENT_CHAT_CREATE_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { onEvent, onOpen, useRefresh } from '@/kit/page/useRefresh'
import { RequestApi } from '../api/RequestApi'

const BUYER = { sendRole: 'SS_BUYER' }

interface SupplierChatProps {
  navigation: ScreenNavigation
  /** What the chat is about, and what it is called. */
  deal: Omit<DealParams, 'companyId'>
  /** The code of the card that tells the supplier which record is meant. */
  card?: string
  /** The same in words: it stands in the chat once. */
  line?: string
}

/** A buyer talks with the supplier, with the record in sight. */
export function SupplierChat({ navigation, deal, card: code, line }: SupplierChatProps) {
  const [route, setRoute] = useState<{ params: DealParams }>()
  const [card, setCard] = useState<ChatCard>()
  useRefresh(async () => {
    const { data: companyId = currentUser.userInformation.companyId } = await RequestApi.getCompanyId()
    setRoute({ params: { ...deal, companyId } })
  }, onOpen)
  useRefresh(async () => {
    if (code && deal.sourceId) setCard(await loadCard(code, deal.sourceId))
  }, onOpen)
  // What has been written before is there by then.
  useRefresh((conversationId: string) => {
    const { State, Actions } = chatStore
    if (!line || !navigation.isFocused() || State.conversationId !== conversationId) return
    if (State.messages.some(({ msgDetail }) => msgDetail.includes(line))) return
    Actions.onSend([{ id: randomUUID(), type: CardMessageType.text, subType: 0, msgDetail: line }])
  }, onEvent(EVENT_CHAT_CREATE_MESSAGE))
  return (
    route && (
      <Suspense>
        <EmbeddedChatView route={route} navi={navigation} bizType={BizType.SUPPLY} side={BUYER} card={card} />
      </Suspense>
    )
  )
}
