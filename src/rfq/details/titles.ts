import { isEmpty } from '@/common/emptiness'
import { translate } from '@/i18n/translate'
import { amountIn } from './amounts'
import { isCalled } from './groups'
import type { DetailEntry, DetailItem } from './readDetails'

/** What a page calls the parts of a line, as a fuel or a rank; keys of texts, by the names under which they travel. */
const TITLES: Record<string, readonly string[] | undefined> = {
  grade: ['BU_quoting_details_grad'],
  minQty: ['BU_minimum_quantity', 'rfq_bunkering_fueldetails_mini'],
  maxQty: ['BU_maximum_quantity', 'rfq_bunker_form_text_max'],
  rank: ['lang_Rank'],
  vacancy: ['createrfq_common_no_persion'],
  contractMths: ['createrfq_common_length_of_contract2', 'Contract_Length_Month'],
  cargoType: ['lang_Cargo_Type'],
  productName: ['lang_Product_Name'],
  quantity: ['lang_quantity'],
  unit: ['createrfq_common_unit'],
  uom: ['lang_UOM'],
  terminal: ['lang_text_terminal'],
  remarks: ['lang_remarks'],
}

const DAYS = [
  ...['lang_ETA', 'lang_ETD', 'lang_Delivery_Laycan'],
  ...['tc_offer_vesinfo_laycanstart', 'createrfq_common_end_text'],
]

/** Whether there is a day under this title, and not a time. */
export const isOfDay = (title: unknown) => isCalled(title, ...DAYS.map(translate))

/** What a line says under this name. */
export const partOf = (items: readonly DetailItem[], name: string) =>
  items.find(({ title }) => isCalled(title, ...(TITLES[name] ?? []).map(translate)))?.content

const OF_QUANTITY = /quantity|qty|数量/i

/** How much of something is wanted, and in which unit: the greatest amount that is told. Nothing where none can be read. */
export function wantedIn({ items }: DetailEntry) {
  const known = ['maxQty', 'quantity', 'minQty'].map((name) => partOf(items, name))
  // The least would be a wrong guess for a greatest amount that cannot be read, as "as agreed".
  const first = known.find((content) => !isEmpty(content))
  if (first !== undefined && !amountIn(String(first))) return undefined
  const others = items.filter(({ title }) => OF_QUANTITY.test(title ?? '')).map(({ content }) => content)
  const amounts = [...known, ...others].flatMap((content) => amountIn(String(content ?? '')) ?? [])
  const [greatest] = amounts.sort((one, other) => other.most - one.most)
  return greatest?.most ? greatest : undefined
}

/** How much of something is wanted at most. */
export const quantityOf = (entry: DetailEntry) => wantedIn(entry)?.most
