import { NavigationService } from '@/core/navigation/NavigationService'
import type { FoundRow } from '@/kit/found/FoundRow'
import { nameOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'
import { kindOf } from './foundKinds'

/** A tool of the application, or a page of the web. */
function openTool(row: FoundRow) {
  const { urlApp = '' } = row
  const title = nameOf(row)
  if (urlApp.startsWith('http')) NavigationService.navigate('webDetails', { url: urlApp, title })
  else NavigationService.openByName(urlApp, { action: title, displayAllPorts: true })
}

/** Opens what was found, in its line of business. */
export function openFound(row: FoundRow, keyword: string) {
  if (row.module === SearchTypes.custom) return openTool(row)
  const { page, report } = kindOf(row)
  const { dataId = '' } = row
  void report?.(dataId, keyword)
  const link = page?.(row, dataId)
  if (link) NavigationService.open(link)
}
