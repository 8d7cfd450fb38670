import { DISPLAY_DATE_V4, DISPLAY_TIME_V1 } from '@/common/dates'
import { isEmpty, isPlainRecord } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import type { Said } from '@/common/said'
import type { FieldComponent } from '@/components/forms/FieldConfig'
import { readAs } from '@/core/api/calls'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { AttachedFile, GroupReply } from '@/core/api/rfq'
import { QuotationHeader } from '@/core/settings/codes'
import { phrase } from '@/i18n/phrase'
import { fileOf, whichFiles } from '@/kit/files/files'
import { money } from '@/kit/prices/money'
import type { DetailChild } from '@/kit/record/ItemInfoRow'
import { isOfDay } from './titles'
import type { DetailVessel } from './VesselInfoCard'

// Servers describe a request or a quotation in groups. Within `children` lie texts, records, lists of them or nothing at
// all, and some fields stand there or on the group itself. Here all of that gets one shape.

/** A titled value, a bare text, or while a quotation is written, the field that asks for it. */
export interface DetailItem extends DetailChild {
  edit?: boolean
  component?: FieldComponent
  componentProps?: object
  /** The field beside it: the unit of a discount, a kind of tax. */
  extra?: DetailItem
}

/** What belongs together: a product, a fuel, a rank. In a quotation, with what is offered for it. */
export interface DetailEntry {
  name?: string
  items: DetailItem[]
  offer?: DetailItem
}

/** One kind of what a crew costs. */
export interface CostLine {
  title?: string
  name?: string
  monthlyCost?: number
  yearlyCost?: number
}

/** One thing that a port call costs, in both currencies. */
export interface Expense {
  title: string
  pdaUsd: string
  pdaLocal: string
  /** What else the server has of it goes back with it. */
  asCame?: Record<string, unknown>
}

/** What some groups say besides. */
interface Facts {
  vesselInfo?: DetailVessel
  cargoId?: string
  purchasingCategory?: string
  isViewAttachment?: boolean
  loading?: boolean
  discharging?: boolean
  ownersMatter?: boolean
  /** Of premiums. */
  total?: number | string
  rank?: string
  number?: number | string
  contractMonth?: number | string
  totalMonthlyCost?: number
  totalYearlyCost?: number
  rate?: number | string
  currency?: string
  usdTotal?: number | string
  localTotal?: number | string
  deliveryMethodCode?: string
  deliveryMethodText?: string
  hasDangerousProduct?: boolean
  additionalBills?: { label: string; value: number }[]
  packages?: object[]
}

const FACTS: readonly string[] = [
  ...['vesselInfo', 'cargoId', 'purchasingCategory', 'isViewAttachment'],
  ...['loading', 'discharging', 'ownersMatter', 'total', 'rank', 'number', 'contractMonth'],
  ...['totalMonthlyCost', 'totalYearlyCost', 'rate', 'currency', 'usdTotal', 'localTotal'],
  ...['deliveryMethodCode', 'deliveryMethodText', 'hasDangerousProduct', 'packages'],
]

export interface DetailGroup extends Facts {
  /** One of `RFQHeader` or `QuotationHeader`, where the application knows it. */
  group: string
  /** What the server calls it. */
  title: string
  groupFixed?: boolean
  hideGroupHeader?: boolean
  must?: boolean
  items: DetailItem[]
  entries: DetailEntry[]
  files: AttachedFile[]
  costs: CostLine[]
  /** By the name of their kind. */
  expenses?: Record<string, Expense[]>
  /** What has to be known of a delivery by the platform, or by the seller. */
  deliveryHrbInfoArr?: DetailItem[]
  deliverySelfInfoArr?: DetailItem[]
  deliveryPackageList?: DetailItem[][]
  dangerousAttachmentArr?: AttachedFile[]
}

type Told = Record<string, unknown>
/** A group with those that stand within it, and what the lists of expenses are called. */
type Reading = DetailGroup & { within: DetailGroup[]; expenseLists: readonly unknown[] }

export const blankGroup = (group: string): DetailGroup => ({
  group,
  title: group,
  items: [],
  entries: [],
  files: [],
  costs: [],
})

const HEADER = ['group', 'title', 'groupFixed', 'hideGroupHeader', 'must']

/** There is nothing under its heading. */
export const isBlank = (group: DetailGroup) =>
  Object.entries(group).every(([name, value]) => HEADER.includes(name) || isEmpty(value))

const listIn = (value: unknown) => [value].flat().filter((part) => !isEmpty(part))
const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''
const isMoment = (value: unknown) => isText(value) && /^\d{4}-\d\d-\d\d[T ]\d\d:\d\d/.test(value)

