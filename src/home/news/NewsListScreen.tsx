import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { HomeApi, type NewsRecord } from '../HomeApi'
import { NewsItem } from './NewsItem'

interface Channel {
  title: string
  code: string
}

const CHANNELS: Channel[] = [
  { title: 'news_NewsListScreen_Report_label', code: 'articles' },
  { title: 'news_NewsListScreen_Market_label', code: 'market' },
  { title: 'news_NewsListScreen_People_label', code: 'people' },
]

const firstUpperCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** The operator's news, a tab for each channel. */
export default observer(function NewsListScreen({ navigation }: ScreenProps) {
  const [selected, setSelected] = useState(0)
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('news_NewsListScreen_commonheader_title')} navigation={navigation} />
      <Tabs
        look="stacked"
        labels={CHANNELS.map(({ title }) => translate(title))}
        selected={selected}
        onSelect={setSelected}
      />
      <KeptPages
        count={CHANNELS.length}
        selected={selected}
        render={(index) => <ChannelNews channel={CHANNELS[index] as Channel} navigation={navigation} />}
      />
    </View>
  )
})

const pagesOf = (code: string) =>
  new Pages<NewsRecord>(
    async ({ loaded }) => {
      const answer = await HomeApi.news(loaded, code)
      return isDone(answer) ? { rows: answer.data ?? [] } : undefined
    },
    { idOf: ({ id }) => id },
  )

const ChannelNews = observer(function ChannelNews({
  channel,
  navigation,
}: Pick<ScreenProps, 'navigation'> & { channel: Channel }) {
  const [pages] = useState(() => pagesOf(channel.code))
  useRefresh(pages.refresh, onOpen)
  const open = (data: NewsRecord) =>
    navigation.navigate('newsDetail', { data, title: firstUpperCase(translate(channel.title)) })
  return (
    <PagesList
      pages={pages}
      renderItem={(news) => <NewsItem data={news} onPress={() => open(news)} />}
      ItemSeparatorComponent={Line}
    />
  )
})

const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  line: { height: 1, backgroundColor: AppColors.line },
})
