import { translate } from '@/i18n/translate'
import { ChatType, MessageType } from '../client/IMConstant'
import { getNotificationMassageText } from '../conversation/getNotificationMassageText'
import { cardText } from '../embedded/cardMessages'
import { firstSigns } from '../messages/firstSigns'
import { membersOf, nameIn, nameOfPartner } from '../messages/names'
import type { Conversation, MessageRecord, Who } from '../records'

const LONGEST = 50
/** Of a text that nobody searches. Its row is drawn often, and megabytes would stop the phone each time. */
const MOST_READ = 200_000
/** How much stands before what was searched for, when that comes too late in the text to be seen. */
const LEAD = 12

const inBrackets = (key: string) => `[${translate(key)}]`

/** The beginning of a text in one line, or the part of it that was searched for. */
export function excerpt(text = '', searchKey = '') {
  const line = (searchKey ? text : text.slice(0, MOST_READ)).replace(/\s+/g, ' ')
  const found = line.toLowerCase().indexOf(searchKey.toLowerCase())
  const isLate = found > LEAD && found + searchKey.length > LONGEST / 2
  // Chinese has no blanks to begin after.
  const from = line.slice(0, found).indexOf(' ', found - LEAD) + 1 || found - LEAD
  return firstSigns(isLate ? `…${line.slice(from)}` : line, LONGEST)
}

/** A message in one line. */
export function contentOf({ body, ext }: MessageRecord, searchKey?: string) {
  switch (body.type) {
    case MessageType.text:
      // The sender's phone has worded it in another language, perhaps.
      if (ext?.deal) return excerpt(cardText(ext.deal), searchKey)
      return ext?.historyType
        ? inBrackets('IM_Conversation_list_chat_history')
        : excerpt(body.text, searchKey)
    case MessageType.image:
      return inBrackets('IM_MessageType_Photo')
    case MessageType.video:
      return inBrackets('IM_MessageType_Video')
    case MessageType.voice:
      return inBrackets('IM_MessageType_Audio')
    case MessageType.file:
      return `${inBrackets('IM_MessageType_File')} ${body.displayName ?? ''}`
    default:
      return ''
  }
}

/** The last message in one line, and who wrote it unless that was the user. */
export function previewOf(
  { latestMessage, messageInfo, messageUserInfos, searchKey }: Conversation,
  me: Partial<Who>,
) {
  if (!latestMessage) return { sender: '', text: '' }
  const { body, ext, from } = latestMessage
  const members = membersOf(messageInfo?.users ?? messageUserInfos)
  if (body.type === MessageType.text && ext?.event)
    return { sender: '', text: excerpt(getNotificationMassageText(latestMessage, me, members)) }
  const who = { ...ext?.who, ...(from && { imUserName: from }) }
  const name = who.imUserName === me.imUserName ? '' : nameIn(members, who, latestMessage.conversationId)
  return { sender: name && `${name}: `, text: contentOf(latestMessage, searchKey) }
}

/** The partner's name, or that of the group. */
export function titleOf({ messageInfo }: Pick<Conversation, 'messageInfo'>) {
  const { chatType, users, subject = '' } = messageInfo ?? {}
  return (chatType === ChatType.single && nameOfPartner(users)) || subject
}
