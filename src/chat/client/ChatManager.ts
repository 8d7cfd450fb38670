import { getFileSuffix } from '@/common/files/kinds'
import { AliOSS } from '@/core/settings/ApiEndpoints'
import { forgetAtSignOut } from '@/core/user/userData'
import { isAndroid, isIOS } from '@/platform/system'
import { myChatId } from '../chatAccount'
import type { ConversationRecord, MessageBody, MessageExt, MessageRecord, SendReply } from '../records'
import { ChatError, WsSendRequest } from './ChatSocket'
import { ChatType, MessageFileName, MessagerCMDType, MessageSearchDirection, MessageType } from './IMConstant'

interface Size {
  width: number
  height: number
}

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
  localSeqId?: string
}

/** What is stored already of messages whose sending broke off, by message and file. */
const stored = new Map<string, string>()
forgetAtSignOut(() => stored.clear())

async function send({ ext = {}, ...envelope }: Envelope, msgType: MessageType, body: object) {
  const record = { cmd: MessagerCMDType.SEND_MESSAGE, ...envelope, ext, msgType, ...body }
  const reply = await WsSendRequest<SendReply>(record)
  for (const key of [...stored.keys()]) if (key.startsWith(`${envelope.localSeqId} `)) stored.delete(key)
  return reply
}

const nameOf = (kind: keyof typeof MessageFileName, path: string, fileName = '') =>
  `${MessageFileName[kind]}.${getFileSuffix(path) || getFileSuffix(fileName)}`

async function upload(path: string, name: string, localSeqId = '') {
  const key = `${localSeqId} ${path}`
  const known = localSeqId && stored.get(key)
  if (known) return known
  const sender = myChatId()
  // Uploads load with the first file.
  const { FileUploader } = await import('@/common/files/FileUploader')
  const { remoteUri } = await FileUploader.deprecatedAsyncUpload(path, name)
  // A file can take longer than its sender stays signed in: it would go out in the next user's name.
  if (sender && sender !== myChatId()) throw new ChatError('SIGNED_OUT')
  if (localSeqId) stored.set(key, remoteUri)
  return remoteUri
}

function setPlatformLocalPath(path: string) {
  if (isIOS) return path.replace('file://', '')
  return isAndroid && path && !/^(content|file):/.test(path) ? `file://${path}` : path
}

/** The server may answer nothing where there is nothing to tell: an empty list, or a message that is gone. */
async function ask<Reply>(record: object, nothing: Reply, options?: { isLoading: boolean }) {
  return (await WsSendRequest<Reply | undefined>(record, options)) ?? nothing
}

const ofItem = (cmd: number, conversationId: string, messageId: string) =>
  ask<{ code?: number | string }>({ cmd, itemList: [{ conversationId, messageId }] }, {})

const read = (record: object) => WsSendRequest({ cmd: MessagerCMDType.DID_READ_MESSAGE, ...record })

/** Turns what the chat does into commands for the server. Every one rejects when no answer comes. */
export const ChatManager = {
  setPlatformLocalPath,

  async loadMessages(
    groupId: string,
    _chatType: ChatType,
    startMessageId: string | 0 = 0,
    count = 20,
    searchDirection: MessageSearchDirection = MessageSearchDirection.up,
  ) {
    const cmd = MessagerCMDType.CONVERSATIONS_MESSAGE_LIST
    const record = { cmd, groupId, type: 1, messageId: startMessageId || '', count, searchDirection }
    return ask<MessageRecord[]>(record, [], { isLoading: true })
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
    return send(envelope, MessageType.image, { remotePath, localPath, size, displayName })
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
    const localPath = setPlatformLocalPath(path)
    const displayName = nameOf('video', localPath, fileName)
    const remotePath = await upload(localPath, displayName, localSeqId)
    const thumbnailName = nameOf('image', thumbnailLocalPath, 'thumbnail.jpg')
    const thumbnailRemotePath = thumbnailLocalPath
      ? await upload(thumbnailLocalPath, thumbnailName, localSeqId)
      : AliOSS.getFileUrlForPath(AliOSS.files.videoPicture)
    const thumbnail = { thumbnailLocalPath, thumbnailRemotePath, thumbnailName, thumbnailSize }
    const envelope = { conversationId, chatType, ext, localSeqId }
    return send(envelope, MessageType.video, { remotePath, localPath, displayName, duration, ...thumbnail })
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
    const displayName = nameOf('voice', localPath, 'voice.m4a')
    const remotePath = await upload(localPath, displayName, localSeqId)
    const envelope = { conversationId, chatType, ext, localSeqId }
    return send(envelope, MessageType.voice, { remotePath, localPath, displayName, duration })
  },

  async sendFile(
    conversationId: string,
    chatType: ChatType,
    { path: localPath, displayName, fileLength }: FileToSend,
    ext?: MessageExt,
    localSeqId?: string,
  ) {
    const remotePath = await upload(localPath, nameOf('file', localPath, displayName), localSeqId)
    const envelope = { conversationId, chatType, ext, localSeqId }
    return send(envelope, MessageType.file, { remotePath, localPath, displayName, fileLength })
  },

  /** Sends media that the store has already, as a forwarded message does. */
  async sendStored(
    conversationId: string,
    chatType: ChatType,
    { type, ...body }: MessageBody,
    ext?: MessageExt,
    localSeqId?: string,
  ) {
    return send({ conversationId, chatType, ext, localSeqId }, type, body)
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
    const users = members
      .filter(({ imUserName }) => imUserName !== userId)
      .map((member) => ({ ...member, userId: member.imUserName }))
    const cmd = MessagerCMDType.CREATE_SINGLE_CHAT
    return WsSendRequest<ConversationRecord>({
      userId,
      chatType: chatType ?? ChatType.group,
      cmd,
      groupId,
      users,
    })
  },

  getAllConversations: async () => ask<ConversationRecord[]>({ cmd: MessagerCMDType.CONVERSATIONS_LIST }, []),

  ackMessageRead: async (messages: MessageRecord[]) => read({ messages }),
  ackConversationRead: async (conversationId: string) => read({ conversationId }),
  markAllMessagesAsRead: async (conversationId: string, chatType: ChatType) =>
    read({ conversationId, chatType }),

  /** The server takes no commands between users. */
  async sendCmd(_conversationId: string, _chatType: ChatType, _action: string, _ext?: object) {},
}
