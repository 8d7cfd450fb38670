import { isDate } from '@/common/dates'
import { isEmpty } from '@/common/emptiness'
import type {
  CheckField,
  FieldConfig,
  LinesField,
  PhoneField,
  SelectorField,
  WheelField,
} from '@/components/forms/FieldConfig'
import { DeliveryConfig, paymentNamed } from '@/components/forms/payments'
import type { Row } from '@/components/forms/rows'
import { isValidity } from '@/components/forms/validity'
import { extraOf, keyOf, nameOf, say } from '@/components/forms/Widget'
import { countryOfNumber } from '@/components/select/countries'
import { RFQHeader } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { amountIn } from '../details/amounts'
import { isCalled } from '../details/groups'
import type { DetailEntry, DetailGroup, DetailItem, getRFQ } from '../details/readDetails'
import { partOf } from '../details/titles'

// Servers keep a request as its page tells it, and not as its form had sent it. So whoever changes it finds each field filled
// with what stands under the title of that field. What is not read whole is not told: half of it would take the place of all.

export type SentRequest = NonNullable<Awaited<ReturnType<typeof getRFQ>>['data']>

type Facts = Partial<DetailGroup>

const PURPOSES: Record<string, ((facts: Facts) => boolean | undefined) | undefined> = {
  Loading: ({ loading }) => loading,
  Discharging: ({ discharging }) => discharging,
  ownerMatter: ({ ownersMatter }) => ownersMatter,
  // It was to be advised.
  tbaCheck: ({ vesselInfo }) => vesselInfo && !vesselInfo.name,
}

function tickIn({ destKey = '', copyKmap = [] }: CheckField, facts: Facts) {
  const isTicked = PURPOSES[destKey]?.(facts)
  // Some stand for a value of their own, and are loaded by that.
  const isNamed = copyKmap.some(({ keepKey }) => keepKey)
  return isTicked !== undefined && isNamed ? { chosen: isTicked ? destKey : '' } : isTicked
}

/** The row that has this text, in the user's language or as it travels. */
function choiceIn(field: WheelField, text: string) {
  const { data = [], daLabKey = 'label', daValKey = 'value', keysMap } = field
  const isMeant = (row: Row) => Object.values(row).some((value) => isCalled(text, say(String(value))))
  return (data as readonly Row[]).find(isMeant)?.[keysMap ? daLabKey : daValKey]
}

/** All names under which lists and searches have a vessel. */
function vesselIn({ vesselInfo }: Facts) {
  if (!vesselInfo?.name) return undefined
  const { name, type, IMO: imo, MMSI: mmsi } = vesselInfo
  return { nameOfShip: name, name_of_ship: name, shipType: type, ship_type: type, imo, mmsi }
}

function phoneIn({ copyKmap }: PhoneField, text: string) {
  const [, dialling = '', number] = /^\+?(\d+)[\s-]+(.+)$/.exec(text) ?? []
  const country = countryOfNumber(dialling)
  if (!country) return undefined
  const parts: [RegExp, string | undefined][] = [
    [/Code2D/, country.iso],
    [/Code/, `+${dialling}`],
    [/./, number],
  ]
  return Object.fromEntries(copyKmap.map(({ src }) => [src, parts.find(([name]) => name.test(src))?.[1]]))
}

/** By what a line is called, where its page has that as a heading. */
const NAMES = ['productName', 'grade', 'rank', 'cargoType']
const COUNTED = ['minQty', 'maxQty', 'vacancy', 'contractMths']
/** These may have been left empty. */
const OPTIONAL = ['terminal', 'remarks']

/** "12,000 CBM". A range has no field that takes it. */
function numberIn(text: string) {
  const { least, most } = amountIn(text) ?? {}
  return least === most ? most : undefined
}

