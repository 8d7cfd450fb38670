import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { myChatId } from '../chatAccount'
import type { GroupMember } from '../client/ChatManager'
import { IMBrokerApi } from '../IMBrokerApi'

// Who takes part in the chat about a deal.

export const refuse = (key: string) => Toast.show(translate(key))
export const warn = (what: string) => console.warn('[ConversationStore]', what)

export const me = (): GroupMember => ({ imUserName: myChatId() })

/** The first of a line's customer service. Whoever wants to talk to it learns why that fails. */
export async function findService(bizType: string) {
  const answer = await IMBrokerApi.getIMChatWith({ bizType })
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  return answer.data?.[0]
}

const services = new Map<string, string>()

/** The same, but asked for once. */
export async function knownService(bizType: string) {
  const service = services.get(bizType) ?? (await findService(bizType))
  if (service) services.set(bizType, service)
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

/** The user, the counterpart and the servicer that the record names, unless that is the counterpart. */
export const groupOf = (counterpart: string, service?: string): GroupMember[] => [
  me(),
  { imUserName: counterpart },
  ...(service && service !== counterpart ? [{ imUserName: service, getServicerIdsFromDetail: true }] : []),
]
