/*
 * Turns chat actions into records with a command for the server, and uploads media before the
 * message that refers to it. A new image, video, voice or other file passes through upload, then
 * sendFileOf, then send; text goes straight to send, and stored media starts at sendFileOf. A
 * localSeqId ties the attempts at one message together: the map of stored uploads is keyed by it,
 * so a later attempt skips files that are already up. Entries leave that map once the message is
 * delivered.
 */
import { getFileSuffix } from '@/common/files/kinds'
import { AliOSS } from '@/core/settings/ApiEndpoints'
import { forgetAtSignOut } from '@/core/user/userData'
import { isAndroid, isIOS } from '@/platform/system'
import { myChatId } from '../chatAccount'
import { readConversation, readConversations } from '../messages/readMessage'
import type { ConversationRecord, MessageBody, MessageExt, MessageRecord, SendReply } from '../records'
import { ChatError, chatSocket, WsSendRequest } from './ChatSocket'
import { deliveries } from './deliveries'
import {
  ChatType,
  MessageFileName,
  MessagerCMDType,
  type MessageSearchDirection,
  MessageType,
} from './IMConstant'
import { loadPage } from './pages'

interface Size {
  width: number
  height: number
}

/**
 * displayName goes out with the message and also supplies the suffix when the path has none.
 */
export interface FileToSend {
  path: string
  displayName: string
  fileLength: number
}

export interface GroupMember {
  imUserName: string
  anonymous?: boolean
  getServicerIdsFromDetail?: boolean
}

/** What every message record carries beside its body. */
interface Envelope {
  conversationId: string
  chatType: ChatType
  ext?: MessageExt
  /**
   * Without it a message is requested once and its uploads are not remembered. To resume a broken
   * sending, the caller must pass the same id again.
   */
  localSeqId?: string
}

/** What is stored already of messages whose sending broke off, by message and file. */
const stored = new Map<string, string>()
forgetAtSignOut(() => stored.clear())

/**
 * With a localSeqId the record goes through deliveries, otherwise directly to the socket. If the
 * delivery rejects, the cleanup below is not reached, so the uploads stay known for another
 * attempt. The body is spread last, so its fields win over equal names in the envelope.
 */
async function send({ ext = {}, localSeqId, ...envelope }: Envelope, msgType: MessageType, body: object) {
  const record = { cmd: MessagerCMDType.SEND_MESSAGE, ...envelope, ext, msgType, ...body }
  if (!localSeqId) return chatSocket.request<SendReply>(record, { isOnce: true })
  const reply = await deliveries.send({ ...record, localSeqId })
  // The space ends the id: cleaning up for "1" must not match the key "12 /a.jpg".
  for (const key of [...stored.keys()]) if (key.startsWith(`${localSeqId} `)) stored.delete(key)
  return reply
}

/**
 * The suffix comes from the path first and from fileName only when the path yields an empty one.
 */
const nameOf = (kind: keyof typeof MessageFileName, path: string, fileName = '') =>
  `${MessageFileName[kind]}.${getFileSuffix(path) || getFileSuffix(fileName)}`

const NO_SIZE: Size = { width: 0, height: 0 }
const thumbnailName = (path: string) => nameOf('image', path, 'thumbnail.jpg')

/** What goes out of a message whose file is stored, by its kind. */
const fieldsOf: Record<number, ((body: MessageBody) => object) | undefined> = {
  [MessageType.image]: ({ size = NO_SIZE }) => ({ size }),
  // Only the fields listed here go out; the rest of the body is dropped. The thumbnail takes its
  // own size first, then that of the body, then zero by zero.
  [MessageType.video]: ({ duration = 0, thumbnailLocalPath = '', thumbnailRemotePath = '', ...body }) => ({
    duration,
    thumbnailLocalPath,
    thumbnailRemotePath,
    thumbnailName: thumbnailName(thumbnailLocalPath || thumbnailRemotePath),
    thumbnailSize: body.thumbnailSize ?? body.size ?? NO_SIZE,
  }),
  [MessageType.voice]: ({ duration = 0 }) => ({ duration }),
  [MessageType.file]: ({ fileLength = 0 }) => ({ fileLength }),
}

