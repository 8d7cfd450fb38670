import type { ChatCard, LineInChat } from '@/chat'
import { CrewingStatus } from '@/core/api/crewingStatus'
import { currentUser } from '@/core/user/currentUser'

type ManningCard = NonNullable<NonNullable<LineInChat['cards']>['manning.service']>

/** Whether the card is about an enquiry of this user's company, or of the user alone, who may have joined one since. */
function isOwner({ companyId }: ChatCard) {
  const { companyId: own, userId } = currentUser.userInformation
  return Boolean(companyId) && (companyId === own || companyId === userId)
}

/** What has happened. That its reader has done it stands over the reader's own cards alone: others can send any card. */
function newsOf(card: ChatCard, isOwn: boolean) {
  const { status, isUpdate } = card
  if (status === CrewingStatus.QUOTATION_CONFIRMED) {
    if (!isOwner(card)) return 'Customer accepted order. Please contact customer to sign the contract.'
    return isOwn ? 'You have confirmed the order.' : undefined
  }
  if (status !== CrewingStatus.PENDING_CONFIRM) return undefined
  if (isOwner(card))
    return isUpdate
      ? 'Your crew manning request has been updated.'
      : 'Your crew manning request has been quoted'
  if (!isOwn) return undefined
  return isUpdate ? 'You updated the quotation.' : 'You have quoted'
}

/** How chats show the card of an enquiry, as it was when it was sent. */
export const manningInChat: ManningCard = {
  open: (card) => {
    const { orderId = '' } = card
    return isOwner(card)
      ? ['CrewManningOrderDetail', { orderId }]
      : ['CrewManningUpdateOrderDetail', { orderId }]
  },
  heading: newsOf,
  note: ({ status }) =>
    status === CrewingStatus.PENDING_QUOTE ? 'Crew_Manning_Your_crewing_request_has' : undefined,
  step(card) {
    const { PENDING_QUOTE, PENDING_CONFIRM } = CrewingStatus
    if (isOwner(card))
      return card.status === PENDING_CONFIRM
        ? { key: 'Crew_Manning_View_And_Confirm', isMain: true }
        : undefined
    if (card.status === PENDING_QUOTE) return { key: 'Crew_Manning_View_And_Quote', isMain: true }
    return card.status === PENDING_CONFIRM
      ? { key: 'Crew_Manning_Update_Quotaion', isMain: false }
      : undefined
  },
}
