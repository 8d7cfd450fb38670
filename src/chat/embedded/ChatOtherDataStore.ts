import type { CardChatMessage } from './cardMessages'

interface DealSide {
  /** Who writes: the buyer or the seller of a business. */
  sendRole: string
  supplyId?: string
}

/** Links an open negotiation to its chat: the deal says who writes, and the chat takes messages for it. */
export const ChatOtherDataStore = {
  data: null as DealSide | null,
  /** Into the conversation on screen; nothing while there is none. */
  onSend: null as ((messages: CardChatMessage[]) => void) | null,
  covsId: '',

  clearData() {
    Object.assign(ChatOtherDataStore, { data: null, onSend: null, covsId: '' })
  },
}

/** The button of the record that the chat is about. */
export const ChatButtonStore = {
  data: null as unknown,
  buttonId: '',

  clearData() {
    Object.assign(ChatButtonStore, { data: null, buttonId: '' })
  },
}
