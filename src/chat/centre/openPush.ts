import { NavigationService } from '@/core/navigation/NavigationService'
import type { PushPayload } from '@/core/status/AppStatusStore'
import { ChatType } from '../client/IMConstant'
import { openChat } from '../openChat'

/** Opens what a tapped notification is about: messages of the platform, a conversation, or news of a business. */
export function openPush({ messageSource, conversationId, type, bizId, bizType }: PushPayload) {
  if (messageSource) NavigationService.navigate('ChatSystemPromotionScreen', { type: messageSource })
  else if (conversationId) {
    // Push services carry nothing but texts.
    const isGroup = Number(type) === ChatType.group
    openChat({ conversationId, type: isGroup ? ChatType.group : ChatType.single, bizId, bizType })
  } else if (bizType) NavigationService.navigate('NotificationList')
}
