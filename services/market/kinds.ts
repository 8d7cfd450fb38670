import type { ChatCard } from '@/chat/records'
import type { OrderRow } from '@/core/api/rfq'
import type { Deal, Side } from './deals'
import type { NoticeKind } from './noticeWords'
import type { Say } from './texts'

/** One row of a kind's table: who may lead its records from where to where. */
export interface Step<Details extends object = object> {
  /** Left out: nobody takes it, it follows another step or its time. */
  by?: Side | 'desk'
  from: readonly string[]
  /** Left out: the status stays. */
  to?: string
  /** What the request becomes when one of its bids takes this step. */
  request?: string
  /**
   * The step that the other bids take with it, or the first of several that they can; with a request's own step, all its
   * bids.
   */
  bids?: string | readonly string[]
  /** Whoever takes it again puts right what was said the first time. */
  corrects?: boolean
  /** Refuses a second time with this text, as payments are. Otherwise it succeeds, and changes nothing. */
  once?: string
  /** When it is taken if nobody has done so. It has to lead on: what stays would be due again. */
  due?(deal: Deal<Details>): number
  tells?: Partial<Record<Side, NoticeKind>>
  /** The steps of the other side that change what this one answers: after one of them, it waits until that was read. */
  answers?: readonly string[]
  /** Why it cannot be taken. */
  refuse?(deal: Deal<Details>, form: object): string | undefined
  /** Terms, sums and files. Everything has been checked by now. */
  change?(deal: Deal<Details>, form: object): void
}

/** What the rest of the services may ask about the records of a business. */
export interface Kind<Details extends object = object> {
  steps: Record<string, Step<Details>>
  /** What a step brings along when nobody types it: for samples, the operator, and tests that play the other side. */
  examples?: Record<string, ((deal: Deal<Details>) => object) | undefined>
  /** By what its users know it. Left out: by its number. */
  calledBy?(deal: Deal<Details>): string
  /** What a guest has sent becomes the user's by a call of its business, and not by that of all others. */
  hasOwnClaim?: boolean
  /** Its offers are accepted, paid and delivered by an id of their own. */
  hasQuotationId?: boolean
  /** How far it has come, in the words that all lines share. Left out: its own status is one of them. */
  stage?(deal: Deal<Details>): string
  /** Why a step comes too late, by its own status, where the words that all lines share do not fit. */
  meanwhile?: Readonly<Record<string, string | undefined>>
  /** What it keeps, in the words of the form that all lines share, where its own are others. An offer not yet made says nothing. */
  asForm?(deal: Deal<Details>): object
  /** What of that a buyer without a name keeps back besides the contact. */
  secrets?: readonly string[]
  /** Of an order: what its buyer has added to the request with it. Those who have lost do not read it. */
  addition?(deal: Deal<Details>): object
  /** What the list of all orders says besides. Left out: that list does not show it. */
  row?(deal: Deal<Details>): ListedRow
  /** What it says of its payment, where that list does not show it. */
  payment?(deal: Deal<Details>): Pick<ListedRow, 'paymentStatus' | 'paymentType'>
  /** What the home screen shows its buyer, under the code of the business. */
  task?(deal: Deal<Details>): { type: string; details: object } | undefined
  /** The same for its seller. */
  sellerTask?(deal: Deal<Details>): { type: string; details: object } | undefined
  chat?(deal: Deal<Details>): DealChat
  /** In the words of its reader. */
  card?(deal: Deal<Details>, say: Say, isChinese: boolean): ChatCard
  /** Everybody may read that card. */
  isPublic?(deal: Deal<Details>): boolean
  /** What its seller asks, in US dollars. */
  price?(deal: Deal<Details>): number
  /** US dollars that its buyer owes. */
  owed?(deal: Deal<Details>): number
  /** The same as its buyer has agreed to it, where that may be another currency. */
  agreed?(deal: Deal<Details>): { amount: number; currency: string }
  /** What its notices say besides, so that the application opens its page. Nothing: they only tell. */
  notice?(deal: Deal<Details>, kind: NoticeKind): object | undefined
}

export interface ChatIds {
  supplyId: string
  quotationId: string
  chatBizId: string
}

/** The chat of the two sides of a deal. */
export interface DealChat {
  bizType: string
  /** The customer service of this line of business joins. */
  withDesk?: boolean
  /** The seller may not know who buys. */
  isAnonymous?: boolean
  /** By what its records name it to the chat, where each name has an id of its own. */
  ids?: Partial<ChatIds>
  /** The two talk alone, in one chat about all their deals. With the desk, each talks to that in place of the other. */
  isPrivate?: boolean
}

/** What a row of the list of all orders says in the business's name. */
export type ListedRow = Pick<OrderRow, 'deliveryStatus' | 'paymentStatus' | 'paymentType'>

/** Says once what a kind keeps in `details`; all that is told of it then reads that without a cast. */
export const defineKind = <Details extends object>(kind: Kind<Details>) => kind as Kind

export const kinds: Record<string, Kind | undefined> = {}

/** As the pages and forms read it that all lines share. */
export const formOf = (deal: Deal) => kinds[deal.kind]?.asForm?.(deal) ?? deal.details

export const nameOf = (deal: Deal) => kinds[deal.kind]?.calledBy?.(deal) ?? deal.no

export const stageOf = (deal: Deal) => kinds[deal.kind]?.stage?.(deal) ?? deal.status

/** For whoever reads the list of all orders. */
export const listedRow = (deal: Deal) => ({
  orderStatus: stageOf(deal),
  ...(kinds[deal.kind]?.row?.(deal) ?? { deliveryStatus: '' }),
})

export const exampleFor = (deal: Deal, step: string) => kinds[deal.kind]?.examples?.[step]?.(deal)
