import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { ArticleBody } from '@/components/display/ArticleBody'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { HomeApi, type NewsRecord } from '../HomeApi'

export interface NewsDetailParams {
  data: Pick<NewsRecord, 'subject' | 'content' | 'createdDate'> & Partial<NewsRecord>
  title: string
}

/** One article, and others of its channel. */
export default observer(function NewsDetailScreen({ navigation, route }: ScreenProps<NewsDetailParams>) {
  const { data, title } = route.params
  const { id, channel, subject, content, createdDate, featurePic } = data
  const [others] = useState(() => new Loaded((code: string) => HomeApi.news(0, code)))
  useRefresh(() => channel && void others.load(channel), onOpen)
  const suggested = others.data?.filter((article) => article.id !== id).slice(0, SUGGESTED) ?? []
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
        <ArticleBody text={content ?? ''} />
        <View style={styles.others}>
          {suggested.map((article) => (
            <Touchable
              key={article.id}
              style={styles.other}
              onPress={() => navigation.navigate('newsDetail', { data: article, title })}
            >
              <RemoteImage source={article.featurePic} needResize style={styles.otherPicture} />
              <Text style={styles.otherText} numberOfLines={3}>
                {article.subject?.trim()}
              </Text>
            </Touchable>
          ))}
        </View>
      </ScrollView>
    </View>
  )
})

const SUGGESTED = 4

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
  others: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 15 },
  other: {
    width: '48%',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: 4,
  },
  otherPicture: { width: '100%', aspectRatio: 16 / 9 },
  otherText: { padding: 10, fontSize: 13, lineHeight: 18, color: AppColors.textBlack },
})
