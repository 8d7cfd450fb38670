import { action, computed, makeObservable, observable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import type { PickedMedia } from '@/platform/chatMedia'
import type { Recording } from '@/platform/recorder'
import type { NotificationEvent } from './ChatConstants'
import { ChatListStore } from './ChatListStore'
import { ChatManager } from './client/ChatManager'
import { MessageType } from './client/IMConstant'
import { compressed, mediaBody, pickDocument, pickPhotosAndVideos } from './messages/attachments'
import { cardText } from './messages/cardText'
import { isStored } from './messages/forwarded'
import { isVideo, refusalOfSize } from './messages/limits'
import { MessageHistory } from './messages/MessageHistory'
import { isSameMessage } from './messages/messageList'
import { outbox } from './messages/Outbox'
import { recalls } from './messages/Recalls'
import type { ChatOptions } from './messages/ShownMessages'
import { WrittenMessages } from './messages/WrittenMessages'
import type { ChatCard, ChatMessage, ChatNotice, ConversationRecord } from './records'

/** How much of a chat the customer service gets to see when it is called in. */
export const noticeBtns = ['IM_forward_all', 'IM_forward_part', 'IM_do_not_forward']

const tellFailed = () => Toast.fail(translate('lang_Request_error_please_retry'))
const tellUnreadable = () => Toast.fail(translate('lang_Not_aupport_this_format'))

/**
 * One open chat, and everything that a user does there. Below it, in `messages/`, are who takes part
 * (`ConversationInfo`), what shows (`ShownMessages`) and what happens meanwhile (`MessageHistory`). It has what loads
 * pages (`MessagePages`) and what the user writes (`WrittenMessages`).
 */
export class ChatStore extends MessageHistory {
  private readonly written = new WrittenMessages(this)
  /** Photos go out in the order in which they were picked, however long each takes to be made. */
  private photosBefore: Promise<unknown> = Promise.resolve()
  /** What is being written. */
  text = ''
  /** A card that waits for the user to send it. */
  messageCard?: ChatCard
  /** Messages are being picked. */
  selectMore = false
  /** They are picked for the customer service. */
  serviceSelectPart = false

  constructor(options: ChatOptions) {
    super(options)
    makeObservable(this, {
      text: observable,
      messageCard: observable.ref,
      selectMore: observable,
      serviceSelectPart: observable,
      selectedMessages: computed,
      onChangeText: action.bound,
      showMessageCard: action.bound,
      dismissMessageCard: action.bound,
      selectMoreChange: action.bound,
      toggleSelected: action.bound,
    })
  }

  get selectedMessages() {
    return this.messages?.filter(({ selected }) => selected) ?? []
  }

  onChangeText(text: string) {
    this.text = text
  }

  showMessageCard(card: ChatCard) {
    this.messageCard = card
  }

  dismissMessageCard() {
    this.messageCard = undefined
  }

  /** Leaving the selection forgets what was picked. */
  selectMoreChange(isOn: boolean) {
    this.selectMore = isOn
    if (isOn) return
    this.serviceSelectPart = false
    this.messages = this.messages?.map((message) =>
      message.selected ? { ...message, selected: false } : message,
    )
  }

  toggleSelected(message: ChatMessage) {
    this.messages = this.messages?.map((other) =>
      isSameMessage(other, message) ? { ...other, selected: !other.selected } : other,
    )
  }

  // Sending

  post = this.written.post
  sendAgain = this.written.sendAgain
  createPendingMessage = this.written.create
  appendPendingMessage = this.written.show
  getExtern = this.written.getExtern

  sendTextMessage = async () => {
    const { text } = this
    if (!text.trim()) return Toast.info(translate('IM_CANNOT_SEND_BLANK_MESSAGE'))
    this.onChangeText('')
    await this.post({ type: MessageType.text, text })
  }

  /** Tells everybody in the chat what happened, or hands messages on to the chat that goes on from this one. */
  sendNotificationMessage = async (
    event: NotificationEvent | ChatNotice,
    text = '',
    conversation?: Pick<ConversationRecord, 'conversationId' | 'type'>,
    messages: readonly ChatMessage[] = [],
  ) => {
    if (!event) return console.warn('[ChatStore] sendNotificationMessage without an event')
    if (ChatListStore.easemobIMUserInfo.mute) return
    if (conversation) {
      const { ForwardContactStore } = await import('./forward/ForwardContactStore')
      // What has not gone out yet stays behind. Of files the user hears that.
      const sent = messages.filter((message) => message.messageId || !isStored(message))
      return new ForwardContactStore(this.bizType).fowardSelectMoreMsg(sent, conversation)
    }
    const notice = typeof event === 'string' ? { event } : event
    await this.post({ type: MessageType.text, text }, 'Card', notice)
  }

  sendCardMessage = async (card: ChatCard) => {
    this.dismissMessageCard()
    await this.post({ type: MessageType.text, text: cardText(card) }, 'Card', card)
  }

  sendPhotosAndVideos = async ({ openCamera = false } = {}) => {
    const items = await pickPhotosAndVideos(openCamera)
    await Promise.all(items.map((item) => this.sendPhotosAndVideosInternal(item)))
  }

  sendPhotosAndVideosInternal = async (item: PickedMedia, onUnreadable?: () => unknown) => {
    const refusal = refusalOfSize(item)
    if (refusal) return Toast.info(translate(refusal))
    if (!isVideo(item.mime)) return this.sendCompressFile(item, onUnreadable)
    Toast.loading('', 0, false)
    const video = await this.made(compressed(item))
    if (Toast.current?.loading) Toast.hide()
    if (video) return this.sendCompressFile(video)
  }

  /** What is made of a photo or video before it goes out. It was meant for the chat that was open then. */
  private async made<Made>(making: Promise<Made>, onFail: () => unknown = tellFailed) {
    const { conversationId } = this
    // The chat account may only become known meanwhile.
    const { userId } = currentUser.userInformation
    const made = await making.catch(() => undefined)
    if (userId !== currentUser.userInformation.userId) return
    if (conversationId !== this.conversationId) tellFailed()
    else if (made) return made
    else await onFail()
  }

  sendCompressFile = async (item: PickedMedia, onUnreadable: () => unknown = tellUnreadable) => {
    if (!item.path) return console.warn('[ChatStore] a photo or video without a path')
    const making = mediaBody(item)
    if (isVideo(item.mime)) {
      const video = await this.made(making)
      return video && this.post(video, 'Video', video.size)
    }
    const turn = Promise.allSettled([this.photosBefore, making])
    this.photosBefore = turn
    const photo = await this.made(
      turn.then(() => making),
      onUnreadable,
    )
    return photo && this.post(photo, 'Photo')
  }

  sendFileMessage = async () => {
    const file = await pickDocument()
    if (!file) return
    const { uri: localPath, name: displayName, type: mime, size } = file
    const sendAsFile = () =>
      this.post({ type: MessageType.file, localPath, displayName, fileLength: size }, 'File')
    if (/^(image|video)\//.test(mime)) {
      const media = { path: localPath, mime, size, filename: displayName, width: 0, height: 0 }
      return this.sendPhotosAndVideosInternal(media, sendAsFile)
    }
    const refusal = refusalOfSize({ size, mime })
    if (refusal) return Toast.info(translate(refusal))
    await sendAsFile()
  }

  sendAudioMessage = async ({ uri, duration }: Recording) => {
    const body = { type: MessageType.voice, localPath: uri, duration: duration / 1000 }
    await this.post(body, 'Audio')
  }

  // What can be done with a message

  recallMessage = async (id?: string) => {
    const message = this.find(id)
    if (message?.messageId) await recalls.recall({ ...message, ext: this.written.extFor('Card') })
    else if (message) outbox.takeBack(message)
  }

  /** For this user alone. */
  deleteMessage = async (id?: string) => {
    const message = this.find(id)
    if (!message) return
    const { messageId } = message
    if (!messageId) return outbox.takeBack(message)
    try {
      await ChatManager.deleteMessage(this.conversationId, this.type, messageId)
      this.remove(messageId, true)
    } catch {
      Toast.fail(translate('lang_Request_error_please_retry'))
    }
  }

  transmitMessage = (message?: ChatMessage) => {
    if (!message) return console.warn('[ChatStore] transmitMessage without a message')
    NavigationService.navigate('IMTransmitSelectMembersScreen', { msgItem: message, bizType: this.bizType })
  }
}
