import { isMyself } from '@/account'
import { ITEM_TYPE } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

/** One of all that a company may offer. Which fields it has hangs on its kind. */
export interface MixedItem {
  id: string
  /** Its kind, one of `ITEM_TYPE`. */
  category?: number | string
  name?: string
  url?: string
  price?: number | string
  uom?: string
  companyId?: string
  companyName?: string
  categoryName?: string
  categoryCode?: string
  /** 0 where it cannot be ordered. */
  addToCart?: number | string | boolean

  location?: string
  rating?: number

  // Of a supplier.
  logoUrl?: string
  service?: string
  countryName?: string

  // Of a training course.
  minimumAttendee?: number
  duration?: string
  commencementDate?: string

  // Of a vessel for sale.
  vesselImages?: { imagePath?: string }[]
  vesselBaseType?: string
  dwt?: number | string
  builtYear?: number | string
  cpCountry?: string
  platformMinPrice?: number | string
  platformMaxPrice?: number | string
  /** 0 while she is on sale. */
  sellStatus?: number | string
}

const KINDS: Record<string, number | undefined> = {
  PA: ITEM_TYPE.service,
  BU: ITEM_TYPE.service,
  CW: ITEM_TYPE.course,
  IN: ITEM_TYPE.insurance,
}

/** What companies of a line of business offer. */
export const getTypeByCategoryCode = (code?: string | number) => KINDS[String(code)] ?? ITEM_TYPE.product

/** By how a code begins. */
const INSURANCES: Record<string, string | undefined> = {
  INMAR: 'minisite_insurance_marine',
  INTRA: 'minisite_insurance_transactional',
  INEMB: 'minisite_insurance_employees',
}

export const getInsuranceType = (code = '') =>
  translate(INSURANCES[code.slice(0, 5)] ?? 'minisite_insurance_corporation')

/** Whether there is a button that puts it into the cart. Nobody buys from the own company. */
export function isForCart({ category, addToCart, companyId }: MixedItem) {
  if (isMyself(companyId)) return false
  const isInsurance = Number(category) === ITEM_TYPE.insurance
  return isInsurance ? Boolean(Number(addToCart ?? 0)) : Number(addToCart ?? 1) !== 0
}

type Fact = [label: string, value?: string | number]

const FACTS: Record<number, ((item: MixedItem) => Fact[]) | undefined> = {
  [ITEM_TYPE.product]: ({ categoryName, location }) => [
    ['CW_category', categoryName],
    ['lang_Location', location],
  ],
  [ITEM_TYPE.productFS]: ({ categoryName }) => [
    ['Sub_Category', categoryName && getInsuranceType(categoryName)],
  ],
  [ITEM_TYPE.supplier]: ({ service, countryName, categoryName }) => [
    ['Main_Service', service],
    ['lang_Location', countryName],
    ['CW_category', categoryName],
  ],
  [ITEM_TYPE.insurance]: ({ companyName, categoryName, categoryCode }) => [
    ['Insurer', companyName],
    ['Sub_Category', categoryName],
    ['Insurance_Type', categoryCode && getInsuranceType(categoryCode)],
  ],
  [ITEM_TYPE.course]: ({ minimumAttendee, duration, commencementDate }) => [
    ['minimum_attendee', minimumAttendee],
    ['Duration', duration],
    ['lang_commencement_date', commencementDate],
  ],
}

/** What buyers want to know of it before they open its page. */
export const itemFacts = (item: MixedItem) =>
  (FACTS[Number(item.category)]?.(item) ?? []).flatMap(([label, value]) =>
    value ? labelled(translate(label), value) : [],
  )
