import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { WebPage, type WebPageHandle } from '@/components/web/WebPage'
import { getLanguage } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TERMS_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'

/** The operator's page on which users rate the platform, in their language. Back leads through the pages within it. */
export default observer(function RatingWebTab({ navigation }: ScreenProps) {
  const page = useRef<WebPageHandle>(null)
  const [hasHistory, setHasHistory] = useState(false)
  const url = `${TERMS_URL}hrbh5/Rating?lang=${getLanguage()}&deviceId=${getUniqueID()}`

  useEffect(() => {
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
      <WebPage key={url} ref={page} url={url} title={translate('lang_Rating')} onHistory={setHasHistory} />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } })
