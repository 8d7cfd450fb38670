import { currentUser } from '@/core/user/currentUser'
import { CrewingStatus, MessageTemplate } from '../ChatConstants'
import type { ChatCard } from '../records'

const { PENDING_QUOTE, PENDING_CONFIRM, QUOTATION_CONFIRMED } = CrewingStatus

/** Whether the card is about a request of this user's company, or of the user alone. */
function isOwner({ companyId }: ChatCard) {
  const { companyId: own, userId } = currentUser.userInformation
  return (own || userId) === companyId
}

const isCrewing = (card?: ChatCard): card is ChatCard => card?.code === MessageTemplate.Crewing.CREWING

/** What has become of a crew-manning request, above its card. */
export function crewingProgress(card?: ChatCard) {
  if (!isCrewing(card)) return
  const { status, isUpdate } = card
  const forBoth =
    status === QUOTATION_CONFIRMED
      ? [
          'You have confirmed the order.',
          'Customer accepted order. Please contact customer to sign the contract.',
        ]
      : status !== PENDING_CONFIRM
        ? []
        : isUpdate
          ? ['Your crew manning request has been updated.', 'You updated the quotation.']
          : ['Your crew manning request has been quoted', 'You have quoted']
  return forBoth[isOwner(card) ? 0 : 1]
}

/** The step that the card leads to, as the key of its text. */
export function crewingStep(card: ChatCard) {
  if (!isCrewing(card)) return
  if (card.status === PENDING_QUOTE) {
    return isOwner(card) ? undefined : { key: 'Crew_Manning_View_And_Quote', isMain: true }
  }
  if (card.status !== PENDING_CONFIRM) return
  return isOwner(card)
    ? { key: 'Crew_Manning_View_And_Confirm', isMain: true }
    : { key: 'Crew_Manning_Update_Quotaion', isMain: false }
}
