import { MessagerCMDType, MessageType } from '@/chat/client/IMConstant'
import type { MessageBody, MessageRecord } from '@/chat/records'
import { type Fields, fieldsOf, knownOf, refused } from '../contract'

const items = 'itemList { conversationId messageId }'
const file = 'remotePath localPath displayName'

/** What each command is sent with, beside its `cmd`. */
const COMMANDS: Record<number, string | undefined> = {
  [MessagerCMDType.CREATE_SINGLE_CHAT]: 'userId chatType groupId users { userId imUserName * }',
  [MessagerCMDType.RECALL_MESSAGE]: items,
  [MessagerCMDType.CONVERSATIONS_MESSAGE_LIST]: 'groupId type messageId count searchDirection',
  [MessagerCMDType.CONVERSATIONS_LIST]: '',
  [MessagerCMDType.DID_READ_MESSAGE]: 'messages? { * } conversationId? chatType?',
  [MessagerCMDType.SEND_MESSAGE]: 'conversationId chatType ext { * } localSeqId msgType',
  [MessagerCMDType.DELETE_MESSAGE]: items,
}

/** What a message carries further, by its kind. */
const KINDS: Record<number, string | undefined> = {
  [MessageType.text]: 'text',
  [MessageType.image]: `${file} size { width height }`,
  [MessageType.video]: `${file} duration thumbnailLocalPath thumbnailRemotePath thumbnailName
    thumbnailSize { width height }`,
  [MessageType.voice]: `${file} duration`,
  [MessageType.file]: `${file} fileLength`,
}

const BODY = fieldsOf([
  `type text ${file} fileLength duration size { width height } thumbnailLocalPath thumbnailRemotePath action`,
])

const known = new Map<string, Fields>()

/** Tests fail on a command that no real server would understand. */
export function checkCommand(command: { cmd: number; msgType?: number }) {
  const { cmd, msgType = 0 } = command
  const lists = [COMMANDS[cmd], cmd === MessagerCMDType.SEND_MESSAGE ? KINDS[msgType] : '']
  const note = (fault: string) => void refused.add(`The chat command ${cmd} ${fault}`)
  if (lists.includes(undefined)) return note(`of the kind ${msgType} is in no list`)
  const text = `cmd ${lists.join(' ')}`
  const fields = known.get(text) ?? fieldsOf([text])
  known.set(text, fields)
  knownOf(fields, command, note)
}

/** A message as it leaves the server: with the fields that every chat server has, and nothing that is empty. */
export function told<Message extends Pick<MessageRecord, 'body'>>({ body, ...message }: Message) {
  const { thumbnailSize: size, ...rest } = body
  const kept = knownOf(BODY, { ...(size && { size }), ...rest }, () => {}) as MessageBody
  const isEmpty = kept.type === MessageType.text && !kept.text
  return (isEmpty ? message : { ...message, body: kept }) as Message
}
