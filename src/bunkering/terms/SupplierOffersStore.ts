import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { endOf, isOpen } from '../deal/hasRunOut'
import { idsOf } from '../deal/idsOf'
import { isOrder } from '../deal/isOrder'
import { statusIn } from '../deal/statusIn'
import { findGuestEnquiry, getGuestEnquiry } from '../guestEnquiries'
import { buyOrders } from '../orders/OrdersStore'
import type { EnquiryRecord, GuestEnquiryRecord, MatchedSupplier, OfferEntry, OfferTerms } from '../records'

type Row = Partial<GuestEnquiryRecord>

interface Offers {
  enquiry: EnquiryRecord
  offerList: OfferEntry[]
  /** The prices of those that can be compared, by their quotations. */
  terms: Record<string, OfferTerms>
}

/** A link or a card knows one id, and a guest's enquiry needs several. */
const rowOf = async (item: Row) =>
  currentUser.isLogin || item.realRfqId || !item.id ? item : ((await findGuestEnquiry(item.id)) ?? item)

/** A single offer is read on its own page. */
async function readTerms(offers: OfferEntry[]) {
  const read = async ({ quotationId }: OfferEntry) => {
    const { data } = await BunkerEnquiryApi.getSupplierOfferDetails(quotationId, silent)
    return [quotationId, data?.details ?? { productList: [] }] as const
  }
  return Object.fromEntries(await Promise.all(offers.length > 1 ? offers.map(read) : []))
}

async function load(item: Row): Promise<Result<Offers>> {
  const { getOrderDetails, getOfferList } = BunkerEnquiryApi
  const carryOn = carryingOn()
  const row = await rowOf(item)
  const ids = idsOf(row)
  const [{ data: read, ...answer }, offers] = await carryOn(() =>
    Promise.all([
      currentUser.isLogin ? getOrderDetails(ids.details) : getGuestEnquiry(ids.details),
      getOfferList(ids.offers),
    ]),
  )
  if (!isDone(answer) || !read) return answer
  const offerList = offers.data?.list ?? []
  // Of an order, only its row says whether it is paid, by which quotation, and who has delivered it.
  const findOrder = async () => (isOrder(read) && read.rfqNo ? buyOrders.find(read.rfqNo) : undefined)
  const [order, terms] = await carryOn(() => Promise.all([findOrder(), readTerms(offerList.filter(isOpen))]))
  // Guests are not told how far theirs is.
  const status = statusIn(read.status) || (offerList.some(isOpen) ? 'Q' : (row.status ?? 'O'))
  const offersEnd = isDone(offers) ? endOf(offerList) : undefined
  const enquiry = { rfqNo: '', ...row, ...order, ...read, id: ids.offers, status, offersEnd }
  return { errorCode: ErrorCode.SUCCESS, data: { enquiry, offerList, terms } }
}

/** A supplier who was asked, and has not offered yet. */
const pending = ({ id, name, logoUrl, rating, ...chat }: MatchedSupplier): OfferEntry => ({
  ...chat,
  companyId: id,
  companyName: name,
  companyLogoUrl: logoUrl,
  reviewRating: rating,
  quotationId: '',
  quotationStatus: 'O',
  isPending: true,
})

/** An enquiry with what suppliers have offered for it. */
export class SupplierOffersStore {
  readonly page = new Loaded((item: Row) => afterClaim(() => load(item)))

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  termsOf({ quotationId }: OfferEntry): OfferTerms | undefined {
    return this.page.data?.terms[quotationId]
  }

  /** Newer than in the list, where its terms could be read. */
  totalOf(offer: OfferEntry) {
    return this.termsOf(offer)?.totalQuotationAmount ?? offer.quotation
  }

  /** The offers of those who were asked, and then who of them has made none. `path` is the enquiry's id and "/simple". */
  async getSupplierOffers(path: string) {
    const { matchedSuppliers = [] } = this.page.data?.enquiry.details ?? {}
    const [enquiryId = ''] = path.split('/')
    const { getSupplierOffers, getVistorSupplierOffers } = BunkerEnquiryApi
    const { data = [] } = await (currentUser.isLogin ? getSupplierOffers : getVistorSupplierOffers)(enquiryId)
    const offers = data.flatMap((offer) => {
      const supplier = matchedSuppliers.find(({ id }) => id === offer.companyId)
      if (!supplier) return []
      const { id, name, logoUrl, rating, ...chat } = supplier
      return [{ ...offer, ...chat, chatable: true }]
    })
    const waiting = matchedSuppliers.filter(({ id }) => !offers.some(({ companyId }) => companyId === id))
    return [...offers, ...waiting.map(pending)]
  }
}
