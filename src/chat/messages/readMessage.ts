import { isPlainRecord } from '@/common/emptiness'
import { NotificationEvent } from '../ChatConstants'
import { MessageType } from '../client/IMConstant'
import type { ConversationRecord, MessageBody } from '../records'

interface Message {
  body: MessageBody
}

/** What a field is, once it has been read: `undefined` when it is nothing of its kind. */
type Read = (value: unknown) => unknown

const text: Read = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined

const number: Read = (value) =>
  typeof value !== 'object' && Number.isFinite(Number(value)) ? value : undefined

const list =
  (read: Read): Read =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((row) => row !== undefined) : undefined

/** The named fields are read, all others stay as they came. */
const record =
  (fields: Record<string, Read>): Read =>
  (value) => {
    if (!isPlainRecord(value)) return undefined
    const told = { ...value }
    for (const name in fields) if (name in told) told[name] = fields[name]?.(told[name])
    return told
  }

const size = record({ width: number, height: number })
const who = record({ imUserName: text, imNickName: text })

const body = record({
  text,
  ...{ localPath: text, remotePath: text, thumbnailLocalPath: text, thumbnailRemotePath: text },
  ...{ displayName: text, fileLength: number, duration: number, size, thumbnailSize: size },
})

/** Other people's clients write it, and theirs may be anything. */
const ext = record({
  ...{ code: text, id: text, orderId: text, status: text, companyId: text, image: text },
  title: record({ text }),
  subTitle: record({ text, ports: list(record({ portName: text, code2d: text })) }),
  content: list((pair) => (Array.isArray(pair) ? pair.map(text) : undefined)),
  // One that is no notice is a message like any other, with its sender.
  event: (value) => (Object.hasOwn(NotificationEvent, String(value)) ? value : undefined),
  who,
  members: list(who),
  groupName: text,
  ...{ historyType: text, fromName: text, toName: text, fromUserAvatarUrl: text },
  record: list((row) => (isPlainRecord(row) ? readMessage(row as unknown as Message) : undefined)),
  deal: record({ type: number, subType: number, msgDetail: text }),
})

const message = record({ localSeqId: text, fromName: text, fromUserAvatarUrl: text, ext })

/** Each message comes in through here, and everything else relies on its form. Servers leave out what is empty. */
export function readMessage<Told extends Message>(told: Told): Told {
  const read = message(told) as Told
  return { ...read, body: { type: MessageType.text, ...(body(told.body) as MessageBody | undefined) } }
}

const readList =
  <Row>(read: <Told extends Row>(row: Told) => Told) =>
  <Told extends Row>(rows?: readonly Told[]) =>
    Array.isArray(rows) ? (rows as Told[]).filter(isPlainRecord).map((row) => read(row as Told)) : []

export const readMessages = readList<Message>(readMessage)

export const readConversation = <Told extends ConversationRecord>(conversation: Told): Told => ({
  ...conversation,
  ...(conversation.latestMessage && { latestMessage: readMessage(conversation.latestMessage) }),
})

export const readConversations = readList<ConversationRecord>(readConversation)
