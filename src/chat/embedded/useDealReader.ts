import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { quietly } from '@/core/request/quietly'
import type { ChatStore } from '../ChatStore'
import { MessageDirection } from '../client/IMConstant'
import { ChatOtherDataStore, type DealSide } from './ChatOtherDataStore'
import { DealChatStore } from './DealChatStore'
import { closeDeal, showDeal } from './dealChats'

/** The businesses find the deal on screen, and who writes there, in `ChatOtherDataStore`. */
export function useShownDeal(deal: DealChatStore, navigation: ScreenNavigation, side?: DealSide) {
  const { sendRole, supplyId } = side ?? {}
  useEffect(() => {
    if (!sendRole) return
    deal.side = { sendRole, supplyId }
    showDeal(deal)
    const stop = navigation.addListener('focus', () => showDeal(deal))
    return () => {
      stop()
      closeDeal(deal)
    }
  }, [deal, navigation, sendRole, supplyId])
}

const newestOfOthers = ({ messages }: ChatStore) =>
  messages?.findLast(({ direction }) => direction === MessageDirection.receive)?.messageId

/** For `useRefresh`: the other side has written, and may have gone on with the deal without a card that says so. */
export const onOthersMessage = (store: ChatStore) => (run: () => void) => {
  let heard: string | undefined
  return reaction(
    () => (store.isBeforeEyes && store.messages ? (newestOfOthers(store) ?? '') : undefined),
    (newest) => {
      if (newest === undefined) return
      if (heard !== undefined && heard !== newest) quietly(run)
      heard = newest
    },
    { fireImmediately: true },
  )
}

/** The other side of the deal sees how far this one has read. */
export function useToldReading(store: ChatStore, side?: DealSide) {
  const { sendRole, supplyId } = side ?? {}
  useEffect(() => {
    if (!sendRole) return
    let told: string | undefined
    const tell = (messageId?: string) => {
      if (!messageId || messageId === told) return
      told = messageId
      void ChatOtherDataStore.readChatMessage(store.conversationId, messageId, { sendRole, supplyId })
    }
    return reaction(() => (store.isBeforeEyes ? newestOfOthers(store) : undefined), tell, {
      fireImmediately: true,
    })
  }, [store, sendRole, supplyId])
}

/**
 * For the bar of a line of business, in a chat that is no part of the deal's own screen: tells how far this side has
 * read, as soon as the bar knows which side that is.
 */
export function useDealReader(store: ChatStore, navigation: ScreenNavigation, side?: DealSide) {
  const [deal] = useState(() => new DealChatStore(true))
  useEffect(() => deal.take(store), [deal, store])
  useShownDeal(deal, navigation, side)
  useToldReading(store, side)
}
