import { BizType } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { titleOf } from '../list/conversationTexts'
import { openChat } from '../openChat'
import type { Conversation } from '../records'

/** Opens the negotiation that a conversation belongs to; answers false when it belongs to none. */
type OpenNegotiation = (conversation: Conversation) => boolean | Promise<boolean>

const negotiations = new Map<string, OpenNegotiation>()

/** A line of business that negotiates on a screen of its own opens it from the message centre too. */
export const openNegotiationsWith = (bizType: BizType, open: OpenNegotiation) =>
  void negotiations.set(bizType, open)

export async function openNegotiation(conversation: Conversation) {
  const { conversationId, type, messageInfo } = conversation
  const open = negotiations.get(messageInfo?.bizType ?? BizType.COMMON)
  if (await open?.(conversation)) return
  openChat({ conversationId, type, title: titleOf(conversation, ChatListStore.easemobIMUserInfo) })
}
