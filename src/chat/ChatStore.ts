import { action, computed, makeObservable, observable, runInAction } from 'mobx'
import { format } from '@/common/dates'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type PickedMedia, pickMedia } from '@/platform/chatMedia'
import type { PickError } from '@/platform/media'
import type { Recording } from '@/platform/recorder'
import { isIOS } from '@/platform/system'
import { NotificationEvent } from './ChatConstants'
import { ChatListStore } from './ChatListStore'
import { ChatManager } from './client/ChatManager'
import { MessageStatus, MessageType, ReplyCode } from './client/IMConstant'
import { cardText } from './messages/cardText'
import { isVideo, refusalOfSize } from './messages/limits'
import { type ChatOptions, MessageHistory } from './messages/MessageHistory'
import { isSameMessage } from './messages/messageList'
import { newMessage } from './messages/newMessage'
import { type OutboxChange, outbox } from './messages/Outbox'
import type {
  ChatCard,
  ChatMessage,
  ChatNotice,
  ConversationRecord,
  MessageBody,
  MessageExt,
  SendReply,
} from './records'

/** How much of a chat the customer service gets to see when it is called in. */
export const noticeBtns = ['IM_forward_all', 'IM_forward_part', 'IM_do_not_forward']

const DOCUMENT_TYPES = [
  'image/*',
  'text/plain',
  'audio/*',
  'application/pdf',
  'application/zip',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
]

type Kind = 'Card' | 'Photo' | 'Video' | 'File' | 'Audio'

/** What a phone shows of a message that is no text. */
const pushText = (kind: Kind) => {
  const text = translate(`IM_MessageType_${kind}`)
  return kind === 'Card' ? text : `[${text}]`
}

const tellTips = (text: string) =>
  alerts.show({
    title: translate('ship_supply_notice'),
    message: text,
    buttons: [{ text: translate('lang_OK') }],
  })

