import { once } from '@/common/once'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { NotificationEvent } from '../ChatConstants'
import type { ChatStore } from '../ChatStore'
import { ConversationStore } from '../deals/ConversationStore'
import type { ChatMessage } from '../records'

/** Goes on in a new group with the platform's people in it, and shows them the given messages. */
export const callCustomerService = once(
  (
    store: ChatStore,
    navigation: Pick<ScreenNavigation, 'setParams'>,
    messages: readonly ChatMessage[] = [],
  ) =>
    ConversationStore.applyCharteringCustomerServiceToConversation(store, (conversation) => {
      const { type, conversationId } = conversation
      store.setChatTypeAndConversationId(type, conversationId)
      navigation.setParams({ type, conversationId })
      void store.getConversationInfo()
      const target = messages.length ? conversation : undefined
      void store.sendNotificationMessage(NotificationEvent.CUSTOMER_SERVICE_JOINED, '', target, messages)
    }),
)
