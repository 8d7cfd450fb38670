import type { AttachedFile, DetailGroup } from '@/core/api/rfq'
import { RFQHeader } from '@/core/api/rfqCodes'
import { vessels } from '../../records/vessels'
import type { Say } from '../texts'
import type { Request } from './steps'

/** One titled value. */
export interface Item {
  title: string
  content: unknown
  format?: 'text' | 'date'
  pattern?: string
}

type Field = [field: string, title: string, isDate?: boolean]

export const WANTED: Field[] = [
  ['serviceTypeName', 'lang_service_type'],
  ['serviceName', 'lang_service_name'],
  ['wageScale', 'rfq_crewing_enquirydetails_wagescalestandard'],
  ['vesselType', 'lang_Vessel_Type'],
  ['nationality', 'lang_Nationality'],
  ['lastPortName', 'paseller_quoting_portcall_last'],
  ['cargoName', 'CH_cargo_name'],
  ['cargoType', 'lang_Cargo_Type'],
  ['quantity', 'lang_quantity'],
  ['quantitySuffix', 'createrfq_common_unit'],
  ['loadingPort', 'CH_financing_application_loadingp'],
  ['dischargingPort', 'CH_dischargingport'],
  ['laycan', 'lang_Laycan', true],
  ['eta', 'lang_ETA', true],
  ['etd', 'lang_ETD', true],
]

const PLACE: Field[] = [
  ['optPortName', 'lang_Delivery_Port'],
  ['terminalBerth', 'Terminal_Berth'],
  ['address', 'SS_Delivery_Address'],
  ['contactPerson', 'lang_contact_person'],
  ['contactNo', 'lang_Contact_Number'],
]

export const FUEL: Field[] = [
  ['grade', 'BU_quoting_details_grad'],
  ['minQty', 'BU_minimum_quantity'],
  ['maxQty', 'BU_maximum_quantity'],
]

const RANK: Field[] = [
  ['rank', 'lang_Rank'],
  ['vacancy', 'createrfq_common_no_persion'],
  ['contractMths', 'createrfq_common_length_of_contract2'],
]

const CARGO: Field[] = [
  ['cargoType', 'lang_Cargo_Type'],
  ['quantity', 'lang_quantity'],
  ['unit', 'createrfq_common_unit'],
  ['terminal', 'lang_text_terminal'],
  ['remarks', 'lang_remarks'],
]

export const PRODUCT: Field[] = [
  ['quantity', 'lang_quantity'],
  ['uom', 'lang_UOM'],
  ['remarks', 'lang_remarks'],
]

/** What a record says of these fields. */
export const itemsOf = (record: object, fields: Field[], say: Say): Item[] =>
  fields.flatMap(([field, title, isDate]) => {
    const content = (record as Record<string, unknown>)[field]
    if (content === undefined || content === null || content === '') return []
    const pattern = String(content).includes(':') ? 'DD MMM YYYY HH:mm' : 'DD MMM YYYY'
    return [{ title: say(title), content, ...(isDate && { format: 'date', pattern }) }]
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

function vesselOf({ vesselName, vesselType, imo, mmsi }: Request) {
  if (!vesselName) return undefined
  const known = vessels.find(({ name_of_ship }) => name_of_ship === vesselName)
  return { name: vesselName, type: vesselType ?? known?.ship_type, IMO: imo, MMSI: mmsi, flag: '' }
}

/** The group of what is wanted in so many lines, which each business calls otherwise. */
function linesOf(request: Request, say: Say): DetailGroup[] {
  const { category, productList = [] } = request as Request & { productList?: { productName?: string }[] }
  const rows = (fields: Field[]) => productList.map((line) => itemsOf(line, fields, say))
  const group = (name: string, children: unknown[], more: object = {}) =>
    [{ group: name, children, ...more }] as DetailGroup[]
  if (category === 'BU') return group(RFQHeader.Fuel_Details, rows(FUEL))
  if (category === 'PA')
    return group(RFQHeader.Purpose_of_Call, rows(CARGO), {
      loading: request.cargoOperation === 'Loading',
      discharging: request.cargoOperation === 'Discharging',
      ownersMatter: Boolean(request.ownerMatter),
    })
  if (category !== 'SS') return []
  const products = productList.map((line) => ({
    name: line.productName,
    content: itemsOf(line, PRODUCT, say),
  }))
  return group(RFQHeader.Product_Information, products, {
    purchasingCategory: request.purchasingCategory ?? request.subCategory,
    isViewAttachment: Boolean(request.attachment?.length),
  })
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

/** A request as its page shows it, group by group; what was left empty is left out. */
export function describeRequest(request: Request, say: Say): DetailGroup[] {
  const vesselInfo = vesselOf(request)
  // The vessel's card says its type.
  const info = itemsOf(vesselInfo ? { ...request, vesselType: undefined } : request, WANTED, say)
  const crew = (request.productList as object[] | undefined) ?? []
  const crewList = crew.map((line) => itemsOf(line, RANK, say))
  const wanted = request.category === 'CW' ? { info, crewList } : info
  const delivery = { onshore: 'lang_DeliveryToShoreAddress', onBoard: 'lang_DeliveryToOnBoardTheShip' }
  const deliveryKey = delivery[request.deliveryOption as keyof typeof delivery]
  const texts = (group: string, text: unknown) => ({ group, children: text ? [text] : [] })
  const groups = [
    { group: RFQHeader.Enquiry_Details, children: wanted, vesselInfo },
    ...linesOf(request, say),
    { group: RFQHeader.Delivery_Address, children: itemsOf(request, PLACE, say) },
    texts(RFQHeader.Delivery_Requirement, deliveryKey && say(deliveryKey)),
    texts(RFQHeader.Remarks, request.remarks),
    texts(RFQHeader.Payment_Method, paymentOf(request, say)),
    { group: RFQHeader.Attachments, children: filesOf(request.attachment) },
  ] as DetailGroup[]
  return groups.filter(
    ({ children, vesselInfo: vessel }) => vessel || !Array.isArray(children) || children.length,
  )
}
