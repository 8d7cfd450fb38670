import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { VesselTypeLabelKey } from '@/common/VesselTypes'
import { translate } from '@/i18n/translate'
import type { FoundRow } from './FoundRow'
import { categoryOf, firstPort, nameOf, secondPort } from './inLanguage'
import { charteringTypes, SearchTypes, SearchTypeTitles } from './searchTypes'

/** Port agency and marine services can be found by their category. */
const isCategory = ({ module, remarks }: FoundRow) =>
  (module === SearchTypes.portAgency || module === SearchTypes.marineService) && remarks === '2'

const isOpenVessel = ({ module, tag }: FoundRow) =>
  module === SearchTypes.chartering && tag === charteringTypes.Vessel

export const isCargo = ({ module, tag }: FoundRow) =>
  module === SearchTypes.chartering && tag === charteringTypes.Cargo

export const hasFlag = (row: FoundRow) => row.module === SearchTypes.vessel || isOpenVessel(row)

function sectorOf({ vesselType = '' }: FoundRow) {
  const key = VesselTypeLabelKey[vesselType]
  return key ? translate(key) : vesselType
}

export const titleOf = (row: FoundRow) =>
  (isCategory(row) ? categoryOf(row) : nameOf(row)) || EMPTY_PLACEHOLDER

/** In brackets after the name of a vessel. */
export const afterTitle = (row: FoundRow) => (hasFlag(row) && sectorOf(row) ? ` (${sectorOf(row)})` : '')

/** The module, or of a tool its own tag. Another module than those of here is called as the server calls it. */
export function tagOf({ module, tag }: FoundRow) {
  if (module === SearchTypes.custom && tag) return tag
  const title = SearchTypeTitles[module]
  return title ? translate(title) : module
}

const or = (value?: string | number) => value ?? EMPTY_PLACEHOLDER

/** What stands below the title. */
export function linesOf(row: FoundRow): string[] {
  const laycan = [row.laycanFrom, row.laycanTo].map((day) => format(day)).join(' - ')
  if (row.module === SearchTypes.vessel) return [`IMO: ${or(row.imo)}    ETA: ${or(row.eta)}`]
  if (row.module === SearchTypes.port) return [`LON: ${or(row.lon)}     LAT: ${or(row.lat)}`]
  if (isOpenVessel(row))
    return [
      `${translate('chartering_opendate')}: ${format(row.laycanFrom)}`,
      `${translate('CH_Open_Port')}: ${or(firstPort(row))}`,
    ]
  if (isCargo(row))
    return row.charterType === 'VC'
      ? [`${or(firstPort(row))} → ${or(secondPort(row))}`, laycan]
      : [`${translate('chartering_delivery_laycan')}: ${laycan}`]
  if (isCategory(row)) return [nameOf(row)]
  if (row.module === SearchTypes.news) return [format(row.createDate)]
  return [categoryOf(row), row.companyName ?? ''].filter(Boolean)
}