/** A field has to say where the form keeps what is typed. */
const asks = (edit: unknown, props: unknown) => edit === true && isPlainRecord(props) && isText(props.destKey)

function itemOf(part: unknown): DetailItem {
  if (!isPlainRecord(part)) return itemOf({ content: part, oneColumn: true })
  const { title, must, edit, component, componentProps, extra, oneColumn } = part
  const { content = part.pdaUsd === undefined ? undefined : money(String(part.pdaUsd)) } = part
  const item = { title, content, must, oneColumn, format: part.format, pattern: part.pattern }
  if (asks(edit, part.extraComponentProps))
    Object.assign(item, {
      extra: itemOf({
        title,
        must,
        edit,
        content: extra,
        component: part.extraComponent,
        componentProps: part.extraComponentProps,
      }),
    })
  else if (isText(extra)) item.title = phrase(String(title ?? ''), extra)
  if (asks(edit, componentProps)) return { ...item, edit, component, componentProps } as DetailItem
  if (Array.isArray(content)) item.content = content.join(', ')
  if (!item.format && isMoment(content))
    Object.assign(item, { format: 'date', pattern: isOfDay(title) ? DISPLAY_DATE_V4 : DISPLAY_TIME_V1 })
  return item as DetailItem
}

const itemsIn = (value: unknown) => listIn(value).map(itemOf)

function expenseOf(asCame: Told): Expense {
  const { expenseItem, name = expenseItem, title = name, pdaUsd, pdaLocal } = asCame
  return {
    title: String(title ?? ''),
    pdaUsd: String(pdaUsd ?? ''),
    pdaLocal: String(pdaLocal ?? ''),
    asCame,
  }
}

/** A cost besides the products. Forms name its parts otherwise than the rows of a quotation. */
const billOf = ({ title, label = title, content, value = content }: Told) => ({
  label: String(label ?? ''),
  value: MyParseFloat(String(value ?? '')),
})

const isExpense = (part: unknown) => isPlainRecord(part) && ('pdaUsd' in part || 'pdaLocal' in part)
/** Expenses that were only prepared have no amounts yet. */
const isExpenseList = ({ expenseLists }: Reading, name: string, parts: unknown[]) =>
  expenseLists.includes(name) || (name !== 'children' && parts.some(isExpense))
/** A product may have a picture. */
const isFile = (part: Told) =>
  !('title' in part) && !('content' in part) && !part.edit && Boolean(fileOf(part).path)
/** Without any costs yet, it has its name alone. */
const isCost = (part: Told) =>
  'monthlyCost' in part ||
  'yearlyCost' in part ||
  (isText(part.name) && isText(part.title) && !part.edit && part.content === undefined)

function comparedOf({ productName, name = productName, RFQInfo, quotationInfo }: Told): DetailEntry {
  const [offer] = listIn(quotationInfo)
  return { name: name as string, items: itemsIn(RFQInfo), offer: offer ? itemOf(offer) : undefined }
}

/** A product with what is said of it; or files under a title. */
function takeList(group: Reading, { name, title = name, content }: Told) {
  const parts = listIn(content)
  if (!parts.length) {
    // Without a name it is a title with nothing below.
    if (isText(name)) group.entries.push({ name, items: [] })
  } else if (parts.every((part) => isPlainRecord(part) && isFile(part)))
    group.files.push(...(parts as unknown as AttachedFile[]))
  else if (parts.every(isPlainRecord)) group.entries.push({ name: title as string, items: parts.map(itemOf) })
  else group.items.push(itemOf({ title, content }))
}

function takePart(group: Reading, part: unknown) {
  if (isEmpty(part)) return
  if (Array.isArray(part)) group.entries.push({ items: itemsIn(part) })
  else if (!isPlainRecord(part)) group.items.push(itemOf(part))
  else if (isText(part.group)) group.within.push(...readGroup(part, group.expenseLists))
  else if ('RFQInfo' in part || 'quotationInfo' in part) group.entries.push(comparedOf(part))
  else if (isCost(part)) group.costs.push(part)
  else if (isFile(part)) group.files.push(part as unknown as AttachedFile)
  else if (Array.isArray(part.content) && !part.edit) takeList(group, part)
  // The total of a port call.
  else if (isPlainRecord(part.content) && !part.edit) takeFields(group, part.content)
  else if ('title' in part || 'content' in part || part.edit) group.items.push(itemOf(part))
  else if (isText(part.name)) group.entries.push({ name: part.name, items: [] })
  else takeFields(group, part)
}

