import {
  BizType,
  ConversationStore,
  type DealChats,
  findAccount,
  findService,
  groupOf,
  IMBrokerApi,
  MessageTemplate,
  myChatId,
  refuse,
  warn,
} from '@/chat'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'

export const chats = {
  async getSNPCustomerService() {
    const service = await findService(BizType.SNP)
    if (service) await ConversationStore.getIMUserInfos(BizType.SNP, service)
    else Toast.show('Lack of customer service')
  },

  async getSNPChat({ bizUserId, template, isVisiterSeller, chatBizId, ...chat }) {
    const { ENQUIRY, VESSEL } = MessageTemplate.SNP
    const id = template === ENQUIRY ? chat.enquiryId : template === VESSEL ? chat.vesselFormId : ''
    if (id === undefined) return warn(`getSNPChat ${template} without its record`)
    const { data: services, ...found } = await IMBrokerApi.getIMChatWith({ bizType: BizType.SNP })
    const servicerIds = services?.length ? services : (chat.servicerIds ?? [])
    const [{ data }, counterpart] = await Promise.all([
      IMBrokerApi.getIMIdSNPUserId({ id, templateName: template === ENQUIRY ? ENQUIRY : VESSEL }),
      bizUserId ? findAccount(bizUserId, isVisiterSeller) : undefined,
    ])
    const card = data && { ...data, id }
    if (servicerIds.includes(myChatId())) return refuse('SP_not_support')
    const [service] = servicerIds
    if (!bizUserId) {
      if (service) return ConversationStore.getIMUserInfos(BizType.SNP, service, card)
      return isDone(found) ? refuse('IM_no_customer_service') : Toast.fail(found.errorMessage)
    }
    if (!counterpart) return warn('getSNPChat: no account for the seller')
    await ConversationStore.createChatGroupConversation(
      BizType.SNP,
      chatBizId,
      groupOf(counterpart, service),
      card,
    )
  },
} satisfies Partial<DealChats>
