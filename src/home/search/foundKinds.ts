import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { translate } from '@/i18n/translate'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { nameOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'
import { getLines } from '../businesses'
import { pageOf } from '../pageOf'

/** `title` is what the module is called; a key. */
type TitledKind = FoundKind & { title: string }

const or = (value?: string | number) => value ?? EMPTY_PLACEHOLDER

function portPage({ name, nameZh, countryCode, lon = 0, lat = 0 }: FoundRow, id: string): RouteLink {
  const geometry = { type: 'Point' as const, coordinates: [lon, lat] }
  const place = {
    type: 'Feature' as const,
    geometry,
    properties: { id, name, nameZh, countryCode, lon, lat },
  }
  return ['VESSEL_PORT_SEARCH', { action: translate('lang_port_search'), hidesSearch: true, place }]
}

function newsPage(row: FoundRow): RouteLink {
  const { imageUrl: featurePic = '', createDate: createdDate = '', content = '' } = row
  return [
    'newsDetail',
    { title: translate('lang_News'), data: { subject: nameOf(row), content, createdDate, featurePic } },
  ]
}

/** What belongs to no line of business. */
const kinds: TitledKind[] = [
  {
    module: SearchTypes.vessel,
    title: 'lang_Vessel',
    // On the map, where its details lie below it.
    page: (_, vesselId) => [
      'VESSEL_PORT_SEARCH',
      { action: translate('CH_vesselDetails'), hidesSearch: true, vesselId },
    ],
    lines: ({ imo, eta }) => [`IMO: ${or(imo)}    ETA: ${or(eta)}`],
    hasFlag: () => true,
  },
  {
    module: SearchTypes.port,
    title: 'lang_Port',
    page: portPage,
    lines: ({ lon, lat }) => [`LON: ${or(lon)}     LAT: ${or(lat)}`],
  },
  { module: SearchTypes.company, title: 'CD_company', page: (_, id) => pageOf.company(id) },
  {
    module: SearchTypes.news,
    title: 'lang_News',
    page: newsPage,
    lines: ({ createDate }) => [format(createDate)],
  },
  { module: SearchTypes.custom, title: 'lang_tools' },
]

/** Nothing is known of modules that are newer than this version. */
export function kindOf({ module }: FoundRow): Partial<TitledKind> {
  const line = getLines().find(({ found }) => found?.module === module)
  if (line) return { ...line.found, title: line.tile.title }
  return kinds.find((kind) => kind.module === module) ?? {}
}
