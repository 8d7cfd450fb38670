import { runInAction } from 'mobx'
import { translate } from '@/i18n/translate'
import { MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage, MessageBody, MessageExt, SendReply } from '../records'
import { MessageHistory } from './MessageHistory'
import { newMessage } from './newMessage'
import { type OutboxChange, outbox } from './Outbox'
import { tellOfRefusal } from './refusals'

type Kind = 'Card' | 'Photo' | 'Video' | 'File' | 'Audio'

/** What a phone shows of a message that is no text. */
const pushText = (kind: Kind) => {
  const text = translate(`IM_MessageType_${kind}`)
  return kind === 'Card' ? text : `[${text}]`
}

/** What the user writes into a conversation: it shows at once, and then whatever becomes of it. */
export class WrittenMessages extends MessageHistory {
  /** A failed message goes out again under its own id. */
  sendAgain = async (message: ChatMessage) => {
    if (message.status === MessageStatus.failed) await outbox.post(message)
  }

  /** The record of a message that the server does not have yet. */
  createPendingMessage = (body: MessageBody, ext?: MessageExt) =>
    newMessage({ conversationId: this.conversationId, chatType: this.type, body, ext })

  appendPendingMessage = (message: ChatMessage) => {
    this.showNewest()
    this.setReadingBack(false)
    if (this.messages) this.appendMessages([message])
  }

  /** Merges the server's reply into the message that it answers. */
  setTargetMessage = (reply: SendReply, kind?: 'text') => {
    this.alertError(reply, kind)
    const { code, ...record } = reply
    if (record.messageId) this.takeNewest([record as ChatMessage], true)
  }

  /** Says why the server has refused a message. */
  alertError = (reply: SendReply, kind?: 'text') =>
    tellOfRefusal(reply, kind === 'text', this.isGroup ? this.conversationInfo : undefined)

  /** What comes back when somebody taps the notification of a message. */
  getExtern = () => {
    const { conversationId, type, bizType, bizId } = this
    return { conversationId, type, bizType, bizId }
  }

  protected onOutboxChange({ message, reply, isGone, isBack }: OutboxChange) {
    if (isGone) return this.remove(message.localSeqId || message.messageId, true)
    if (isBack) return this.bringBack(message)
    const isText = message.body.type === MessageType.text && !message.ext?.code && !message.ext?.event
    if (reply) this.setTargetMessage(reply, isText ? 'text' : undefined)
    if (!this.messages) this.recollect()
    else if (!reply?.messageId) this.appendMessages([message], false, true)
  }

  /** Shows a message of any kind and sends it. Answers when it has arrived or failed. */
  post(body: MessageBody, kind?: Kind, more?: MessageExt) {
    const message = this.createPendingMessage(body, { ...this.extFor(kind, body.text), ...more })
    this.appendPendingMessage(message)
    return outbox.post(message)
  }

  /** What phones show of it: the text itself, or the kind of message. */
  protected extFor(kind?: Kind, text = ''): MessageExt {
    return {
      em_apns_ext: {
        em_push_content: kind ? pushText(kind) : text,
        em_push_body_loc_key: kind && `IM_MessageType_${kind}`,
        extern: this.getExtern(),
      },
    }
  }

  protected remove = (id: string | undefined, isLabelled: boolean) =>
    runInAction(() => {
      const message = this.find(id)
      if (message) this.removeMessage(message, isLabelled)
    })

  protected find = (id?: string) =>
    this.shownMessages.find(({ messageId, localSeqId }) => id && (messageId === id || localSeqId === id))
}
