import type { ComponentType } from 'react'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Operation } from '@/core/settings/operations'
import { translate } from '@/i18n/translate'
import type { BizType, MessageTemplate } from './ChatConstants'
import type { ChatStore } from './ChatStore'
import type { NotificationExtras } from './centre/notificationTargets'
import type { LineChats } from './deals/DealChats'
import type { CardChatMessage } from './embedded/cardMessages'
import type { NotificationTypeEnum } from './notifications/NotificationStore'
import type { ChatCard, ChatMessage, Conversation } from './records'

type ValueOf<Table> = Table[keyof Table]
type CardCode = ValueOf<{ [Line in keyof typeof MessageTemplate]: ValueOf<(typeof MessageTemplate)[Line]> }>

/** The general request or quotation that a card tells of, or a page of the line's own. */
export type CardTarget = 'request' | 'quotation' | RouteLink

interface LineCard {
  /** What the server answers the card of a record to; its id goes along. */
  from?: Operation<'GET'>
  /** What a press on the card opens. `isOwn`: the user has sent it. */
  open?: CardTarget | ((card: ChatCard, message: ChatMessage, isOwn: boolean) => CardTarget | undefined)
  /** Above the card: what has become of the record. `isOwn`: the user has sent it. */
  heading?(card: ChatCard, isOwn: boolean): string | undefined
  /** Below the sender's own card, as the key of its text. */
  note?(card: ChatCard): string | undefined
  /** The step that the card leads to. */
  step?(card: ChatCard): { key: string; isMain: boolean } | undefined
}

/** Where a notification leads; nowhere when it only tells. */
export type NotificationTarget = (extras: NotificationExtras) => RouteLink | undefined

type OpenNegotiation = (conversation: Conversation) => RouteLink | undefined

export interface DealInChatProps {
  quotationId: string
  store: ChatStore
  navigation: ScreenNavigation
}

/** What a line adds to the chats about its deals: `lazy` components, since it is named at the start. */
export interface DealInChat {
  /** Above the messages: what the user can do with an offer. Left out by a line that has a screen for that. */
  Bar?: ComponentType<DealInChatProps>
  /** An offer that was sent into the chat. */
  Offer: ComponentType<{ message: CardChatMessage }>
  /** The same in words: an offer that is forwarded leaves its deal. */
  offerText?(msgDetail: string): Promise<string>
}

/** The part that a line of business has in chats and notifications. */
export interface LineInChat {
  /** The two letters by which servers name it. */
  code?: string
  /** What its conversations are about. */
  bizType?: BizType
  tile?: { title: string }
  cards?: Partial<Record<CardCode, LineCard>>
  notifications?: Partial<Record<keyof typeof NotificationTypeEnum, NotificationTarget>>
  /** How its chats open: see `ConversationStore`. */
  chats?: () => Promise<LineChats>
  dealChats?: Partial<Record<BizType, DealInChat>>
  /** For a line that negotiates on a screen of its own: the message centre opens it too. */
  negotiations?: Partial<Record<BizType, OpenNegotiation>>
}

let lines: readonly LineInChat[] = []

export const setLinesInChat = (all: readonly LineInChat[]) => {
  lines = all
}

function find<Entry>(tableOf: (line: LineInChat) => Record<string, Entry | undefined>, name = '') {
  return lines.map((line) => tableOf(line)[name]).find(Boolean)
}

/** The translation key of a line's name. A category begins with the code of its line. */
export const nameOfLine = (category = '') =>
  lines.find(({ code }) => code && category.startsWith(code))?.tile?.title

/** What the conversations of that line are about. */
export const businessOfLine = (category = '') =>
  lines.find(({ code }) => code && category.startsWith(code))?.bizType

/** The name of a line, by what a conversation is about. */
export const titleOfBusiness = (bizType?: string) =>
  lines.find((line) => bizType && line.bizType === bizType)?.tile?.title

const PLATFORM = 'lang_harborly'

/** Who tells the user something: a line of business, or the platform itself. */
export const serviceOfNotice = (category?: string) => translate(nameOfLine(category) ?? PLATFORM)
export const serviceOfChat = (bizType?: string) => translate(titleOfBusiness(bizType) ?? PLATFORM)

export const chatsOfLine = async (bizType: BizType) =>
  lines.find((line) => line.bizType === bizType)?.chats?.()

export const lineOfCard = (name = '') => lines.find(({ cards = {} }) => name in cards)?.code
export const cardOfLine = (code?: string) => find<LineCard>(({ cards = {} }) => cards, code)
export const targetInLine = (kind?: string) =>
  find<NotificationTarget>(({ notifications = {} }) => notifications, kind)
export const negotiationOfLine = (bizType?: string) =>
  find<OpenNegotiation>(({ negotiations = {} }) => negotiations, bizType)
export const dealInChat = (bizType?: string) => find<DealInChat>(({ dealChats = {} }) => dealChats, bizType)
