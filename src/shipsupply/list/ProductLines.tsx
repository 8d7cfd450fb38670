import { observer } from 'mobx-react-lite'
import { type ReactElement, type Ref, useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { List, type ListHandle, type ListProps } from '@/components/lists/List'
import type { Pages } from '@/components/lists/Pages'
import { AppDimens, height, MySize } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { RequestErrorView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'
import { FeedbackEntry } from '@/rfq'
import { CatalogueApi } from '../api/CatalogueApi'
import { openProduct } from '../common/openProduct'
import { ProductCard } from '../common/ProductCard'
import type { ProductSummary } from '../records'
import { ProductRow } from './ProductRow'

export type Line = 'bar' | 'otherPorts' | { products: ProductSummary[]; last: number }

/** What is not sold at the port comes after one heading. */
export function linesOf(products: readonly ProductSummary[], columns: number): Line[] {
  const firstElsewhere = products.findIndex(({ isByPort }) => isByPort === false)
  const here = firstElsewhere < 0 ? products.length : firstElsewhere
  const linesFrom = (start: number, end: number): Line[] =>
    Array.from({ length: Math.ceil((end - start) / columns) }, (_, line) => {
      const first = start + line * columns
      const last = Math.min(first + columns, end)
      return { products: products.slice(first, last), last }
    })
  const elsewhere = linesFrom(here, products.length)
  return [...linesFrom(0, here), ...(elsewhere.length ? (['otherPorts', ...elsewhere] as const) : [])]
}

interface ProductLinesProps extends Pick<ListProps<Line>, 'ListHeaderComponent' | 'onScroll'> {
  ref?: Ref<ListHandle>
  pages: Pages<ProductSummary>
  /** Two in a row. */
  isGrid: boolean
  /** All of one store. */
  isInStore?: boolean
  /** Hears of the first button that leads into the cart. */
  cartRef?: Ref<View>
  /** How many the server says there are. */
  total?: number
  /** What was searched for. */
  keyword?: string
  /** Stands between the list's header and the products, and stays in sight. */
  bar?: ReactElement
  /** Says what to do where nothing was found. */
  empty: ReactElement
  onRefresh(): void
}

const ROWS_ON_SCREEN = Math.round(height / MySize(300))

/** The products of the shop, two in a row or one below the other. Only those in sight are drawn. */
export const ProductLines = observer(function ProductLines({
  pages,
  isGrid,
  isInStore,
  cartRef,
  total,
  keyword = '',
  bar,
  empty,
  onRefresh,
  ...list
}: ProductLinesProps) {
  const { rows, status } = pages
  const columns = isGrid ? 2 : 1
  const hasBar = bar !== undefined
  const lines = useMemo(
    () => [...(hasBar ? (['bar'] as const) : []), ...linesOf(rows, columns)],
    [rows, columns, hasBar],
  )
  const open = (product: ProductSummary) => {
    if (keyword) void CatalogueApi.syncUserSearchProduct(product.id, keyword)
    openProduct(product)
  }
  const draw = (line: Line) => {
    if (line === 'bar') return bar ?? null
    if (line === 'otherPorts')
      return (
        <Text accessibilityRole="header" style={styles.heading}>
          {translate('SS_other_port_products')}
        </Text>
      )
    return (
      <View style={styles.line}>
        <View style={styles.products}>
          {line.products.map((product, column) => {
            const props = {
              product,
              isInStore,
              cartRef: product === rows[0] ? cartRef : undefined,
              onPress: () => open(product),
            }
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell that scrolls out of sight is drawn again with others
              <View key={column} style={styles.room}>
                {isGrid ? <ProductCard hasCart {...props} /> : <ProductRow {...props} />}
              </View>
            )
          })}
          {isGrid && line.products.length === 1 && <View style={styles.room} />}
        </View>
        <FeedbackEntry
          double={isGrid}
          index={line.last}
          total={total ?? (status === 'end' ? rows.length : MANY)}
          screenNum={columns * ROWS_ON_SCREEN}
          bizType="shipSupply"
        />
      </View>
    )
  }

  const state =
    status === 'failed' ? (
      <RequestErrorView onPress={() => void pages.refresh()} />
    ) : status === 'end' ? (
      empty
    ) : (
      <Spinner style={styles.waiting} />
    )
  const footers = {
    idle: undefined,
    refreshing: undefined,
    more: 'loading',
    failed: 'failed',
    end: 'end',
  } as const
  return (
    <List<Line>
      {...list}
      data={lines}
      renderItem={({ item }) => draw(item)}
      getItemType={(line) => (typeof line === 'string' ? line : columns)}
      stickyHeaderIndices={bar ? STICKY : undefined}
      // Two screens ahead, so that nobody who scrolls fast comes to an end.
      onEndReachedThreshold={2}
      onMore={() => {
        if (rows.length > 0) void pages.more()
      }}
      refreshing={status === 'refreshing' && rows.length > 0}
      onRefresh={onRefresh}
      empty={bar ? undefined : state}
      // As high as a screen: the page stays where it is while another tab loads.
      footer={rows.length > 0 ? footers[status] : bar && <View style={styles.state}>{state}</View>}
      contentContainerStyle={styles.content}
    />
  )
})

/** While more may come, the list counts as long. */
const MANY = 50
const STICKY = [0]

const styles = StyleSheet.create({
  content: { paddingBottom: AppDimens.space_small },
  line: {
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
  },
  products: { flexDirection: 'row', gap: AppDimens.space_small },
  room: { flex: 1 },
  heading: { ...cardTitle, paddingTop: AppDimens.space_large, paddingHorizontal: AppDimens.space_small },
  waiting: { flexGrow: 1, minHeight: 120 },
  state: { minHeight: height * 0.7 },
})
