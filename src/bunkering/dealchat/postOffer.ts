import { randomUUID } from 'expo-crypto'
import { chatStore } from '@/chat'
import type { GradeLine } from '../records'

/** The kind of message that has the prices of an offer. */
export const OFFER_MESSAGE = 4

/** The new prices of an offer go into the chat about it. There the buyer sees them as a card. */
export async function postOffer(supplyId: string, productList: readonly GradeLine[]) {
  const msgDetail = JSON.stringify({ productList })
  const chat = await chatStore.Actions.createOrderConversations(supplyId)
  chat?.Actions.onSend([{ id: randomUUID(), type: OFFER_MESSAGE, subType: 0, msgDetail }])
}
