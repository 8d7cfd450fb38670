import { isDate } from '@/common/dates'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { paymentNamed } from '@/components/forms/payments'
import { withExtras } from '@/components/forms/Widget'
import { QuotationHeader } from '@/core/settings/codes'
import { AttachmentsCfg, PaymentsCfg, RemarksCfg, ValidityTimeCfg } from '@/kit/fields/requestFields'
import { blankGroup, type DetailGroup, type DetailItem } from '../../details/readDetails'
import { fieldsIn } from '../groups/records'
import { pricesIn, type QuotationParams, rowOf } from './assembly'

const { Quotation_Details, Quotation_Validity, Payment_Method, Remarks, Attachments } = QuotationHeader

interface OwnField {
  group: string
  /** The names of the parts that it fills, which are also those of its keys. */
  parts: string[]
  field: FieldConfig
  /** What it starts with, from what its group says. */
  start(text: string, group: DetailGroup): unknown
}

/** What every quotation may have, and servers often name without a word on how to ask for it. */
const OWN_FIELDS: OwnField[] = [
  {
    group: Payment_Method,
    field: { ...PaymentsCfg, must: false },
    parts: (PaymentsCfg.copyKmap ?? []).map(({ src }) => src),
    start: (text) => (text ? paymentNamed(text) : undefined),
  },
  {
    group: Quotation_Validity,
    parts: ['ovDateWithTz'],
    field: { ...ValidityTimeCfg, label: 'lang_Quotation_Validity' },
    start: (text) => (isDate(text) ? text : undefined),
  },
  { group: Remarks, parts: ['remarks'], field: RemarksCfg, start: (text) => text },
  {
    group: Attachments,
    parts: ['attachment'],
    field: AttachmentsCfg,
    start: (_, { files }) => files.map(({ name, path, type }) => ({ fileName: name, url: path, type })),
  },
]

const asItem = (field: FieldConfig, content: unknown): DetailItem => ({
  title: field.label ?? undefined,
  content,
  must: field.must,
  edit: true,
  component: field.component,
  componentProps: field,
})

const described = (details: readonly DetailGroup[]) =>
  withExtras(fieldsIn(details)).flatMap((field) => [
    ...[field.destKey ?? []].flat(),
    ...('keysMap' in field ? (field.keysMap ?? []).map(({ des }) => des) : []),
  ])

/** A line whose price is named, but not described. */
function withPrices(details: DetailGroup[], { productList }: QuotationParams, known: string[]) {
  const names = pricesIn(productList).map(({ destKey }) => destKey)
  const priceOf = (destKey: string, content: unknown) =>
    asItem(
      { component: 'TextInputItem', label: 'lang_Unit_Price', destKey, valueCheck: 'float', must: true },
      content,
    )
  if (!names.some((name) => typeof name === 'string' && !known.includes(name))) return details
  return details.map((group) => {
    if (group.group !== Quotation_Details) return group
    const entries = names.map((name, index) => {
      const entry = group.entries[index] ?? { items: [] }
      const isOwn = typeof name === 'string' && !known.includes(name)
      return isOwn ? { ...entry, offer: priceOf(name, entry.offer?.content) } : entry
    })
    return { ...group, entries: [...entries, ...group.entries.slice(names.length)] }
  })
}

/**
 * The groups of the form. Where the server names a part of the quotation and describes no field for it, there is one of our
 * own. `needed` are groups that the form draws by itself, whether the server has sent them or not.
 */
export function withOwnFields(
  details: readonly DetailGroup[],
  params: QuotationParams,
  needed: readonly string[],
): DetailGroup[] {
  const isThere = (name: string) => details.some(({ group }) => group === name)
  const missing = needed.filter((name) => !isThere(name)).map(blankGroup)
  const isFirst = ({ group }: DetailGroup) => group === Quotation_Details
  const known = described(details)
  const isDescribed = (part: string) => known.includes(part) || known.includes(rowOf(part))
  const all = [...missing.filter(isFirst), ...details, ...missing.filter((group) => !isFirst(group))]
  let groups = withPrices(all, params, known)
  for (const { group: name, parts, field, start } of OWN_FIELDS) {
    const named = parts.flatMap((part) => (typeof params[part] === 'string' ? [part, params[part]] : []))
    if (!named.length || named.some(isDescribed)) continue
    const place = groups.findIndex(({ group }) => group === name)
    const group = groups[place] ?? blankGroup(name)
    const texts = group.items.filter(({ edit }) => !edit).map(({ content }) => String(content ?? ''))
    const started = start(texts.join('\n'), group)
    // What the field cannot take stays in sight above it.
    const isUnread = started === undefined && texts.some(Boolean)
    const kept = isUnread ? group.items : group.items.filter(({ edit }) => edit)
    const written = { ...group, files: [], items: [...kept, asItem(field, started)] }
    groups = place < 0 ? [...groups, written] : groups.map((one) => (one === group ? written : one))
  }
  return groups
}
