import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { asRead } from '@/kit/sending/asRead'
import { sendStep, sendWritten } from '@/kit/sending/sent'
import { MatchApi } from '../api/MatchApi'
import { RequestApi } from '../api/RequestApi'
import { confirmReceipt } from '../orders/orderSteps'
import { passOn } from '../requests/listed'
import { isAcceptedAs, offerSaid } from '../requests/offerSaid'
import type { SupplyEnquiry } from '../requests/records'

/** One match on the page of its buyer, from the request to the delivery. */
export class Match {
  /** The buyer's own reference and remarks, for the purchase order. */
  po = ''
  remarks = ''
  readonly offer = new Loaded(MatchApi.readMatch, (match) => this.prepare(match))
  readonly invoice = new Loaded(MatchApi.invoice)

  constructor(private id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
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

  private prepare(match: SupplyEnquiry) {
    if (match.generateStatus === 3) void this.invoice.load(match.id)
  }

  accept = once(async () => {
    const { id } = this
    const answers = asRead(this.offer, offerSaid, { isSent: isAcceptedAs(this.offer.data) })
    const answer = await sendStep(() => MatchApi.acceptMatchOffer(id), { thing: `accept ${id}`, answers })
    if (!answer) return
    // Where the answer was lost, nobody has told the next id.
    if (answer.data) {
      this.id = answer.data
      passOn(id, answer.data)
    }
    await this.load()
  })

  reject = once(async () => {
    await sendStep(() => MatchApi.rejectOffer(this.id), { thing: `reject ${this.id}` })
    await this.load()
  })

  /** By the id of the offer that was loaded. */
  receive = once(async () => {
    const { data } = this.offer
    if (data && (await confirmReceipt({ id: data.id, orderNo: data.rfqNo }))) await this.load()
  })

  withdraw = once(async () => {
    await sendStep(() => RequestApi.withdrawEnquiry(this.id), { thing: `withdraw ${this.id}` })
    await this.load()
  })

  /** Confirms the purchase order. What was written stays until the server has it. */
  confirm = once(async () => {
    const isOrdered = isAcceptedAs(this.offer.data)
    const purchase = { po: this.po.trim(), remarks: this.remarks.trim() }
    const sent = {
      thing: `purchase ${this.id}`,
      answers: asRead(
        this.offer,
        ({ grandTotalAmount, currency, status }) => [grandTotalAmount, currency, status],
        { isSent: (match) => isOrdered(match) && match.status !== 'Quotation_Accepted' },
      ),
    }
    if (await sendWritten(() => MatchApi.confirmMatchOffer(this.id, purchase), sent)) await this.load()
  })
}
