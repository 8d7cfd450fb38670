import { translate } from '@/i18n/translate'
import { MessageStatus } from '../client/IMConstant'
import type { ChatMessage, MessageBody, MessageExt } from '../records'
import type { MessageHistory } from './MessageHistory'
import { newMessage } from './newMessage'
import { outbox } from './Outbox'

export type Kind = 'Card' | 'Photo' | 'Video' | 'File' | 'Audio'

/** What a phone shows of a message that is no text. */
const pushText = (kind: Kind) => {
  const text = translate(`IM_MessageType_${kind}`)
  return kind === 'Card' ? text : `[${text}]`
}

/** What phones show of a message: the text itself, or its kind. */
export const displayOf = (kind?: Kind, text = '') => ({
  em_push_content: kind ? pushText(kind) : text,
  em_push_body_loc_key: kind && `IM_MessageType_${kind}`,
})

/** What the user writes into a conversation: it shows at once, and the outbox brings it to the server. */
export class WrittenMessages {
  constructor(private chat: MessageHistory) {}

  /** Answers what became of it when it has arrived or failed. */
  post = (body: MessageBody, kind?: Kind, more?: MessageExt) => {
    const message = this.create(body, { ...this.extFor(kind, body.text), ...more })
    this.show(message)
    return outbox.post(message)
  }

  /** A failed message goes out again under its own id. */
  sendAgain = async (message: ChatMessage) => {
    if (message.status === MessageStatus.failed) await outbox.post(message)
  }

  create = (body: MessageBody, ext?: MessageExt) => {
    const { conversationId, type: chatType } = this.chat
    return newMessage({ conversationId, chatType, body, ext })
  }

  show = (message: ChatMessage) => {
    const { chat } = this
    chat.showNewest()
    chat.setReadingBack(false)
    if (chat.messages) chat.appendMessages([message])
  }

  extFor(kind?: Kind, text?: string): MessageExt {
    return { em_apns_ext: { ...displayOf(kind, text), extern: this.getExtern() } }
  }

  /** What comes back when somebody taps the notification of a message. */
  getExtern = () => {
    const { conversationId, type, bizType, bizId } = this.chat
    return { conversationId, type, bizType, bizId }
  }
}
