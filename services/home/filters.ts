import type { FilterOption, FilterSection } from '@/core/api/lists'
import * as paths from '@/core/settings/ApiEndpoints'
import { countries } from '../records/countries'
import { type Port, portsWithin, regions } from '../records/ports'
import { categories, shelfOf } from './categories'

/** A row of any list. */
type Row = Record<string, unknown>

interface Field {
  title: string
  titleZh: string
  of(row: Row): unknown
}

const field = (title: string, titleZh: string, name: string): Field => ({
  ...{ title, titleZh },
  of: (row) => row[name],
})

const inside = (row: Row, name: string) => (row[name] ?? {}) as Row

const country = field('Country', '国家', 'countryName')
const seller = field('Supplier', '供应商', 'companyName')
const shipType = field('Ship type', '船型', 'shipType')

/** Lists of vessels that lie somewhere. */
const PLACES = [7]

/** By the number of the list: where its filter is, and what it asks for. */
const FILTERS: Record<number, [path: string, ...fields: Field[]]> = {
  0: [paths.getShipSupplySellingFilter, seller],
  1: [paths.getShipSupplyProviderFilter, country],
  2: [paths.getServiceSellingFilter, seller],
  3: [paths.getServiceProviderFilter, country],
  4: [paths.getBunkeringSellingFilter, seller],
  5: [paths.getBunkeringProviderFilter, country],
  6: [
    paths.getCharteringCargoFilter,
    { title: 'Cargo', titleZh: '货物', of: (row) => inside(row, 'details').cargoName },
    { title: 'Loading port', titleZh: '装货港', of: (row) => inside(row, 'details').potentialLoadingPort },
  ],
  7: [paths.getCharteringVesselFilter, shipType],
  8: [paths.getPortAgencyLocalProviderFilter, country],
  9: [paths.getPortAgencytSellingFilter, seller],
  10: [
    paths.getCrewCVFilter,
    { title: 'Rank', titleZh: '职务', of: (row) => inside(row, 'crewUserJobPreference').firstPrefRank },
    field('Nationality', '国籍', 'nationality'),
  ],
  11: [paths.getCrewCourseFilter, field('Course', '课程', 'name')],
  12: [paths.getCrewManningFilter, country],
  13: [paths.getCrewCenterFilter, country],
  14: [
    paths.getShipForSaleFilter,
    field('Ship type', '船型', 'vesselType'),
    field('Built in', '建造地', 'builtCountry'),
  ],
}

const fieldsOf = (list: number) => FILTERS[list]?.slice(1) as Field[] | undefined

export const filterPath = (list: number) => FILTERS[list]?.[0]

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
export function sectionsOf(list: number, rows: readonly object[], isChinese: boolean): FilterSection[] {
  const chips = (fieldsOf(list) ?? []).map(({ title, titleZh, of }) => {
    const names = [...new Set(rows.map((row) => of(row as Row)))].filter(Boolean).map(String)
    return {
      fieldType: 'FlowButtons',
      displayTitle: isChinese ? titleZh : title,
      multiSelectable: true,
      buttonOptions: names.map((name) => ({ id: name, name })),
    }
  })
  if (PLACES.includes(list)) return [...chips, ...placesOf(rows, isChinese)]
  if (list > 0) return chips
  const category = {
    fieldType: 'FlowButtons',
    displayTitle: isChinese ? '类别' : 'Category',
    needDynamicFetch: true,
    buttonOptions: categories(isChinese),
  }
  return [...chips, category]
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
  (list: number, selection: Selection = []) =>
  (row: object) =>
    selection.every((entry, index) => {
      if (!entry) return true
      if (!Array.isArray(entry))
        return 'id' in entry ? liesIn(row, entry) : !entry.isHarborly || isOwn(row as Row)
      if (entry.length === 0) return true
      const field = fieldsOf(list)?.[index]
      // What follows the fields of a list of supplies is where they stand in the shop.
      return field
        ? entry.some(({ name }) => name === field.of(row as Row))
        : entry.some(({ id }) => shelfOf((row as { id: string }).id).includes(id))
    })
