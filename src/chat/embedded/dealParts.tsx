import { observer } from 'mobx-react-lite'
import { Suspense, useCallback } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { ChatStore } from '../ChatStore'
import { myChatId } from '../chatAccount'
import { type DealInChatProps, dealInChat, titleOfBusiness } from '../lines'
import { faceOf, isOfPlatform } from '../messages/names'
import type { ChatMessage } from '../records'
import { renderDealCard } from './dealCards'

// What a deal adds to the chat about it, wherever that stands.

/** The offers in the chat, as the line of business draws them. */
export function useDealCards(store: ChatStore, navigation: ScreenNavigation) {
  const Offer = dealInChat(store.deal.bizType)?.Offer
  return useCallback(
    (message: ChatMessage) => renderDealCard(message, navigation, Offer),
    [Offer, navigation],
  )
}

type DealBarProps = Omit<DealInChatProps, 'quotationId'>

/** What the user can do with the deal. A screen that negotiates has that on its own card. */
export const DealBar = observer(function DealBar({ store, navigation }: DealBarProps) {
  const { bizType, quotationId } = store.deal
  const Bar = dealInChat(bizType)?.Bar
  if (!Bar || !quotationId) return null
  return (
    <Suspense>
      <Bar key={quotationId} quotationId={quotationId} store={store} navigation={navigation} />
    </Suspense>
  )
})

/** With whom the deal is, and in which line of business. Whoever stays anonymous has no company. */
export function dealPartner(store: ChatStore) {
  if (!store.isAboutDeal) return undefined
  const { conversationMembers: members, deal } = store
  const own = members.find(({ imUserName }) => imUserName === myChatId())?.companyName
  const parties = members.filter((member) => !isOfPlatform(member))
  const companies = parties.map((member) => faceOf(member).company)
  const partner = companies.find((company) => company && company !== own) ?? ''
  const business = titleOfBusiness(deal.bizType)
  return business ? `${partner} (${translate(business)})`.trim() : partner
}
