import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_REFRESH_RFQ_LIST_MESSAGE } from '@/core/events/names'
import type { Lasting } from '@/core/user/useWritten'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendStep, sendWritten } from '@/kit/sending/sent'
import { enquiryOnPage } from '../api/enquiryOnPage'
import { passOn } from '../api/listed'
import { MatchApi } from '../api/MatchApi'
import { RequestApi } from '../api/RequestApi'
import { confirmReceipt } from '../orders/orderSteps'
import { isAcceptedAs, offerSaid } from '../requests/offerSaid'
import type { SupplyEnquiry } from '../requests/records'
import { IN_PROGRESS } from './MatchLists'
import { paymentWord } from './paymentWays'
import type { PaymentWay, PurchaseOrder } from './records'

/** One match on the page of its buyer, from the request to the delivery. */
export class Match implements Lasting {
  /** The buyer's own reference and remarks, for the purchase order. */
  po = ''
  remarks = ''
  private way?: PaymentWay = undefined
  readonly offer = enquiryOnPage(MatchApi.readMatch, (match) => this.prepare(match))
  readonly invoice = new Loaded(MatchApi.invoice)

  constructor(private id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  /** The offer, as it is ordered. */
  get read() {
    const isOrdered = isAcceptedAs(this.offer.data)
    return asRead(
      this.offer,
      ({ grandTotalAmount, currency, status }) => [grandTotalAmount, currency, status],
      { isSent: (match) => isOrdered(match) && match.status !== 'Quotation_Accepted' },
    )
  }

  get written() {
    const { po, remarks, way } = this
    return { po, remarks, way }
  }

  takeBack(written: Match['written']) {
    Object.assign(this, written)
  }

  load() {
    return this.offer.load(this.id)
  }

  setPo(po: string) {
    this.po = po
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  /** As the offer says, until the buyer has chosen. */
  get paymentType(): PaymentWay {
    return this.way ?? (this.offer.data?.paymentTerm === 'other' ? 'other' : 'cash')
  }

  setPaymentType(way: PaymentWay) {
    this.way = way
  }

  private get purchase(): PurchaseOrder {
    const { po, remarks, paymentType, offer } = this
    const { address, companyName, contactPerson, contactNo, contactNoCountry, email, postalCode } =
      offer.data ?? {}
    return {
      po: po.trim(),
      remarks: remarks.trim(),
      paymentType,
      paymentTypeText: paymentWord(paymentType),
      addressData: { address, companyName, contactPerson, contactNo, contactNoCountry, email, postalCode },
    }
  }

  private prepare(match: SupplyEnquiry) {
    if (match.generateStatus === 3) void this.invoice.load(match.id)
  }

  accept = once(async () => {
    const { id } = this
    const form = formInFront()
    const isSent = isAcceptedAs(this.offer.read())
    const answers = asRead(this.offer, offerSaid, { isSent }).held?.()
    // A guest may have asked for it.
    await claimGuestRecords('supplies')
    const answer = await sendStep(() => MatchApi.acceptMatchOffer(id), {
      thing: `accept ${id}`,
      form,
      answers,
      // An accepted offer has another id: the list has it, whatever this page can still read.
      look: ['MariveSupplyListScreen', { tab: IN_PROGRESS }],
    })
    if (!answer) return
    EventBus.publish(EVENT_REFRESH_RFQ_LIST_MESSAGE)
    // Where the answer was lost, nobody has told the next id.
    if (answer.data) {
      this.id = answer.data
      passOn(id, answer.data)
    }
    await this.load()
  })

  /** Whoever was told why it was not taken can press again at once. */
  private renew(isTaken: unknown) {
    const renewed = this.load()
    return isTaken ? renewed : undefined
  }

  reject = once(async () => {
    const sent = { thing: `reject ${this.id}`, answers: asRead(this.offer, offerSaid) }
    await this.renew(await sendStep(() => MatchApi.rejectOffer(this.id), sent))
  })

  /** By the id of the offer that was loaded. */
  receive = once(async () => {
    const { data } = this.offer
    if (data && (await confirmReceipt({ id: data.id, orderNo: data.rfqNo }))) await this.load()
  })

  withdraw = once(async () => {
    const sent = { thing: `withdraw ${this.id}`, answers: asRead(this.offer, offerSaid) }
    await this.renew(await sendStep(() => RequestApi.withdrawEnquiry(this.id), sent))
  })

  /** Confirms the purchase order. What was written stays until the server has it. */
  confirm = once(async () => {
    const { purchase } = this
    const sent = { thing: `purchase ${this.id}`, answers: this.read }
    if (await sendWritten(() => MatchApi.confirmMatchOffer(this.id, purchase), sent)) await this.load()
  })
}
