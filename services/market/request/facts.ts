import type { FieldConfig, WheelField } from '@/components/forms/FieldConfig'
import { RFQHeader } from '@/core/settings/codes'
import type { Say } from '../texts'
import { lineOf } from './lines'
import type { Request } from './terms'

/** One titled value. */
export interface Item {
  title: string
  content: unknown
  format?: 'text' | 'date'
  pattern?: string
}

/** What a field of the form says on the page of the request. */
interface Fact {
  /** Under which heading. */
  group: string
  field: FieldConfig
  item: Item
}

/** The groups of the page, by the titles of the form's cards. All other cards are about the enquiry itself. */
const GROUPS: Record<string, string | undefined> = {
  CH_cargo_details: RFQHeader.Cargo_Details,
  createrfq_ports: RFQHeader.Cargo_Details,
  lang_vesinfo_vesselinfo: RFQHeader.Vessel_Information,
  lang_vesseldetails: RFQHeader.Vessel_Information,
  createrfq_common_delivery_info: RFQHeader.Delivery_Address,
  lang_Contact_Information: RFQHeader.Delivery_Address,
}

/** They have places of their own on the page. The card of a vessel says its type, too. */
const ELSEWHERE = ['remarks', 'paymentMethodLabel', 'vesselName', 'ovDate']

export const isNothing = (value: unknown) => value === undefined || value === null || value === ''

/** Numbers travel without separators. */
export const written = (value: unknown) => (Number(value) ? Number(value).toLocaleString('en') : value)

/** Requests carry a code or a name of what was chosen. */
function choiceOf({ data = [], daLabKey = 'label' }: WheelField, value: unknown, say: Say) {
  const chosen: Record<string, unknown> = {
    ...data.find((row) => Object.values(row).some((own) => String(own) === String(value))),
  }
  return say(String(chosen.labelKey ?? chosen[daLabKey] ?? value))
}

function contentOf(field: FieldConfig, request: Request, say: Say): unknown {
  const value = request[String(field.destKey)]
  if (isNothing(value)) return undefined
  switch (field.component) {
    case 'TextInputItem': {
      const text = field.valueCheck ? written(value) : value
      const { extra } = field
      const isUnit = extra && 'component' in extra && extra.component === 'PickerItem'
      return isUnit ? [text, contentOf(extra, request, say)].filter(Boolean).join(' ') : text
    }
    case 'ContactNumView':
      return [request.countryCode, value].filter(Boolean).join(' ')
    case 'PickerItem':
      return choiceOf(field, value, say)
    case 'SelectorItem':
      return field.searches === 'port' ? say(String(value)) : value
    case 'DatePickerItem':
    case 'RemarkInput':
      return value
    // Ticks are for the form, and lists have groups of their own.
    default:
      return undefined
  }
}

function factOf(field: FieldConfig, group: string, request: Request, say: Say): Fact[] {
  const key = String(field.destKey)
  const isElsewhere = ELSEWHERE.includes(key) || (key === 'vesselType' && Boolean(request.vesselName))
  const content = isElsewhere ? undefined : contentOf(field, request, say)
  if (isNothing(content)) return []
  const title = say(field.label || field.holder || '').replaceAll('*', '')
  if (field.component !== 'DatePickerItem') return [{ group, field, item: { title: title.trim(), content } }]
  const pattern = field.withTime ? 'DD MMM YYYY HH:mm' : 'DD MMM YYYY'
  // A delivery is asked for at a place, and when.
  const when = group === RFQHeader.Delivery_Address ? RFQHeader.Enquiry_Details : group
  return [{ group: when, field, item: { title, content, format: 'date', pattern } }]
}

/** What a request says, field by field, in the order of its form. */
export function factsOf(
  request: Request,
  say: Say,
  fields = lineOf(request.category).form?.(request.subCategory) ?? [],
): Fact[] {
  let group: string = RFQHeader.Enquiry_Details
  return fields.flatMap((field) => {
    if (field.component === 'SectionItem') group = GROUPS[field.label ?? ''] ?? RFQHeader.Enquiry_Details
    const { extra } = field
    const beside = extra && 'component' in extra && extra.component !== 'PickerItem' ? [extra] : []
    return [field, ...beside].flatMap((each) => factOf(each, group, request, say))
  })
}

/** As many as the card of an order has room for. */
const ON_A_CARD = 7

/** What the card of an order says of the request. */
export const cardFactsOf = (request: Request, say: Say) =>
  factsOf(request, say)
    // The vessel has a card of its own.
    .filter(({ group, field }) => group !== RFQHeader.Delivery_Address && !field.ofVessel)
    .slice(0, ON_A_CARD)
    .map(({ item }) => item)
