import type { FilterOption, FilterSection } from '@/core/api/lists'
import type { Operation } from '@/core/settings/operations'
import { countries } from '../records/countries'
import { type Port, portsWithin, regions } from '../records/ports'

/** A row of any list. */
type Row = Record<string, unknown>

interface Field {
  title: string
  titleZh: string
  of(row: Row): unknown
}

/** One that a row has by this name or, with `inside`, in the record of that name. */
export const field = (title: string, titleZh: string, name: string, inside?: string): Field => ({
  title,
  titleZh,
  of: (row) => (inside ? ((row[inside] ?? {}) as Row) : row)[name],
})

export const country = field('Country', '国家', 'countryName')
export const seller = field('Supplier', '供应商', 'companyName')

/** What the rows of a list can be asked for. */
export interface Filter {
  from: Operation
  fields: readonly Field[]
  /** Its rows lie somewhere. */
  hasPlaces?: boolean
  /** They stand on the shelves of a shop. */
  shop?: {
    sectionIn(isChinese: boolean): FilterSection
    shelfOf(id: string): readonly (string | undefined)[]
  }
}

const chosen = (title: string, entries: readonly { id: string; name: string; type?: string }[]) =>
  ({
    fieldType: 'Selection',
    displayTitle: title,
    defaultDataSources: [entries as FilterOption[]],
    needSearchFunc: [true],
  }) satisfies FilterSection

const portOf = (row: object) => (row as { port?: Port }).port

/** A region, a country of it, and a port of both. */
function placesOf(rows: readonly object[], isChinese: boolean) {
  const ports = [...new Set(rows.map(portOf))].filter((port) => port !== undefined)
  const within = countries.filter(({ id }) => ports.some(({ countryId }) => countryId === id))
  return [
    chosen(isChinese ? '区域' : 'Region', regions),
    chosen(
      isChinese ? '国家' : 'Country',
      within.map(({ id, name }) => ({ id, name, type: 'country' })),
    ),
    chosen(
      isChinese ? '港口' : 'Port',
      ports.map(({ id, name }) => ({ id, name })),
    ),
  ]
}

/** Everything that the rows hold can be asked for. */
export function sectionsOf(filter: Filter, rows: readonly object[], isChinese: boolean): FilterSection[] {
  const chips = filter.fields.map(({ title, titleZh, of }) => {
    const names = [...new Set(rows.map((row) => of(row as Row)))].filter(Boolean).map(String)
    return {
      fieldType: 'FlowButtons',
      displayTitle: isChinese ? titleZh : title,
      multiSelectable: true,
      buttonOptions: names.map((name) => ({ id: name, name })),
    }
  })
  const places = filter.hasPlaces ? placesOf(rows, isChinese) : []
  return [...chips, ...places, ...(filter.shop ? [filter.shop.sectionIn(isChinese)] : [])]
}

/** One entry for each field; that of the ship-supply lists says last whether only the platform's own store counts. */
export type Selection = (FilterOption[] | FilterOption | { isHarborly?: number } | null)[]

const isOwn = ({ isByHRB, bizType }: Row) => isByHRB === 1 || bizType === 'hrb_supplier'

function liesIn(row: object, { id, type }: FilterOption) {
  const port = portOf(row)
  if (!port) return false
  if (type === 'region') return portsWithin(id).includes(port)
  return id === (type === 'country' ? port.countryId : port.id)
}

export const passes =
  (filter: Filter | undefined, selection: Selection = []) =>
  (row: object) =>
    selection.every((entry, index) => {
      if (!entry) return true
      if (!Array.isArray(entry))
        return 'id' in entry ? liesIn(row, entry) : !entry.isHarborly || isOwn(row as Row)
      if (entry.length === 0) return true
      const field = filter?.fields[index]
      // What follows the fields of a list of supplies is where they stand in the shop.
      return field
        ? entry.some(({ name }) => name === field.of(row as Row))
        : entry.some(({ id }) => filter?.shop?.shelfOf((row as { id: string }).id).includes(id))
    })
