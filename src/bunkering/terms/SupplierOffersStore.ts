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
import type { EnquiryRecord, GuestEnquiryRecord, OfferEntry, OfferTerms } from '../records'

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
