import { type ChatCard, ConversationStore, MessageTemplate } from '@/chat'
import type { Store } from '../records'

/** With whoever answers for the store; where nobody does, with the shop's own people. */
export const chatWithStore = ({ chatUserId }: Store, product?: ChatCard) =>
  chatUserId
    ? ConversationStore.getSSConversation({
        chatUserId,
        templateObject: product,
        template: product ? MessageTemplate.Supply.PRODUCT : '',
      })
    : ConversationStore.getSSChatWithParams()
