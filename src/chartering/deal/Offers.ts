import { Loaded } from '@/components/page/Loaded'
import { asRead } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { CargoApi } from '../api/CargoApi'
import { type CargoOffers, OfferApi } from '../api/OfferApi'
import { isAnonymous } from '../common/terms'
import { CargoStatus, type CharterOffer } from '../records'
import { shown } from './Deal'

/** An enquiry with what owners have offered for it. */
export function cargoOffers() {
  const page: Loaded<[enquiryId: string], CargoOffers> = new Loaded((enquiryId) =>
    OfferApi.getCargoOffers(enquiryId, page.data?.enquiry.enquiryNo),
  )
  return {
    page,
    read: asRead(page, ({ offers }) => offers.map(shown)),
    /** Whether owners see who asks. */
    async setAnonymous(anonymous: boolean) {
      const id = page.data?.enquiry.enquiryId
      const call = (enquiryId: string) => CargoApi.updateCargoAnonymous({ id: enquiryId, anonymous })
      const answers = asRead(page, ({ enquiry }) => isAnonymous(enquiry), { sent: () => anonymous })
      if (id && (await sendStep(() => call(id), { thing: `anonymity ${id}`, answers }))) await page.reload()
    },
  }
}

export const isOpen = ({ offerStatus }: CharterOffer) => offerStatus === CargoStatus.STATUS_NEW_OFFER
