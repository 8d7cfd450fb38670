/*
 * Shows a web page whose address carries the language and the device id, and loads it afresh when
 * a reload event comes in. The page reports through onHistory whether it can go back; that one
 * flag decides what both the header's arrow and the back key do.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { WebPage, type WebPageHandle } from '@/components/web/WebPage'
import { DeviceEvents } from '@/core/events/Emitter'
import { getLanguage, isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TERMS_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'

export interface RatingParams {
  /** What the page becomes when somebody has it loaded again. */
  url?: string
}

const RELOAD = 'reloadRating'
const RELOAD_AFTER_MS = 200

const RATING = `${TERMS_URL}hrbh5/Rating`

const addressOf = (page: string, language: string) => `${page}?lang=${language}&deviceId=${getUniqueID()}`

/** The operator's page on which users rate the platform, in their language. Back leads through the pages within it. */
export default observer(function RatingWebTab({ navigation, route }: ScreenProps<RatingParams | undefined>) {
  const page = useRef<WebPageHandle>(null)
  const [hasHistory, setHasHistory] = useState(false)
  // Part of the key of WebPage, so each reload mounts a new one even where the address stays the
  // same.
  const [reloads, setReloads] = useState(0)
  const { url: base = RATING } = route.params ?? {}
  // A url from the params counts only after the first reload; until then RATING is opened. Reloads
  // pass just 'zh' or 'en'.
  const url = reloads ? addressOf(base, isChinese() ? 'zh' : 'en') : addressOf(RATING, getLanguage())

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const subscription = DeviceEvents.subscribe(RELOAD, () => {
      // Restarting the timer merges a burst: events at 0 and 150 ms give one reload, at 350 ms.
      clearTimeout(timer)
      timer = setTimeout(() => setReloads((count) => count + 1), RELOAD_AFTER_MS)
    })
    return () => {
      clearTimeout(timer)
      subscription.remove()
    }
  }, [])

  useEffect(() => {
    // Without history no handler is registered, so the back key keeps its usual effect of leaving
    // the screen.
    if (!hasHistory) return
    return onBackKey(() => {
      page.current?.back()
      return true
    })
  }, [hasHistory])

  return (
    <View style={styles.screen}>
      <HeaderBar
        title={translate('lang_Rating')}
        onLeftPress={() => (hasHistory ? page.current?.back() : navigation.goBack())}
      />
      <WebPage
        key={`${reloads} ${url}`}
        ref={page}
        url={url}
        title={translate('lang_Rating')}
        onHistory={setHasHistory}
      />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } })
