import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import type { ListSearch } from './ListSearch'
import { SearchedBefore } from './SearchedBefore'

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
      {history && <SearchedBefore history={history} onChoose={search.submit} />}
      {more}
    </ScrollView>
  )
}) as <Row>(props: ListSearchViewProps<Row>) => ReactElement | null

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
})
