import type { ComponentType, ReactNode } from 'react'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { OrderRow } from '@/core/api/rfq'
import type { OrderStatus } from '@/core/api/rfqCodes'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { FunctionName } from '@/core/roles/permissions'
import type { QuotationHeader } from '@/core/settings/codes'
import type { Lasting } from '@/core/user/useWritten'
import type { DetailsStore } from '../details/DetailsStore'
import type { DetailGroup } from '../details/readDetails'
import type { Assembled, QuotationForm, QuotationParams } from '../quotation/edit/assembly'
import type { TimelineStore } from '../timeline/TimelineStore'
import type { TradeWords } from './words'

/**
 * What a line of business brings to the general request, in its `trade.ts`. All of it may be left out: then the line
 * trades like any other.
 */
export interface Trade {
  /** What can be written, by the code of the line or of one of its parts. */
  requests?: Record<string, RequestKind | undefined>
  orders?: OrdersLook
  quotation?: QuotationLook
  /** For offers that are written on a screen of their own. */
  offer?: {
    write(deal: DetailsStore, onSent: (id?: string) => void): RouteLink
    revise(deal: DetailsStore): RouteLink
  }
  /** Where its buyer follows an order, in lines with a page of their own for that. Without it: the list of all orders. */
  order?(deal: DetailsStore): RouteLink
  /** How an order gets to its buyer: stands above what both sides write about it. */
  delivery?(order: OrderIds): OrderDelivery
  /** Nobody waits for more than a price: a seller quotes, or does not. */
  hasNoInterest?: boolean
  /** Where it says something else than the others. */
  words?: Partial<TradeWords>
}

/** A form that `BuildRFQScreen` draws. */
export interface RequestKind {
  /** The key of a text. */
  title: string
  fields: readonly FieldConfig[]
  /** What whoever writes it must be allowed to do. */
  action: FunctionName
  /** The part of the line that it is for, where nobody names one. */
  part?: string
}

/** `name` is the key of its label, `status` what the server lists under it. */
export type OrderTab = (typeof OrderStatus)[keyof typeof OrderStatus]

/** The lists of orders, which are the same for both sides. */
export interface OrdersLook {
  tabs?: readonly OrderTab[]
  /** Only this part of the line is listed. */
  part?: string
  /** Its buyers have more requests in a list of their own. `title` is a key. */
  more?: { title: string; link: RouteLink }
  /** What a card says. Without it: the facts that the server lists. */
  Content?: ComponentType<{ order: OrderRow }>
}

type ByGroup<Look> = { [Group in (typeof QuotationHeader)[keyof typeof QuotationHeader]]?: Look }

/** How a group of a quotation looks, where it is more than titled values. */
export interface GroupLook {
  title?(group: DetailGroup, isWritten: boolean): string
  /** Stands below its titled values. */
  Body?: ComponentType<{ group: DetailGroup; navigation: ScreenNavigation }>
  /** It can be folded in the form too. */
  folds?: boolean
}

export interface QuotationPart {
  /** The key of a text. */
  title: string
  groups: readonly DetailGroup[]
}

export interface QuotationLook {
  /** Pages under tabs. Without them there is one. */
  pages?(details: readonly DetailGroup[]): QuotationPart[]
  groups?: ByGroup<GroupLook>
  /** Made with `writing`. Without it, each line of the request gets a unit price. */
  write?(form: QuotationForm): QuotationWriting
  /** What buyers compare in the list of all. */
  compared?: readonly ('price' | 'payment' | 'validity')[]
}

/** What a line makes of the prices that its seller types. */
export interface QuotationSums {
  /**
   * The server has described the form. It may do so again, when the request has changed: what was typed stays. `request` is
   * what the buyer reads, too.
   */
  fill(params: QuotationParams, details: readonly DetailGroup[], request: readonly DetailGroup[]): void
  /** What would be sent now. Observed. */
  readonly assembled: Assembled
  /** What its side has offered so far, where that stands in no field. */
  offeredIn?(params: QuotationParams, details: readonly DetailGroup[]): unknown[]
  /** What it holds besides the form, which the phone keeps while it is half written. */
  readonly written?: object
  /** After `fill` has taken the quotation of then. */
  takeBack?(written: unknown): void
}

export interface GroupFormProps {
  group: DetailGroup
  fields: readonly FieldConfig[]
  store: QuotationForm
  navigation: ScreenNavigation
}

export interface QuotationWriting {
  sums: QuotationSums
  /** Those that have a form of their own. */
  groups: readonly string[]
  /** The form of a group, or nothing where its fields say all. */
  draw(props: GroupFormProps): ReactNode
}

/** The forms of groups that show or change sums. */
export type GroupForms<Sums> = ByGroup<ComponentType<GroupFormProps & { sums: Sums }>>

export interface OrderIds {
  /** Of whoever looks. */
  side: string
  rfqId: string
  quotationId: string
}

export interface DeliveryProps {
  deal: DetailsStore
  timeline: TimelineStore
  navigation: ScreenNavigation
}

export interface OrderDelivery {
  /** What the server says of it: a `Loaded`. */
  readonly state: { readonly isError: boolean; load(): unknown }
  /** What is written there, where that outlives the application. */
  readonly report?: Lasting
  draw(props: DeliveryProps): ReactNode
}
