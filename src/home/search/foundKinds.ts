import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { nameOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'
import { findPort, findVessel, type MapPlace } from '@/vessels'
import { getLines } from '../businesses'
import { pageOf } from '../pageOf'

/** `title` is what the module is called; a key. */
type TitledKind = FoundKind & { title: string; onMap?: OnMap }

/** What has its page on the map, which knows it by another id than the search. */
export interface OnMap {
  /** Of that page; a key. */
  action: string
  find(row: FoundRow): Promise<Result<MapPlace>>
}

const or = (value?: string | number) => value ?? EMPTY_PLACEHOLDER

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
    onMap: { action: 'CH_vesselDetails', find: findVessel },
    lines: ({ imo, eta }) => [`IMO: ${or(imo)}    ETA: ${or(eta)}`],
    hasFlag: () => true,
  },
  {
    module: SearchTypes.port,
    title: 'lang_Port',
    onMap: {
      action: 'lang_port_search',
      find: ({ dataId, ...port }) => findPort({ ...port, portId: dataId }),
    },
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
