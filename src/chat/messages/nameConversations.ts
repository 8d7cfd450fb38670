import { isDone } from '@/core/request/ErrorCode'
import { ChatType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatUser, Conversation, ConversationRecord, GroupInfo } from '../records'
import { partnerIn, readMembers } from './names'

const titleOf = ({ imNickName, userName, companyName }: ChatUser) =>
  `${imNickName || userName || ''}${companyName ? `@${companyName}` : ''}`

const groupHead = (info: GroupInfo) => ({
  messageInfo: { ...info, subject: info.groupName },
  messageUserInfos: info.users,
})

/** What a row shows of its conversation beside what the chat server tells. */
export type Named = Pick<Conversation, 'messageInfo' | 'messageUserInfos'>

/**
 * What the broker knows of these conversations, by their ids. Nothing when it does not answer. It tells of all of them at
 * once, with all members: a trader has hundreds.
 */
export async function nameConversations(list: readonly ConversationRecord[], me: string) {
  const answer = await IMBrokerApi.getConversations(me)
  if (!isDone(answer)) return
  const known = new Map(answer.data?.map((info) => [info.conversationId, info]))
  // Without a record of its own, a single chat is named by its partner.
  const names = list.flatMap(({ conversationId, type }) =>
    type === ChatType.single && !known.has(conversationId) ? [conversationId] : [],
  )
  const found = names.length ? (await IMBrokerApi.getIMUserInfos(names)).data : []
  const users = new Map(found?.map((user) => [user.imUserName, user]))

  const nameOf = ({ conversationId, type }: ConversationRecord): Named => {
    const info = known.get(conversationId)
    if (type === ChatType.group) return info ? groupHead(info) : {}
    const partner = info ? partnerIn(info.users) : users.get(conversationId)
    if (!partner) return {}
    const subject = info && partner.anonymous ? partner.anonymousName : titleOf(partner)
    const messageInfo = info ? { ...info, subject } : readMembers({ ...partner, conversationId, subject })
    return { messageInfo, messageUserInfos: [partner] }
  }
  // Partners of whom nobody has told are asked for with the next list.
  const told = found ? list : list.filter(({ conversationId }) => known.has(conversationId))
  return new Map(told.map((record) => [record.conversationId, nameOf(record)]))
}
