import {
  BizType,
  ConversationStore,
  type DealChats,
  findPartner,
  knownService,
  loadCard,
  MessageTemplate,
  me,
  warn,
} from '@/chat'
import { OfferApi } from './api/OfferApi'
import { isAnonymous } from './common/terms'

export const { getOfferById } = OfferApi

export const chats = {
  async getCharteringCustomerService() {
    const service = await knownService(BizType.CHARTERING)
    if (service) await ConversationStore.getIMUserInfos(BizType.CHARTERING, service)
  },

  async getCharteringConversationForBizUser(chat) {
    const { bizUserId, template, anonymous, bizId, groupChat = true } = chat
    const { CARGO, VESSEL, ORDER } = MessageTemplate.Chartering
    const ids: Record<string, string | undefined> = {
      [CARGO]: chat.enquiryId,
      [VESSEL]: chat.vesselId,
      [ORDER]: chat.offerId,
    }
    if (!bizUserId || (template in ids && !ids[template]))
      return warn(`getCharteringConversationForBizUser ${template} without its record or user`)
    const [counterpart, card] = await Promise.all([findPartner(bizUserId), loadCard(template, ids[template])])
    if (!counterpart) return
    // An offer is its sender's secret, a cargo or a vessel its owner's.
    const isSecret = isAnonymous({ anonymous })
    const isMine = template === ORDER
    const members = [
      { ...me(), anonymous: isSecret && isMine },
      { imUserName: counterpart, anonymous: isSecret && !isMine },
    ]
    if (groupChat)
      await ConversationStore.createChatGroupConversation(BizType.CHARTERING, bizId, members, card)
    else
      await ConversationStore.createGroup2SingleConversation(
        BizType.CHARTERING,
        bizId,
        counterpart,
        members,
        card,
      )
  },
} satisfies Partial<DealChats>
