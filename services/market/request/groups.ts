import type { AttachedFile, GroupReply } from '@/core/api/rfq'
import { RFQHeader } from '@/core/settings/codes'
import { vessels } from '../../records/vessels'
import type { Say } from '../texts'
import { factsOf, type Item, isNothing } from './facts'
import { lineOf } from './lines'
import type { Request } from './terms'

export type Field = [field: string, title: string]

/** What a record says of these fields. */
export const itemsOf = (record: object, fields: Field[], say: Say): Item[] =>
  fields.flatMap(([field, title]) => {
    const content = (record as Record<string, unknown>)[field]
    return isNothing(content) ? [] : [{ title: say(title), content }]
  })

export interface StoredFile {
  url?: string
  path?: string
  name?: string
  fileName?: string
  type?: string
}

/** Forms name a stored file otherwise than details do. */
export const filesOf = (files: object[] = []): AttachedFile[] =>
  (files as StoredFile[]).map(({ url, path, name, fileName, type = '' }) => ({
    name: fileName ?? name ?? '',
    type,
    path: url ?? path ?? '',
  }))

export function vesselOf({ category, vesselName, vesselType, imo, mmsi }: Request) {
  if (!vesselName) return lineOf(category).vesselMayFollow ? { name: '' } : undefined
  const known = vessels.find(({ name_of_ship }) => name_of_ship === vesselName)
  return { name: vesselName, type: vesselType ?? known?.ship_type, IMO: imo, MMSI: mmsi, flag: '' }
}

const TERMS: Record<string, string | undefined> = {
  cash: 'lang_Pay_from_HRB_cash_account',
  credit: 'lang_Pay_from_HRB_credit_account',
  lc: 'lang_Pay_from_LC',
  dts: 'lang_Pay_directly_to_supplier',
  cl: 'lang_Pay_Apply_credit_line_from_supplier',
}

/** Each side reads the term in its own language; a buyer's own words stay as they are. */
export function paymentOf({ paymentMethod, paymentMethodLabel, creditLineDays }: Request, say: Say) {
  const term = TERMS[String(paymentMethod)]
  const label = term ? say(term) : (paymentMethodLabel ?? paymentMethod)
  return paymentMethod === 'cl' && creditLineDays ? `${label} (${creditLineDays} ${say('lang_days')})` : label
}

const DELIVERIES: Record<string, string | undefined> = {
  onshore: 'lang_DeliveryToShoreAddress',
  onBoard: 'lang_DeliveryToOnBoardTheShip',
}

/** By these, enquiries that a business's own form has sent say who asks. */
const BUYER: Field[] = [
  ['companyName', 'lang_CompanyName'],
  ['contactName', 'lang_contact_person'],
  ['contactNo', 'lang_Contact_Number'],
]

/** A request as its page shows it, group by group; what was left empty is left out. */
export function describeRequest(request: Request, say: Say): GroupReply[] {
  const facts = factsOf(request, say)
  const under = (name: string) => facts.filter(({ group }) => group === name).map(({ item }) => item)
  const { Enquiry_Details, Cargo_Details, Vessel_Information, Delivery_Address } = RFQHeader

  const info = under(Enquiry_Details)
  const line = lineOf(request.category)
  const besides = line.inDetails?.(request, say)
  const particulars = under(Vessel_Information)
  // Above its particulars, if there are any.
  const vessel = { vesselInfo: vesselOf(request) }
  const [first, second] = particulars.length ? [undefined, vessel] : [vessel, undefined]
  const buyer = request.contactName ? itemsOf(request, BUYER, say) : []
  const delivery = DELIVERIES[String(request.deliveryOption)]
  const texts = (group: string, text: unknown) => ({ group, children: text ? [text] : [] })
  const groups = [
    {
      group: Enquiry_Details,
      children: besides ? { info, ...besides } : info,
      ...first,
    },
    { group: Cargo_Details, children: under(Cargo_Details) },
    { group: Vessel_Information, children: particulars, ...second },
    ...(line.groups?.(request, say) ?? []),
    { group: Delivery_Address, children: [...under(Delivery_Address), ...buyer] },
    texts(RFQHeader.Delivery_Requirement, delivery && say(delivery)),
    texts(RFQHeader.Remarks, request.remarks),
    texts(RFQHeader.Payment_Method, paymentOf(request, say)),
    { group: RFQHeader.Attachments, children: filesOf(request.attachment) },
  ] as GroupReply[]
  return groups.filter(
    ({ children, vesselInfo }) => vesselInfo || !Array.isArray(children) || children.length,
  )
}
