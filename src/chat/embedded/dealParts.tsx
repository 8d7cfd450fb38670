import { observer } from 'mobx-react-lite'
import { Suspense, useCallback } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { ChatStore } from '../ChatStore'
import { myChatId } from '../chatAccount'
import { dealInChat, titleOfBusiness } from '../lines'
import { faceOf } from '../messages/names'
import type { ChatMessage } from '../records'
import { renderDealCard } from './dealCards'

// What a deal adds to the chat about it, wherever that stands.

const dealOf = ({ conversationInfo, chatUserInfo }: ChatStore) => {
  const { bizType, bizId, quotationId } = conversationInfo ?? chatUserInfo ?? {}
  return { bizType, bizId, quotationId, parts: bizId ? dealInChat(bizType) : undefined }
}

/** The offers in the chat, as the line of business draws them. */
export function useDealCards(store: ChatStore, navigation: ScreenNavigation) {
  const Offer = dealOf(store).parts?.Offer
  return useCallback(
    (message: ChatMessage) => renderDealCard(message, navigation, Offer),
    [Offer, navigation],
  )
}

interface DealBarProps {
  store: ChatStore
  navigation: ScreenNavigation
}

/** What the user can do with the deal. A screen that negotiates has that on its own card. */
export const DealBar = observer(function DealBar({ store, navigation }: DealBarProps) {
  const { bizId, quotationId, parts } = dealOf(store)
  if (!parts?.Bar || !bizId) return null
  return (
    <Suspense>
      <parts.Bar key={quotationId} dealId={bizId} quotationId={quotationId} navigation={navigation} />
    </Suspense>
  )
})

/** With whom the deal is, and in which line of business. Whoever stays anonymous has no company. */
export function dealPartner(store: ChatStore) {
  const { bizId, bizType } = dealOf(store)
  if (!bizId) return undefined
  const { conversationMembers: members } = store
  const own = members.find(({ imUserName }) => imUserName === myChatId())?.companyName
  const companies = members.map((member) => faceOf(member).company)
  const partner = companies.find((company) => company && company !== own) ?? ''
  const business = titleOfBusiness(bizType)
  return business ? `${partner} (${translate(business)})`.trim() : partner
}
