import { isPlainRecord } from '@/common/emptiness'
import { NotificationEvent } from '../ChatConstants'
import { MessageStatus, MessageType } from '../client/IMConstant'
import type { ConversationRecord, MessageBody } from '../records'
import { isOwnId } from './AccountRecord'
import { firstSigns } from './firstSigns'

interface Message {
  messageId?: string
  localSeqId?: string
  from?: string
  body: MessageBody
}

/** What a field is, once it has been read: `undefined` when it is nothing of its kind. */
type Read = (value: unknown) => unknown

const text: Read = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined

const number: Read = (value) =>
  typeof value !== 'object' && Number.isFinite(Number(value)) ? Number(value) : undefined

const list =
  (read: Read, most?: number): Read =>
  (value) =>
    Array.isArray(value)
      ? value
          .slice(0, most)
          .map(read)
          .filter((row) => row !== undefined)
      : undefined

/** The named fields are read, all others stay as they came. */
const record =
  (fields: Record<string, Read>): Read =>
  (value) => {
    if (!isPlainRecord(value)) return undefined
    const told = { ...value }
    for (const name in fields) if (name in told) told[name] = fields[name]?.(told[name])
    return told
  }

/** Several fields of one kind. */
const all = (read: Read, ...names: string[]) => Object.fromEntries(names.map((name) => [name, read]))

const size = record(all(number, 'width', 'height'))
const who = record(all(text, 'imUserName', 'imNickName'))

/** What a message shows in a few lines. Nobody reads on, and drawing megabytes of it would stop the phone. */
const LONGEST_TEXT = 1000
export function shownText(value: unknown) {
  const told = text(value)
  return typeof told === 'string' ? firstSigns(told, LONGEST_TEXT) : undefined
}

/** The same for a file, whose name ends in its kind. */
function fileName(value: unknown) {
  const told = text(value)
  return typeof told === 'string' ? told.slice(-LONGEST_TEXT) : undefined
}

const body = record({
  ...all(text, 'text', 'localPath', 'remotePath', 'thumbnailLocalPath', 'thumbnailRemotePath'),
  displayName: fileName,
  ...all(number, 'type', 'fileLength', 'duration'),
  ...all(size, 'size', 'thumbnailSize'),
})

/** Forwarded messages have others in them. Nobody reads on for so long, and thousands would break off the reading. */
const DEEPEST = 10
/** The lines of a card: thousands would stop the phone while it draws them. */
const MOST_LINES = 30

const isEvent = (value: unknown) => typeof value === 'string' && Object.hasOwn(NotificationEvent, value)

/** What else a message says, with forwarded ones down to a depth. Other people's clients write it: it may be anything. */
const extTo = (depth: number): Read =>
  record({
    ...all(text, 'code', 'id', 'orderId', 'status', 'companyId', 'image'),
    title: record({ text: shownText }),
    subTitle: record({ text: shownText, ports: list(record(all(shownText, 'portName', 'code2d'))) }),
    content: list((pair) => (Array.isArray(pair) ? pair.map(shownText) : undefined), MOST_LINES),
    routeParams: record(all(text, 'storeId', 'priceId')),
    // One that is no notice is a message like any other, with its sender.
    event: (value) => (isEvent(value) ? value : undefined),
    who,
    members: list(who),
    ...all(text, 'groupName', 'historyType', 'fromUserAvatarUrl'),
    ...all(shownText, 'fromName', 'toName'),
    record: depth ? list(messageTo(depth - 1)) : () => undefined,
    deal: record({ ...all(number, 'type', 'subType'), msgDetail: text }),
  })

function messageTo(depth: number): Read {
  const read = record({
    ...all(text, 'localSeqId', 'fromUserAvatarUrl'),
    fromName: shownText,
    ...all(number, 'timestamp', 'chatType', 'direction', 'status'),
    ext: extTo(depth),
  })
  return (told) => {
    const message = read(told) as Message | undefined
    if (!message) return undefined
    const said = body(message.body) as MessageBody | undefined
    // Servers leave out what is empty.
    return { ...message, body: { ...said, type: said?.type ?? MessageType.text } }
  }
}

const read = messageTo(DEEPEST)

/** Each message comes in through here, and everything else relies on its form. */
export function readMessage<Told extends Message>(told: Told) {
  const message = read(told) as Told
  // Others see it, and could send a message of their own under it: that one would count as known, and not show.
  if (message?.localSeqId && !isOwnId(message.from)) delete message.localSeqId
  // Whatever has an id from the server has arrived there, also where its `status` is an older one.
  return message?.messageId ? { ...message, status: MessageStatus.succeed } : message
}

const readList =
  <Row>(read: <Told extends Row>(row: Told) => Told) =>
  <Told extends Row>(rows?: readonly Told[]) =>
    Array.isArray(rows) ? (rows as Told[]).filter(isPlainRecord).map((row) => read(row as Told)) : []

export const readMessages = readList<Message>(readMessage)

const counts = record(all(number, 'type', 'unreadMessagesCount'))

export const readConversation = <Told extends ConversationRecord>(conversation: Told): Told => ({
  ...(counts(conversation) as Told),
  ...(conversation.latestMessage && { latestMessage: readMessage(conversation.latestMessage) }),
})

export const readConversations = readList<ConversationRecord>(readConversation)
