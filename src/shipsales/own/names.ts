import { EMPTY_PLACEHOLDER, isEmpty, isPlainRecord } from '@/common/emptiness'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { isChinese } from '@/core/language/language'
import { parseReply } from '@/core/request/parseReply'
import { ownVesselTypes } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { nameOf } from '../market/filterNames'
import { vesselAges } from '../requestForm'
import { STATUSES } from '../status'
import type { OwnEntry } from './records'

type Code = string | number | null | undefined

const SALES = ['SP_sell_status_sale', 'SP_sell_status_sold', 'SP_sell_status_Withdraw']

const nameAt = (keys: readonly (string | undefined)[], code: Code) => {
  const key = keys[Number(code)]
  return isEmpty(code) || !key ? EMPTY_PLACEHOLDER : translate(key)
}

export const typeName = (code: Code) =>
  isEmpty(code) ? EMPTY_PLACEHOLDER : translate(ownVesselTypes[code] ?? 'SP_others')

export const ageName = (code: Code) => nameAt([undefined, ...vesselAges.map(({ label }) => label)], code)
export const saleName = (code: Code) => nameAt(SALES, code)
const statusName = (code: Code) =>
  nameAt(
    STATUSES.map(({ name }) => name),
    code,
  )

/** Which of these a text is, from 1 on; 0 for any other. */
const placeIn =
  (...texts: string[]) =>
  (text: string) =>
    texts.indexOf(text) + 1

export const findDwtIndex = placeIn(
  '< 10,000',
  '10,000-30,000',
  '30,000-60,000',
  '60,000-100,000',
  '> 100,000',
)
export const findAgeIndex = placeIn(
  '< 5 years',
  '5 - 10 years',
  '10 - 15 years',
  '15 - 20 years',
  '> 20 years',
)
export const findDemolitionIndex = placeIn('yes', 'no')

export const countryName = (code?: string) => code && nameOf({ value: code })

export const salutations = [
  { value: 'Mr', label: 'SP_mr' },
  { value: 'Ms', label: 'SP_ms' },
]
/** "Mr Lin", but "Lin 先生". */
export function addressed(name = '', code?: string) {
  const salutation = salutations.find(({ value }) => value === code)
  const title = salutation && translate(salutation.label)
  return (isChinese() ? [name, title] : [title, name]).filter(Boolean).join(' ')
}

export function tonnage(...ends: Code[]) {
  const sizes = ends.filter(MyParseFloat).map((dwt) => formatCurrency(dwt, 0))
  return sizes.length > 0 ? `${sizes.join(' - ')} ${translate('lang_DWT_unit')}` : undefined
}

interface Change {
  label: string
  from?: Code
  to?: Code
}

/** Changes of these carry codes, under English names. All others come as they are read. */
const CODED: Record<string, { title: string; name(code: Code): string } | undefined> = {
  Age: { title: 'lang_Vessel_Age', name: ageName },
  'Selling Status': { title: 'SP_sell_status', name: saleName },
  'Vessel Type': { title: 'lang_Vessel_Type', name: typeName },
  'Transaction Status': { title: 'SP_enquiry_status', name: statusName },
}

const asRead = (value: Code) => String(value ?? '').trim() || EMPTY_PLACEHOLDER

/** What was empty before has no former value. */
function lineOf({ label, from, to }: Change) {
  const { title, name = asRead } = CODED[label] ?? {}
  const former = String(from ?? '').trim() && `${name(from)} → `
  return `${title ? translate(title) : label}: ${former}${name(to)}`
}

const isChange = (value: unknown): value is Change => isPlainRecord(value) && typeof value.label === 'string'

function changesIn(content: string): Change[] | undefined {
  const changes: unknown = parseReply(content)
  return Array.isArray(changes) && changes.every(isChange) ? changes : undefined
}

/** A line for each change. What is no list of changes is shown as it came. */
export function entryText({ content = '', contentType }: OwnEntry) {
  const changes = contentType === 1 ? undefined : changesIn(content)
  return changes ? changes.map(lineOf).join('\n') : content
}
