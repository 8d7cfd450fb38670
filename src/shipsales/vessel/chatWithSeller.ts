import { signedIn } from '@/account'
import { ConversationStore, MessageTemplate } from '@/chat'
import { claimGuestRecords } from '@/core/api/guestRecords'
import type { SellerChat } from './records'

type About = { vesselFormId: string } | { enquiryId: string }

/** One group for each vessel: the two sides and the ship sales team. `about` stands in it as a card. */
export async function chatWithSeller(
  { sellerChatId, platFormServicerChatIds, isVisiterSeller, chatBizId }: SellerChat,
  about: About,
) {
  if (!(await signedIn())) return
  // What the seller has answered a guest stands in the same group.
  await claimGuestRecords()
  const { ENQUIRY, VESSEL } = MessageTemplate.SNP
  await ConversationStore.getSNPChat({
    bizUserId: sellerChatId,
    servicerIds: platFormServicerChatIds,
    isVisiterSeller,
    chatBizId,
    ...about,
    template: 'enquiryId' in about ? ENQUIRY : VESSEL,
  })
}
