import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import type { NewsRecord } from '../HomeApi'

export interface NewsDetailParams {
  data: Pick<NewsRecord, 'subject' | 'content' | 'createdDate'> & Partial<NewsRecord>
  title: string
}

/** One article. */
export default observer(function NewsDetailScreen({ navigation, route }: ScreenProps<NewsDetailParams>) {
  const { data, title } = route.params
  const { subject, content, createdDate, featurePic } = data
  return (
    <View style={styles.screen}>
      <HeaderBar title={title} navigation={navigation} />
      <ScrollView contentContainerStyle={styles.article}>
        <Text style={styles.headline} accessibilityRole="header">
          {subject?.trim()}
        </Text>
        {createdDate && <Text style={styles.day}>{forDisplay(createdDate)}</Text>}
        <View style={styles.rule} />
        {featurePic && <RemoteImage source={featurePic} style={styles.picture} />}
        <Text style={styles.text} selectable>
          {content}
        </Text>
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  article: { padding: AppDimens.margin, gap: MySize(14) },
  headline: {
    fontSize: 26,
    lineHeight: 34,
    letterSpacing: -0.5,
    fontWeight: AppDimens.weight_700,
    color: AppColors.textBlack,
  },
  day: { fontSize: 12, color: AppColors.textLabel },
  rule: { height: 1, backgroundColor: AppColors.line },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 4 },
  text: { fontSize: 14, lineHeight: 24, color: AppColors.textBlack },
})