/** One open chat: what it shows, and everything that can be sent into it. */
export class ChatStore extends MessageHistory {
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
      const sent = messages.filter(({ messageId }) => messageId)
      return new ForwardContactStore().fowardSelectMoreMsg(sent, conversation, true)
    }
    const notice = typeof event === 'string' ? { event } : event
    await this.post({ type: MessageType.text, text }, 'Card', notice)
  }

  sendCardMessage = async (card: ChatCard) => {
    this.dismissMessageCard()
    await this.post({ type: MessageType.text, text: cardText(card) }, 'Card', card)
  }

  sendPhotosAndVideos = async ({ openCamera = false } = {}) => {
    const source = openCamera ? 'camera' : 'library'
    const items = await pickMedia(source).catch(async ({ reason }: PickError) => {
      if (!isIOS || (reason !== 'camera' && reason !== 'photos')) return []
      const { showMissingPermission } = await import('@/common/files/permissionAlerts')
      showMissingPermission(reason)
      return []
    })
    await Promise.all(items.map(this.sendPhotosAndVideosInternal))
  }

  sendPhotosAndVideosInternal = async (item: PickedMedia) => {
    const refusal = refusalOfSize(item)
    if (refusal) return Toast.info(translate(refusal))
    await this.sendCompressFile(item)
  }

  sendCompressFile = async (item: PickedMedia) => {
    const { path: localPath, width, height, filename: displayName } = item
    if (!localPath) return console.warn('[ChatStore] a photo or video without a path')
    const size = { width, height }
    if (!isVideo(item.mime))
      return this.post({ type: MessageType.image, localPath, size, displayName }, 'Photo')
    const { videoFile } = await import('@/platform/videoFile')
    const [thumbnailLocalPath, milliseconds] = await Promise.all([
      videoFile.cover(localPath).catch(() => ''),
      item.duration ?? videoFile.duration(localPath).catch(() => 0),
    ])
    const duration = Number.isFinite(milliseconds) ? milliseconds / 1000 : 0
    const body = { type: MessageType.video, localPath, thumbnailLocalPath, displayName, duration, size }
    return this.post(body, 'Video', size)
  }

  sendFileMessage = async () => {
    const { mayStore } = await import('@/common/files/permissionAlerts')
    if (!(await mayStore(true))) return
    const { pickDocuments } = await import('@/common/files/picking')
    const [file] = (await pickDocuments(DOCUMENT_TYPES, false).catch(() => undefined)) ?? []
    if (!file) return
    const { uri: localPath, name: displayName, type: mime, size } = file
    if (/^(image|video)\//.test(mime)) {
      const media = { path: localPath, mime, size, filename: displayName, width: 0, height: 0 }
      return this.sendPhotosAndVideosInternal(media)
    }
    const refusal = refusalOfSize({ size, mime })
    if (refusal) return Toast.info(translate(refusal))
    await this.post({ type: MessageType.file, localPath, displayName, fileLength: size }, 'File')
  }

  sendAudioMessage = async ({ uri, duration }: Recording) => {
    const body = { type: MessageType.voice, localPath: uri, duration: duration / 1000 }
    await this.post(body, 'Audio')
  }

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
  alertError = ({ code }: SendReply, kind?: 'text') => {
    const refusal = Number(code ?? 0)
    const { mute, endMuteTime } = (this.isGroup && this.conversationInfo) || {}
    const own = ChatListStore.easemobIMUserInfo
    if (refusal !== ReplyCode.forbidden && refusal !== ReplyCode.groupMuted) return
    if (mute) return tellTips(until('IM_forbidden_group', endMuteTime))
    if (refusal === ReplyCode.groupMuted) return
    if (own.mute) return tellTips(until('IM_forbidden', own.endMuteTime))
    tellTips(translate(kind === 'text' ? 'IM_we_have_detected' : 'IM_we_have_detected_image'))
  }

  /** What comes back when somebody taps the notification of a message. */
  getExtern = () => {
    const { conversationId, type, bizType, bizId } = this
    return { conversationId, type, bizType, bizId }
  }

  protected onOutboxChange({ message, reply, isGone, isBack }: OutboxChange) {
    if (isGone) return this.remove(message.localSeqId, true)
    if (isBack) {
      tellOfRecall(reply)
      return this.bringBack(message)
    }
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

  /** Who writes, and what phones show of it: the text itself, or the kind of message. */
  private extFor(kind?: Kind, text = ''): MessageExt {
    const who = ChatListStore.getIMUserIDAndNickName(this.conversationMembers)
    return {
      who,
      em_apns_ext: {
        em_push_name: who.imNickName,
        em_push_content: kind ? pushText(kind) : text,
        em_push_body_loc_key: kind && `IM_MessageType_${kind}`,
        extern: this.getExtern(),
      },
    }
  }

  // What can be done with a message

  recallMessage = async (id?: string) => {
    const messageId = this.serverIdOf(id)
    if (!messageId) return
    const codeOf = ({ code }: { code?: unknown }) => Number(code ?? 0)
    const recalled = ChatManager.recallMessage(this.conversationId, this.type, messageId)
    const code = await recalled.then(codeOf, (error) => codeOf(error) || ReplyCode.forbidden)
    if (code !== 0) return tellOfRecall({ code })
    this.remove(messageId, false)
    const who = ChatListStore.getIMUserIDAndNickName(this.conversationMembers)
    await this.sendNotificationMessage({ event: NotificationEvent.MESSAGE_RECALLED, who })
  }

  /** For this user alone. */
  deleteMessage = async (id?: string) => {
    const messageId = this.serverIdOf(id)
    if (!messageId) return
    const deleted = ChatManager.deleteMessage(this.conversationId, this.type, messageId)
    const isDone = await deleted.then(
      ({ code }) => Number(code ?? 0) === 0,
      () => false,
    )
    if (isDone) this.remove(messageId, true)
    else Toast.fail(translate('lang_Request_error_please_retry'))
  }

  /** The server's id of a message. One that is on its way has none: it is taken back, and reaches nobody. */
  private serverIdOf(id?: string) {
    const message = this.find(id)
    if (message && !message.messageId) outbox.takeBack(message)
    return message?.messageId
  }

  private remove = (id: string | undefined, isLabelled: boolean) =>
    runInAction(() => {
      const message = this.find(id)
      if (message) this.removeMessage(message, isLabelled)
    })

  transmitMessage = (message?: ChatMessage) => {
    if (!message) return console.warn('[ChatStore] transmitMessage without a message')
    NavigationService.navigate('IMTransmitSelectMembersScreen', { msgItem: message })
  }

  private find = (id?: string) =>
    this.shownMessages.find(({ messageId, localSeqId }) => id && (messageId === id || localSeqId === id))
}

/** Why a message could not be recalled. */
const tellOfRecall = ({ code }: SendReply = {}) =>
  code === ReplyCode.overTimeLimit
    ? Toast.show(translate('IM_Send_recall_for_message_over_the_time_limit'))
    : Toast.fail(translate('lang_Request_error_please_retry'))

const until = (key: string, time?: number | string) =>
  translate(key).replace('{0}', format(time, isChinese() ? 'YYYY-MM-DD HH:mm:ss' : 'DD MMM YYYY,HH:mm:ss'))
