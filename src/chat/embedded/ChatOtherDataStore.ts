import { Loaded } from '@/components/page/Loaded'
import { send, unasked } from '@/core/api/calls'
import { failure } from '@/core/request/failure'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { BizType } from '../ChatConstants'
import { paths } from '../endpoints'
import { chatsOfLine } from '../lines'
import type { CardChatMessage } from './cardMessages'

export interface DealSide {
  /** Who writes: the buyer or the seller of a business. */
  sendRole: string
  supplyId?: string
}

const offer = new Loaded(async (offerId: string) => {
  const line = await chatsOfLine(BizType.CHARTERING)
  return line?.getOfferById?.(offerId) ?? failure()
})

/** Links the negotiation on screen to its chat, for the stores of its business. */
export const ChatOtherDataStore = {
  /** Who writes, as the screen has told its chat. */
  data: null as DealSide | null,
  /** Into the conversation on screen; nothing while there is none. */
  onSend: null as ((messages: CardChatMessage[]) => void) | null,
  covsId: '',

  /** The charter offer that is negotiated. */
  get charteringOfferDetails() {
    return offer.data ?? null
  },

  getOfferById: async (offerId: string) => void (await offer.load(offerId)),

  /** Tells the deal that this side has read so far. */
  async readChatMessage(conversationId: string, messageId: string, side?: DealSide) {
    const { userId } = currentUser.userInformation
    const { sendRole } = side ?? ChatOtherDataStore.data ?? {}
    if (sendRole) await send(paths.chatMessageRead, { conversationId, messageId, userId, sendRole }, unasked)
  },

  clearData() {
    Object.assign(ChatOtherDataStore, { data: null, onSend: null, covsId: '' })
    offer.clear()
  },
}
forgetAtSignOut(ChatOtherDataStore.clearData)

/** The button of the record that the chat is about. */
export const ChatButtonStore = {
  data: null as unknown,
  buttonId: '',

  clearData() {
    Object.assign(ChatButtonStore, { data: null, buttonId: '' })
  },
}
