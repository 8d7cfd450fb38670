import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { translate } from '@/i18n/translate'
import { listTypeConfig } from '../lists/listTypes'
import { SearchKeyword } from '../lists/SearchKeyword'
import { pageOf } from '../pageOf'
import type { FoundRow } from './FoundRow'
import { categoryOf, firstPort, nameOf, secondPort } from './inLanguage'
import { charteringTypes, crewingTypes, SearchTypes } from './searchTypes'

/** What a hit of one module says, and where it leads. */
interface FoundKind {
  /** What the module is called; a key. */
  title: string
  page?(row: FoundRow, id: string): RouteLink | undefined
  /** What stands below its name: its category and its company, unless it says so. */
  lines?(row: FoundRow): string[]
  /** It can be found by its category, which is then the headline. */
  hasCategories?: boolean
  /** Of a vessel. */
  hasFlag?(row: FoundRow): boolean
}

const or = (value?: string | number) => value ?? EMPTY_PLACEHOLDER

export const isCargo = ({ module, tag }: FoundRow) =>
  module === SearchTypes.chartering && tag === charteringTypes.Cargo

function charterLines(row: FoundRow) {
  if (!isCargo(row))
    return [
      `${translate('chartering_opendate')}: ${format(row.laycanFrom)}`,
      `${translate('CH_Open_Port')}: ${or(firstPort(row))}`,
    ]
  const laycan = [row.laycanFrom, row.laycanTo].map((day) => format(day)).join(' - ')
  return row.charterType === 'VC'
    ? [`${or(firstPort(row))} → ${or(secondPort(row))}`, laycan]
    : [`${translate('chartering_delivery_laycan')}: ${laycan}`]
}

function portPage({ name, nameZh, countryCode, lon = 0, lat = 0 }: FoundRow, id: string): RouteLink {
  const geometry = { type: 'Point' as const, coordinates: [lon, lat] }
  const place = {
    type: 'Feature' as const,
    geometry,
    properties: { id, name, nameZh, countryCode, lon, lat },
  }
  return ['VESSEL_PORT_SEARCH', { action: translate('lang_port_search'), hidesSearch: true, place }]
}

const HELICOPTERS = '2-HSS'

function servicePage(row: FoundRow, id: string): RouteLink | undefined {
  const { tag, serviceCode } = row
  if (tag === 'details') return ['MarineProductDetailScreenNew', { item: { ...row, id } }]
  if (tag === 'service') return ['RequestForm', { service: { serviceName: categoryOf(row), ...row } }]
  if (tag === 'standard_service')
    return [serviceCode === HELICOPTERS ? 'HeliServiceSupportForm' : 'TankCleaningSupport']
}

function newsPage(row: FoundRow): RouteLink {
  const { imageUrl: featurePic = '', createDate: createdDate = '', content = '' } = row
  return [
    'newsDetail',
    { title: translate('lang_News'), data: { subject: nameOf(row), content, createdDate, featurePic } },
  ]
}

/** The other CVs with this name stand beside the one that was found. */
function crewPage(row: FoundRow, id: string): RouteLink {
  if (row.tag === crewingTypes.TrainingCourses) return pageOf.product(id)
  SearchKeyword.set(nameOf(row))
  return ['HomeListScreenNew', { id: listTypeConfig.id.CREW_CV }]
}

const kinds: Record<string, FoundKind | undefined> = {
  [SearchTypes.vessel]: {
    title: 'lang_Vessel',
    // On the map, where its details lie below it.
    page: (_, vesselId) => [
      'VESSEL_PORT_SEARCH',
      { action: translate('CH_vesselDetails'), hidesSearch: true, vesselId },
    ],
    lines: ({ imo, eta }) => [`IMO: ${or(imo)}    ETA: ${or(eta)}`],
    hasFlag: () => true,
  },
  [SearchTypes.port]: {
    title: 'lang_Port',
    page: portPage,
    lines: ({ lon, lat }) => [`LON: ${or(lon)}     LAT: ${or(lat)}`],
  },
  [SearchTypes.supply]: {
    title: 'HM_ship_supply',
    page: (row, id) => pageOf.ownProduct({ ...row, id }),
  },
  [SearchTypes.company]: { title: 'CD_company', page: (_, id) => pageOf.company(id) },
  [SearchTypes.chartering]: {
    title: 'HM_chartering',
    page: (row, id) => (isCargo(row) ? pageOf.cargo(id) : pageOf.openVessel(id)),
    lines: charterLines,
    hasFlag: (row) => !isCargo(row),
  },
  [SearchTypes.bunkering]: { title: 'HM_bunkering', page: () => ['BunkerPriceScreen'] },
  [SearchTypes.marineService]: { title: 'HM_marine_services', page: servicePage, hasCategories: true },
  [SearchTypes.portAgency]: {
    title: 'HM_port_agency',
    page: () => ['PortAgencyNavigator'],
    hasCategories: true,
  },
  [SearchTypes.crewing]: { title: 'HM_crewing', page: crewPage },
  [SearchTypes.shipSales]: { title: 'HM_ship_sales', page: (_, id) => pageOf.shipForSale(id) },
  [SearchTypes.news]: {
    title: 'lang_News',
    page: newsPage,
    lines: ({ createDate }) => [format(createDate)],
  },
  [SearchTypes.custom]: { title: 'lang_tools' },
}

/** Nothing is known of modules that are newer than this version. */
export const kindOf = ({ module }: FoundRow): Partial<FoundKind> => kinds[module] ?? {}
