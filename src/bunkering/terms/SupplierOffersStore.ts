import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim } from '@/core/api/guestRecords'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import type { EnquiryRecord, OfferEntry, OfferTerms } from '../records'

interface Offers {
  enquiry: EnquiryRecord
  offerList: OfferEntry[]
}

async function load(enquiryId: string): Promise<Result<Offers>> {
  const { getOrderDetails, getGuestOrderDetails, getOfferList } = BunkerEnquiryApi
  const [enquiry, offers] = await afterClaim(() =>
    Promise.all([
      (currentUser.isLogin ? getOrderDetails : getGuestOrderDetails)(enquiryId),
      getOfferList(enquiryId),
    ]),
  )
  const failed = [enquiry, offers].find((answer) => !isDone(answer))
  if (failed || !enquiry.data) return { errorCode: ErrorCode.SUCCESS, ...failed, data: undefined }
  return {
    errorCode: ErrorCode.SUCCESS,
    data: { enquiry: enquiry.data, offerList: offers.data?.list ?? [] },
  }
}

/** An offer can be accepted until its own time is over, whatever the enquiry's is. */
export const isOpen = ({ quotationStatus, quotationValidityDttm = 0 }: OfferEntry) =>
  quotationStatus === 'Q' && serverTime() <= quotationValidityDttm

/** An enquiry with what suppliers have offered for it. */
export class SupplierOffersStore {
  readonly page = new Loaded(load, ({ offerList }) => void this.loadTerms(offerList.filter(isOpen)))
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
