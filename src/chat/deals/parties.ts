import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { myChatId } from '../chatAccount'
import type { GroupMember } from '../client/ChatManager'
import { IMBrokerApi } from '../IMBrokerApi'

// Who takes part in the chat about a deal.

export const refuse = (key: string) => Toast.show(translate(key))
export const warn = (what: string) => console.warn('[ConversationStore]', what)

export const me = (): GroupMember => ({ imUserName: myChatId() })

async function loadService(bizType: string) {
  const answer = await IMBrokerApi.getIMChatWith({ bizType })
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  return { isKnown: isDone(answer), service: answer.data?.[0] }
}

/** The first of a line's customer service. A group chat goes on without one. */
export const findService = async (bizType: string) => (await loadService(bizType)).service

const services = new Map<string, string>()
forgetAtSignOut(() => services.clear())

/** The same for whoever wants to talk to it, and learns that nobody is there. It is asked for once. */
export async function knownService(bizType: string) {
  const known = services.get(bizType)
  if (known) return known
  const { isKnown, service } = await loadService(bizType)
  if (service) services.set(bizType, service)
  else if (isKnown) refuse('IM_no_customer_service')
  return service
}

/**
 * A guest is known by the device. Their account may come with its password: only the chat id is taken. Whoever wants to talk
 * to them learns why that fails.
 */
export async function findAccount(id: string, isGuest = false) {
  const form = isGuest ? { userId: '', deviceId: id } : { userId: id, deviceId: '' }
  const answer = await IMBrokerApi.getEasemobIMUserInfo({ ...form, appName: 'HRB' })
  const account = answer.data?.imUserName
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  else if (!account) refuse('business_user_not_found')
  return account
}

/** The chat id of a user to whom somebody wants to write, who learns why that fails. */
export async function findPartner(userId: string) {
  const answer = await IMBrokerApi.getIMIdByBizUserId(userId)
  const partner = answer.data?.imUserName || undefined
  if (isDone(answer) && !partner) refuse('business_user_not_found')
  return partner
}

/** The user, the counterpart and the servicer that the record names, unless that is the counterpart. */
export const groupOf = (counterpart: string, service?: string): GroupMember[] => [
  me(),
  { imUserName: counterpart },
  ...(service && service !== counterpart ? [{ imUserName: service, getServicerIdsFromDetail: true }] : []),
]
