import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { listTypeConfig } from '../lists/listTypes'
import { SearchKeyword } from '../lists/SearchKeyword'
import { pageOf } from '../pageOf'
import type { FoundRow } from './FoundRow'
import { isCargo } from './foundTexts'
import { categoryOf, nameOf } from './inLanguage'
import { crewingTypes, SearchTypes } from './searchTypes'

const HELICOPTERS = '2-HSS'

function serviceLink(row: FoundRow): RouteLink | undefined {
  const { tag, dataId: id, serviceCode } = row
  if (tag === 'details') return ['MarineProductDetailScreenNew', { item: { ...row, id } }]
  if (tag === 'service') return ['RequestForm', { service: { serviceName: categoryOf(row), ...row } }]
  if (tag === 'standard_service')
    return [serviceCode === HELICOPTERS ? 'HeliServiceSupportForm' : 'TankCleaningSupport']
}

function newsLink(row: FoundRow): RouteLink {
  const { imageUrl: featurePic = '', createDate: createdDate = '', content = '' } = row
  return [
    'newsDetail',
    { title: translate('lang_News'), data: { subject: nameOf(row), content, createdDate, featurePic } },
  ]
}

/** The other CVs with this name stand beside the one that was found. */
function crewLink(row: FoundRow): RouteLink {
  SearchKeyword.set(nameOf(row))
  return ['HomeListScreenNew', { id: listTypeConfig.id.CREW_CV }]
}

/** On the map, where its details lie below it. */
const vesselLink = (vesselId: string): RouteLink => [
  'VESSEL_PORT_SEARCH',
  { action: translate('CH_vesselDetails'), hidesSearch: true, vesselId },
]

function portLink({ name, nameZh, countryCode, lon = 0, lat = 0 }: FoundRow, id: string): RouteLink {
  const geometry = { type: 'Point' as const, coordinates: [lon, lat] }
  const place = {
    type: 'Feature' as const,
    geometry,
    properties: { id, name, nameZh, countryCode, lon, lat },
  }
  return ['VESSEL_PORT_SEARCH', { action: translate('lang_port_search'), hidesSearch: true, place }]
}

const links: Record<string, ((row: FoundRow, id: string) => RouteLink | undefined) | undefined> = {
  [SearchTypes.vessel]: (_, id) => vesselLink(id),
  [SearchTypes.port]: portLink,
  [SearchTypes.chartering]: (row, id) => (isCargo(row) ? pageOf.cargo(id) : pageOf.openVessel(id)),
  [SearchTypes.bunkering]: () => ['BunkerPriceScreen'],
  [SearchTypes.crewing]: (row, id) =>
    row.tag === crewingTypes.TrainingCourses ? pageOf.product(id) : crewLink(row),
  [SearchTypes.portAgency]: () => ['PortAgencyNavigator'],
  [SearchTypes.shipSales]: (_, id) => pageOf.shipForSale(id),
  [SearchTypes.company]: (_, id) => pageOf.company(id),
  [SearchTypes.supply]: (row, id) => pageOf.ownProduct({ ...row, id }),
  [SearchTypes.marineService]: serviceLink,
  [SearchTypes.news]: newsLink,
}

/** A tool of the application, or a page of the web. */
function openTool(row: FoundRow) {
  const { urlApp = '' } = row
  const title = nameOf(row)
  if (urlApp.startsWith('http')) NavigationService.navigate('webDetails', { url: urlApp, title })
  else NavigationService.openByName(urlApp, { action: title, displayAllPorts: true })
}

/** Opens what was found, in its line of business. */
export function openFound(row: FoundRow) {
  if (row.module === SearchTypes.custom) return openTool(row)
  const link = links[row.module]?.(row, row.dataId ?? '')
  if (link) NavigationService.open(link)
}
