import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { MessageTemplate } from '@/chat/ChatConstants'
import { ChatType } from '@/chat/client/IMConstant'
import { paths } from '@/chat/endpoints'
import type { ChatUser, GroupInfo } from '@/chat/records'
import type { Operation } from '@/core/settings/operations'
import { dealCard, dealChat, dealIds, dealInChat } from '../market/chats'
import { type Deal, findDeal } from '../market/deals'
import { isUnderWay } from '../market/orders'
import { sideOf } from '../market/parties'
import { newId } from '../records/lists'
import { findUser, users } from '../records/users'
import { done, pageOf, refused, route } from '../reply'
import { signedIn } from '../session'
import { type Account, accountOfDevice, accountOfUser, deskOf, findAccount, publicRecord } from './accounts'
import { idFor, isAlias, nameWithoutName, personBehind } from './aliases'
import { broadcasts, inLanguage, markBroadcastsRead, unreadBroadcasts } from './broadcasts'
import * as chats from './conversations'

/** The caller's own account: a guest is whom the call names, but never somebody who has to sign in. */
export function callerOf(c: Context, named?: string): Account {
  const user = signedIn(c)
  const account = user ? accountOfUser(user) : findAccount(named ?? '')
  if (!account || (!user && !account.deviceId)) throw new HTTPException(401)
  return account
}

/** What everybody in a chat reads: not even its title may tell who stays anonymous. */
const shownName = (chat: chats.Conversation, { imUserName, anonymous }: chats.Member) =>
  anonymous ? nameWithoutName(chat, imUserName) : (findAccount(imUserName)?.imNickName ?? '')

function memberRecord(chat: chats.Conversation, member: chats.Member, reader: string): ChatUser[] {
  const account = findAccount(member.imUserName)
  if (!account) return []
  const { imUserName, userType } = account
  const name = shownName(chat, member)
  const shown = {
    imNickName: name,
    nickName: name,
    anonymous: member.anonymous,
    anonymousName: member.anonymous ? name : undefined,
  }
  // Whoever stays anonymous gets the same name as the others do: it goes out with each message.
  const isHidden = member.anonymous && imUserName !== reader
  return [
    {
      ...(isHidden ? { imUserName: idFor(chat, imUserName, reader), userType } : publicRecord(account)),
      ...shown,
    },
  ]
}

function infoOf(conversation: chats.Conversation, reader: string): GroupInfo {
  const { id, members, messages, left, ...details } = conversation
  const partner = members.find(({ imUserName }) => imUserName !== reader)
  return {
    ...details,
    groupOwner: idFor(conversation, details.groupOwner, reader),
    ...dealIds(conversation),
    isDealUnderWay: isUnderWay(findDeal(details.bizId)),
    conversationId: id,
    groupId: id,
    chatType: details.groupChat ? ChatType.group : ChatType.single,
    currentMembers: members.length,
    users: members.flatMap((member) => memberRecord(conversation, member, reader)),
    ...(!details.groupChat && partner && { imUserName: idFor(conversation, partner.imUserName, reader) }),
  }
}

export const broker = new Hono()

// Accounts

broker.on(...route(paths.imbrokerGetLoginUserInfo), async (c) => {
  const { userId, deviceId } = await c.req.json<{ userId?: string; deviceId?: string }>()
  if (isAlias(userId ?? '')) return done(c, { imUserName: userId })
  // Deals name whoever is no user by the chat id, which lets nobody in.
  const known = findAccount(userId || deviceId || '')
  if (known) return done(c, publicRecord(known))
  const user = users.find(({ id }) => id === userId)
  if (userId && !user) return refused(c, 'There is no such user')
  const account = user ? accountOfUser(user) : deviceId ? accountOfDevice(deviceId) : undefined
  if (!account) return refused(c, 'A user or a device is needed')
  // Others ask for an account too, to write to it: the password is for its owner alone.
  const caller = signedIn(c)
  const isOwn = caller ? caller.id === userId : !userId
  if (!isOwn) return done(c, { imUserName: account.imUserName })
  return done(c, { ...publicRecord(account), imPassword: account.imPassword })
})

broker.on(...route(paths.imbrokerGetIMessagesAccount), async (c) => {
  const { imUserName } = await c.req.json<{ imUserName: string }>()
  const me = callerOf(c, imUserName).imUserName
  const counts = chats
    .conversationsOf(me)
    .map((conversation) => chats.memberOf(conversation, me)?.unread ?? 0)
  return done(c, { totalUnreadNum: counts.reduce((sum, count) => sum + count, 0) })
})

