import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { useLasting } from '@/common/useLasting'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { CountBadge } from '@/components/media/BadgeIcon'
import { Boundary } from '@/components/page/Boundary'
import { translate } from '@/i18n/translate'
import { StayHere } from './StayHere'

export interface BottomListHandle {
  scrollToEnd(options?: { animated?: boolean }): void
}

interface BottomListProps<Row> {
  ref?: Ref<BottomListHandle>
  /** The newest last. */
  rows: readonly Row[]
  keyOf: (row: Row) => string
  /** Rows of one kind take over each other's views. */
  typeOf?: (row: Row) => number | string
  render: (row: Row, previous?: Row, next?: Row) => ReactElement
  /** The last row is the newest there is. */
  isComplete?: boolean
  onOlder?: () => void
  onNewer?: () => void
  /** Fetches the newest rows at once, when they are not here yet. */
  onNewest?: () => void
  isLoading?: boolean
  /** Above the oldest row. */
  header?: ReactElement
  onPress?: () => void
  onDrag?: () => void
  /** The user reads further up, or has come back to the end. */
  onReadingBack?: (isReadingBack: boolean) => void
}

/** Within this much of a window's height, the list follows its end. */
const NEAR = 0.15

const STAY_AT_END = { autoscrollToBottomThreshold: NEAR, animateAutoScrollToBottom: false }

/** A list that begins at its end and stays there, unless the user has scrolled back to read. */
export const BottomList = <Row,>(props: BottomListProps<Row>) =>
  props.rows.length ? <FilledList {...props} /> : <EmptyList isLoading={props.isLoading} />

function EmptyList({ isLoading = false }: { isLoading?: boolean }) {
  const isSlow = useLasting(isLoading, 300)
  return <View style={styles.empty}>{isSlow && <Spinner />}</View>
}

function FilledList<Row>({
  ref,
  rows,
  keyOf,
  typeOf,
  render,
  isComplete = true,
  onOlder,
  onNewer,
  onNewest,
  isLoading,
  header,
  onPress,
  onDrag,
  onReadingBack,
}: BottomListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null)
  /** Opened at an older row, it begins there. */
  const [startRenderingFromBottom] = useState(isComplete)
  const [isReadingBack, setReadingBack] = useState(!isComplete)
  /** The newest row when the user began to read back: what comes after it is unseen. */
  const [lastSeen, setLastSeen] = useState<string>()
  const newest = rows.at(-1)
  if (isReadingBack && isComplete && newest && lastSeen === undefined) setLastSeen(keyOf(newest))

  const readBack = (isBack: boolean) => {
    setReadingBack(isBack)
    setLastSeen(undefined)
    onReadingBack?.(isBack)
  }

  const stayHere = useEvent(() => isReadingBack || readBack(true))

  /** The list's own way there ends in a timer, which may find the list gone. */
  const scrollToEnd = useEvent(async ({ animated = false } = {}) => {
    if (isReadingBack) await list.current?.scrollToIndex({ index: rows.length - 1, animated })
    list.current?.getNativeScrollRef()?.scrollToEnd({ animated })
  })
  // By the next frame the row that was just added is there to scroll to.
  useImperativeHandle(ref, () => ({
    scrollToEnd: (how) => void requestAnimationFrame(() => scrollToEnd(how)),
  }))
  const goToEnd = () => {
    if (isComplete) return void scrollToEnd({ animated: true })
    readBack(false)
    onNewest?.()
  }

  /** Rows come and grow, and the input below takes more or less of the window. */
  const stayAtEnd = () => {
    if (isComplete && !isReadingBack) list.current?.getNativeScrollRef()?.scrollToEnd({ animated: false })
  }

  /** The list tells only once that its start is near, and a page of short rows may leave it there. */
  const askedAbove = useRef('')
  const readOn = () => {
    const [oldest] = rows
    if (!oldest || askedAbove.current === keyOf(oldest)) return
    askedAbove.current = keyOf(oldest)
    onOlder?.()
  }

  const offset = useRef(0)
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const isUpwards = contentOffset.y < offset.current
    offset.current = contentOffset.y
    if (contentOffset.y <= layoutMeasurement.height) readOn()
    const below = contentSize.height - contentOffset.y - layoutMeasurement.height
    const isFar = !isComplete || below > NEAR * layoutMeasurement.height
    // New rows alone put the end far away too; only a finger moves the list upwards.
    if (isFar !== isReadingBack && (isUpwards || !isFar)) readBack(isFar)
  }
  const unseen = lastSeen ? rows.length - 1 - rows.findLastIndex((row) => keyOf(row) === lastSeen) : 0

  return (
    <View style={styles.frame} onLayout={stayAtEnd} onTouchEnd={onPress}>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={({ item, index }) => (
          <View style={index === rows.length - 1 && styles.last}>
            <StayHere value={stayHere}>
              <Boundary record={item}>{render(item, rows[index - 1], rows[index + 1])}</Boundary>
            </StayHere>
          </View>
        )}
        maintainVisibleContentPosition={{
          startRenderingFromBottom,
          ...(isComplete && !isReadingBack && STAY_AT_END),
        }}
        ListHeaderComponent={header}
        keyboardShouldPersistTaps="handled"
        onStartReached={readOn}
        onStartReachedThreshold={1}
        onEndReached={onNewer}
        onScroll={follow}
        onContentSizeChange={stayAtEnd}
        onScrollBeginDrag={onDrag}
      />
      {isLoading && <Spinner style={styles.older} />}
      {isReadingBack && (
        <Touchable
          accessibilityLabel={translate('IM_latest_messages')}
          style={styles.toEnd}
          onPress={goToEnd}
        >
          <Picture source={images.icon.down} size={24} tintColor={AppColors.baseColor} />
          <CountBadge text={unseen} style={styles.unseen} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  last: { paddingBottom: 12 },
  older: { position: 'absolute', top: 8, alignSelf: 'center' },
  toEnd: {
    position: 'absolute',
    right: 14,
    bottom: 14,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 10px rgba(11, 34, 64, 0.2)',
  },
  unseen: { position: 'absolute', top: -6, alignSelf: 'center' },
})
