import { Loaded } from '@/components/page/Loaded'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { asRead, sendStep } from '@/rfq'
import { CargoApi } from '../api/CargoApi'
import { OfferApi } from '../api/OfferApi'
import { type CargoEnquiry, CargoStatus, type CharterOffer } from '../records'
import { shown } from './Deal'

export interface CargoOffers {
  enquiry: CargoEnquiry
  offers: CharterOffer[]
}

/** The server adds some that no owner has made. */
const isMade = ({ source }: CharterOffer) => source !== 'RECOMMEND'

async function load(enquiryId: string): Promise<Result<CargoOffers>> {
  const [enquiry, offers] = await Promise.all([
    CargoApi.getEnquiryById(enquiryId),
    OfferApi.getMyCargoOffers(enquiryId),
  ])
  const failed = [enquiry, offers].find((answer) => !isDone(answer))
  if (failed || !enquiry.data) return { errorCode: 0, ...failed, data: undefined }
  return {
    errorCode: 0,
    data: { enquiry: enquiry.data, offers: (offers.data?.offerList ?? []).filter(isMade) },
  }
}

/** An enquiry with what owners have offered for it. */
export function cargoOffers() {
  const page = new Loaded(load)
  return {
    page,
    read: asRead(page, ({ offers }) => offers.map(shown)),
    /** Whether owners see who asks. */
    async setAnonymous(anonymous: boolean) {
      const id = page.data?.enquiry.enquiryId
      const call = (enquiryId: string) => CargoApi.updateCargoAnonymous({ id: enquiryId, anonymous })
      if (id && (await sendStep(() => call(id), { thing: `anonymity ${id}` }))) await page.reload()
    },
  }
}

export const isOpen = ({ offerStatus }: CharterOffer) => offerStatus === CargoStatus.STATUS_NEW_OFFER
