import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { Action } from '@/components/buttons/ActionBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openFile } from '@/kit/files/files'
import type { DetailRow } from '@/kit/record/InfoRows'
import { chatAboutCargo, hasPartner } from '../common/dealChat'
import { isTimeCharter } from '../common/dealRows'
import {
  getDailyHire,
  getDemurrage,
  getDuration,
  getFreight,
  getUndisClosedStr,
  getVolume,
  isHidden,
} from '../common/terms'
import { turnOf, turnOfQuotation } from '../deal/turns'
import { CargoStatus, type CharterOffer } from '../records'
import { closingDate, DealCard } from './DealCard'

const { STATUS_INVITED, STATUS_NEW_OFFER, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED } = CargoStatus

const DATED: Readonly<Record<string, string | undefined>> = {
  [STATUS_INVITED]: 'CH_you_got_new_enquiry',
  [STATUS_NEW_OFFER]: 'CH_you_offered_at',
  [STATUS_ACCEPTED]: 'CH_your_offer_confirmed_at',
  [STATUS_ON_SUB]: 'CH_recap_posted_time',
  [STATUS_FIXED]: 'CH_recap_clean_fixed_time',
}

/** The last that an owner sends, once the charter was delivered. */
const awaitsFinalInfo = (offer: CharterOffer) => turnOf(offer, true).step === 'finish'

function rowsOf(offer: CharterOffer): DetailRow[] {
  const isTC = isTimeCharter(offer)
  const hides = isHidden(offer)
  if (offer.offerStatus === STATUS_INVITED)
    return [
      { leftText: translate('CH_volume'), rightText: getVolume(offer) },
      ...(isTC
        ? [{ leftText: translate('CH_duration'), rightText: getUndisClosedStr(hides, getDuration(offer)) }]
        : []),
    ]
  return [
    {
      leftText: translate('CH_financing_application_chartere'),
      rightText: getUndisClosedStr(hides, offer.chartererName) || EMPTY_PLACEHOLDER,
    },
    { leftText: translate('CH_tools_vessel_name'), rightText: offer.vesselName || EMPTY_PLACEHOLDER },
    ...(isTC
      ? [{ leftText: translate('CH_dailyHire'), rightText: getDailyHire(offer) }]
      : [
          { leftText: translate('CH_freight'), rightText: getFreight(offer) },
          { leftText: translate('CH_tool_tce_label_demurrage'), rightText: getDemurrage(offer) },
        ]),
  ]
}

function otherAction(offer: CharterOffer): Action | false {
  const { offerStatus, templateUrl, chatUnread, offerId, enquiryId, enquiryUserId } = offer
  if (awaitsFinalInfo(offer))
    return {
      title: translate('CH_co_deliveryInformation'),
      onPress: () => NavigationService.navigate('QuotationDetailsScreen', { offerId, enquiryId, row: offer }),
    }
  if (offerStatus === STATUS_ACCEPTED)
    return (
      Boolean(templateUrl) && {
        title: translate('CH_recap_template'),
        onPress: () => openFile({ documentUrl: templateUrl }),
      }
    )
  const isNegotiated = offerStatus === STATUS_NEW_OFFER
  return (
    (isNegotiated || offerStatus === STATUS_ON_SUB) &&
    hasPartner(offer, enquiryUserId) && {
      title: translate(isNegotiated ? 'CH_Negotiate' : 'CH_footer_chat'),
      unread: chatUnread,
      onPress: () => chatAboutCargo(offer),
    }
  )
}

interface Props {
  item: CharterOffer
  /** Leads to the offer as it was made, and not to the next step. */
  isQuotation?: boolean
}

/** An enquiry for which the own company was asked or has made an offer, and the deal that has come of it. */
export const MyOrderListItem = observer(function MyOrderListItem({ item, isQuotation }: Props) {
  const { offerStatus } = item
  const dated = DATED[offerStatus ?? '']
  return (
    <DealCard
      deal={item}
      status={offerStatus}
      turn={isQuotation ? turnOfQuotation(item) : turnOf(item, true)}
      cargoName={getUndisClosedStr(isHidden(item), item.cargoName)}
      dated={dated ? translate(dated) : closingDate(offerStatus)}
      rows={rowsOf(item)}
      other={!(isQuotation && awaitsFinalInfo(item)) && otherAction(item)}
    />
  )
})
