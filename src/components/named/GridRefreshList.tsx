import { observer } from 'mobx-react-lite'
import { type ReactElement, type Ref, useImperativeHandle } from 'react'
import { transLanguageFromKeywork } from '@/i18n/translate'
import type { ListHandle } from '../lists/List'
import { PagesList, type PagesListProps } from '../lists/PagesList'
import { usePages } from './usePages'

export interface GridRefreshListHandle<Row> {
  dataList: Row[]
  /** Loads anew from the first page. */
  onHeaderRefresh(): void
}

type DrawRow<Row> = (row: { item: Row; index: number }) => ReactElement | null

export interface GridRefreshListProps<Row>
  extends Omit<
    PagesListProps<Row>,
    'ref' | 'pages' | 'renderItem' | 'numColumns' | 'emptyText' | 'loadingText' | 'failedText' | 'endText'
  > {
  ref?: Ref<GridRefreshListHandle<Row>>
  /** The list itself, to scroll it. */
  listRef?: Ref<ListHandle>
  /** Pages count from 1; `total` is the number of all rows. */
  onRequest: (
    page: number,
    done: (page: number, rows?: readonly Row[] | null, total?: number, failed?: boolean) => void,
  ) => unknown
  renderItem?: DrawRow<Row>
  /** Draws the rows two by two, with `renderGridItem`. */
  multiColumn?: boolean
  renderGridItem?: DrawRow<Row>
  /** null: it cannot be pulled to refresh. */
  onRefresh?: null
  /** These are texts or keys. */
  footerRefreshingText?: string
  footerFailureText?: string
  footerNoMoreDataText?: string
  footerEmptyDataText?: string
  footerEmptyDataComponent?: ReactElement
}

const textOf = (text?: string) => text && transLanguageFromKeywork(text)

/** A list that asks its screen for rows by page, and draws them below or beside each other. */
export const GridRefreshList = observer(function GridRefreshList<Row>({
  ref,
  listRef,
  onRequest,
  renderItem,
  multiColumn = false,
  renderGridItem,
  onRefresh,
  ...list
}: GridRefreshListProps<Row>) {
  const pages = usePages<Row>({
    request: ({ page }, done) =>
      onRequest(page, (_page, rows, total, failed) => done(rows && !failed ? { rows, total } : undefined)),
    starts: true,
  })

  useImperativeHandle(ref, () => ({
    get dataList() {
      return pages.list
    },
    onHeaderRefresh: () => void pages.refresh(),
  }))
  const draw = multiColumn ? renderGridItem : renderItem
  return (
    <PagesList
      {...list}
      ref={listRef}
      pages={pages}
      renderItem={(item, index) => draw?.({ item, index }) ?? null}
      numColumns={multiColumn ? 2 : 1}
      refreshable={onRefresh !== null}
      ListEmptyComponent={list.footerEmptyDataComponent ?? list.ListEmptyComponent}
      emptyText={textOf(list.footerEmptyDataText)}
      loadingText={textOf(list.footerRefreshingText)}
      failedText={textOf(list.footerFailureText)}
      endText={textOf(list.footerNoMoreDataText)}
    />
  )
}) as <Row>(props: GridRefreshListProps<Row>) => ReactElement