/**
 * Forwarded bodies may carry more than a message should, so the record is built anew from the
 * three common fields plus those of its kind. A type without an entry in fieldsOf sends just the
 * common ones.
 */
function sendFileOf(envelope: Envelope, { type, ...body }: MessageBody) {
  const { remotePath, localPath = '', displayName = '' } = body
  const file = { remotePath, localPath, displayName, ...fieldsOf[type]?.({ type, ...body }) }
  return send(envelope, type, file)
}

async function upload(path: string, name: string, localSeqId = '') {
  // The path is part of the key because one message can have two files: a video with id "7" keeps
  // "7 /a.mp4" and "7 /a.jpg" apart.
  const key = `${localSeqId} ${path}`
  const known = localSeqId && stored.get(key)
  if (known) return known
  // Must be read before the first await, or it could already be the id of the next user.
  const sender = myChatId()
  // Uploads load with the first file.
  const { FileUploader } = await import('@/common/files/FileUploader')
  const { remoteUri } = await FileUploader.deprecatedAsyncUpload(path, name)
  // A file can take longer than its sender stays signed in: it would go out in the next user's name.
  if (sender && sender !== myChatId()) throw new ChatError('SIGNED_OUT')
  // Stored only after the sender check, so that an upload which outlives its session leaves
  // nothing in the map for the next one.
  if (localSeqId) stored.set(key, remoteUri)
  return remoteUri
}

function setPlatformLocalPath(path: string) {
  if (isIOS) return path.replace('file://', '')
  return isAndroid && path && !/^(content|file):/.test(path) ? `file://${path}` : path
}

/** The server may answer nothing to these. */
const ofItem = (cmd: number, conversationId: string, messageId: string) =>
  WsSendRequest<{ code?: number | string } | undefined>({ cmd, itemList: [{ conversationId, messageId }] })

const read = (record: object) => WsSendRequest({ cmd: MessagerCMDType.DID_READ_MESSAGE, ...record })

