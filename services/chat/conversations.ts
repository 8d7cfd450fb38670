import { createHash } from 'node:crypto'
import { ChatType, MessageDirection, MessageStatus, MessageType, ReplyCode } from '@/chat/client/IMConstant'
import type { ConversationRecord, MessageBody, MessageExt, MessageRecord, SendReply } from '@/chat/records'
import { newId, onReset } from '../records/lists'
import type { User } from '../records/users'
import { isUnwanted } from '../wording'
import { accountOfDevice, accountOfUser, findAccount } from './accounts'
import { idFor, masked } from './aliases'
import { told } from './commands'
import { announce } from './events'

const RECALL_LIMIT = 2 * 60_000

interface Stored {
  messageId: string
  localSeqId?: string
  from: string
  timestamp: number
  body: MessageBody
  ext: MessageExt
  readBy: Set<string>
  deletedBy: Set<string>
}

export interface Member {
  imUserName: string
  anonymous?: boolean
  unread: number
  /** Off the member's list until there is something new. */
  isHidden: boolean
}

export interface Conversation {
  id: string
  groupChat: boolean
  bizType: string
  bizId: string
  groupName?: string
  groupOwner: string
  maxMembers: number
  members: Member[]
  /** Took part without a name, and stay without one. */
  left?: Member[]
  messages: Stored[]
  mute?: boolean
  endMuteTime?: number
}

export const conversations = new Map<string, Conversation>()

/** In which order the messages came, also those that are gone since. */
const places = new Map<string, number>()
const placeOf = (messageId: string) => places.get(messageId) ?? 0

/** An id is text and no more: it tells no order. */
function newMessageId() {
  const place = places.size + 1
  const id = createHash('sha256').update(`message ${place}`).digest('hex').slice(0, 24)
  places.set(id, place)
  return id
}

onReset(() => {
  conversations.clear()
  places.clear()
})

export const newMember = (imUserName: string, anonymous = false): Member => ({
  imUserName,
  anonymous,
  unread: 0,
  isHidden: false,
})

/** Who takes part without a name does so apart from the chats that know it. */
const namesOf = (members: { imUserName: string; anonymous?: boolean }[]) =>
  members
    .map(({ imUserName, anonymous }) => `${imUserName} ${Boolean(anonymous)}`)
    .sort()
    .join()

type NewConversation = Pick<Conversation, 'groupChat' | 'bizType' | 'bizId' | 'groupOwner'> & {
  groupName?: string
  members: { imUserName: string; anonymous?: boolean }[]
}

/** Two people have one chat for all matters; where one of them has no name, it would tell which matters are the same person's. */
export const knownConversation = ({ members, ...details }: NewConversation) =>
  [...conversations.values()].find((other) => {
    const isForAll = !details.groupChat && !members.some(({ anonymous }) => anonymous)
    const isAboutIt = other.bizType === details.bizType && other.bizId === details.bizId
    return (
      other.groupChat === details.groupChat &&
      (isForAll || isAboutIt) &&
      namesOf(other.members) === namesOf(members)
    )
  })

/** One conversation for the same people about the same matter, however often it is asked for. */
export function openConversation(wanted: NewConversation) {
  const { members, ...details } = wanted
  const existing = knownConversation(wanted)
  if (existing) {
    // Two people have talked about something else before.
    if (!details.groupChat && details.bizId)
      Object.assign(existing, { bizType: details.bizType, bizId: details.bizId })
    return { conversation: existing, isNew: false }
  }
  const conversation: Conversation = {
    ...details,
    id: newId(),
    maxMembers: details.groupChat ? 100 : 2,
    members: members.map(({ imUserName, anonymous }) => newMember(imUserName, anonymous)),
    messages: [],
  }
  conversations.set(conversation.id, conversation)
  return { conversation, isNew: true }
}

export const memberOf = (conversation: Conversation | undefined, imUserName: string) =>
  conversation?.members.find((member) => member.imUserName === imUserName)

/** The conversation of this id, if the reader takes part in it. */
export function findConversation(id: string, reader: string) {
  const conversation = conversations.get(id)
  return memberOf(conversation, reader) && conversation
}

export const conversationsOf = (reader: string) =>
  [...conversations.values()].filter((conversation) => memberOf(conversation, reader))

