import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import type { ServiceOrder } from '../orders/records'
import { placeKinds } from './choices'

const placeText = (place?: string, kind?: string) =>
  [place, kind && placeKinds.nameOf(kind)].filter(Boolean).join(' · ')

/** Both ends of a flight. */
export const flightRows = ({ details: { orderInfo } }: ServiceOrder): DetailRow[] => {
  const { departFrom, departFromType, destinationTo, destinationToType } = orderInfo.heliService ?? {}
  return [
    { leftText: translate('MS_depart_from'), rightText: placeText(departFrom, departFromType) },
    { leftText: translate('MS_destination_to'), rightText: placeText(destinationTo, destinationToType) },
  ]
}

/** Where a vessel lies that is not alongside. */
export const positionRows = ({ details: { orderInfo } }: ServiceOrder): DetailRow[] => [
  { leftText: translate('MS_lat'), rightText: orderInfo.debunkering?.latitude },
  { leftText: translate('MS_long'), rightText: orderInfo.debunkering?.longitude },
]
