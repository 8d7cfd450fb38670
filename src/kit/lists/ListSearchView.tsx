import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { TagView } from '@/components/display/TagGroup'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { ListSearch } from './ListSearch'

export interface ListSearchViewProps<Row> extends Omit<PagesListProps<Row>, 'pages'> {
  search: ListSearch<Row>
  /** Below the earlier searches. */
  more?: ReactNode
  /** Stands there before the first search. */
  start?: ReactNode
}

/** Below the search field of a screen: the earlier searches, then what was found. */
export const ListSearchView = observer(function ListSearchView<Row>({
  search,
  more,
  start = null,
  ...list
}: ListSearchViewProps<Row>) {
  const { history, keyword, results } = search
  useEffect(() => void history?.load(), [history])
  if (keyword) return <PagesList {...list} pages={results} />
  if (!history?.entries.length && !more) return start
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {history && history.entries.length > 0 && (
        <View style={styles.history}>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {translate('lang_History')}
            </Text>
            <ImageButton
              accessibilityLabel={translate('CW_filter_clear')}
              icon={images.icon.delete}
              imageStyle={styles.clear}
              onPress={history.clear}
            />
          </View>
          <View style={styles.texts}>
            {history.entries.map(({ text }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
              <TagView key={index} data={text} disabled={false} onPress={() => search.submit(text)} />
            ))}
          </View>
        </View>
      )}
      {more}
    </ScrollView>
  )
}) as <Row>(props: ListSearchViewProps<Row>) => ReactElement | null

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  history: {
    gap: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: cardTitle,
  clear: { width: 20, height: 20 },
  texts: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_least },
})
