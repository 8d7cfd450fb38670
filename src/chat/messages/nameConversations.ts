import { isDone } from '@/core/request/ErrorCode'
import { ChatType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatUser, Conversation, ConversationRecord, GroupInfo } from '../records'
import { rowOf } from './conversationRows'
import { partnerIn, readMembers } from './names'

const titleOf = ({ imNickName, userName, companyName }: ChatUser) =>
  `${imNickName || userName || ''}${companyName ? `@${companyName}` : ''}`

const groupHead = (info: GroupInfo) => ({
  messageInfo: { ...info, subject: info.groupName },
  messageUserInfos: info.users,
})

/** Joins the chat server's conversations with what the broker knows of them. Nothing when it does not answer. */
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

  const partners: ChatUser[] = []
  const rows = list.map((record): Conversation => {
    const row = rowOf(record)
    const info = known.get(record.conversationId)
    if (record.type === ChatType.group) return info ? { ...row, ...groupHead(info) } : row
    const partner = info ? partnerIn(info.users) : users.get(record.conversationId)
    if (!partner) return row
    partners.push(partner)
    const subject = info && partner.anonymous ? partner.anonymousName : titleOf(partner)
    const { conversationId } = record
    const messageInfo = info ? { ...info, subject } : readMembers({ ...partner, conversationId, subject })
    return { ...row, messageInfo, messageUserInfos: [partner] }
  })
  return { rows, partners }
}