broker.on(...route(paths.imbrokerGetIMUserInfos), async (c) => {
  const names = await c.req.json<string[]>()
  return done(
    c,
    names.flatMap((name) => {
      const account = findAccount(name)
      return account ? [publicRecord(account)] : []
    }),
  )
})

broker.on(...route(paths.imbrokerIMIdByBizUserId), async (c) => {
  const { userId } = await c.req.json<{ userId: string }>()
  const user = users.find(({ id }) => id === userId)
  // Deals name their customer service, and whoever has no name, by the chat id.
  const imUserName = user
    ? accountOfUser(user).imUserName
    : isAlias(userId)
      ? userId
      : findAccount(userId)?.imUserName
  return imUserName ? done(c, { imUserName }) : refused(c, 'There is no such user')
})

// Crew members have their accounts in the crewing application: here each of its users is one of ours.
broker.on(...route(paths.getImByAppNameAndUserId), async (c) => {
  const { userId } = await c.req.json<{ userId: string }>()
  const user = users.find(({ id }) => id === userId) ?? findUser(userId)
  return user ? done(c, { imUserName: accountOfUser(user).imUserName }) : refused(c, 'There is no such user')
})

broker.on(...route(paths.imbrokerGetIMChatWith), async (c) => {
  const desk = deskOf((await c.req.json<{ bizType: string }>()).bizType)
  return done(c, desk ? [desk.imUserName] : [])
})

broker.on(...route(paths.imbrokerGetIMUserContacts), async (c) => {
  const { imUserName } = await c.req.json<{ imUserName: string }>()
  const me = callerOf(c, imUserName).imUserName
  const names = new Set(
    chats
      .conversationsOf(me)
      .flatMap(({ members }) =>
        members.filter((member) => !member.anonymous).map((member) => member.imUserName),
      ),
  )
  names.delete(me)
  return done(
    c,
    [...names].flatMap((name) => {
      const account = findAccount(name)
      return account ? [publicRecord(account)] : []
    }),
  )
})

// Conversations

broker.on(...route(paths.imbrokerConversations), async (c) => {
  const { imUserName } = await c.req.json<{ imUserName: string }>()
  const me = callerOf(c, imUserName).imUserName
  return done(
    c,
    chats.conversationsOf(me).map((conversation) => infoOf(conversation, me)),
  )
})

/** Guests name themselves in the query, since the body is the list. */
broker.on(...route(paths.imbrokerGetChatGroupInfos), async (c) => {
  const me = callerOf(c, c.req.query('imUserName')).imUserName
  const ids = await c.req.json<string[]>()
  return done(
    c,
    ids.flatMap((id) => {
      const conversation = chats.findConversation(id, me)
      return conversation ? [infoOf(conversation, me)] : []
    }),
  )
})

interface CreateForm {
  bizType: string
  bizId: string
  groupOwner: string
  groupMembers: { imUserName: string; anonymous?: boolean }[]
  groupChat: boolean
}

broker.on(...route(paths.imbrokerCreateChatGroup), async (c) => {
  const { groupMembers: asked, groupOwner, ...form } = await c.req.json<CreateForm>()
  // Nobody loses the anonymity of one chat by being asked into another.
  const groupMembers = asked.map(({ imUserName, anonymous }) => ({
    imUserName: personBehind(imUserName),
    anonymous: anonymous || isAlias(imUserName),
  }))
  const me = callerOf(c, groupOwner).imUserName
  const dealt = dealChat(signedIn(c), dealInChat('chatBizId', form.bizId))
  if (dealt) {
    const { groupId, users: people } = infoOf(dealt.conversation, me)
    return done(c, { groupId, users: people, newGroup: dealt.isNew })
  }
  const isStranger = groupMembers.some(({ imUserName }) => !findAccount(imUserName))
  if (isStranger) return refused(c, 'One of the members has no chat account')
  const others = groupMembers.filter(({ imUserName }) => imUserName !== me)
  const own = groupMembers.find(({ imUserName }) => imUserName === me) ?? { imUserName: me }
  const members = [own, ...others]
  const { conversation, isNew } = chats.openConversation({
    ...form,
    groupOwner: me,
    members,
  })
  if (isNew && form.groupChat)
    conversation.groupName = conversation.members.map((member) => shownName(conversation, member)).join(', ')
  const { groupId, users: people } = infoOf(conversation, me)
  return done(c, { groupId, users: people, newGroup: isNew })
})

