import { observer } from 'mobx-react-lite'
import { type ComponentType, isValidElement, type ReactElement, useMemo } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { PictureSource } from '@/components/look/Picture'
import { useRetry } from '@/components/media/useRetry'
import { EmptyView, RequestErrorView } from '@/components/page/EmptyView'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { List, type ListProps } from './List'
import { ListFailedFooter, ListLoadingFooter } from './ListLoadingFooter'
import type { Pages } from './Pages'

export interface EmptyListLook {
  emptyIcon?: PictureSource
  emptyIconStyle?: StyleProp<ImageStyle>
  emptyTextStyle?: StyleProp<TextStyle>
  emptyStyle?: StyleProp<ViewStyle>
}

export interface PagesListProps<Row>
  extends EmptyListLook,
    Omit<ListProps<Row>, 'data' | 'renderItem' | 'refreshing' | 'onRefresh' | 'onMore' | 'footer'> {
  pages: Pages<Row>
  renderItem: (row: Row, index: number) => ReactElement | null
  /** With two, the separator gets the two above it as its `leadingItem`. */
  numColumns?: number
  /** The positions that stay at the top; the list's own header, when there is one, is the first. */
  stickyHeaderIndices?: number[]
  refreshable?: boolean
  /** An empty list asks for its next page too. */
  isEmptyCanLoadMore?: boolean
  emptyText?: string
  loadingText?: string
  failedText?: string
  endText?: string
}

const inLines = <Row,>(rows: Row[], columns: number) =>
  Array.from({ length: Math.ceil(rows.length / columns) }, (_, line) =>
    rows.slice(line * columns, (line + 1) * columns),
  )

/** Without a key, what a card remembers would stay at its place when the record moves. */
const keyById = <Row,>({ idOf }: Pages<Row>) =>
  idOf && ((row: Row, index: number) => String(idOf(row) ?? index))

/** A list that loads page by page, and says by itself that it loads, failed, is empty or has come to its end. */
export const PagesList = observer(function PagesList<Row>({
  pages,
  renderItem,
  numColumns = 1,
  stickyHeaderIndices: sticky = [],
  keyExtractor = keyById(pages),
  refreshable = true,
  isEmptyCanLoadMore,
  ListHeaderComponent: header,
  ...list
}: PagesListProps<Row>) {
  const { rows, status } = pages
  // An empty list retries by its own view.
  useRetry(status === 'failed' && rows.length > 0, () => void pages.more())
  const lines: (Row | Row[])[] = useMemo(
    () => (numColumns > 1 ? inLines(rows, numColumns) : rows),
    [rows, numColumns],
  )

  const pull = async () => {
    // The rows of before stay. An empty list says by itself that it failed, and some calls have said it.
    if (!(await pages.pull()) && pages.list.length > 0 && !Toast.text)
      Toast.fail(translate('lang_Request_error_please_retry'))
  }
  const drawLine = (line: Row[], first: number) => (
    <View style={styles.line}>
      {Array.from({ length: numColumns }, (_, column) => {
        const row = line[column]
        const index = first + column
        return (
          <View key={index} style={styles.cell}>
            {row !== undefined && renderItem(row, index)}
          </View>
        )
      })}
    </View>
  )
  const footers = {
    idle: undefined,
    refreshing: undefined,
    more: <ListLoadingFooter text={list.loadingText} />,
    failed: <ListFailedFooter text={list.failedText} onPress={pages.more} />,
    // A single page needs no word about its end.
    end: pages.page > 1 ? ListLoadingFooter.bottomLineView(list.endText) : undefined,
  }
  const nothing = list.ListEmptyComponent ? undefined : (
    <EmptyView
      icon={list.emptyIcon}
      iconStyle={list.emptyIconStyle}
      title={list.emptyText ?? translate('lang_text_noresult')}
      textStyle={list.emptyTextStyle}
      style={list.emptyStyle}
    />
  )
  const isHeaderSticky = Boolean(header) && sticky.includes(0)
  const before = header ? 1 : 0
  const Header = header as ComponentType
  return (
    <>
      {isHeaderSticky && (isValidElement(header) ? header : <Header />)}
      <List<Row | Row[]>
        {...(list as Omit<ListProps<Row | Row[]>, 'data' | 'renderItem'>)}
        data={lines}
        renderItem={({ item, index }) =>
          numColumns > 1 ? drawLine(item as Row[], index * numColumns) : renderItem(item as Row, index)
        }
        keyExtractor={
          keyExtractor &&
          ((item, index) =>
            keyExtractor((numColumns > 1 ? (item as Row[])[0] : item) as Row, index * numColumns))
        }
        stickyHeaderIndices={sticky.filter((index) => index >= before).map((index) => index - before)}
        ListHeaderComponent={isHeaderSticky ? undefined : header}
        refreshing={status === 'refreshing'}
        onRefresh={refreshable ? () => void pull() : undefined}
        onMore={() => {
          if (rows.length > 0 || isEmptyCanLoadMore) void pages.more()
        }}
        footer={rows.length > 0 ? footers[status] : undefined}
        empty={status === 'failed' ? <RequestErrorView onPress={() => void pages.refresh()} /> : nothing}
      />
    </>
  )
}) as <Row>(props: PagesListProps<Row>) => ReactElement

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  cell: { flex: 1 },
})
