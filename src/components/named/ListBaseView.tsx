import type { ReactElement, Ref } from 'react'
import { StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import type { ListHandle } from '../lists/List'
import type { LoadedPage } from '../lists/Pages'
import { PagesList, type PagesListProps } from '../lists/PagesList'
import { usePages } from './usePages'

export interface ListBaseViewProps<Row> extends Omit<PagesListProps<Row>, 'pages' | 'renderItem'> {
  ref?: Ref<ListHandle>
  /** Answers a page, with `total` or `totalPage` when the server tells them, or nothing when it failed. */
  startLoadData(at: { pageNo: number; pageSize: number }): Promise<LoadedPage<Row> | undefined>
  pageSize?: number
  renderItem(row: { item: Row; index: number }): ReactElement | null
}

/** The body of a screen that shows one paged list. */
export function ListBaseView<Row>({
  startLoadData,
  pageSize = 10,
  renderItem,
  style,
  ...list
}: ListBaseViewProps<Row>) {
  const pages = usePages<Row>({
    request: ({ page }, done) => startLoadData({ pageNo: page, pageSize }).then(done),
    starts: true,
  })
  return (
    <PagesList
      {...list}
      pages={pages}
      renderItem={(item, index) => renderItem({ item, index })}
      style={[styles.list, style]}
    />
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: AppColors.background } })
