import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { asRead, sendStep, sendWritten } from '@/rfq'
import { MatchApi } from '../api/MatchApi'
import { RequestApi } from '../api/RequestApi'
import { offerSaid } from '../requests/offerSaid'
import type { MatchRecord } from './records'

/** One match on the page of its buyer, from the request to the delivery. */
export class Match {
  /** The buyer's own reference and remarks, for the purchase order. */
  po = ''
  remarks = ''
  readonly offer: Loaded<[id: string], MatchRecord>
  readonly invoice = new Loaded(MatchApi.invoice)
  /** Of several offers, the one that the page shows. It stays when a better one comes. */
  private chosen?: string = undefined

  constructor(private id: string) {
    this.offer = new Loaded(
      (matchId) => MatchApi.matchOfferDetail(matchId, this.chosen),
      (match) => this.prepare(match),
    )
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  load() {
    return this.offer.load(this.id)
  }

  choose(quotationId: string) {
    this.chosen = quotationId
    void this.load()
  }

  setPo(po: string) {
    this.po = po
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  private prepare(match: MatchRecord) {
    this.chosen = match.quotationId
    if (match.generateStatus === 3) void this.invoice.load(match.id)
  }

  accept = once(async () => {
    const { quotationId } = this.offer.data ?? {}
    const answers = asRead(this.offer, offerSaid)
    const sent = { thing: `accept ${this.id}`, answers }
    const answer = await sendStep(() => MatchApi.acceptMatchOffer(this.id, quotationId), sent)
    if (!answer) return
    this.id = answer.data ?? this.id
    await this.load()
  })

  reject = once(async () => {
    const { quotationId } = this.offer.data ?? {}
    await sendStep(() => MatchApi.rejectOffer(this.id, quotationId), { thing: `reject ${this.id}` })
    await this.load()
  })

  withdraw = once(async () => {
    await sendStep(() => RequestApi.withdrawEnquiry(this.id), { thing: `withdraw ${this.id}` })
    await this.load()
  })

  /** Confirms the purchase order. What was written stays until the server has it. */
  confirm = once(async () => {
    const purchase = { po: this.po.trim(), remarks: this.remarks.trim() }
    const sent = {
      thing: `purchase ${this.id}`,
      answers: asRead(this.offer, ({ grandTotalAmount, currency, status }) => [
        grandTotalAmount,
        currency,
        status,
      ]),
    }
    if (await sendWritten(() => MatchApi.confirmMatchOffer(this.id, purchase), sent)) await this.load()
  })
}
