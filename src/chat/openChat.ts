import { NavigationService } from '@/core/navigation/NavigationService'
import type { ChatType } from './client/IMConstant'
import type { ChatCard, ChatMessage, ChatNotice, DealIds } from './records'

/** What the chat screen is opened with. */
export interface ChatParams extends DealIds {
  conversationId: string
  type: ChatType
  groupId?: string
  title?: string
  /** The card of the business record that the chat is about. */
  pendingMessage?: ChatCard | ''
  /** Goes into the conversation as soon as it is open. */
  notificationMessage?: { event: ChatNotice; text: string } | null
  /** Goes into the field, behind what stands there: the user sends it. */
  draft?: string
  /** Where to open it. */
  targetMessage?: ChatMessage
}

/** A chat that is open gets the new parameters; another one opens on top of it. */
export const openChat = (params: ChatParams) => NavigationService.navigate('ChatScreen', params)
