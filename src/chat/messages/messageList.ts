import { getChatMessageTime } from '@/common/dates'
import { MessageStatus } from '../client/IMConstant'
import type { ChatMessage } from '../records'

const MINUTE = 60_000
const QUIET_MINUTES = 15

export type Messages = readonly ChatMessage[]

export const isSameMessage = (one: ChatMessage, other: ChatMessage) =>
  (one.messageId !== undefined && one.messageId === other.messageId) ||
  (Boolean(one.localSeqId) && one.localSeqId === other.localSeqId)

/** On its way: these stand at the end, whatever arrives meanwhile. A failed one stays where it failed. */
const isUnderWay = ({ isPendingMessage, status }: ChatMessage) =>
  isPendingMessage && status !== MessageStatus.failed

/** By the server's time, which is the same for everybody in the conversation. Ids tell no order. */
export function compareMessages(one: ChatMessage, other: ChatMessage) {
  const underWay = Number(isUnderWay(one) ?? false) - Number(isUnderWay(other) ?? false)
  return underWay || isUnderWay(one) ? underWay : one.timestamp - other.timestamp
}

/** Puts messages where they belong. Most come after all others, so the search begins at the end. */
export function insert(messages: Messages, added: Messages) {
  const list = [...messages]
  for (const message of added) {
    let place = list.length
    while (place > 0 && compareMessages(list[place - 1] as ChatMessage, message) > 0) place--
    const next = list[place]
    // The time that stands above the next one goes above this one, and counts for both.
    const takesTime = next?.shouldShowTime && !isAfterSilence(next.timestamp, message.timestamp)
    if (takesTime) list[place] = { ...next, shouldShowTime: false }
    list.splice(place, 0, takesTime ? withTime(message) : message)
  }
  return list
}

/** The same with an older page: of one moment, its messages came first. */
export function insertOlder(messages: Messages, added: Messages) {
  const list = [...messages]
  for (const message of added.toReversed()) {
    const place = list.findIndex((other) => compareMessages(other, message) >= 0)
    list.splice(place < 0 ? list.length : place, 0, message)
  }
  return list
}

/** Whoever has read a message has read those before it. Whatever `isSeen` finds is as good as a receipt. */
export function withReadMarks(messages: Messages, isSeen: (message: ChatMessage) => boolean): Messages {
  const last = messages.findLastIndex(isSeen)
  const isNewlyRead = ({ messageId, isReadAcked }: ChatMessage, index: number) =>
    index <= last && messageId !== undefined && !isReadAcked
  if (!messages.some(isNewlyRead)) return messages
  return messages.map((message, index) =>
    isNewlyRead(message, index) ? { ...message, isReadAcked: true } : message,
  )
}

const isAfterSilence = (time: number, before: number) => Math.trunc((time - before) / MINUTE) > QUIET_MINUTES

/** A time stands above a message when it is the first, or comes after a silence. */
const withTime = (message: ChatMessage): ChatMessage => ({
  ...message,
  shouldShowTime: true,
  formattedTime: getChatMessageTime(message.timestamp),
})

/** Labels messages that belong together. The anchor is the time of the last label above them, if there is one. */
export function labelTimes(added: Messages, anchor?: number): ChatMessage[] {
  return added.map((message, index) => {
    const before = index === 0 ? anchor : added[index - 1]?.timestamp
    const isLabelled = before === undefined || isAfterSilence(message.timestamp, before)
    return isLabelled ? withTime(message) : message
  })
}

/** The message without what a screen has added to it. */
export function withoutLooks<Message extends ChatMessage>(message: Message) {
  const { selected, shouldShowTime, formattedTime, ...plain } = message
  return plain
}

export const lastLabelledTime = (messages: Messages) =>
  messages.findLast(({ shouldShowTime }) => shouldShowTime)?.timestamp

/** Without the message at this place. The one that followed it may now come after a silence. */
export function removeAt(messages: Messages, index: number) {
  const [before, after] = [messages[index - 1], messages[index + 1]]
  const list = messages.filter((_, position) => position !== index)
  if (before && after && isAfterSilence(after.timestamp, before.timestamp)) list[index] = withTime(after)
  return list
}
