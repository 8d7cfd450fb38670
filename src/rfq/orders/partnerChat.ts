import { ConversationStore } from '@/chat'
import { Role } from '@/core/roles/roles'

interface Partner {
  companyId?: string
  chatUserId?: string
}

interface Reader {
  /** The line of business. */
  line?: string
  isBuyer: boolean
  status: string
}

/**
 * Opens the chat with the other side of a company order. Until the seller has priced it, its buyer has nothing to talk
 * about; the seller may have questions.
 */
export function partnerChat({ companyId, chatUserId }: Partner, { line, isBuyer, status }: Reader) {
  if (isBuyer && status === 'NW') return undefined
  // A seller writes to the one who has ordered, who may have no company yet.
  return () =>
    line === Role.Crewing
      ? ConversationStore.crewingCourses(companyId, isBuyer ? undefined : chatUserId)
      : ConversationStore.getSSConversation({ chatUserId, template: '' })
}
