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

/** Ids are longer than numbers can tell apart. */
export const compareIds = (one = '', other = '') =>
  one.length - other.length || (one < other ? -1 : one > other ? 1 : 0)

/** The server's order, the same for everybody in the conversation. */
export function compareMessages(one: ChatMessage, other: ChatMessage) {
  const underWay = Number(isUnderWay(one) ?? false) - Number(isUnderWay(other) ?? false)
  if (underWay || isUnderWay(one)) return underWay
  return one.timestamp - other.timestamp || compareIds(one.messageId, other.messageId)
}

/** Puts messages where they belong. Most come after all others, so the search begins at the end. */
export function insert(messages: Messages, added: Messages) {
  const list = [...messages]
  for (const message of added) {
    let place = list.length
    while (place > 0 && compareMessages(list[place - 1] as ChatMessage, message) > 0) place--
    list.splice(place, 0, message)
  }
  return list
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