function lineIn(names: readonly string[], { name, items }: DetailEntry) {
  const partIn = (some: readonly DetailItem[], des: string) => {
    const told = partOf(some, des)
    return told && COUNTED.includes(des) ? Math.trunc(numberIn(String(told)) ?? 0) || undefined : told
  }
  const line = Object.fromEntries(
    names.map((des) => [des, partIn(items, des) ?? (NAMES.includes(des) ? name : undefined)]),
  )
  const missing = names.filter((des) => !line[des])
  const isOther = (item: DetailItem) => !isEmpty(item.content) && !names.some((des) => partIn([item], des))
  // What is missing may stand there under a title of the server's own.
  const isWhole = missing.every((des) => OPTIONAL.includes(des)) && !(missing.length && items.some(isOther))
  return isWhole ? line : undefined
}

function linesIn({ childKmap = [] }: LinesField, details: readonly DetailGroup[]) {
  const names = childKmap.map(({ des }) => des)
  const groups = details.map(({ entries }) => entries.map((entry) => lineIn(names, entry)))
  const lines = groups.filter((group) => group.some(Boolean)).flat()
  return lines.length && lines.every(Boolean) ? lines : undefined
}

/** For each field of the form what the request says there, and nothing where that cannot be found again. */
export function valuesIn({ info, details }: SentRequest, fields: readonly FieldConfig[]) {
  const facts: Facts = Object.assign({}, ...details)
  const items = details.flatMap((group) => group.items)
  const files = details.flatMap((group) => group.files)

  const textUnder = (name: string) => {
    const told = details.filter(({ group }) => group === name).flatMap((group) => group.items)
    return told.map(({ content }) => String(content ?? '')).join('\n') || undefined
  }
  const told = (field: FieldConfig) => {
    const content = items.find(({ title }) => isCalled(title, nameOf(field)))?.content
    return content === undefined || content === '' ? undefined : String(content)
  }
  /** "12,000 CBM" has the unit that is chosen beside it. */
  const unitOf = (field: FieldConfig) => {
    const owner = fields.find((one) => extraOf(one) && keyOf(extraOf(one) as FieldConfig) === keyOf(field))
    return owner && amountIn(told(owner) ?? '')?.unit
  }

  function selected(field: SelectorField) {
    if (field.sourceType === 'payment') {
      const term = textUnder(RFQHeader.Payment_Method)
      return term && paymentNamed(term)
    }
    if (field.searches === 'vessel') return vesselIn(facts)
    const text = told(field) ?? (keyOf(field) === 'vesselType' ? facts.vesselInfo?.type : undefined)
    // Of a port, only its name is known.
    return text && { [field.srcKey ?? keyOf(field)]: text, ...(field.searches === 'port' && { name: text }) }
  }

  return (field: FieldConfig): unknown => {
    const text = told(field)
    switch (field.component) {
      case 'TextInputItem':
        return text && field.valueCheck ? numberIn(text) : text
      case 'RemarkInput':
        return text ?? (keyOf(field) === 'remarks' ? textUnder(RFQHeader.Remarks) : undefined)
      case 'DatePickerItem': {
        const date = isValidity(field) ? info?.closeTime : text
        return date && isDate(date) ? date : undefined
      }
      case 'PickerItem': {
        const choice = text ?? (facts as Row)[keyOf(field)] ?? unitOf(field)
        return choice ? choiceIn(field, String(choice)) : undefined
      }
      case 'SelectorItem':
        return selected(field) || undefined
      case 'CheckItem':
        return tickIn(field, facts)
      case 'ContactNumView':
        return text ? phoneIn(field, text) : undefined
      case 'DeliveryRequire': {
        const option = textUnder(RFQHeader.Delivery_Requirement)
        return DeliveryConfig.find(({ code, label }) => isCalled(option, code, translate(label)))?.code
      }
      case 'ComplexList':
      case 'SSProManageList':
        return linesIn(field, details)
      case 'AttachmentsList':
        return files.length
          ? files.map(({ name, path, type }) => ({ fileName: name, url: path, type }))
          : undefined
      default:
        return undefined
    }
  }
}