export function viewOf(conversation: Conversation, message: Stored, reader: string): MessageRecord {
  const { id, groupChat } = conversation
  const { readBy, deletedBy, ...fields } = masked(conversation, message, reader)
  return told({
    ...fields,
    conversationId: id,
    chatType: groupChat ? ChatType.group : ChatType.single,
    direction: message.from === reader ? MessageDirection.send : MessageDirection.receive,
    status: MessageStatus.succeed,
  })
}

const visibleTo = (reader: string) => (message: Stored) => !message.deletedBy.has(reader)

export function summaryOf(conversation: Conversation, reader: string): ConversationRecord {
  const latest = conversation.messages.findLast(visibleTo(reader))
  return {
    conversationId: conversation.id,
    type: conversation.groupChat ? ChatType.group : ChatType.single,
    unreadMessagesCount: memberOf(conversation, reader)?.unread ?? 0,
    latestMessage: latest && viewOf(conversation, latest, reader),
  }
}

export const listOf = (reader: string) =>
  conversationsOf(reader)
    .filter((conversation) => conversation.messages.length > 0 && !memberOf(conversation, reader)?.isHidden)
    .map((conversation) => summaryOf(conversation, reader))

/**
 * A page before or after a message; without one, the newest. Oldest first. It begins with the message itself, and lacks
 * what the reader has deleted: how long it is says nothing.
 */
export function pageOf(
  conversation: Conversation,
  reader: string,
  { messageId, count, isNewer }: { messageId: string; count: number; isNewer: boolean },
) {
  const start = placeOf(messageId)
  const isOnPage = (message: Stored) =>
    !start || (isNewer ? placeOf(message.messageId) >= start : placeOf(message.messageId) <= start)
  const most = start ? count + 1 : count
  const found = conversation.messages.filter(isOnPage)
  const page = isNewer ? found.slice(0, most) : found.slice(-most)
  return page.filter(visibleTo(reader)).map((message) => viewOf(conversation, message, reader))
}

export interface Draft {
  localSeqId?: string
  body: MessageBody
  ext?: MessageExt
  /** For conversations that began before the services did. */
  timestamp?: number
}

function refusalOf(conversation: Conversation, from: string, { body, ext }: Draft) {
  if (conversation.mute) return ReplyCode.groupMuted
  const isMuted = findAccount(from)?.mute
  const isRefused = body.type === MessageType.text && !ext?.code && isUnwanted(body.text)
  return isMuted || isRefused ? ReplyCode.forbidden : 0
}

/** The operator's people who act on what is written to them. */
export const readers: ((from: string, members: readonly Member[], bizId: string, ext: MessageExt) => void)[] =
  []

/** A message that comes twice is there twice. */
export function send(conversation: Conversation, from: string, draft: Draft): SendReply {
  const { localSeqId, body, ext = {}, timestamp = Date.now() } = draft
  const message: Stored = {
    messageId: newMessageId(),
    localSeqId,
    from,
    timestamp: Math.max(timestamp, conversation.messages.at(-1)?.timestamp ?? 0),
    body,
    ext,
    readBy: new Set(),
    deletedBy: new Set(),
  }
  const code = refusalOf(conversation, from, draft)
  if (code) return { ...viewOf(conversation, message, from), code }
  conversation.messages.push(message)
  for (const member of conversation.members) {
    member.isHidden = false
    if (member.imUserName !== from) member.unread++
    announce(member.imUserName, 'setMessageDidReceive', [viewOf(conversation, message, member.imUserName)])
  }
  // A phone may have written null there.
  for (const read of readers) read(from, conversation.members, conversation.bizId, ext ?? {})
  return { ...viewOf(conversation, message, from), code: 0 }
}

const UNKNOWN_MESSAGE = 404

export function recall(conversation: Conversation, from: string, messageId: string) {
  const { messages, members } = conversation
  const message = messages.find((other) => other.messageId === messageId)
  if (!message) return { code: UNKNOWN_MESSAGE }
  if (message.from !== from) return { code: ReplyCode.forbidden }
  if (Date.now() - message.timestamp > RECALL_LIMIT) return { code: ReplyCode.overTimeLimit }
  const place = messages.indexOf(message)
  messages.splice(place, 1)
  for (const member of members) {
    const isOther = ({ from: sender }: Stored) => sender !== member.imUserName
    if (isOther(message) && messages.slice(place).filter(isOther).length < member.unread) member.unread--
    announce(member.imUserName, 'setMessageDidRecall', [{ conversationId: conversation.id, messageId }])
  }
  return { code: 200 }
}

/** Every device of the reader has its own list. */
const announceList = (reader: string) => announce(reader, 'setConversationListDidUpdate', undefined)

