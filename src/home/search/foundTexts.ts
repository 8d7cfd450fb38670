import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { VesselTypeLabelKey } from '@/common/VesselTypes'
import { translate } from '@/i18n/translate'
import type { FoundRow } from '@/kit/found/FoundRow'
import { categoryOf, nameOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'
import { kindOf } from './foundKinds'

const isCategory = (row: FoundRow) => kindOf(row).hasCategories === true && row.remarks === '2'

export const hasFlag = (row: FoundRow) => kindOf(row).hasFlag?.(row) === true

function sectorOf({ vesselType = '' }: FoundRow) {
  const key = VesselTypeLabelKey[vesselType]
  return key ? translate(key) : vesselType
}

export const titleOf = (row: FoundRow) =>
  (isCategory(row) ? categoryOf(row) : nameOf(row)) || EMPTY_PLACEHOLDER

/** In brackets after the name of a vessel. */
export const afterTitle = (row: FoundRow) => (hasFlag(row) && sectorOf(row) ? ` (${sectorOf(row)})` : '')

/** The module, or of a tool its own tag. Another module than those of here is called as the server calls it. */
export function tagOf(row: FoundRow) {
  if (row.module === SearchTypes.custom && row.tag) return row.tag
  const { title } = kindOf(row)
  return title ? translate(title) : row.module
}

/** What stands below the title. */
export function linesOf(row: FoundRow): string[] {
  if (isCategory(row)) return [nameOf(row)]
  return kindOf(row).lines?.(row) ?? [categoryOf(row), row.companyName ?? ''].filter(Boolean)
}
