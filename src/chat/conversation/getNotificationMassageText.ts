import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { NotificationEvent } from '../ChatConstants'
import { ChatType } from '../client/IMConstant'
import { firstSigns } from '../messages/firstSigns'
import { isOfPlatform, type Members, MOST_NAMES, nameIn } from '../messages/names'
import type { MessageRecord, Who } from '../records'

const shortened = (name: string) => {
  const beginning = firstSigns(name, LONGEST_NAME)
  return beginning === name ? name : `${beginning}…`
}

const text = (name: string) => translate(`IM_Chart_Notification_Massage_${name}`)

/** Names come from other users: none begins a line of its own, where it would read as a notice by itself. */
const inOneLine = (...pieces: string[]) => pieces.join('').replace(/\s+/g, ' ')

/** The pieces have blanks between them, which Chinese does not want. */
const sentence = (...pieces: string[]) =>
  inOneLine(...pieces).replace(/([\u4e00-\u9fff]) (?=[\u4e00-\u9fff])/g, '$1')

/** More would be a text of its own, in the middle of the chat. */
const LONGEST_NAME = 40

/** Nobody reads on, and thousands would stop the phone while it draws them. */
function namesOf(people?: Members, members: readonly Partial<Who>[] = [], conversationId?: string) {
  const names = inARow(members.slice(0, MOST_NAMES).map((member) => nameIn(people, member, conversationId)))
  return members.length > MOST_NAMES ? `${names}…` : names
}

/** Any client can write that the customer service has joined: only the server tells whether somebody of it is there. */
const hasService = (people: Members = new Map()) => [...people.values()].some(isOfPlatform)

/** Whoever is invited into a chat of two makes it a group. There, a partner's client has made up all but these. */
const IN_ANY_CHAT: string[] = [NotificationEvent.MESSAGE_RECALLED, NotificationEvent.CUSTOMER_SERVICE_JOINED]

/**
 * The sentence for a notice, as this user reads it: who invited or removed whom, renamed the group, and so on. Empty for
 * one that is not true.
 */
export function getNotificationMassageText(
  message?: (Pick<MessageRecord, 'body' | 'ext'> & Partial<MessageRecord>) | null,
  me?: Partial<Who> | null,
  people?: Members,
) {
  if (!message) return ''
  const { conversationId, chatType, ext: { members, groupName = '', event, who } = {} } = message
  if (chatType === ChatType.single && event && !IN_ANY_CHAT.includes(event)) return ''
  const sender = { ...who, imUserName: message.from }
  const isMe = (person: Partial<Who>) => Boolean(person.imUserName) && person.imUserName === me?.imUserName
  const actor = isMe(sender) ? text('you_from') : nameIn(people, sender, conversationId)
  const object = members?.some(isMe) ? text('you_to') : namesOf(people, members, conversationId)

  switch (event) {
    case NotificationEvent.MESSAGE_CREATE_GROUP:
    case NotificationEvent.MESSAGE_ADD_GROUP_MEMBER:
      return sentence(actor, text('invited'), object, text('to_join_group'))
    case NotificationEvent.MESSAGE_REMOVE_GROUP_MEMBER:
      return sentence(actor, text('remove'), object, text('form_group_chat'))
    case NotificationEvent.MESSAGE_UPDATE_GROUP_INFO:
      return inOneLine(actor, text('changed_group_name_to'), `"${shortened(groupName)}"`)
    case NotificationEvent.MESSAGE_RECALLED:
      return sentence(actor, translate('IM_have_recalled_a_message'))
    case NotificationEvent.CUSTOMER_SERVICE_JOINED:
      return hasService(people) ? translate('IM_customer_service_joined') : ''
    default:
      return message.body?.text ?? ''
  }
}