export function deleteFor(conversation: Conversation, reader: string, messageId: string) {
  conversation.messages.find((message) => message.messageId === messageId)?.deletedBy.add(reader)
  announce(reader, 'setMessageDidRecall', [{ conversationId: conversation.id, messageId }])
}

/** Nothing is unread any more; the senders learn of it from the receipts alone. */
export function clearUnread(conversation: Conversation, reader: string) {
  const member = memberOf(conversation, reader)
  if (!member) return
  member.unread = 0
  announceList(reader)
}

/** Off the reader's list until there is something new. */
export function hideFor(conversation: Conversation, reader: string) {
  Object.assign(memberOf(conversation, reader) ?? {}, { isHidden: true, unread: 0 })
  announceList(reader)
}

/** Tells each sender which messages have been read, the first time they are. */
export function markRead(
  conversation: Conversation,
  reader: string,
  isRead = ({ body }: Stored) => body.type !== MessageType.voice,
) {
  const fresh = conversation.messages.filter(
    (message) => message.from !== reader && !message.readBy.has(reader) && isRead(message),
  )
  for (const message of fresh) message.readBy.add(reader)
  for (const sender of new Set(fresh.map(({ from }) => from))) {
    const receipts = fresh
      .filter(({ from }) => from === sender)
      .map(({ messageId }) => ({ messageId, conversationId: conversation.id }))
    announce(sender, 'setMessageDidRead', receipts)
  }
}

export function addMembers(conversation: Conversation, names: string[]) {
  const joining = names.filter((name) => !memberOf(conversation, name))
  // What was written without a name must not get one by its writer's return.
  const hadNoName = (name: string) => conversation.left?.some(({ imUserName }) => imUserName === name)
  conversation.members.push(...joining.map((name) => newMember(name, hadNoName(name))))
  for (const { imUserName } of conversation.members) {
    const members = joining.map((name) => idFor(conversation, name, imUserName))
    announce(imUserName, 'setUserDidJoinGroup', [{ conversationId: conversation.id, members }])
  }
  return joining
}

export function removeMembers(conversation: Conversation, names: string[]) {
  const told = [...conversation.members]
  const isLeaving = ({ imUserName }: Member) => names.includes(imUserName)
  conversation.left = [
    ...(conversation.left ?? []),
    ...told.filter((member) => member.anonymous && isLeaving(member)),
  ]
  conversation.members = told.filter((member) => !isLeaving(member))
  for (const { imUserName } of told) {
    const members = names.map((name) => idFor(conversation, name, imUserName))
    announce(imUserName, 'setUserDidLeaveGroup', [{ conversationId: conversation.id, members }])
  }
}

/** A guest has signed in: the user goes on in the same chats, and the next guest does not read them. */
export function takeOver(deviceId: string, user: User, waitsForOwner: (matter: string) => boolean) {
  const { imUserName: guest, imNickName: guestName } = accountOfDevice(deviceId)
  const { imUserName, imNickName } = accountOfUser(user)
  for (const chat of conversationsOf(guest)) {
    // Some name it in a card alone.
    const matters = [chat.bizId, ...chat.messages.map(({ ext }) => ext.id ?? '')]
    const member = memberOf(chat, guest)
    // The other side may sign in on the same phone.
    if (!member || memberOf(chat, imUserName) || matters.some(waitsForOwner)) continue
    member.imUserName = imUserName
    if (chat.groupOwner === guest) chat.groupOwner = imUserName
    chat.groupName = chat.groupName?.replace(guestName, imNickName)
    for (const message of chat.messages) if (message.from === guest) message.from = imUserName
    for (const { imUserName: reader } of chat.members) {
      const members = [idFor(chat, imUserName, reader)]
      announce(reader, 'setUserDidJoinGroup', [{ conversationId: chat.id, members }])
    }
  }
}

/** The others look the name up anew. */
export function setAnonymous(conversation: Conversation, own: Member, anonymous = false) {
  own.anonymous = anonymous
  const body = { type: MessageType.cmd, action: 'cmd_anonymous_change' }
  for (const member of conversation.members)
    if (member !== own)
      announce(member.imUserName, 'setCmdMessageDidReceive', [{ conversationId: conversation.id, body }])
}

export const search = (conversation: Conversation, reader: string, wanted: string) =>
  conversation.messages
    .filter(visibleTo(reader))
    .filter(({ body }) => body.text?.toLowerCase().includes(wanted))
    .map((message) => viewOf(conversation, message, reader))