interface GroupForm {
  groupId: string
  groupOwner?: string
  imUserName?: string
  groupName?: string
  groupMembers?: { imUserName: string; anonymous?: boolean }[]
}

/** Changes a group on behalf of one of its members, or of its owner alone, unless something stands against it. */
const changeGroup =
  (
    isForOwner: boolean,
    change: (conversation: chats.Conversation, form: GroupForm, me: string) => void,
    refusalOf?: (conversation: chats.Conversation, form: GroupForm) => string | undefined,
  ) =>
  async (c: Context) => {
    const form = await c.req.json<GroupForm>()
    const me = callerOf(c, form.imUserName ?? form.groupOwner ?? c.req.query('imUserName')).imUserName
    const conversation = chats.findConversation(form.groupId, me)
    if (!conversation) return refused(c, 'You are not in this chat')
    if (isForOwner && conversation.groupOwner !== me)
      return refused(c, 'Only the owner of the group may do this')
    const refusal = refusalOf?.(conversation, form)
    if (refusal) return refused(c, refusal)
    change(conversation, form, me)
    return done(c, true)
  }

const STAYS = 'This chat can be disbanded once the deal is over'
const TAKES_PART = 'The parties to a deal can be removed once the deal is over'

/** Whether somebody is a party of a deal that is under way. */
function isNeeded(bizId: string, imUserName: string) {
  const deal = findDeal(bizId)
  const user = users.find((one) => accountOfUser(one).imUserName === imUserName)
  return isUnderWay(deal) && deal !== undefined && user !== undefined && sideOf(deal, user) !== undefined
}

const namesIn = ({ groupMembers = [] }: GroupForm) => groupMembers.map(({ imUserName }) => imUserName)

broker.on(
  ...route(paths.imbrokerAddChatGroupMember),
  changeGroup(false, (conversation, form) => {
    chats.addMembers(
      conversation,
      namesIn(form).filter((name) => findAccount(name)),
    )
  }),
)

broker.on(
  ...route(paths.imbrokerRemoveChatGroupMember),
  changeGroup(
    true,
    (conversation, form) => chats.removeMembers(conversation, namesIn(form).map(personBehind)),
    // A chat with oneself is none.
    ({ bizId }, form) =>
      namesIn(form).some((name) => isNeeded(bizId, personBehind(name))) ? TAKES_PART : undefined,
  ),
)

broker.on(
  ...route(paths.imbrokerLeaveChatGroup),
  changeGroup(false, (conversation, _, me) => {
    chats.removeMembers(conversation, [me])
    // Somebody has to be able to manage the group.
    if (conversation.groupOwner === me) conversation.groupOwner = conversation.members[0]?.imUserName ?? ''
  }),
)

broker.on(
  ...route(paths.imbrokerDeleteChatGroup),
  changeGroup(
    true,
    (conversation) => {
      chats.removeMembers(
        conversation,
        conversation.members.map(({ imUserName }) => imUserName),
      )
      chats.conversations.delete(conversation.id)
    },
    // Both sides need it, and what was agreed in it.
    ({ bizId }) => (isUnderWay(findDeal(bizId)) ? STAYS : undefined),
  ),
)

broker.on(
  ...route(paths.imbrokerUpdateChatGroup),
  changeGroup(
    true,
    (conversation, { groupName }) => {
      conversation.groupName = groupName?.trim()
    },
    (_, { groupName }) => (groupName?.trim() ? undefined : 'Please enter a group name'),
  ),
)

broker.on(
  ...route(paths.imbrokerUpdateChatGroupMemberAnonymous),
  changeGroup(false, (conversation, { groupMembers = [] }, me) => {
    const own = chats.memberOf(conversation, me)
    const wish = groupMembers.find(({ imUserName }) => imUserName === me)
    if (own && wish) chats.setAnonymous(conversation, own, wish.anonymous)
  }),
)

broker.on(...route(paths.imChatmessage), async (c) => {
  const { msgIds, imUserName } = await c.req.json<{ msgIds: string[]; imUserName?: string }>()
  const me = callerOf(c, imUserName).imUserName
  return done(
    c,
    chats
      .conversationsOf(me)
      .flatMap((conversation) =>
        conversation.messages
          .filter(({ messageId }) => msgIds.includes(messageId))
          .map((message) => chats.viewOf(conversation, message, me)),
      ),
  )
})

