/*
 * Turns the filter codes of a wish into one line of text, leaving out the parts that have no name.
 */
import { translate } from '@/i18n/translate'
import { nameIn } from '../market/filterNames'
import { ages, capacities, shipBuilders, vesselTypes } from '../market/filters'
import type { SentEnquiry } from '../records'

/** What a buyer looks for, by the codes of the filters. */
export type Wish = Pick<SentEnquiry, 'vesselType' | 'dwt' | 'age' | 'builtCountry'>

/** "Tanker · 10,000 - 30,000 DWT". */
export function wishText({ vesselType, dwt, age, builtCountry }: Wish) {
  // Looked up ahead of the list so that the unit is added only to a name that was found.
  const capacity = nameIn(capacities, dwt)
  return [
    nameIn(vesselTypes, vesselType),
    capacity && `${capacity} ${translate('SP_DWT')}`,
    nameIn(ages, age),
    nameIn(shipBuilders, builtCountry),
  ]
    .filter(Boolean)
    .join(' · ')
}