/** Turns what the chat does into commands for the server. Every one rejects when no answer comes. */
export const ChatManager = {
  setPlatformLocalPath,

  async loadMessages(
    groupId: string,
    _chatType: ChatType,
    startMessageId: string | 0 = 0,
    count?: number,
    searchDirection?: MessageSearchDirection,
  ) {
    // A start of 0 is passed on as an empty id, the same as when none is given.
    return loadPage(groupId, startMessageId || '', count, searchDirection)
  },

  sendText: async (
    conversationId: string,
    chatType: ChatType,
    text: string,
    ext: MessageExt = {},
    msgType: MessageType = MessageType.text,
    localSeqId?: string,
  ) => send({ conversationId, chatType, ext, localSeqId }, msgType, { text }),

  async sendImage(
    conversationId: string,
    chatType: ChatType,
    localPath: string,
    fileName: string | undefined,
    ext: MessageExt | undefined,
    size: Size | undefined,
    localSeqId?: string,
  ) {
    const displayName = nameOf('image', localPath, fileName)
    const remotePath = await upload(localPath, displayName, localSeqId)
    const envelope = { conversationId, chatType, ext, localSeqId }
    return sendFileOf(envelope, { type: MessageType.image, remotePath, localPath, size, displayName })
  },

  async sendVideo(
    conversationId: string,
    chatType: ChatType,
    path: string,
    thumbnailLocalPath = '',
    fileName: string | undefined,
    duration = 0,
    ext?: MessageExt,
    thumbnailSize?: Size,
    localSeqId?: string,
  ) {
    // Converted before the upload, since this form is both part of the upload key and the
    // localPath in the message.
    const localPath = setPlatformLocalPath(path)
    const displayName = nameOf('video', localPath, fileName)
    const remotePath = await upload(localPath, displayName, localSeqId)
    // The video is stored by now, so if the thumbnail fails, another attempt with the same
    // localSeqId uploads only the thumbnail. Without a thumbnail a general video picture stands
    // in, and nothing more is uploaded.
    const thumbnailRemotePath = thumbnailLocalPath
      ? await upload(thumbnailLocalPath, thumbnailName(thumbnailLocalPath), localSeqId)
      : AliOSS.getFileUrlForPath(AliOSS.files.videoPicture)
    const thumbnail = { thumbnailLocalPath, thumbnailRemotePath, thumbnailSize }
    const video = { type: MessageType.video, remotePath, localPath, displayName, duration, ...thumbnail }
    return sendFileOf({ conversationId, chatType, ext, localSeqId }, video)
  },

  async sendVoice(
    conversationId: string,
    chatType: ChatType,
    path: string,
    duration: number,
    ext?: MessageExt,
    localSeqId?: string,
  ) {
    const localPath = setPlatformLocalPath(path)
    // The fixed name gives the suffix m4a to a recording whose path has none.
    const displayName = nameOf('voice', localPath, 'voice.m4a')
    const remotePath = await upload(localPath, displayName, localSeqId)
    const envelope = { conversationId, chatType, ext, localSeqId }
    return sendFileOf(envelope, { type: MessageType.voice, remotePath, localPath, displayName, duration })
  },

  async sendFile(
    conversationId: string,
    chatType: ChatType,
    { path: localPath, displayName, fileLength }: FileToSend,
    ext?: MessageExt,
    localSeqId?: string,
  ) {
    // The generated name is for the upload only; the message keeps the displayName the caller
    // gave.
    const remotePath = await upload(localPath, nameOf('file', localPath, displayName), localSeqId)
    const envelope = { conversationId, chatType, ext, localSeqId }
    return sendFileOf(envelope, { type: MessageType.file, remotePath, localPath, displayName, fileLength })
  },

  /** Sends media that the store has already, as a forwarded message does. */
  async sendStored(
    conversationId: string,
    chatType: ChatType,
    body: MessageBody,
    ext?: MessageExt,
    localSeqId?: string,
  ) {
    // The body must bring its remotePath, since nothing is uploaded here.
    return sendFileOf({ conversationId, chatType, ext, localSeqId }, body)
  },

  recallMessage: async (conversationId: string, _chatType: ChatType, messageId: string) =>
    ofItem(MessagerCMDType.RECALL_MESSAGE, conversationId, messageId),

  deleteMessage: async (conversationId: string, _chatType: ChatType, messageId: string) =>
    ofItem(MessagerCMDType.DELETE_MESSAGE, conversationId, messageId),

  async createGroupConversation(
    groupId: string,
    userId: string,
    members: GroupMember[],
    chatType: ChatType | null,
  ) {
    // The creator travels as userId of the record and is left out of users. With userId "a" and
    // members "a" and "b", only "b" remains, carrying its flags and its name again as userId.
    const users = members
      .filter(({ imUserName }) => imUserName !== userId)
      .map((member) => ({ ...member, userId: member.imUserName }))
    const record = { userId, chatType: chatType ?? ChatType.group, groupId, users }
    // Groups are created with this command too; chatType tells them apart, and null counts as a
    // group.
    const cmd = MessagerCMDType.CREATE_SINGLE_CHAT
    const made = await WsSendRequest<ConversationRecord>({ cmd, ...record })
    // An empty answer is returned unread, so callers must be ready to get no conversation.
    return made && readConversation(made)
  },

  getAllConversations: async () =>
    readConversations(
      await WsSendRequest<ConversationRecord[] | undefined>({ cmd: MessagerCMDType.CONVERSATIONS_LIST }),
    ),

  // All three read receipts share one command, and the fields present set their scope: single
  // messages, a conversation, or a conversation with its chat type.
  ackMessageRead: async (messages: MessageRecord[]) => read({ messages }),
  ackConversationRead: async (conversationId: string) => read({ conversationId }),
  markAllMessagesAsRead: async (conversationId: string, chatType: ChatType) =>
    read({ conversationId, chatType }),

  /** `ChatListStore` ends the session of the chat, with that of its user. */
  async logout() {},

  /** The server takes no commands between users. */
  async sendCmd(_conversationId: string, _chatType: ChatType, _action: string, _ext?: object) {},
}
