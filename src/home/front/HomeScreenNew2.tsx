import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { DownloadProgressView } from '@/components/updates/DownloadProgressView'
import { DeviceEvents } from '@/core/events/Emitter'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { BusinessGrid } from '../BusinessGrid'
import { SERVICESCENTER } from '../notices'
import { FirstStartStore } from './FirstStartStore'
import { LanguageChooserModal } from './LanguageChooserModal'

/** The first tab: a banner and the way into every business. */
export default observer(function HomeScreenNew2({ navigation }: ScreenProps) {
  const { top } = useSafeAreaInsets()
  const [firstStart] = useState(() => new FirstStartStore())

  useEffect(() => {
    DeviceEvents.publish(SERVICESCENTER)
    void UsageReporter.loadDataFromCache()
    void firstStart.load()
  }, [firstStart])

  const { home_default_banner_ch: chinese, home_default_banner_en: english } = images.home
  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingTop: top }]}>
        <Picture source={images.icon.home_logo} style={styles.logo} alt="Harborly" />
        <DownloadProgressView style={styles.update} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={isChinese() ? chinese() : english()} style={styles.banner} contentFit="cover" />
        <View style={styles.card}>
          <BusinessGrid navigation={navigation} />
        </View>
      </ScrollView>
      <LanguageChooserModal
        modalVisible={firstStart.languageDue}
        dismisCallBack={firstStart.languageChosen}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  header: { alignItems: 'center', backgroundColor: AppColors.darkBlue },
  update: { position: 'absolute', right: 12, bottom: 12 },
  logo: { height: 24, width: 120, marginVertical: 10 },
  content: { padding: 12, gap: 12 },
  banner: { width: '100%', aspectRatio: 375 / 110, borderRadius: 12 },
  card: { backgroundColor: AppColors.white, borderRadius: 12, paddingVertical: 8 },
})
