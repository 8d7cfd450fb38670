import { randomUUID } from 'expo-crypto'
import { chatStore } from '@/chat'

/** The kind of message that tells of an account. */
const ACCOUNT_MESSAGE = 4

/** What an estimate comes to now, as the chat's card shows it. */
export interface RevisedTotals {
  localTotal: number
  selectedCurrency: string
  usdTotal: number
}

/** A revised estimate, or in words a final account, goes into the chat about the call. */
export async function postAccount(supplyId: string, account: RevisedTotals | string) {
  const msgDetail = typeof account === 'string' ? account : JSON.stringify(account)
  const chat = await chatStore.Actions.createOrderConversations(supplyId)
  chat?.Actions.onSend([{ id: randomUUID(), type: ACCOUNT_MESSAGE, subType: 0, msgDetail }])
}
