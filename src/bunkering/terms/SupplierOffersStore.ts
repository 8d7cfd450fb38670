import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim } from '@/core/api/guestRecords'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { endOf, isOpen } from '../deal/hasRunOut'
import { idsOf } from '../deal/idsOf'
import { isOrder } from '../deal/isOrder'
import { findGuestEnquiry, getGuestEnquiry } from '../guestEnquiries'
import { buyOrders } from '../orders/OrdersStore'
import type { EnquiryRecord, GuestEnquiryRecord, MatchedSupplier, OfferEntry, OfferTerms } from '../records'

type Row = Partial<GuestEnquiryRecord>

interface Offers {
  enquiry: EnquiryRecord
  offerList: OfferEntry[]
}

/** A link or a card knows one id, and a guest's enquiry needs several. */
const rowOf = async (item: Row) =>
  currentUser.isLogin || item.realRfqId || !item.id ? item : ((await findGuestEnquiry(item.id)) ?? item)

async function load(item: Row): Promise<Result<Offers>> {
  const { getOrderDetails, getOfferList } = BunkerEnquiryApi
  const row = await rowOf(item)
  const ids = idsOf(row)
  const [{ data: read, ...answer }, offers] = await Promise.all([
    currentUser.isLogin ? getOrderDetails(ids.details) : getGuestEnquiry(ids.details),
    getOfferList(ids.offers),
  ])
  if (!isDone(answer) || !read) return answer
  const offerList = offers.data?.list ?? []
  // Of an order, only its row says whether it is paid, by which quotation, and who has delivered it.
  const order = isOrder(read) && read.rfqNo ? await buyOrders.find(read.rfqNo) : undefined
  // Guests are not told how far theirs is.
  const status = read.status ?? (offerList.some(isOpen) ? 'Q' : (row.status ?? 'O'))
  const offersEnd = isDone(offers) ? endOf(offerList) : undefined
  const enquiry = { rfqNo: '', ...row, ...order, ...read, id: ids.offers, status, offersEnd }
  return { errorCode: ErrorCode.SUCCESS, data: { enquiry, offerList } }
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
  readonly page = new Loaded(
    (item: Row) => afterClaim(() => load(item)),
    ({ offerList }) => void this.loadTerms(offerList.filter(isOpen)),
  )
  /** The prices of the offers that can be compared, by their quotations. */
  terms: Record<string, OfferTerms> = {}

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Newer than in the list, once the prices are there. */
  totalOf({ quotationId, quotation }: OfferEntry) {
    return this.terms[quotationId]?.totalQuotationAmount ?? quotation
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

  private async loadTerms(offers: OfferEntry[]) {
    // A single one is read on its own page.
    const loaded = offers.length > 1 ? await this.readAll(offers) : []
    if (loaded) runInAction(() => (this.terms = Object.fromEntries(loaded)))
  }

  private readAll = latest((offers: OfferEntry[]) =>
    Promise.all(
      offers.map(async ({ quotationId }) => {
        const { data } = await BunkerEnquiryApi.getSupplierOfferDetails(quotationId)
        return [quotationId, data?.details ?? { productList: [] }] as const
      }),
    ),
  )
}
