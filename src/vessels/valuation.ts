import { isPlainRecord } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import type { Valuation, VesselToValue } from './records'

/** What a ship is valued by. */
export interface ValuationRequest {
  name: string
  dwt: number
  subtype: string
  yearBuild: string
  imo: string
  countryOfBuild: string
  ldt?: number
  iceClass: 0 | 1
  geared: 0 | 1
}

export const valuationRequest = ({ other_info, ...vessel }: VesselToValue): ValuationRequest => ({
  name: vessel.name_of_ship,
  dwt: vessel.deadweight,
  subtype: vessel.standard_subtype,
  yearBuild: vessel.year,
  imo: vessel.imo,
  countryOfBuild: vessel.country_of_build,
  ldt: other_info?.ldt,
  iceClass: other_info?.ice_capable === 'Y' ? 1 : 0,
  geared: other_info?.gearless === 'Y' ? 0 : 1,
})

/** Also of a text with separators. */
const amount = (value: unknown) => Number(value) || MyParseFloat(String(value ?? '')) || undefined

/** A list with an entry for each end of the range, or a record of both; either may lie in `data`. */
export function readValuation(reply: unknown): Valuation {
  const given = isPlainRecord(reply) && 'data' in reply ? reply.data : reply
  if (!Array.isArray(given)) {
    const {
      lowestValue,
      highestValue,
      minValue = lowestValue,
      maxValue = highestValue,
    } = isPlainRecord(given) ? given : {}
    return { minValue: amount(minValue), maxValue: amount(maxValue) }
  }
  const entry = (name: string) => amount(given.find(({ fieldName }) => fieldName === name)?.value)
  return { minValue: entry('Min Value'), maxValue: entry('Max Value') }
}
