import type { CrewingStatus, NotificationEvent } from './ChatConstants'
import type { ChatType, MessageDirection, MessageStatus, MessageType } from './client/IMConstant'

/** Somebody as messages name them: by chat id and nickname. */
export interface Who {
  imUserName: string
  imNickName: string
}

export interface ChatUser extends Who {
  nickName?: string
  userName?: string
  companyName?: string
  userAvatarUrl?: string
  companyUserAvatarUrl?: string
  anonymous?: boolean
  /** What others see of an anonymous member. */
  anonymousName?: string
  /** "CUSTOMER", or something else for the platform's staff. */
  userType?: string
  mute?: boolean
  endMuteTime?: number | string
  muteDuration?: number
}

/** Lets a user into the chat. The password goes to the chat server and nowhere else. */
export interface ChatAccount extends ChatUser {
  imPassword: string
}

export interface CardPort {
  portName: string
  code2d?: string
}

/** What a chat shows of a business record. */
export interface ChatCard {
  /** One of the `MessageTemplate` codes. */
  code?: string
  id?: string
  /** Crew-manning cards name their enquiry here. */
  orderId?: string
  title?: { text?: string }
  subTitle?: { text?: string; ports?: CardPort[] }
  image?: string
  /** Labels with their values. */
  content?: [label?: string | null, value?: string | null][]
  status?: CrewingStatus
  companyId?: string
  isUpdate?: boolean
  routeParams?: Record<string, unknown>
}

/** What a notice tells of, and whom it concerns. */
export interface ChatNotice {
  event?: NotificationEvent
  who?: Who
  members?: Who[]
  groupName?: string
}

/** Several messages that travel as one. */
export interface ChatHistoryRecord {
  historyType?: 'historyChatType'
  record?: ForwardedMessage[]
  chatType?: ChatType
  fromName?: string
  toName?: string
  fromUserAvatarUrl?: string
}

/** What a phone shows when the message reaches it as a notification. */
export interface PushDisplay {
  /** Of the sender, from when the message goes out. */
  em_push_name?: string
  em_push_content: string
  em_push_body_loc_key?: string
  /** Comes back with a tap on it. */
  extern: object
}

/** Of a message that was written in the chat of a deal. */
export interface DealMark {
  type: number
  subType?: number
  user?: { userId: string; name?: string; avatar?: string; companyName?: string }
  /** The JSON text of a card. */
  msgDetail?: string
}

export interface MessageExt extends ChatCard, ChatNotice, Omit<ChatHistoryRecord, 'chatType'> {
  chatType?: ChatType
  em_apns_ext?: PushDisplay
  deal?: DealMark
  width?: number
  height?: number
}

export interface MessageBody {
  type: MessageType
  text?: string
  localPath?: string
  remotePath?: string
  displayName?: string
  /** Bytes. */
  fileLength?: number
  /** Seconds. */
  duration?: number
  size?: { width: number; height: number }
  thumbnailLocalPath?: string
  thumbnailRemotePath?: string
  /** Of a video. */
  thumbnailSize?: { width: number; height: number }
  /** Of a command message. */
  action?: string
}

/** A message as the server keeps it. Records are never changed in place: a changed message is a new record. */
export interface MessageRecord {
  /** The server's id; none until it has the message. */
  messageId?: string
  /** The sender's own id, by which the server and the sender know the message again. */
  localSeqId?: string
  conversationId: string
  chatType: ChatType
  from: string
  direction: MessageDirection
  status: MessageStatus
  /** Milliseconds. */
  timestamp: number
  body: MessageBody
  ext?: MessageExt
  /** The partner has read it. */
  isReadAcked?: boolean
}

/** A message as a chat shows it. */
export interface ChatMessage extends MessageRecord {
  /** The same as `localSeqId`, of a message that was written here. */
  pendingMessageId?: string
  /** The server has not taken it yet. */
  isPendingMessage?: boolean
  /** Failed for a reason that a better connection does not mend: only the user sends it again. */
  isHeld?: boolean
  /** The user does not want it any more, but the server may have it already. */
  isTakenBack?: boolean
  shouldShowTime?: boolean
  formattedTime?: string
  selected?: boolean
  fromName?: string
  fromUserAvatarUrl?: string
  /** The message before it is by the same sender, whose picture it shows already. */
  noShowImg?: boolean
}

/** A message in the history of another chat. */
export type ForwardedMessage = Omit<ChatMessage, 'direction' | 'status'>

/** A message record, or a refusal with a code other than 0. */
export type SendReply = Partial<MessageRecord> & { code?: number | string }

/** A conversation as the chat server lists it. */
export interface ConversationRecord {
  conversationId: string
  type: ChatType
  unreadMessagesCount?: number
  latestMessage?: MessageRecord
}

/** What names the deal that a conversation is about. Whoever opens it knows some of this, and the broker some. */
export interface DealIds {
  bizType?: string
  /** The broker's name for the matter: it makes the group. */
  bizId?: string
  rfqId?: string
  /** The offer, once there is one. */
  quotationId?: string
  supplyId?: string
}

/** A conversation as the broker knows it. */
export interface GroupInfo extends DealIds {
  conversationId: string
  groupId: string
  groupName?: string
  groupOwner?: string
  groupChat?: boolean
  chatType?: ChatType
  /** The charter offer that is negotiated there. */
  offerId?: string
  currentMembers?: number
  maxMembers?: number
  users?: ChatUser[]
  mute?: boolean
  endMuteTime?: number | string
  /** It is about a deal that is not over: nobody can disband it. */
  isDealUnderWay?: boolean
  /** The partner in a single chat. */
  imUserName?: string
}

/** A row of the conversation list. */
export interface Conversation extends ConversationRecord {
  messageInfo?: Partial<GroupInfo> & Partial<ChatUser> & { subject?: string }
  messageUserInfos?: ChatUser[]
  /** What `unreadMessagesCount` knows: all messages before this moment, and of it those with these ids. */
  counted?: {
    until: number
    ids: readonly (string | undefined)[]
    /** As the server has counted: of that moment, it names the latest message alone. */
    isListed?: boolean
  }
  /** Text to highlight in the preview. */
  searchKey?: string
}
