import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { WebPage } from '@/components/web/WebPage'
import { getLanguage } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TERMS_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { translate } from '@/i18n/translate'

/** The operator's page on which users rate the platform, in their language. */
export default observer(function RatingWebTab({ navigation }: ScreenProps) {
  const url = `${TERMS_URL}hrbh5/Rating?lang=${getLanguage()}&deviceId=${getUniqueID()}`
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('lang_Rating')} navigation={navigation} />
      <WebPage key={url} url={url} />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } })
