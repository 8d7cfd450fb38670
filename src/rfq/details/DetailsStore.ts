import { makeAutoObservable, observable, runInAction } from 'mobx'
import { isNoNumber } from '@/common/numbers'
import { once } from '@/common/once'
import { type Said, saysTheSame } from '@/common/said'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { QuotationDisplayStatus, type Standing } from '@/core/api/rfq'
import { OrderStatus, QuotationStatus } from '@/core/api/rfqCodes'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_ACCEPT_QUOTATION, EVENT_CTEATE_QUOTATION } from '@/core/events/names'
import { isDone } from '@/core/request/ErrorCode'
import { after, carryingOn } from '@/core/request/quietly'
import { GetSubCategory, Role, RoleType } from '@/core/roles/roles'
import { RFQEditType } from '@/core/settings/codes'
import { asRead, type Read } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { isAwarded } from '../quotations/isAwarded'
import type { OrderDelivery, OrderIds, Trade } from '../trade/Trade'
import { type DetailGroup, getQuotation, getRFQ, shownIn } from './readDetails'

/** A request as lists, notifications and chats know it. Every page of a deal opens with one. */
export interface RFQDetailsRecord {
  /** The line of business. */
  role?: string
  /** The side of whoever opens it: a company may both buy and sell. */
  roleType?: string | null
  rfqNo?: string
  rfqId?: string
  /** Empty while the seller has not quoted. */
  quotationId?: string
  subCategory?: string
  orderStatus?: string
  quotationStatus?: string
}

/** What a quotation is written in. */
export interface QuotationEditor {
  /** Nothing, until it knows the request that it answers. */
  readonly read: { says(): unknown }
  /** The server describes the form with these, and with the groups that it stands in. `request` is what it answers. */
  setParameters(
    paramsObj: Record<string, unknown>,
    details: readonly DetailGroup[],
    request?: readonly DetailGroup[],
  ): void
  /** What would go out of a form that the server has just filled: all that has arrived. */
  bodyOf(...filled: Parameters<QuotationEditor['setParameters']>): object | undefined
}

/** In these, an order has a delivery to follow. */
const DELIVERING: string[] = [Role.ShipSupply, Role.Bunkering]

/** What can be done at the foot of a request; keys of texts. */
export type RFQButton = 'BUTTON_MODIFY' | 'BUTTON_SHOW_INTEREST' | 'BUTTON_QUOTE_NOW'

/**
 * One request as one user sees it: the request itself, a quotation for it, and the order that came of them. The screen
 * that opens first makes it, and hands it to the pages that it holds. What fails has been told by the request layer.
 */
export class DetailsStore {
  /** Of business. */
  readonly line: string
  readonly side: string
  readonly rfqId: string
  /** The part of it, where that is known. */
  readonly subCategory: string
  quotationId: string
  orderStatus: string
  quotationStatus: string
  /** The terms that the buyer has ticked. */
  private agreedTo?: Said = undefined
  /** The line of business, as the server knows it. */
  category = ''
  delivery?: OrderDelivery = undefined
  editStore?: QuotationEditor = undefined

  readonly rfq = new Loaded(getRFQ, (rfq) => {
    this.learn(rfq)
    // The form has come first, and waits for it.
    if (!this.editStore?.read.says()) this.fillForm()
  })
  /** To read. */
  readonly quotation = new Loaded(getQuotation, (quotation) => this.learn(quotation))
  /** To write: what the form starts with. */
  readonly quotationForm = new Loaded(getQuotation, () => this.fillForm())

  constructor(
    readonly trade: Trade,
    private record: RFQDetailsRecord = {},
  ) {
    this.line = record.role ?? ''
    this.side = record.roleType ?? ''
    this.rfqId = record.rfqId ?? ''
    this.subCategory = record.subCategory ?? ''
    this.quotationId = record.quotationId ?? ''
    this.orderStatus = record.orderStatus ?? ''
    this.quotationStatus = record.quotationStatus ?? ''
    makeAutoObservable<this, 'record' | 'agreedTo'>(
      this,
      {
        trade: false,
        record: false,
        editStore: observable.ref,
        agreedTo: observable.ref,
        delivery: observable.ref,
      },
      { autoBind: true },
    )
  }

  get isBuyer() {
    return this.side === RoleType.Buyer
  }

  get isSeller() {
    return this.side === RoleType.Seller
  }

  /** A new request may come without its status. */
  get isOpen() {
    const isNew = !this.orderStatus && this.isSeller && !this.quotationId
    return isNew || this.orderStatus === OrderStatus.Open.status
  }

  /** A quotation has been accepted, and there is something to follow. */
  get isOrdered() {
    const { Accepted, Delivered, Completed } = OrderStatus
    return [Accepted, Delivered, Completed].some(({ status }) => status === this.orderStatus)
  }

  get rfqNo() {
    return this.record.rfqNo || this.orderBasicInfoRFQ?.rfqNo || ''
  }

  // The order

  /** Another notice or card has led here. What it knows holds where the server does not say how far the deal has come. */
  follow({ orderStatus, quotationStatus, quotationId }: RFQDetailsRecord, isOrder: boolean) {
    const isTold = [this.rfq, this.quotation].some(({ data }) => data?.orderStatus)
    if (!isTold) this.learn({ orderStatus, quotationStatus })
    // An order came of the quotation that was accepted, whichever its buyer has read here before.
    if (!this.quotationId || (this.isBuyer && isOrder))
      this.quotationId = quotationId || this.rfq.data?.quotationId || this.quotationId
  }

  /** It came of the quotation that was accepted, while a buyer may be reading another one here. */
  get order(): OrderIds {
    const { side, rfqId, quotationId } = this
    return { side, rfqId, quotationId: (this.isBuyer && this.rfq.data?.quotationId) || quotationId }
  }

  /** With its delivery, in lines that have one. */
  async requestBasicInfo() {
    const { side, rfqId, quotationId } = this
    const { data } = await REVIZERodirad.requestBasicInfo(side, this.isSeller ? quotationId : rfqId)
    if (!data) return undefined
    runInAction(() => {
      this.category = data.category
      if (DELIVERING.includes(data.category))
        this.delivery = this.trade.delivery?.({ side, rfqId, quotationId })
    })
    await this.delivery?.state.load()
    return data
  }

  async requestBasicInfoByRFQ() {
    return (await REVIZERodirad.requestBasicInfoByRFQ(this.side, this.rfqId)).data
  }

  // The request

  /** Answers its groups. A quotation that is being written is for what its seller reads now. */
  requestRFQData() {
    return after(
      () => this.rfq.load(this.rfqId),
      async (rfq) => {
        // After that: of a change in between, the request would be the older one, and the sending notices it.
        if (this.editStore) await this.quotationForm.reload()
        return rfq?.details
      },
    )
  }

  get orderBasicInfoRFQ() {
    return this.rfq.data?.info
  }

  get rfqEditType() {
    return this.rfq.data?.rfqEditType ?? RFQEditType.normal
  }

  get rfqBottomButtons(): RFQButton[] {
    const hasExpired = this.orderStatus === OrderStatus.Expired.status
    if (this.isBuyer) {
      const { edit, edit_validity } = RFQEditType
      return hasExpired || [edit, edit_validity].some((type) => type === this.rfqEditType)
        ? ['BUTTON_MODIFY']
        : []
    }
    // One quotation for a seller, and none while it is being written.
    // One that was sent may have no id yet, when its answer was lost.
    const hasQuoted = this.quotationId || this.quotationStatus === QuotationStatus.Sent.status
    if (!this.isSeller || !this.isOpen || hasQuoted || this.editStore) return []
    const hasSaidSo = this.trade.hasNoInterest || this.quotationStatus === QuotationStatus.Draft.status
    return hasSaidSo ? ['BUTTON_QUOTE_NOW'] : ['BUTTON_SHOW_INTEREST', 'BUTTON_QUOTE_NOW']
  }

  /** Answers whether the buyer has been told. */
  showInterest = once(async () => {
    const find = async () => (await this.rfq.peek())?.data?.quotationStatus === QuotationStatus.Draft.status
    const sent = { answers: this.readRequest(), find }
    const isTold = await sendStep(() => REVIZERodirad.putInterest(this.rfqId), sent)
    if (isTold) this.went(this.orderStatus, QuotationStatus.Draft.status)
    return Boolean(isTold)
  })

  // The quotation

  /** Answers its groups. */
  async requestQuotationData(
    quotationId: string,
    display: QuotationDisplayStatus = QuotationDisplayStatus.normal,
    rfqId = '',
  ) {
    const wanted = display === QuotationDisplayStatus.normal ? this.quotation : this.quotationForm
    const part = this.subCategory || GetSubCategory(this.line, this.line)
    return (await wanted.load(quotationId, this.line, part, display, rfqId))?.details
  }

