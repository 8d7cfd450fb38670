import {
  BizType,
  type ChatCard,
  ConversationStore,
  type DealChats,
  findPartner,
  findService,
  IMBrokerApi,
  MessageTemplate,
  me,
  myChatId,
  refuse,
} from '@/chat'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'

const crewingCard = (card?: ChatCard | '') =>
  card && Object.keys(card).length ? { ...card, code: MessageTemplate.Crewing.CREWING } : ''

async function getCrewingChat(card?: ChatCard | '', userId?: string, isWithService = false) {
  const userSide = userId ? await findPartner(userId) : myChatId()
  if (userSide === undefined) return
  const service = await findService(BizType.CREWING)
  if (!service) return refuse('IM_no_customer_service')
  const members = [{ imUserName: userSide }, { imUserName: service }]
  const counterpart = isWithService ? service : userSide
  return ConversationStore.createGroup2SingleConversation(
    BizType.CREWING,
    '',
    counterpart,
    members,
    crewingCard(card),
  )
}

export const chats = {
  /** With whoever answers for the company. */
  async crewingCourses(companyId?: string) {
    if (!companyId) return getCrewingChat('', undefined, true)
    const { sellerId } = (await REVIZERodirad.getCustomerproduct(companyId)).data ?? {}
    if (!sellerId) return Toast.fail(translate('lang_Request_error_please_retry'))
    const imUserName = await findPartner(sellerId)
    if (!imUserName) return
    await ConversationStore.createGroup2SingleConversation(
      BizType.CREWING,
      '',
      imUserName,
      [{ imUserName }, me()],
      '',
    )
  },

  getCrewingChat,

  async getCrewingDetailChat(card?: ChatCard | '', userId?: string) {
    if (!userId) return refuse('business_user_not_found')
    const answer = await IMBrokerApi.getImByAppNameAndUserId('Tallyx', userId)
    if (!isDone(answer) || !answer.data) return Toast.fail(answer.errorMessage)
    const { imUserName } = answer.data
    const members = [me(), { imUserName }]
    await ConversationStore.createGroup2SingleConversation(
      BizType.CREWING,
      '',
      imUserName,
      members,
      crewingCard(card),
    )
  },
} satisfies Partial<DealChats>
