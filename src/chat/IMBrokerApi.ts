import { type Page, send, silent, unasked } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import type { Call } from '@/core/request/serverApi'
import type { MessageTemplate } from './ChatConstants'
import type { GroupMember } from './client/ChatManager'
import { paths } from './endpoints'
import { readMembers } from './messages/names'
import { readMessages } from './messages/readMessage'
import type { ChatAccount, ChatCard, ChatUser, GroupInfo, MessageRecord } from './records'

type Named = Pick<ChatUser, 'imUserName'>

export interface CreateForm {
  bizType: string
  bizId: string
  groupOwner: string
  groupMembers: GroupMember[]
  groupChat: boolean
}

export interface CreatedGroup {
  groupId?: string
  users?: ChatUser[]
  newGroup?: boolean
}

export interface GroupChange {
  groupId: string
  groupOwner?: string
  groupMembers?: Pick<GroupMember, 'imUserName' | 'anonymous'>[]
  groupName?: string
  maxMembers?: number
}

/** A message of the platform to everybody. */
export interface PushMessage {
  id: string
  createTime: number
  coverUrl?: string
  title: string
  subTitle?: string
  /** JSON text. */
  extMessage?: string
  messageType?: string
  linkUrl?: string
}

export interface PushMessageQuery {
  page: { pageNo: number; pageSize: number }
  status: 'Published'
  messageSource: string
  currentImUserName?: string
}

export interface ChatReport {
  docs: { fileName: string; docUrl: string; fileType: string; description: string }[]
  reportContent: string
  groupChat: boolean
  accusedAccount?: string
  accuserImUser?: string
}

type CardCode = (typeof MessageTemplate)[keyof typeof MessageTemplate] extends infer Group
  ? Group extends object
    ? Group[keyof Group]
    : never
  : never

async function groupsOf(call: Promise<Result<GroupInfo[]>>, chat?: string) {
  const answer = await call
  return { ...answer, data: answer.data?.map((info) => readMembers(info, chat)) }
}

/** Whoever was asked in without a name has none, also where the answer does not say so. */
function marked({ users, ...group }: CreatedGroup, { groupMembers }: CreateForm): CreatedGroup {
  const isNameless = ({ imUserName, anonymous }: ChatUser) =>
    anonymous ?? groupMembers.find((member) => member.imUserName === imUserName)?.anonymous
  return { ...group, users: users?.map((user) => ({ ...user, anonymous: isNameless(user) })) }
}

/** The chat broker: who is who in the chat, and which conversations belong to which business. */
export const IMBrokerApi = {
  getEasemobIMUserInfo: (form: { userId: string; deviceId: string; appName: 'HRB' }) =>
    send<ChatAccount>(paths.imbrokerGetLoginUserInfo, form, unasked),
  getIMUserMessagesAccount: (imUserName: string) =>
    send<{ totalUnreadNum: number }>(paths.imbrokerGetIMessagesAccount, { imUserName }, unasked),
  getIMUserInfos: (imUserNames: string[]) =>
    send<ChatUser[]>(paths.imbrokerGetIMUserInfos, imUserNames, unasked),
  getIMUserContacts: (imUserName: string) =>
    send<ChatUser[]>(paths.imbrokerGetIMUserContacts, { imUserName }, silent),
  /** The customer service of a line of business. */
  getIMChatWith: (form: { bizType: string }) => send<string[]>(paths.imbrokerGetIMChatWith, form, silent),
  getIMIdByBizUserId: (userId: string) => send<Named>(paths.imbrokerIMIdByBizUserId, { userId }),
  getImByAppNameAndUserId: (appName: string, userId: string) =>
    send<Named>(paths.getImByAppNameAndUserId, { appName, userId }, silent),

  /** With all members of each: of hundreds, that takes long on a ship's line. */
  getConversations: (imUserName: string) =>
    groupsOf(send(paths.imbrokerConversations, { imUserName }, { ...unasked, timeout: 60_000 })),
  /** Groups have an id of their own at the broker, beside that of their conversation. */
  getChatGroupInfos(ids: [string], imUserName = '', conversationId = ids[0]) {
    const call = { ...unasked, parameters: { imUserName } }
    return groupsOf(send(paths.imbrokerGetChatGroupInfos, ids, call), conversationId)
  },
  /** Nobody else says that a chat could not be opened. */
  async createChatGroup(form: CreateForm) {
    const answer = await send<CreatedGroup>(paths.imbrokerCreateChatGroup, form, { loading: false })
    return { ...answer, data: answer.data && readMembers(marked(answer.data, form)) }
  },
  addChatGroupMember: (change: GroupChange) => send(paths.imbrokerAddChatGroupMember, change, silent),
  removeChatGroupMember: (change: GroupChange) => send(paths.imbrokerRemoveChatGroupMember, change, silent),
  updateChatGroupInfo: (change: GroupChange) => send(paths.imbrokerUpdateChatGroup, change, silent),
  updateChatGroupMemberAnonymous: (change: GroupChange) =>
    send(paths.imbrokerUpdateChatGroupMemberAnonymous, change, silent),
  deleteChatGroup: (groupId: string, groupOwner: string) =>
    send(paths.imbrokerDeleteChatGroup, { groupId, groupOwner }, silent),
  leaveChatGroup: (groupId: string, imUserName: string) =>
    send(paths.imbrokerLeaveChatGroup, { groupId, imUserName }, silent),

  async getImChatmessage(form: { msgIds: string[] }) {
    const answer = await send<MessageRecord[]>(paths.imChatmessage, form, silent)
    return { ...answer, data: readMessages(answer.data) }
  },
  report: (report: ChatReport) => send(paths.report, report, { errors: false }),

  getIMIdSNPUserId: (form: { id: string; templateName: CardCode }) =>
    send<ChatCard>(paths.imbrokerGetIMSendTemplateMsg, form, silent),
  imSendTemplateMsg: (form: { id: string; templateName: CardCode }) =>
    send<ChatCard>(paths.imSendTemplateMsg, form, silent),

  getPushMessage: (query: PushMessageQuery, call: Call = silent) =>
    send<Page<PushMessage> & { current: number; size: number }>(paths.imbrokerPushMessagePage, query, call),
  getPushMessageDetail: (id: string) => send<PushMessage>(paths.imbrokerPushMessageId, { id }, silent),
  /** By source: "System" and "Promotion". */
  getSystemAndPromotionUnreadCount: (form: { imUserName: string }) =>
    send<Partial<Record<string, number>>>(paths.imbrokerPushMessageImUserNameStats, form, unasked),
  setSystemAndPromotionRead: (form: { imUserName: string; messageSource: string }) =>
    send(paths.imbrokerPushMessageRead, form, silent),
}
