import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { parseReply } from '@/core/request/parseReply'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { type CharterRecord, getCapacity, getDailyHire, getDemurrage, getFreight } from '../common/terms'

/** An offer as a message of its chat has it. Times may be numbers or texts. */
interface OfferMessage extends CharterRecord {
  offerId: string
  enquiryId: string
  enquiryNo?: string
  /** "TC": a vessel is hired. */
  charteringType?: string
  updateTime?: number
}

/** Nothing in a text that is none of ours. */
export function readOffer(msgDetail: string): OfferMessage | undefined {
  const offer: OfferMessage | undefined = parseReply(msgDetail)
  return offer?.offerId ? { ...offer, enquiryId: offer.enquiryId ?? '' } : undefined
}

export const pricedAt = ({ updateTime }: OfferMessage) =>
  updateTime ? `${translate('CH_price_at')}${format(Number(updateTime), DISPLAY_TIME_V1)}` : EMPTY_PLACEHOLDER

export const figuresOf = (offer: OfferMessage): DetailRow[] =>
  offer.charteringType === 'TC'
    ? [
        { leftText: translate('CH_dailyHire'), rightText: getDailyHire(offer) },
        { leftText: translate('CH_detail_capacity'), rightText: getCapacity(offer) },
      ]
    : [
        { leftText: translate('CH_freight'), rightText: getFreight(offer) },
        { leftText: translate('CH_rfq_send_offer_demurrage'), rightText: getDemurrage(offer) },
      ]

/** The same in words, for chats to which it was forwarded. */
export function offerText(msgDetail: string) {
  const offer = readOffer(msgDetail)
  return offer
    ? figuresOf(offer)
        .map(({ leftText, rightText }) => labelled(leftText ?? '', rightText ?? ''))
        .join('\n')
    : ''
}
