import { observable, runInAction } from 'mobx'
import { DeviceEvents, Emitter } from '@/core/events/Emitter'
import { forgetAtSignOut, keepForOwner } from '@/core/user/userData'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, chatSocket } from '../client/ChatSocket'
import { ReplyCode } from '../client/IMConstant'
import { messagesSince } from '../client/pages'
import type { ChatMessage } from '../records'
import { AccountRecord, isOwnId } from './AccountRecord'
import { readMessages } from './readMessage'
import { tellOfRecall } from './refusals'

export const RECALL_ANSWERED = 'answered'

export interface RecallAnswer {
  message: ChatMessage
  /** 0: it is gone for everybody. */
  code: number
}

/** How servers say that a message is gone for everybody. */
const DONE = [0, 200]

/** 0 when it is gone, otherwise why not; nothing as long as nobody can tell. */
async function outcomeOf({ conversationId, chatType, messageId = '', timestamp }: ChatMessage) {
  const code = await ChatManager.recallMessage(conversationId, chatType, messageId).then(
    (answer) => Number(answer?.code ?? 0),
    (error: { code?: unknown }) => Number(error.code) || undefined,
  )
  if (code === undefined || code === ReplyCode.overTimeLimit) return code
  if (DONE.includes(code)) return 0
  // It may have been gone already: the answer to an earlier try can get lost.
  const messages = await messagesSince(timestamp, conversationId).catch(() => undefined)
  return messages && (messages.some((message) => message.messageId === messageId) ? code : 0)
}

/**
 * Messages that the server has and the user wants back. A wish lasts until the server has answered it, over a lost
 * connection and a restart, and is sent once however often it is made.
 */
class Recalls {
  readonly answers = new Emitter()
  private wanted = observable.map<string, ChatMessage>([], { deep: false })
  private asking = new Set<string>()
  private stored = new AccountRecord<ChatMessage[]>('ChatRecalls', (kept) => this.restore(kept))

  constructor() {
    forgetAtSignOut(() => {
      // Whoever signs out for good will not be here when the server could answer.
      if (this.wanted.size) void Promise.resolve().then(keepForOwner(() => tellOfRecall()))
      runInAction(() => this.wanted.clear())
    })
    DeviceEvents.subscribe(CHAT_CONNECTED, () => this.askAll())
  }

  find = ({ messageId = '' }: Pick<ChatMessage, 'messageId'>) => this.wanted.get(messageId)

  /** Answers when the server has, or the connection was away for too long. Never rejects. */
  async recall(message: ChatMessage) {
    if (!message.messageId || this.find(message)) return
    this.keep([message])
    await this.ask(message)
  }

  private async ask(message: ChatMessage) {
    const { messageId = '' } = message
    if (this.asking.has(messageId)) return
    this.asking.add(messageId)
    const code = await outcomeOf(message)
    this.asking.delete(messageId)
    if (!this.find(message)) return
    if (code === undefined) {
      // It waited for so long that its time ran out with the connection just back; or the next one asks again.
      if (chatSocket.state === 'connected') await this.ask(message)
      return
    }
    runInAction(() => this.wanted.delete(messageId))
    this.save()
    this.answers.publish(RECALL_ANSWERED, { message, code } satisfies RecallAnswer)
  }

  private askAll() {
    for (const message of [...this.wanted.values()]) void this.ask(message)
  }

  private restore(kept: ChatMessage[] = []) {
    const own = [...this.wanted.values()].filter(({ from }) => isOwnId(from))
    this.keep([...readMessages(kept), ...own])
    if (chatSocket.state === 'connected') this.askAll()
  }

  private keep(messages: ChatMessage[]) {
    runInAction(() => {
      for (const message of messages) this.wanted.set(message.messageId ?? '', message)
    })
    this.save()
  }

  private save() {
    this.stored.save([...this.wanted.values()])
  }
}

export const recalls = new Recalls()
