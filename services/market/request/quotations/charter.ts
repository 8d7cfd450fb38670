import { type Business, groupOf } from './says'

const TERMS = [
  ['priceIndicationFreeText', 'lang_label_priceind'],
  ['demurrage', 'lang_demurrage_usd'],
  ['laytime', 'CH_tc_offer_details_laytime'],
  ['vesselName', 'lang_Vessel_Name'],
  ['vesselType', 'lang_Vessel_Type'],
  ['dwt', 'lang_quoting_vesselinfo_dwt'],
] as const

const DAYS = [
  ['laycan', 'tc_offer_vesinfo_laycanstart'],
  ['laycanEnd', 'createrfq_common_end_text'],
] as const

/** Numbers travel without separators. */
const written = (value: unknown) => (Number(value) ? Number(value).toLocaleString('en') : value)

/** The vessel that an owner offers, when, and on what terms. It has no price that adds up. */
export const charter: Business = {
  groups(_, terms, tell) {
    const items = TERMS.filter(([field]) => terms[field]).map(([field, title]) =>
      tell(title, written(terms[field]), { destKey: field }),
    )
    const days = DAYS.map(([field, title]) => ({
      ...tell(title, terms[field], { destKey: field }),
      ...{ format: 'date', pattern: 'DD MMM YYYY' },
    }))
    return [groupOf('Quotation_Details', [...items, ...days])]
  },
  parameters: () => ({}),
}
