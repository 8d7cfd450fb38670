import { ITEM_TYPE } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { ListedProduct } from '../CatalogueApi'

/** By how the code of their category begins. */
const INSURANCES: Record<string, string | undefined> = {
  INMAR: 'minisite_insurance_marine',
  INTRA: 'minisite_insurance_transactional',
  INEMB: 'minisite_insurance_employees',
}

const insuranceType = (code?: string) =>
  code && translate(INSURANCES[code.slice(0, 5)] ?? 'minisite_insurance_corporation')

/** What buyers want to know of a course or an insurance before they open its page. */
export function productFacts({ category, ...product }: ListedProduct) {
  const facts: Record<number, [label: string, value?: string | number][] | undefined> = {
    [ITEM_TYPE.course]: [
      ['lang_commencement_date', product.commencementDate],
      ['Duration', product.duration],
      ['minimum_attendee', product.minimumAttendee],
    ],
    [ITEM_TYPE.insurance]: [
      ['Insurer', product.companyName],
      ['lang_Type', insuranceType(product.categoryCode)],
    ],
  }
  const known = facts[Number(category)] ?? []
  return known.flatMap(([label, value]) => (value ? labelled(translate(label), value) : []))
}
