import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItemInfo,
  useFlashListContext,
} from '@shopify/flash-list'
import { observer } from 'mobx-react-lite'
import {
  createElement,
  isValidElement,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { Boundary } from '@/components/page/Boundary'
import { pullToRefresh, useSpinner } from '@/components/page/spinner'
import { isAndroid } from '@/platform/system'
import { ListFailedFooter, ListLoadingFooter } from './ListLoadingFooter'

export interface ListHandle {
  scrollToEnd(): void
  scrollToIndex(to: { index: number; animated?: boolean }): void
  scrollToOffset(to: { offset: number; animated?: boolean }): void
  scrollToItem(to: { item: unknown; animated?: boolean }): void
}

export interface ListProps<Row>
  extends Omit<FlashListProps<Row>, 'onRefresh' | 'refreshing' | 'onEndReached' | 'style'> {
  ref?: Ref<ListHandle>
  onRefresh?: () => void
  refreshing?: boolean
  /** The end is near, or was dragged past. */
  onMore?: (byDrag: boolean) => void
  footer?: 'loading' | 'failed' | 'end' | ReactElement
  /** Stands in place of the rows when there are none. */
  empty?: ReactElement
  style?: StyleProp<ViewStyle>
}

type Scrolled = NativeSyntheticEvent<NativeScrollEvent>

/** Follows the stores and the language that a row reads, whoever draws the list. */
const Cell = observer(function Cell<Row>({
  render,
  ...row
}: ListRenderItemInfo<Row> & { render: FlashListProps<Row>['renderItem'] }) {
  return render?.(row) ?? null
})

/** Around a row. Its size is told a moment later, when the list may have become too short for the place that it had. */
function Place({ onLayout, ...props }: ViewProps & { index: number; ref?: Ref<View> }) {
  const list = useFlashListContext()
  return (
    <View
      {...props}
      onLayout={(event) => {
        if (list?.getRef()?.getLayout(props.index)) onLayout?.(event)
      }}
    />
  )
}

/** Of two rows with one key, the list would draw only one. */
function uniqueKeys() {
  const owners = new Map<string, number>()
  return (key: string, index: number) => {
    if (!owners.has(key)) owners.set(key, index)
    return owners.get(key) === index ? key : `${key} ${index}`
  }
}

/** By default, a list is laid out anew after each second row of its first screenful. */
const FIRST_SCREENFUL = { initialDrawBatchSize: 16 }

/** Otherwise new rows at the top would stay out of sight above the old ones. */
const FREE = { disabled: true }

/** Every list is made of this: however long it is, it draws only the rows in sight. It needs room of its own. */
export function List<Row>({
  ref,
  data,
  renderItem,
  keyExtractor,
  onRefresh,
  refreshing,
  progressViewOffset,
  onMore,
  footer,
  empty,
  style,
  ...props
}: ListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null)
  const beganAtEnd = useRef(false)
  const isSpinning = useSpinner(refreshing)
  const hasRows = Boolean(data?.length)
  const unique = useMemo(() => (data ? uniqueKeys() : undefined), [data])
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => list.current?.scrollToEnd({ animated: true }),
    scrollToIndex: (to) => void list.current?.scrollToIndex({ animated: true, ...to }),
    scrollToOffset: (to) => list.current?.scrollToOffset({ animated: true, ...to }),
    scrollToItem: (to) => list.current?.scrollToItem({ animated: true, ...to, item: to.item as Row }),
  }))

  const onScrollBeginDrag = (event: Scrolled) => {
    const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent
    beganAtEnd.current =
      contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height + 10 >= contentSize.height
    props.onScrollBeginDrag?.(event)
  }
  const onScrollEndDrag = (event: Scrolled) => {
    const { contentOffset, layoutMeasurement, contentSize, velocity } = event.nativeEvent
    const beyond = contentOffset.y + layoutMeasurement.height - contentSize.height
    // Android does not scroll past the end: there the force of the drag tells.
    const isPast = isAndroid ? (velocity?.y ?? 0) < -1.2 : beyond > 30
    if (beganAtEnd.current && isPast) onMore?.(true)
    beganAtEnd.current = false
    props.onScrollEndDrag?.(event)
  }

  const below = {
    loading: <ListLoadingFooter />,
    failed: <ListFailedFooter onPress={() => onMore?.(false)} />,
    end: ListLoadingFooter.bottomLineView(),
  }
  const { ListFooterComponent: screenFooter } = props
  return (
    <FlashList
      keyboardDismissMode="on-drag"
      maintainVisibleContentPosition={FREE}
      showsVerticalScrollIndicator={false}
      overrideProps={FIRST_SCREENFUL}
      CellRendererComponent={Place}
      {...props}
      ref={list}
      data={data}
      keyExtractor={
        keyExtractor && unique && ((row, index) => unique(String(keyExtractor(row, index)), index))
      }
      // A new function for each drawing: otherwise a row that only moved up would keep its old position.
      renderItem={(row) => (
        <Boundary key={keyExtractor?.(row.item, row.index)} record={row.item}>
          <Cell {...row} render={renderItem as FlashListProps<unknown>['renderItem']} />
        </Boundary>
      )}
      style={StyleSheet.flatten(style)}
      contentContainerStyle={[!hasRows && styles.empty, props.contentContainerStyle]}
      refreshControl={pullToRefresh(isSpinning && hasRows, onRefresh, progressViewOffset)}
      onEndReached={() => onMore?.(false)}
      onScrollBeginDrag={onScrollBeginDrag}
      onScrollEndDrag={onScrollEndDrag}
      ListEmptyComponent={
        isSpinning ? <Spinner style={styles.loading} /> : (empty ?? props.ListEmptyComponent)
      }
      ListFooterComponent={
        <>
          {typeof footer === 'string' ? hasRows && below[footer] : footer}
          {isValidElement(screenFooter) || !screenFooter ? screenFooter : createElement(screenFooter)}
        </>
      }
    />
  )
}

const styles = StyleSheet.create({
  empty: { flexGrow: 1 },
  loading: { flexGrow: 1, minHeight: 88 },
})