const KNOWN_LISTS: Record<string, ((value: unknown) => unknown) | undefined> = {
  additionalBills: (bills) => listIn(bills).filter(isPlainRecord).map(billOf),
  deliveryHrbInfoArr: itemsIn,
  deliverySelfInfoArr: itemsIn,
  deliveryPackageList: (packages) => listIn(packages).map(itemsIn),
  dangerousAttachmentArr: listIn,
}

function takeFields(group: Reading, fields: Told, isGroup = false) {
  for (const [name, value] of Object.entries(fields)) {
    const readList = KNOWN_LISTS[name]
    if (isEmpty(value) || HEADER.includes(name)) continue
    if (readList) Object.assign(group, { [name]: readList(value) })
    else if (FACTS.includes(name)) Object.assign(group, { [name]: value })
    else if (Array.isArray(value) && isExpenseList(group, name, value))
      group.expenses = { ...group.expenses, [name]: value.filter(isPlainRecord).map(expenseOf) }
    else if (Array.isArray(value)) {
      // Bare texts beside `children` say something of the group, and are not what it holds.
      const isContent = !isGroup || name === 'children'
      for (const part of value) if (isContent || typeof part === 'object') takePart(group, part)
    } else if (isPlainRecord(value) || name === 'children') takePart(group, value)
  }
}

/** These are known by what they say, whatever their group is called, and whatever else it says. */
const APART = {
  [QuotationHeader.Summary]: {
    marks: ['costs'],
    more: ['totalMonthlyCost', 'totalYearlyCost'],
  },
  [QuotationHeader.Delivery_Method]: {
    marks: ['deliveryMethodCode', 'deliveryMethodText', 'deliveryHrbInfoArr', 'deliverySelfInfoArr'],
    more: ['deliveryPackageList', 'hasDangerousProduct', 'dangerousAttachmentArr', 'packages'],
  },
}

function partsOf(whole: DetailGroup): DetailGroup[] {
  const fields = Object.entries(whole)
  for (const [name, { marks, more }] of Object.entries(APART)) {
    if (whole.group === name || !fields.some(([key, value]) => marks.includes(key) && !isEmpty(value)))
      continue
    const isOwn = ([key]: [string, unknown]) => marks.includes(key) || more.includes(key)
    const blank = blankGroup(name)
    const rest = { ...blank, ...Object.fromEntries(fields.filter((field) => !isOwn(field))) } as DetailGroup
    if (isBlank(rest)) return [{ ...whole, group: name }]
    return [...partsOf(rest), { ...blank, ...Object.fromEntries(fields.filter(isOwn)) }]
  }
  return [whole]
}

function readGroup(reply: Told, expenseLists: readonly unknown[]): DetailGroup[] {
  const { groupFixed, hideGroupHeader, must } = reply as Partial<DetailGroup>
  const name = String(reply.group ?? '')
    .trim()
    .replace(/\W/g, '_')
  const blank = { ...blankGroup(name), groupFixed, hideGroupHeader, must }
  const reading: Reading = { ...blank, within: [], expenseLists }
  takeFields(reading, reply, true)
  const { within, expenseLists: _, ...group } = reading
  return [...(isBlank(group) && within.length ? [] : partsOf(group)), ...within]
}

/** `expense` names the lists of expenses in the form of a port agency. */
export const readDetails = (details: unknown, { expense }: { expense?: unknown } = {}) =>
  listIn(details)
    .filter(isPlainRecord)
    .flatMap((group) => readGroup(group, listIn(expense)))

type WithDetails<Reply> = Omit<Reply, 'details'> & { details: DetailGroup[] }

const withDetails = <Reply extends { details?: GroupReply[]; paramsObj?: Record<string, unknown> }>(
  reply: Reply,
): WithDetails<Reply> => ({ ...reply, details: readDetails(reply.details, reply.paramsObj) })

/** A request, and a quotation, as all pages read them. */
export const getRFQ = (rfqId: string) => readAs(REVIZERodirad.getRFQ(rfqId), withDetails)
export const getQuotation = (...asked: Parameters<typeof REVIZERodirad.getQuotation>) =>
  readAs(REVIZERodirad.getQuotation(...asked), withDetails)

/** How it is drawn and asked for, and pictures that say nothing more. */
const FORMAL = ['edit', 'component', 'componentProps', 'groupFixed', 'hideGroupHeader', 'flag', 'asCame']

/** What somebody reads in these groups, for comparing it with what they say later. */
export function shownIn(part: unknown): Said {
  if (Array.isArray(part)) return part.map(shownIn)
  if (!isPlainRecord(part)) return part as Said
  if (fileOf(part).path) return whichFiles([part])
  return Object.entries(part)
    .filter(([name, value]) => !FORMAL.includes(name) && !isEmpty(value))
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([name, value]) => [name, shownIn(value)])
}
