import { makeAutoObservable } from 'mobx'
import { isNoNumber } from '@/common/numbers'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { NavigationService } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { forgetAtSignOut } from '@/core/user/userData'
import { formInFront } from '@/kit/sending/sent'
import { BunkerApi } from '../BunkerApi'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { isBuyer } from '../deal/isBuyer'
import { readDeal } from '../deal/joinDeal'
import { isOpen } from '../offers/BunkeringOfferEditorStore'
import type { OfferRecord } from '../records'
import { acceptOffer, hasChanged, isSettled, mayAccept, tellAccepted } from '../terms/acceptance'
import { payOffer } from '../terms/payOffer'

/** The offer that the open deal chat is about: its cards accept it. */
class Negotiation {
  private readonly page = new Loaded((offerId: string) =>
    readDeal(BunkerApi.getOfferDetail(offerId, false), { quotationId: offerId }),
  )
  /** When it was last asked for: cards from before say nothing new. */
  readAt = 0
  private offerId = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(() => this.leave(this.offerId))
  }

  get offerData() {
    return this.page.data ?? null
  }

  get isBuyer() {
    return this.offerData !== null && isBuyer(this.offerData)
  }

  /** It has prices that nobody has accepted yet. Once the buyer changes the enquiry, they are gone. */
  private get isOffered() {
    const { offerData: offer } = this
    return offer !== null && isOpen(offer) && offer.details.productList.some(({ unitPrice }) => unitPrice)
  }

  /** "O" while the user may accept the offer. Its supplier never may, and nobody once it has run out, or without a price. */
  get status() {
    const { quotationValidityDttm = 0, details } = this.offerData ?? {}
    const isInTime = serverTime() <= quotationValidityDttm
    const hasPrice = !isNoNumber(details?.totalQuotationAmount)
    return this.isOffered && this.isBuyer && isInTime && hasPrice ? 'O' : null
  }

  /** For its supplier. */
  get mayRevise() {
    return this.isOffered && !this.isBuyer
  }

  /** Of two chats one above the other, the one in sight counts. */
  follow(offerId: string) {
    this.offerId = offerId
    this.readAt = serverTime()
    return this.page.load(offerId)
  }

  async refresh() {
    if (this.offerId) await this.follow(this.offerId)
  }

  leave(offerId: string) {
    if (offerId !== this.offerId) return
    this.offerId = ''
    this.page.clear()
  }

  /** Accepts the terms that the user has seen, and goes on to pay them. */
  confirmOffer = once(async () => {
    const { offerId } = this
    const chat = formInFront()
    const read = this.page.read()
    if (!read || !(await mayAccept())) return
    const { id: quotationId, rfqDetails } = read
    const { data: now } = await readDeal(BunkerEnquiryApi.getSupplierOfferDetails(quotationId), {
      row: read,
      quotationId,
      // Only the other reading has what the buyer wrote.
      enquiry: { details: rfqDetails && { productList: [], ...rfqDetails } },
    })
    if (!now || this.offerId !== offerId) return
    this.take(now)
    if (hasChanged(read, now)) return
    if (isSettled(now)) return tellAccepted()
    if (!(await acceptOffer(now, chat))) return void this.refresh()
    if (this.offerId !== offerId) return tellAccepted()
    this.take({ ...now, status: 'U' })
    // Whoever has gone on from the chat meanwhile pays later.
    if (!chat.isInFront()) return tellAccepted()
    payOffer(NavigationService, now)
  })

  private take(offer: OfferRecord) {
    this.page.data = offer
  }
}

export const BunkerNegotidateStore = new Negotiation()
