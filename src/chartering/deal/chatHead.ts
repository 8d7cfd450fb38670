import { format } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { contactRows, enquiryRows, isTimeCharter, laycanOf, offerRows, yearsOf } from '../common/dealRows'
import {
  getDailyHire,
  getDemurrage,
  getDuration,
  getFreight,
  getUndisClosedStr,
  isHidden,
} from '../common/terms'
import type { CharterDeal } from '../records'

/** What two sides talk about: nothing in particular or the terms, and the charterer's cargo or the owner's offer. */
export interface ChatForm {
  chatType?: 'chat' | 'negotiate'
  chatResource?: 'cargo' | 'order'
}

interface ChatHead {
  shown: DetailRow[]
  unfolded: DetailRow[]
  /** The price stands at the top, and the owner can change it. */
  isOffer?: boolean
}

const row = (key: string, rightText?: string): DetailRow => ({ leftText: translate(key), rightText })

const priceRows = (offer: CharterDeal) =>
  isTimeCharter(offer)
    ? [row('CH_dailyHire', getDailyHire(offer))]
    : [row('CH_freight', getFreight(offer)), row('CH_rfq_send_offer_demurrage', getDemurrage(offer))]

/** What stands above the chat about an offer. Without a form, it is the offer's negotiation. */
export function chatHead(offer: CharterDeal, { chatType, chatResource }: ChatForm): ChatHead {
  const isTC = isTimeCharter(offer)
  const isAboutCargo = chatResource === 'cargo'
  const arrival = row('CH_ETA', offer.eta ? format(offer.eta) : undefined)
  if (chatType === 'chat')
    return {
      shown: [
        isAboutCargo
          ? row('CH_co_shipowner', offer.shipownerName)
          : row('CH_Charterer', getUndisClosedStr(isHidden(offer), offer.companyName)),
        row('lang_VesselName', offer.vesselName),
      ],
      unfolded: [...priceRows(offer), arrival, row('CH_Laycan', laycanOf(offer))],
    }
  if (isAboutCargo) {
    const port = { ...row('lang_Port', offer.tcPort?.portName), code: offer.tcPort?.countryCode2d }
    const built = [row('CH_countryBuilt', offer.vesselCountryBuilt), row('CH_tc_age', yearsOf(offer))]
    return {
      shown: [...priceRows(offer), ...(isTC ? [port, row('CH_duration', getDuration(offer))] : [])],
      unfolded: [
        arrival,
        row('CH_DWT', offer.dwt ? formatCurrency(offer.dwt, 0) : undefined),
        row('SP_Class', offer.vesselClass),
        ...(isTC ? built : []),
      ],
    }
  }
  const asked = [row('CH_Enquiry_id', offer.enquiryNo), ...enquiryRows(offer), ...contactRows(offer)]
  return { shown: [], unfolded: [...offerRows(offer), { isLine: true }, ...asked], isOffer: true }
}
