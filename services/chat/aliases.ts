import { createHmac, randomBytes } from 'node:crypto'
import type { ForwardedMessage, MessageExt, MessageRecord, Who } from '@/chat/records'
import { onReset } from '../records/lists'
import type { Conversation } from './conversations'

const key = randomBytes(16)
const people = new Map<string, string>()
onReset(() => people.clear())

/**
 * The chat id by which others know somebody who takes part without a name: it leads to no account, and is another one
 * in every matter.
 */
export function aliasIn(matter: string, imUserName: string) {
  const hash = createHmac('sha256', key).update(`${matter} ${imUserName}`).digest('hex')
  const alias = `member-${hash.slice(0, 16)}`
  people.set(alias, imUserName)
  return alias
}

export const isAlias = (name: string) => people.has(name)
export const personBehind = (name: string) => people.get(name) ?? name

type People = Pick<Conversation, 'id' | 'bizId' | 'members' | 'left'>

/** The chat id by which a reader knows somebody. */
export function idFor({ id, bizId, members, left = [] }: People, imUserName: string, reader: string) {
  const person = [...members, ...left].find((member) => member.imUserName === imUserName)
  return person?.anonymous && imUserName !== reader ? aliasIn(bizId || id, imUserName) : imUserName
}

/** "Member 4821" */
export const nameWithoutName = ({ id, bizId }: Pick<Conversation, 'id' | 'bizId'>, imUserName: string) =>
  `Member ${1000 + (Number.parseInt(aliasIn(bizId || id, imUserName).slice(-6), 16) % 9000)}`

/** A message as a reader gets it: whatever its sender's phone has written, nothing in it names who has no name here. */
export function masked<Message extends Pick<MessageRecord, 'from' | 'ext'>>(
  chat: People,
  message: Message,
  reader: string,
): Message {
  const isHidden = (id: string) => idFor(chat, id, reader) !== id
  const mask = (who: Who): Who =>
    isHidden(who.imUserName)
      ? { imUserName: idFor(chat, who.imUserName, reader), imNickName: nameWithoutName(chat, who.imUserName) }
      : who
  /** A phone may have written anything there. */
  const inEach = <Row>(rows: Row[], change: (row: Row) => Row) =>
    Array.isArray(rows) ? rows.map((row) => row && change(row)) : rows
  const { from, ext } = message
  const maskRecord = (entry: ForwardedMessage): ForwardedMessage => ({
    ...masked(chat, entry, reader),
    ...(isHidden(entry.from) && {
      fromName: nameWithoutName(chat, entry.from),
      fromUserAvatarUrl: undefined,
    }),
  })
  const own: MessageExt = isHidden(from)
    ? {
        em_apns_ext: ext?.em_apns_ext && { ...ext.em_apns_ext, em_push_name: nameWithoutName(chat, from) },
        deal: ext?.deal && { ...ext.deal, user: undefined },
      }
    : {}
  return {
    ...message,
    from: idFor(chat, from, reader),
    ext: ext && {
      ...ext,
      ...own,
      ...(ext.who && { who: mask(ext.who) }),
      ...(ext.members && { members: inEach(ext.members, mask) }),
      ...(ext.record && { record: inEach(ext.record, maskRecord) }),
    },
  }
}
