import { observable, runInAction } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { chatAccount, myChatId } from '../chatAccount'
import type { ChatMessage, ChatUser, GroupInfo, MessageExt, Who } from '../records'
import { AccountRecord, isOwnId } from './AccountRecord'

/** What everybody in a conversation may see of a member: some take part without a name. */
export const faceOf = (member?: ChatUser) =>
  member?.anonymous
    ? { name: member.anonymousName ?? '' }
    : {
        name: member?.imNickName ?? '',
        avatar: member?.userAvatarUrl || member?.companyUserAvatarUrl,
        company: member?.companyName,
      }

export const CUSTOMER = 'CUSTOMER'
/** Staff of the platform, as the customer service. */
export const isOfPlatform = ({ userType }: ChatUser) => Boolean(userType) && userType !== CUSTOMER

/** With whom the user talks, in a chat of two. */
export const partnerIn = (users: readonly ChatUser[] = []) =>
  users.find(({ imUserName }) => imUserName !== myChatId())

export function nameOfPartner(users?: readonly ChatUser[]) {
  const partner = partnerIn(users)
  return (!partner?.anonymous && partner?.nickName) || faceOf(partner).name
}

export type Members = ReadonlyMap<string, ChatUser>

export const membersOf = (users: readonly ChatUser[] = []): Members =>
  new Map(users.map((user) => [user.imUserName, user]))

const claimOf = ({ imUserName, imNickName }: Partial<Who>) => `${imUserName}\n${imNickName}`

/** What messages have said of people who are in their conversation no more, and the server has confirmed. */
const confirmed = observable.set<string>()
const MOST_CONFIRMED = 1000
const stored = new AccountRecord<string[]>('ChatNames', (kept = []) => {
  runInAction(() => confirmed.replace([...kept, ...confirmed]))
})

/** Whom the messages of a conversation name besides its members, in the order in which they came into sight. */
const strangers = observable.map<string, readonly Partial<Who>[]>([], { deep: false })
forgetAtSignOut(() =>
  runInAction(() => {
    confirmed.clear()
    strangers.clear()
  }),
)

export const meet = (conversationId: string, people: readonly Partial<Who>[]) =>
  runInAction(() => {
    const known = strangers.get(conversationId) ?? []
    const claims = new Set(known.map(claimOf))
    const added = people.filter((who) => !claims.has(claimOf(who)))
    if (added.length) strangers.set(conversationId, [...known, ...added])
  })

/** What the server calls them. */
export const confirm = (users: readonly Who[]) =>
  runInAction(() => {
    for (const user of users) confirmed.add(claimOf(user))
    stored.save([...confirmed].slice(-MOST_CONFIRMED))
  })

/** Who has left can have written any name, and it matters who of several has offered what. */
function nameOfStranger(conversationId = '', id?: string) {
  const nameless = strangers.get(conversationId)?.filter((who) => !confirmed.has(claimOf(who))) ?? []
  const place = [...new Set(nameless.map(({ imUserName }) => imUserName))].indexOf(id)
  return place > 0 ? `${translate('IM_member')} ${place + 1}` : translate('IM_member')
}

/** How somebody is called whom a message names. Of those who have left, the message alone says it. */
export function nameIn(members: Members | undefined, who: Partial<Who> = {}, conversationId?: string) {
  const { imUserName, imNickName } = who
  const member = members?.get(imUserName ?? '')
  if (member) return faceOf(member).name
  const isTrue = isOwnId(imUserName) || confirmed.has(claimOf(who)) || !(imUserName || imNickName)
  return isTrue ? (imNickName ?? '') : nameOfStranger(conversationId, imUserName)
}

/** As many as a notice names. */
export const MOST_NAMES = 20

/** Whom a message names: its sender, and whom a notice is about. */
export const namedBy = ({ from, ext: { who, event, members = [] } = {} }: ChatMessage) => [
  { ...who, imUserName: from },
  ...(event ? members.slice(0, MOST_NAMES) : []),
]

/** The user, as a member of each conversation: the messages sent into it carry that name. */
const own = new Map<string, ChatUser>()
forgetAtSignOut(() => own.clear())

/** Whoever takes part without a name has none anywhere in the application, whatever else the server tells. */
function readMember(member: ChatUser, isOfThisChat: boolean): ChatUser {
  const { imUserName, anonymous, userType } = member
  if (!anonymous) return member
  // A record of one chat can give the name that stands for somebody there as the nickname alone.
  const anonymousName = member.anonymousName || (isOfThisChat && member.imNickName) || ''
  return {
    imUserName,
    anonymous,
    anonymousName,
    imNickName: anonymousName,
    nickName: anonymousName,
    userType,
  }
}

type Told = Partial<GroupInfo> & Partial<ChatUser>

/** Whatever tells who takes part in a conversation is read here, and nowhere else. `chat` is the one that was asked for. */
export function readMembers<Info extends Told>(info: Info, chat?: string): Info {
  const { groupId = '', conversationId = groupId, imUserName, imNickName = '' } = info
  const me = { imUserName: '', imNickName: '', ...chatAccount.get() }
  // Of a chat between two, the broker may tell the partner alone.
  const isOfPartner = !info.users?.length && imUserName
  const members = isOfPartner ? [{ ...info, imUserName, imNickName }, me] : info.users
  const users = members?.map((member) => readMember(member, chat !== undefined))
  const self = users?.find((member) => member.imUserName === myChatId())
  if (self) own.set(chat ?? conversationId, self)
  return { ...info, users }
}

/** Whatever a message brings along from other conversations calls the user as this one does. */
function renamed(ext: MessageExt, imNickName: string): MessageExt {
  const isOwn = (id?: string) => id === myChatId()
  const rename = <Person extends Who>(person: Person) =>
    isOwn(person.imUserName) ? { ...person, imNickName } : person
  const nameHere = (name?: string) => (name === chatAccount.get().imNickName ? imNickName : name)
  const { members, record, fromName, toName } = ext
  return {
    ...ext,
    ...(members && { members: members.map(rename) }),
    ...(record && {
      fromName: nameHere(fromName),
      toName: nameHere(toName),
      record: record.map((message) => ({
        ...message,
        ...(isOwn(message.from) && { from: '', fromName: imNickName, fromUserAvatarUrl: undefined }),
        ext: message.ext && {
          ...renamed(message.ext, imNickName),
          who: message.ext.who && !isOwn(message.ext.who.imUserName) ? message.ext.who : undefined,
        },
      })),
    }),
  }
}

/**
 * A message as it goes out, with the name that the user has in its conversation. Until that is known it has none:
 * the others know who takes part.
 */
export function signed(message: ChatMessage): ChatMessage {
  const member = own.get(message.conversationId)
  const { name: imNickName } = faceOf(member)
  const { em_apns_ext, ...content } = message.ext ?? {}
  return {
    ...message,
    ext: {
      ...(member && !member.anonymous ? content : renamed(content, imNickName)),
      who: { imUserName: myChatId(), imNickName },
      em_apns_ext: em_apns_ext && { ...em_apns_ext, em_push_name: imNickName },
    },
  }
}
