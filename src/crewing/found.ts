import type { RouteLink } from '@/core/navigation/AppRoutes'
import { crewingTypes } from '@/core/settings/codes'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { nameOf } from '@/kit/found/inLanguage'
import { SearchKeyword } from '@/kit/found/SearchKeyword'
import { SearchTypes } from '@/kit/found/searchTypes'

const CVS = 10

function page(row: FoundRow, id: string): RouteLink {
  if (row.tag === crewingTypes.TrainingCourses) return ['productDetailNew', { product_id: id }]
  // The other CVs with this name stand beside the one that was found.
  SearchKeyword.set(nameOf(row))
  return ['HomeListScreenNew', { id: CVS }]
}

export const found: FoundKind = { module: SearchTypes.crewing, page }
