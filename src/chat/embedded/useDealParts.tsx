import { type ReactNode, Suspense, useMemo } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { ChatStore } from '../ChatStore'
import { dealInChat } from '../lines'
import type { ChatMessage } from '../records'
import { CardMessageType } from './cardMessages'
import { type RenderCustomView, renderDealCard } from './dealCards'

/**
 * What the line of business adds to a chat about one of its deals, wherever that was opened: a bar above the messages,
 * and its offers. A screen that draws its own cards shows the deal itself too.
 */
export function useDealParts(
  { conversationInfo }: ChatStore,
  navigation: ScreenNavigation,
  renderCustomView?: RenderCustomView,
) {
  const { bizType, bizId } = conversationInfo ?? {}
  return useMemo(() => {
    const deal = renderCustomView || !bizId ? undefined : dealInChat(bizType)
    const renderOffer: RenderCustomView = (card) =>
      deal &&
      card.type === CardMessageType.offer && (
        <Suspense>
          <deal.Offer message={card} />
        </Suspense>
      )
    const bar: ReactNode = deal && bizId && (
      <Suspense>
        <deal.Bar dealId={bizId} navigation={navigation} />
      </Suspense>
    )
    const renderCard = (message: ChatMessage) =>
      renderDealCard(message, navigation, renderCustomView ?? renderOffer)
    return { bar, renderCard }
  }, [bizType, bizId, navigation, renderCustomView])
}
