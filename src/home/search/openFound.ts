import { once } from '@/common/once'
import { LogoToast } from '@/core/feedback/LogoToast'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import type { FoundRow } from '@/kit/found/FoundRow'
import { nameOf } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'
import { kindOf, type OnMap } from './foundKinds'

/** A tool of the application, or a page of the web. */
function openTool(row: FoundRow) {
  const { urlApp = '' } = row
  const title = nameOf(row)
  if (urlApp.startsWith('http')) NavigationService.navigate('webDetails', { url: urlApp, title })
  else NavigationService.openByName(urlApp, { action: title, displayAllPorts: true })
}

/** What the map does not know, it cannot show. */
const openOnMap = once(async ({ find, action }: OnMap, row: FoundRow) => {
  const from = NavigationService.getCurrentRoute()?.key
  LogoToast.showLoading(0)
  const answer = await find(row)
  LogoToast.hidden()
  // The user has gone on meanwhile.
  if (NavigationService.getCurrentRoute()?.key !== from) return
  const { data: place } = answer
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  else if (!place) Toast.info(translate('TL_Not_Available'))
  else
    NavigationService.navigate('VESSEL_PORT_SEARCH', { action: translate(action), hidesSearch: true, place })
})

/** Opens what was found, in its line of business. */
export function openFound(row: FoundRow, keyword: string) {
  if (row.module === SearchTypes.custom) return openTool(row)
  const { page, report, onMap } = kindOf(row)
  if (onMap) return void openOnMap(onMap, row)
  const { dataId = '' } = row
  void report?.(dataId, keyword)
  const link = page?.(row, dataId)
  if (link) NavigationService.open(link)
}