export const reports: { id: string; report: object }[] = []

broker.on(...route(paths.report), async (c) => {
  const report = await c.req.json<{ reportContent?: string }>()
  // This service has a field of its own for the message.
  if (!report.reportContent) return c.json({ errorCode: 1001, errMsg: 'Please describe what happened' })
  reports.push({ id: newId(), report })
  return done(c)
})

// Cards of business records

for (const name of [paths.imbrokerGetIMSendTemplateMsg, paths.imSendTemplateMsg])
  broker.on(...route(name), async (c) => {
    const { id, templateName } = await c.req.json<{ id: string; templateName: string }>()
    return done(c, dealCard(c, templateName, id))
  })

broker.on(...route(paths.marineServiceOrderInfo), (c) => {
  const card = dealCard(c, MessageTemplate.MarineService.MARINESERVICE, c.req.query('rfqId') ?? '')
  return card ? done(c, { ext: card }) : refused(c, 'There is no such order')
})

// What the platform tells everybody

broker.on(...route(paths.imbrokerPushMessagePage), async (c) => {
  const { page, messageSource } = await c.req.json<{
    page?: { pageNo: number; pageSize: number }
    messageSource: string
  }>()
  return done(
    c,
    pageOf(
      broadcasts
        .filter((broadcast) => broadcast.messageSource === messageSource)
        .map((broadcast) => inLanguage(broadcast, c.req.header('language'))),
      page,
    ),
  )
})

broker.on(...route(paths.imbrokerPushMessageId), async (c) => {
  const { id } = await c.req.json<{ id: string }>()
  const found = broadcasts.find((broadcast) => broadcast.id === id)
  return found ? done(c, inLanguage(found, c.req.header('language'))) : refused(c, 'There is no such message')
})

broker.on(...route(paths.imbrokerPushMessageRead), async (c) => {
  const { imUserName, messageSource } = await c.req.json<{ imUserName: string; messageSource: string }>()
  markBroadcastsRead(callerOf(c, imUserName).imUserName, messageSource)
  return done(c)
})

broker.on(...route(paths.imbrokerPushMessageImUserNameStats), async (c) => {
  const { imUserName } = await c.req.json<{ imUserName: string }>()
  const me = callerOf(c, imUserName).imUserName
  return done(c, { System: unreadBroadcasts(me, 'System'), Promotion: unreadBroadcasts(me, 'Promotion') })
})

// The chat server's own operations over HTTP

broker.on(...route(paths.imServerAllConversationsList), (c) =>
  done(c, chats.listOf(callerOf(c, c.req.query('username')).imUserName)),
)

broker.on(...route(paths.imServerConversationRemove), async (c) => {
  const { conversationId, userName } = await c.req.json<{ conversationId: string; userName: string }>()
  const me = callerOf(c, userName).imUserName
  const conversation = chats.findConversation(conversationId, me)
  if (!conversation) return refused(c, 'There is no such chat')
  chats.hideFor(conversation, me)
  return done(c)
})

broker.on(...route(paths.imServerConversationMessageSearch), async (c) => {
  const { keywords, userName, count } = await c.req.json<{
    keywords: string
    userName: string
    count: number
  }>()
  const me = callerOf(c, userName).imUserName
  const wanted = keywords.trim().toLowerCase()
  const hits = chats
    .conversationsOf(me)
    .flatMap((conversation) => chats.search(conversation, me, wanted))
    .sort((a, b) => b.timestamp - a.timestamp)
  return done(c, wanted ? hits.slice(0, count) : [])
})

/** The chat about a record, by the id under which its business knows it. */
const opens = (operation: Operation, find: (form: Record<string, string>) => Deal | undefined) =>
  broker.on(...route(operation), async (c) => {
    const found = dealChat(signedIn(c), find(await c.req.json()))
    if (!found) return refused(c, 'There is no such order')
    return done(c, chats.summaryOf(found.conversation, callerOf(c).imUserName))
  })

opens(paths.createOrderConversations, ({ supplyId = '' }) => dealInChat('supplyId', supplyId))
opens(paths.createMallConversations, ({ transactionId }) => findDeal(transactionId))
opens(paths.charteringCreateConversations, ({ offerId }) => findDeal(offerId))
