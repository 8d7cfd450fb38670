import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import type { CallInfo } from '../orders/records'
import { placeKinds } from './choices'

/** An order, or a form that says the same. */
interface Called {
  details: { orderInfo: CallInfo }
}

const placeText = (place?: string, kind?: string) =>
  [place, kind && placeKinds.nameOf(kind)].filter(Boolean).join(' · ')

/** Both ends of a flight. */
export const flightRows = ({ details: { orderInfo } }: Called): DetailRow[] => {
  const { departFrom, departFromType, destinationTo, destinationToType } = orderInfo.heliService ?? {}
  return [
    { leftText: translate('MS_depart_from'), rightText: placeText(departFrom, departFromType) },
    { leftText: translate('MS_destination_to'), rightText: placeText(destinationTo, destinationToType) },
  ]
}

/** Where a vessel lies that is not alongside. */
export const positionRows = ({ details: { orderInfo } }: Called): DetailRow[] => [
  { leftText: translate('MS_lat'), rightText: orderInfo.debunkering?.latitude },
  { leftText: translate('MS_long'), rightText: orderInfo.debunkering?.longitude },
]
