import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { chatAboutOffer } from '../common/dealChat'
import { isTimeCharter } from '../common/dealRows'
import { getDailyHire, getDemurrage, getDuration, getFreight, getVolume } from '../common/terms'
import { hasDeal, turnOfCargo } from '../deal/turns'
import { type CargoEnquiry, CargoStatus } from '../records'
import { closingDate, DealCard } from './DealCard'

const { STATUS_OPEN, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED } = CargoStatus

const DATED: Readonly<Record<string, string | undefined>> = {
  [STATUS_OPEN]: 'CH_enquiryDate',
  [STATUS_ACCEPTED]: 'CH_offer_accepted_time',
  [STATUS_ON_SUB]: 'CH_offer_Claen_fixed_time',
  [STATUS_FIXED]: 'CH_offer_lift_sub_time',
}

/** What is asked for, until an offer is accepted; then who carries it, and for how much. */
function rowsOf(cargo: CargoEnquiry): DetailRow[] {
  const isTC = isTimeCharter(cargo)
  if (!hasDeal(cargo))
    return [
      { leftText: translate('CH_volume'), rightText: getVolume(cargo) },
      ...(isTC ? [{ leftText: translate('CH_duration'), rightText: getDuration(cargo) }] : []),
    ]
  return [
    { leftText: translate('CH_co_shipowner'), rightText: cargo.shipownerName || EMPTY_PLACEHOLDER },
    { leftText: translate('CH_tools_vessel_name'), rightText: cargo.vesselName || EMPTY_PLACEHOLDER },
    ...(isTC
      ? [{ leftText: translate('CH_dailyHire'), rightText: getDailyHire(cargo) }]
      : [
          { leftText: translate('CH_freight'), rightText: getFreight(cargo) },
          { leftText: translate('CH_tool_tce_label_demurrage'), rightText: getDemurrage(cargo) },
        ]),
  ]
}

/** One of the charterer's own enquiries, and the deal that has come of it. */
export const MyCargoListItem = observer(function MyCargoListItem({ item }: { item: CargoEnquiry }) {
  const { cargoStatus = STATUS_OPEN, chatUnread } = item
  const dated = DATED[cargoStatus]
  return (
    <DealCard
      deal={item}
      status={cargoStatus}
      turn={turnOfCargo(item)}
      cargoName={item.cargoName}
      dated={dated ? translate(dated) : closingDate(cargoStatus)}
      rows={rowsOf(item)}
      other={
        (cargoStatus === STATUS_ACCEPTED || cargoStatus === STATUS_ON_SUB) && {
          title: translate('CH_footer_chat'),
          unread: chatUnread,
          onPress: () => chatAboutOffer(item),
        }
      }
    />
  )
})
