import { makeAutoObservable, observable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { latin } from '@/common/pinyin'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { CardMessageType, EVENT_INSERT_MESSAGE } from '../ChatConstants'
import { myChatId } from '../chatAccount'
import { relayed } from '../client/EventEmitter'
import { ChatType, MessageStatus, MessageType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import { dealInChat } from '../lines'
import { asForwarded, contentOf, isStored, withoutPaths } from '../messages/forwarded'
import { faceOf, type Members, membersOf, nameIn } from '../messages/names'
import { newMessage } from '../messages/newMessage'
import { outbox } from '../messages/Outbox'
import { displayOf, type Kind } from '../messages/WrittenMessages'
import type { ChatMessage, ChatUser, Conversation, MessageExt } from '../records'
import { findContacts } from '../search/findContacts'
import { conversationWith } from './conversationWith'

/** Marks a text message that carries other messages. */
export const historyChatType = 'historyChatType'

const KINDS: Partial<Record<MessageType, Kind>> = {
  [MessageType.image]: 'Photo',
  [MessageType.video]: 'Video',
  [MessageType.file]: 'File',
  [MessageType.voice]: 'Audio',
}

const NOT_SUPPORTED = 'IM_MessageType_Transmit_Not_Supported'

export interface ChatContact extends ChatUser {
  isCheck?: boolean
  /** For grouping and sorting by letter. */
  key: string
  /** What to highlight. */
  searchKey?: string
}

/** Where messages go. */
export type ForwardTarget = Pick<Conversation, 'conversationId' | 'type'> &
  Partial<Conversation> & { body?: { text?: string } }

export interface ForwardParams {
  /** One message, or several that travel together. */
  msgItem?: ChatMessage
  msg?: readonly ChatMessage[]
  /** What the chat is about that they come from. */
  bizType?: string
}

/** Picks contacts and a chat, and forwards messages into it. One for each screen that does so. */
export class ForwardContactStore {
  contactArr: ChatContact[] = []
  searchKey = ''
  /** The search field is in use. */
  isSearching = false
  isShowSearch = false
  /** The question whether to send is on screen. */
  isShow = false
  chatListItem?: ForwardTarget
  type: ChatType = ChatType.single

  /**
   * `bizType`: what the chat is about that the messages come from. `leave` closes the screen that asks for the chat;
   * without it, the user stays where the messages are.
   */
  constructor(
    private bizType?: string,
    private leave?: () => void,
  ) {
    makeAutoObservable<this, 'bizType' | 'leave'>(
      this,
      { contactArr: observable.ref, chatListItem: observable.ref, bizType: false, leave: false },
      { autoBind: true },
    )
  }

  get searchResultArr(): ChatContact[] {
    return this.searchKey ? findContacts(this.contactArr, this.searchKey) : []
  }

  get selectContactArr() {
    return this.contactArr.filter(({ isCheck }) => isCheck)
  }

  async getIMUserContacts() {
    this.contactArr = this.contactArr.map((contact) => ({ ...contact, isCheck: false }))
    const answer = await IMBrokerApi.getIMUserContacts(myChatId())
    const { data } = answer
    if (!isDone(answer) || !Array.isArray(data)) return
    runInAction(() => {
      this.contactArr = data.map((contact) => ({ ...contact, key: latin(contact.imNickName) }))
    })
  }

  selectContact({ imUserName }: Pick<ChatContact, 'imUserName'>) {
    this.contactArr = this.contactArr.map((contact) =>
      contact.imUserName === imUserName ? { ...contact, isCheck: !contact.isCheck } : contact,
    )
  }

  onSearch(text = '') {
    this.searchKey = text.trim()
  }

  setSearchKey(searchKey: string) {
    this.searchKey = searchKey
  }

  setIsShowSearch(isShown: boolean) {
    this.isShowSearch = isShown
  }

  setIsSearching(isSearching: boolean) {
    this.isSearching = isSearching
    if (!this.searchKey) this.isShowSearch = false
  }

  clearSearchBox() {
    this.searchKey = ''
    if (!this.isSearching) this.isShowSearch = false
  }

  showOrDismissDialog(target?: ForwardTarget) {
    this.isShow = !this.isShow
    this.chatListItem = target
  }

  confirm(messages: ForwardParams) {
    const { chatListItem: chosen } = this
    this.showOrDismissDialog()
    if (chosen) void this.send(chosen, messages)
  }

  /** A contact may have no chat yet. */
  private send = once(async (chosen: ForwardTarget, { msgItem, msg = [] }: ForwardParams) => {
    const contact = chosen.messageInfo?.imUserName
    const target = chosen.conversationId || !contact ? chosen : await conversationWith(contact)
    if (!target) return
    if (msgItem) await this.dealWithTransmitMsgLogic(msgItem, target)
    else await this.fowardSelectMoreMsg(msg, target)
  })

  async getImChatmessage(ids: string | string[]) {
    const answer = await IMBrokerApi.getImChatmessage({ msgIds: [ids].flat() })
    return isDone(answer) && Array.isArray(answer.data) ? answer.data : []
  }

  /** Several messages travel as one record of a chat. */
  async fowardSelectMoreMsg(chosen: readonly ChatMessage[], target: ForwardTarget) {
    // A notice would tell in the user's name what has happened elsewhere.
    const said = chosen.filter(({ ext }) => !ext?.event)
    const messages = said.filter(isStored)
    const note = messages.length < said.length ? translate(NOT_SUPPORTED) : undefined
    const [first] = messages
    if (!first) return note && Toast.show(note)
    if (messages.length === 1) return this.dealWithTransmitMsgLogic(first, target, note)
    const inHistory = await Promise.all(messages.map(this.inWords))
    const ext = historyRecord(inHistory, await loadMembers(first.conversationId))
    const text = target.body?.text ?? historyChatType
    await forward({ body: { type: MessageType.text, text }, ext }, target, first, this.leave, note)
  }

  /** One message travels as it is: its files are stored already. `note`: what else there is to say. */
  async dealWithTransmitMsgLogic(message: ChatMessage, target: ForwardTarget, note?: string) {
    const { body, ext } = await this.inWords(message)
    if (!isStored(message)) return Toast.show(translate(NOT_SUPPORTED))
    const content = { body: withoutPaths(body), ext: contentOf(ext) }
    await forward(content, target, message, this.leave, note)
  }

  /** Nobody can accept an offer outside of its deal, but its prices are worth telling. */
  private async inWords(message: ChatMessage): Promise<ChatMessage> {
    const { deal, ...ext } = message.ext ?? {}
    if (deal?.type !== CardMessageType.offer) return message
    // One that nobody can read must not keep back those beside it.
    const text = await dealInChat(this.bizType)
      ?.offerText?.(deal.msgDetail ?? '')
      .catch(() => '')
    return text ? { ...message, body: { ...message.body, text }, ext } : message
  }
}

/** Phones show it under the user's name: it says what is forwarded, whatever its writer wanted shown there. */
function shownOf({ body, ext }: Pick<ChatMessage, 'body' | 'ext'>) {
  if (ext?.historyType) return displayOf(undefined, `[${translate('IM_Conversation_list_chat_history')}]`)
  return displayOf(ext?.code || ext?.deal ? 'Card' : KINDS[body.type], body.text)
}

/** By the outbox: what gets no answer arrives later, and only once. */
async function forward(
  content: Pick<ChatMessage, 'body' | 'ext'>,
  { conversationId, type }: ForwardTarget,
  first: ChatMessage,
  leave?: () => void,
  note?: string,
) {
  const em_apns_ext = { ...shownOf(content), extern: { conversationId, type } }
  const ext = { ...content.ext, em_apns_ext }
  const message = newMessage({ conversationId, chatType: type, body: content.body, ext })
  const posting = outbox.post(message)
  // Over a slow link the answer takes its time: whoever waited here would send it again.
  leave?.()
  const sent = await posting
  if (sent?.status === MessageStatus.failed) {
    outbox.takeBack(message)
    return Toast.fail(translate('lang_Request_error_please_retry'))
  }
  const outcome = translate(sent ? 'IM_Forward_Successfully' : 'IM_Forward_waits')
  Toast.show(note ? `${outcome}\n${note}` : outcome)
  if (sent && first.conversationId === conversationId) DeviceEvents.publish(EVENT_INSERT_MESSAGE, sent)
  if (!leave) DeviceEvents.publish(relayed('loadMessages'))
}

async function loadMembers(conversationId: string) {
  const answer = await IMBrokerApi.getChatGroupInfos([conversationId], myChatId())
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  return membersOf(answer.data?.[0]?.users)
}

function historyRecord(messages: readonly ChatMessage[], members: Members): MessageExt {
  const isSingle = messages[0]?.chatType === ChatType.single
  const [one, other] = [...members.values()]
  return {
    historyType: historyChatType,
    chatType: messages[0]?.chatType,
    fromUserAvatarUrl: '',
    fromName: isSingle ? faceOf(one).name : '',
    toName: isSingle ? faceOf(other).name : '',
    record: messages.map((message, index) => ({
      ...asForwarded(message),
      fromName: nameIn(members, { ...message.ext?.who, imUserName: message.from }, message.conversationId),
      fromUserAvatarUrl: faceOf(members.get(message.from)).avatar,
      noShowImg: messages[index - 1]?.from === message.from,
    })),
  }
}
