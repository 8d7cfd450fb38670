/*
 * Serves the chat socket: a login frame settles who the reader is, and later frames go by their
 * cmd to a handler, whose result is sent back under the same request number. Handlers take the
 * reader from the login, not from the record, and reach a conversation only if that reader is a
 * member. Between answers, listen pushes events to the same peer. Whoever holds the socket must
 * call end when it closes, or the listener and the peer stay behind.
 */
import { timingSafeEqual } from 'node:crypto'
import type { ClientFrame, Login, ServerFrame, Welcome } from '@/chat/client/frames'
import {
  type ChatType,
  MessagerCMDType,
  MessageSearchDirection,
  type MessageType,
} from '@/chat/client/IMConstant'
import type { MessageBody, MessageExt } from '@/chat/records'
import { IM_AppKey } from '@/core/settings/deployment'
import { onReset } from '../records/lists'
import { findAccount } from './accounts'
import { checkCommand } from './commands'
import * as chats from './conversations'
import { eventsSince, listen } from './events'

/** The end of a connection that the server holds. */
export interface Peer {
  send(text: string): void
  close(): void
}

const open = new Set<Peer>()
// Whoever is connected begins anew as well.
onReset(() => {
  // The loop runs over a copy, as closing a peer may lead to end, which takes it out of the set.
  for (const peer of [...open]) peer.close()
})

interface Command extends MessageBody {
  cmd: number
  conversationId: string
  groupId: string
  chatType: ChatType
  localSeqId?: string
  msgType: MessageType
  ext?: MessageExt
  messageId: string
  count: number
  searchDirection: number
  itemList: { conversationId: string; messageId: string }[]
  messages: { conversationId: string; messageId: string }[]
  users: { imUserName: string }[]
}

const FORBIDDEN = { code: 403 }

const answers: Partial<Record<number, (reader: string, command: Command) => unknown>> = {
  [MessagerCMDType.CONVERSATIONS_LIST]: (reader) => chats.listOf(reader),

  [MessagerCMDType.CONVERSATIONS_MESSAGE_LIST](reader, { groupId, messageId, count, searchDirection }) {
    const conversation = chats.findConversation(groupId, reader)
    const isNewer = searchDirection === MessageSearchDirection.down
    // Whoever is not a member gets an empty page, just as for an id that does not exist.
    return conversation ? chats.pageOf(conversation, reader, { messageId, count, isNewer }) : []
  },

  [MessagerCMDType.SEND_MESSAGE](from, { cmd, conversationId, chatType, localSeqId, ext, msgType, ...body }) {
    const conversation = chats.findConversation(conversationId, from)
    if (!conversation) return { ...FORBIDDEN, localSeqId, conversationId }
    return chats.send(conversation, from, { localSeqId, ext, body: { ...body, type: msgType } })
  },

  [MessagerCMDType.RECALL_MESSAGE](from, { itemList: [item] }) {
    const conversation = item && chats.findConversation(item.conversationId, from)
    return conversation ? chats.recall(conversation, from, item.messageId) : FORBIDDEN
  },

  [MessagerCMDType.DELETE_MESSAGE](reader, { itemList: [item] }) {
    const conversation = item && chats.findConversation(item.conversationId, reader)
    if (conversation) chats.deleteFor(conversation, reader, item.messageId)
  },

  [MessagerCMDType.CREATE_SINGLE_CHAT](reader, { groupId }) {
    const conversation = chats.findConversation(groupId, reader)
    return conversation ? chats.summaryOf(conversation, reader) : FORBIDDEN
  },

  /** Single messages, everything in a conversation, or, with its kind, only the count. */
  [MessagerCMDType.DID_READ_MESSAGE](reader, { messages, conversationId, chatType }) {
    const ids = messages?.map(({ messageId }) => messageId)
    // One command concerns one conversation: without a conversationId, that of the first message
    // counts for the whole list.
    const conversation = chats.findConversation(conversationId ?? messages?.[0]?.conversationId, reader)
    if (!conversation) return
    // The list of ids replaces the default test of markRead, which leaves out voice messages. A
    // voice message is thus marked as read only when it is named.
    if (ids) chats.markRead(conversation, reader, ({ messageId }) => ids.includes(messageId))
    else chats.clearUnread(conversation, reader)
    if (!ids && chatType === undefined) chats.markRead(conversation, reader)
  },
}

function isAccount({ userName, password, appKey }: Login) {
  const known = Buffer.from(findAccount(userName)?.imPassword ?? '')
  // A missing password becomes text here, because Buffer.from throws on undefined. The lengths are
  // compared before timingSafeEqual, which throws when they differ.
  const given = Buffer.from(String(password))
  return (
    appKey === IM_AppKey && known.length > 0 && known.length === given.length && timingSafeEqual(known, given)
  )
}

/** Serves one connection. What it answers takes in the client's frames, and hears when the connection ends. */
export function serve(peer: Peer) {
  let reader: string | undefined
  let stop = () => {}
  open.add(peer)
  const send = (frame: ServerFrame) => peer.send(JSON.stringify(frame))

  function signIn(request: number, login: Login) {
    if (!isAccount(login)) {
      send({ request, refused: 'The chat account or its password is wrong' })
      return peer.close()
    }
    const { userName } = login
    reader = userName
    const { missed, ...state } = eventsSince(userName, login.cursor)
    const reply: Welcome = { ...state, time: Date.now() }
    send({ request, reply })
    missed.forEach(send)
    // Listening begins after the welcome and the missed events are out, so the client gets them in
    // order. Nothing can happen in between, since none of these steps waits.
    stop = listen(userName, send)
  }

  return {
    receive(text: string) {
      const { request, login, record }: ClientFrame = JSON.parse(text)
      if (login) return signIn(request, login)
      if (!reader) return peer.close()
      const command = record as Command | undefined
      if (command) checkCommand(command)
      const answer = command && answers[command.cmd]
      // A frame without a record, or with a cmd that has no handler, is answered with null. A
      // handler that returns nothing, as for a deletion, leaves reply out of the JSON, but the
      // request number still comes back.
      send({ request, reply: command && answer ? answer(reader, command) : null })
    },
    end() {
      stop()
      open.delete(peer)
    },
  }
}