  get orderBasicInfoQuotation() {
    return this.quotation.data?.info
  }

  /** The server decides, until the buyer has accepted here. Nobody agrees to a total that says no amount. */
  get acceptable() {
    const { acceptable, details = [] } = this.quotation.data ?? {}
    const isAccepted = this.quotationStatus === QuotationStatus.Accepted.status
    return Boolean(acceptable) && !isAccepted && !details.some(({ usdTotal }) => isNoNumber(usdTotal))
  }

  private get terms() {
    return shownIn(this.quotation.data?.details)
  }

  /** The tick goes when the seller changes what it was given for. */
  get quotationAgree() {
    return this.agreedTo !== undefined && saysTheSame(this.agreedTo, this.terms)
  }

  agreeQuotation(agrees: boolean) {
    this.agreedTo = agrees ? this.terms : undefined
  }

  private fillForm() {
    const { data } = this.quotationForm
    if (data) this.editStore?.setParameters(data.paramsObj ?? {}, data.details, this.rfq.data?.details)
  }

  /** Nobody is offered to quote meanwhile. For an effect: what it answers ends it. */
  edit(editStore: QuotationEditor) {
    this.editStore = editStore
    return () => {
      runInAction(() => (this.editStore = undefined))
      // The next form starts from what the server has by then.
      this.quotationForm.clear()
    }
  }

  async createQuotation(body: object) {
    const answer = await REVIZERodirad.createQuotation(this.rfqId, this.line, this.quotationId, body)
    if (isDone(answer))
      this.went(this.orderStatus, QuotationStatus.Sent.status, answer.data?.id || this.quotationId)
    return answer
  }

  /** A charter offer is written in the form of requests, and sent from there. */
  noteOffer(quotationId = '') {
    this.went(this.orderStatus, QuotationStatus.Sent.status, quotationId)
    EventBus.publish(EVENT_CTEATE_QUOTATION, { rfqId: this.rfqId, quotationId })
  }

  /** What a seller's quotation answers. A colleague may have sent or changed one meanwhile, in whose place it would come. */
  readRequest(body?: object): Read {
    const all = { renew: this.requestRFQData }
    const request = asRead(this.rfq, ({ details, quotationId }) => [shownIn(details), quotationId], all)
    const ours = asRead(this.quotationForm, ({ details }) => shownIn(details), {
      ...all,
      sent: () => JSON.stringify(body),
      tells: ({ paramsObj = {}, details }) =>
        JSON.stringify(this.editStore?.bodyOf(paramsObj, details, this.rfq.data?.details)),
    })
    return {
      ...ours,
      // It would hold the quotation alone, and forget the request.
      held: undefined,
      objection: async () => (await request.objection()) ?? ours.objection(),
    }
  }

  /** Answers whether it was accepted, and tells the lists that show it. */
  acceptOffer = once(async (quotationId: string) => {
    const answers = asRead(this.quotation, ({ details }) => shownIn(details))
    const { terms } = this
    const find = async () => {
      const carryOn = carryingOn()
      // A colleague may have accepted what its seller has changed since.
      const now = await this.quotation.peek()
      if (!saysTheSame(terms, shownIn(now?.data?.details))) return false
      const { data: rows = [] } = await carryOn(() => REVIZERodirad.getRFQQuotations(this.rfqId))
      return rows.some((row) => row.quotationId === quotationId && isAwarded(row))
    }
    if (!(await sendStep(() => REVIZERodirad.putAcceptOffer(quotationId), { answers, find }))) return false
    this.went(OrderStatus.Accepted.status, QuotationStatus.Accepted.status, quotationId)
    EventBus.publish(EVENT_ACCEPT_QUOTATION, { quotationId })
    return true
  })

  /** A step of the user's own. Pages that are open read the rest of it, in place of any answer from before. */
  private went(orderStatus: string, quotationStatus: string, quotationId = this.quotationId) {
    Object.assign(this, { orderStatus, quotationStatus, quotationId })
    for (const open of [this.rfq, this.quotation]) void open.reload()
  }

  /** What opened the page, such as an old notification, may know less than the server. */
  private learn({ orderStatus, quotationStatus, quotationId }: Standing) {
    this.orderStatus = orderStatus ?? this.orderStatus
    this.quotationStatus = quotationStatus ?? this.quotationStatus
    // A seller has one quotation, a buyer may be reading any.
    if (this.isSeller || !this.quotationId) this.quotationId = quotationId ?? this.quotationId
  }
}
