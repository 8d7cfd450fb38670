import { ConversationStore } from '@/chat'
import { NavigationService } from '@/core/navigation/NavigationService'

interface Order {
  id: string
  /** The other side. */
  company?: string
  /** Who sells, where its buyer writes to the company and not about the order. */
  companyId?: string
}

/**
 * Opens the chat with the other side of a company order. Until the seller has priced it, its buyer has nothing to talk
 * about; the seller may have questions.
 */
export function partnerChat({ id, company, companyId }: Order, isBuyer: boolean, status: string) {
  if (isBuyer && status === 'NW') return undefined
  if (isBuyer && companyId) return () => ConversationStore.crewingCourses(companyId)
  return () =>
    NavigationService.navigate('imChat', {
      transactionId: id,
      titleId: id,
      title: company,
      categary: 'mall',
    })
}
