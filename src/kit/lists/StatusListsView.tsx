import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { onChosen, onOpen, useRefresh } from '../page/useRefresh'
import { KeptPages } from './KeptPages'
import type { StatusLists } from './StatusLists'

export interface StatusListsViewProps<Row> {
  lists: StatusLists<Row>
  /** Keys of texts. Without any there are no tabs, as before anybody knows whether they are needed. */
  titles: readonly string[]
  /** Those of the lists, where a server counts them. Without any, the tabs show no numbers. */
  counts?: readonly (number | string | undefined)[]
  /** Above 0: something new in the tab. */
  marks?: readonly (number | null | undefined)[]
  onSelect?: (index: number) => void
  /** Loads all tabs at once. */
  eager?: boolean
  /** The card of a row, and what else the list of a tab needs: its note, its empty view. */
  list(index: number): Omit<PagesListProps<Row>, 'pages'>
}

/** Tabs, and under each a paged list that keeps its rows and its place. It needs room of its own. */
export const StatusListsView = observer(function StatusListsView<Row>({
  lists,
  titles,
  counts = lists.counts,
  marks = lists.marks,
  onSelect = lists.show,
  eager,
  list,
}: StatusListsViewProps<Row>) {
  return (
    <>
      {titles.length > 0 && (
        <Tabs
          look="stacked"
          labels={titles.map(translate)}
          counts={counts}
          marked={marks?.map((mark) => Number(mark) > 0)}
          selected={lists.selected}
          onSelect={onSelect}
        />
      )}
      <KeptPages
        count={lists.pages.length}
        selected={lists.selected}
        eager={eager}
        render={(index) => <StatusPage lists={lists} index={index} list={list} />}
      />
    </>
  )
}) as <Row>(props: StatusListsViewProps<Row>) => ReactElement

type StatusPageProps<Row> = Pick<StatusListsViewProps<Row>, 'lists' | 'list'> & { index: number }

const StatusPage = observer(function StatusPage<Row>({ lists, index, list }: StatusPageProps<Row>) {
  const pages = lists.pages[index]
  useRefresh(
    () => pages?.status !== 'refreshing' && pages?.refresh(),
    onOpen,
    onChosen(() => pages?.readAt ?? 0),
  )
  if (!pages) return null
  const { contentContainerStyle, ...rest } = list(index)
  return <PagesList {...rest} pages={pages} contentContainerStyle={[styles.rows, contentContainerStyle]} />
}) as <Row>(props: StatusPageProps<Row>) => ReactElement | null

const styles = StyleSheet.create({ rows: { paddingBottom: AppDimens.space_small } })
