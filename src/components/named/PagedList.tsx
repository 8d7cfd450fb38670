import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { useEvent } from '@/common/useEvent'
import { translate } from '@/i18n/translate'
import type { ListHandle } from '../lists/List'
import { PagesList, type PagesListProps } from '../lists/PagesList'
import { usePages } from './usePages'

/** Hands over the next rows, an empty list when there are no more, or nothing when it failed. */
export type OnRequest<Row> = (
  loaded: number,
  done: (rows?: readonly Row[] | null, loaded?: number) => void,
) => unknown

export interface PagedListHandle<Row> {
  /** Loads anew from the first row. */
  onRefresh(): void
  getList(): Row[]
  getSize(): number
  scrollToEnd(): void
  scrollToWhere(offset: number): void
  /** The rows are observed, each with its fields. */
  obs: { list: Row[] }
  replace(rows: readonly Row[]): void
  replaceAt(index: number, count: number, row: Row): void
  remove(index: number, count?: number): void
}

export interface PagedListProps<Row>
  extends Omit<
    PagesListProps<Row>,
    'ref' | 'pages' | 'emptyText' | 'loadingText' | 'failedText' | 'endText'
  > {
  ref?: Ref<PagedListHandle<Row>>
  onRequest: OnRequest<Row>
  /** Loads the first rows as soon as the list shows. */
  refreshing?: boolean
  loadMoreMode?: 'always' | 'never'
  /** The field that tells one record from another. What `keyExtractor` answers is for drawing only. */
  dataKey?: string
  /** A translation key. */
  emptyHint?: string
  onUpdateEnd?: (rows: Row[]) => void
  /** Read by the tab view around several lists. */
  tabLabel?: string
}

/** A list that asks its screen for rows, by the number it holds. New screens keep a `Pages` in their store instead. */
export const PagedList = observer(function PagedList<Row>({
  ref,
  onRequest,
  refreshing = false,
  loadMoreMode = 'always',
  dataKey = '',
  emptyHint,
  onUpdateEnd,
  ...list
}: PagedListProps<Row>) {
  const view = useRef<ListHandle>(null)
  const pages = usePages<Row>({
    request: ({ loaded }, done) => {
      const totalPage = loadMoreMode === 'never' ? 1 : undefined
      return onRequest(loaded, (rows) => done(rows ? { rows, totalPage } : undefined))
    },
    idOf: (row) => (row as Record<string, unknown>)[dataKey],
    deep: true,
    starts: refreshing,
  })

  const updated = useEvent((rows: Row[]) => onUpdateEnd?.(rows))
  useEffect(
    () =>
      reaction(
        () => pages.rows,
        (rows) => updated(rows),
      ),
    [pages],
  )

  useImperativeHandle(ref, () => ({
    onRefresh: () => void pages.refresh(),
    getList: () => pages.rows,
    getSize: () => pages.list.length,
    scrollToEnd: () => view.current?.scrollToEnd(),
    scrollToWhere: (offset) => view.current?.scrollToOffset({ offset }),
    obs: pages,
    replace: pages.replace,
    replaceAt: pages.replaceAt,
    remove: pages.remove,
  }))
  return <PagesList {...list} ref={view} pages={pages} emptyText={emptyHint && translate(emptyHint)} />
}) as <Row>(props: PagedListProps<Row>) => ReactElement
