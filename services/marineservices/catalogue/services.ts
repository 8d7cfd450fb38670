import type { ServiceDetails, SpecCategory } from '@/marineservices/records'
import { drawingOf } from '../../drawings'
import { sampleId } from '../../records/lists'
import { portAt } from '../../records/ports'
import data from './services.json'

// What the marine services offer, as its file has it: with English and Chinese, and one price level for each port.

type Item = readonly [name: string, price: number]

interface Spec {
  name: string
  kind: 'choice' | 'tick' | 'count'
  items: Item[]
}

interface Offered {
  code: string
  id?: string
  name: string
  nameZh: string
  text: string
  textZh: string
  category?: string
  picture: string
  tint?: string
  unit: string
  price: number
  quote?: boolean
  mode: string
  select?: string
  specs?: Spec[]
  combinations?: [string[], number][]
  ports?: string[]
  recommended?: boolean
}

interface Node {
  id?: number
  key?: string
  name: string
  nameZh: string
  picture?: string
  children?: Node[]
}

const words: Record<string, string | undefined> = { ...data.words, ...data.units }
export const inLanguage = (isChinese: boolean, text: string) => (isChinese && words[text]) || text

const levels: Record<string, number | undefined> = data.portLevels
export const portsServed = Object.keys(levels).map(portAt)

/** The standard services: always priced, and always in Singapore. */
export const isStandard = (code: string) => code.startsWith('4-')

const serviceOf = (offered: Offered, index: number) => ({
  ...offered,
  id: offered.id ?? sampleId('1880000000000000001', index),
  image: drawingOf(offered.picture, offered.tint),
})
export type Service = ReturnType<typeof serviceOf>

export const services = (data.services as unknown as Offered[]).map(serviceOf)
/** Each with a form of its own. */
export const codedServices = (data.special as unknown as Offered[]).map((one, index) =>
  serviceOf(one, 900 + index),
)

const everyService = [...services, ...codedServices]
const byId = new Map(everyService.map((service) => [service.id, service]))
export const serviceWith = (id: unknown) => byId.get(String(id))
/** Whatever the language in which its buyer has chosen it. */
export const serviceNamed = (text: string) =>
  everyService.find(({ name, nameZh }) => [name, nameZh].includes(text))
export const serviceByCode = (code: string) => everyService.find((service) => service.code === code)

/** One price is one of three figures, as the supplier writes it. */
const priceAt = (amount: number, level: number) => Number((amount * level).toPrecision(3))

const levelAt = (portId: string) => {
  const port = portsServed.find((each) => each.portId === portId)
  return port && levels[port.portCode]
}

export const isOfferedAt = ({ ports }: Service, portId: string) => {
  const port = portsServed.find((each) => each.portId === portId)
  return port !== undefined && (ports?.includes(port.portCode) ?? true)
}

function specificationsOf(
  { id, specs = [], select }: Service,
  level: number,
  isChinese: boolean,
): SpecCategory[] {
  return specs.map(({ name, kind, items }, place) => ({
    id: `${id}${place + 1}`,
    serviceType: inLanguage(isChinese, name),
    selectType: select === 'DROP' ? 'DROP' : 'RADIO',
    includeAdditional: kind === 'choice' ? 0 : 1,
    isRetail: kind === 'count' ? 0 : 1,
    isMandatory: kind === 'choice' ? 1 : 0,
    fields: items.map(([item, price], index) => ({
      id: `${id}${place + 1}${String(index + 1).padStart(2, '0')}`,
      currency: 'USD',
      fieldValue: inLanguage(isChinese, item),
      price: priceAt(price, level),
    })),
  }))
}

/** From what price on a service is to be had whose items have prices of their own. */
const leastOf = (specifications: readonly SpecCategory[]) =>
  specifications
    .filter(({ includeAdditional }) => !includeAdditional)
    .map(({ fields }) => Math.min(...fields.map(({ price = 0 }) => price)))
    .reduce((sum, price) => sum + price, 0)

/** A service at a port, or nothing where it is not offered. */
export function detailsOf(service: Service, portId: string, isChinese = false): ServiceDetails | undefined {
  const level = levelAt(portId)
  if (level === undefined || !isOfferedAt(service, portId)) return undefined
  const specifications = specificationsOf(service, level, isChinese)
  const english = specificationsOf(service, level, false)
  const idOf = (name: string) =>
    english.flatMap(({ fields }) => fields).find(({ fieldValue }) => fieldValue === name)?.id ?? ''
  return {
    id: service.id,
    serviceCode: service.code,
    serviceSign: service.mode,
    priceMode: service.mode,
    serviceName: isChinese ? service.nameZh : service.name,
    servicePicUrls: [service.image],
    currency: 'USD',
    uom: inLanguage(isChinese, service.unit),
    isRfq: service.quote ? 1 : 0,
    price: service.quote
      ? undefined
      : (service.mode !== 'Multiplication' && leastOf(specifications)) || priceAt(service.price, level),
    portfolio: service.combinations?.map(([items, price]) => ({
      combination: items.map(idOf),
      price: priceAt(price, level),
    })),
    specifications,
  }
}

/** What a supplier answers when asked, before it looks at the vessel. */
export const usualPrice = ({ price }: Service, portId = '') => priceAt(price, levelAt(portId) ?? 1)

/** The four shelves with what is on them. A service has the key of its innermost category. */
const categoryOf = (node: Node, place: string): CategoryNode => ({
  ...node,
  id: String(node.id ?? sampleId('1881000000000000001', Number(place))),
  children: node.children?.map((child, index) => categoryOf(child, `${place}${index + 1}`)),
})
export interface CategoryNode extends Omit<Node, 'id' | 'children'> {
  id: string
  children?: CategoryNode[]
}
export const shelves = (data.categories as unknown as Node[]).map((node, index) =>
  categoryOf(node, String(index + 1)),
)

const keysIn = (node: CategoryNode): string[] => [node.key ?? '', ...(node.children ?? []).flatMap(keysIn)]

/** All services of a category and its groups. */
export const servicesIn = (node: CategoryNode) => {
  const keys = new Set(keysIn(node))
  return services.filter(({ category }) => keys.has(category ?? '-'))
}

const nodesIn = (node: CategoryNode): CategoryNode[] => [node, ...(node.children ?? []).flatMap(nodesIn)]
export const categoryWith = (id: string) => shelves.flatMap(nodesIn).find((node) => node.id === id)

interface FormItem {
  name: string
  nameZh: string
  price: number
  fields: {
    fieldType: string
    fieldName: string
    fieldNameZh: string
    fieldValue?: string
    fieldValueZh?: string
    required: boolean
  }[]
}

/** What can be asked for under a code that has items. */
export const itemsUnder = (code: string) =>
  ((data.forms as unknown as Record<string, FormItem[] | undefined>)[code] ?? []).map((item, index) => ({
    ...item,
    id: sampleId('1882000000000000001', codedServices.findIndex((one) => one.code === code) * 100 + index),
  }))
