/*
 * Wraps a ScrollView whose pull, handle, notice buttons and first mount all lead into one refresh
 * function. That function runs onRefresh, holds the spinner for a least time, then notes whether
 * it failed and passes the answer on. While the children hold no element, the state it leaves
 * picks what fills the page: nothing during a refresh, afterwards the caller's own view or a
 * notice.
 */
import {
  Children,
  isValidElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useEvent } from '@/common/useEvent'
import type { PictureSource } from '@/components/look/Picture'
import { NoResultView, RequestErrorView } from './EmptyView'
import { Rising } from './Rising'
import { pullToRefresh, SPINNER_TIME } from './spinner'

export interface EmptyLook {
  /** Whether it says by itself that there is nothing to show. */
  useEmptyView?: boolean
  renderEmpty?: () => ReactNode
  emptyHint?: string
  emptyIcon?: PictureSource
  emptyIconStyle?: StyleProp<ImageStyle>
  emptyStyle?: StyleProp<ViewStyle>
  /** Lets the notice rise by so much as it appears. Without it, it stands still. */
  emptyHeight?: number
  /** Draws what stands below an empty page; anything but a function is the button "refresh". */
  emptyButton?: (() => ReactNode) | null
}

export interface RefreshScrollViewProps extends EmptyLook {
  ref?: Ref<RefreshScrollViewHandle>
  /** What its promise answers goes on to `onRefreshEnd`; an answer of nothing is a failure. */
  onRefresh?: () => unknown
  /** Refreshes as soon as it is there. */
  refreshing?: boolean
  onRefreshEnd?: (result: unknown) => void
  onScrollBeginDrag?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export interface RefreshScrollViewHandle {
  _onRefresh(): void
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

const nothing = () => null

/**
 * Null, booleans and bare text do not count as content. An empty fragment does, and keeps the
 * notice away.
 */
const hasElement = (children: ReactNode) => Children.toArray(children).some(isValidElement)

/** A scrolling page that can be pulled to refresh. */
export function RefreshScrollView({
  ref,
  onRefresh,
  refreshing,
  onRefreshEnd,
  useEmptyView = true,
  emptyButton = nothing,
  ...props
}: RefreshScrollViewProps) {
  // Starts true when a refresh follows on mount, so the first render does not flash the empty
  // notice.
  const [isRefreshing, setRefreshing] = useState(Boolean(refreshing && onRefresh))
  const [hasFailed, setFailed] = useState(false)
  const isThere = useRef(false)
  // A ref, because a second call must see it at once, before the next render.
  const isRunning = useRef(false)

  const refresh = async () => {
    if (!onRefresh || isRunning.current) return
    isRunning.current = true
    setRefreshing(true)
    const answer = onRefresh()
    // Waits for the slower of the two and does not reject. On iOS an answer after 100 ms still
    // holds the spinner for 600; one after 2000 waits no longer.
    const [end] = await Promise.allSettled([answer, pause(SPINNER_TIME)])
    isRunning.current = false
    if (!isThere.current) return
    const result = end.status === 'fulfilled' ? end.value : end.reason
    const isAwaited = answer instanceof Promise
    setRefreshing(false)
    // Only a promise can fail here. A promise of 0 or false is a success, and a plain undefined is
    // no failure.
    setFailed(isAwaited && (end.status === 'rejected' || result === undefined || result === null))
    onRefreshEnd?.(result)
  }
  useImperativeHandle(ref, () => ({ _onRefresh: () => void refresh() }))

  // Called on mount alone: `refreshing` turning true later starts nothing.
  const start = useEvent(() => {
    if (refreshing) void refresh()
  })
  useEffect(() => {
    isThere.current = true
    start()
    return () => {
      isThere.current = false
    }
  }, [])

  // A missing emptyButton becomes `nothing`, a function that draws no button; null is no function,
  // so the notice gets its refresh button.
  const notice = () => {
    if (hasFailed) return <RequestErrorView style={props.emptyStyle} onPress={() => void refresh()} />
    return (
      <>
        <NoResultView
          title={props.emptyHint || undefined}
          iconImageSource={props.emptyIcon}
          imageStyle={props.emptyIconStyle}
          style={props.emptyStyle}
          onRefresh={typeof emptyButton === 'function' ? undefined : () => void refresh()}
        />
        {emptyButton?.()}
      </>
    )
  }
  // A renderEmpty goes before the error notice too, so it is also what shows after a failure.
  const empty = () => {
    if (isRefreshing) return null
    if (props.renderEmpty) return props.renderEmpty()
    if (!useEmptyView) return null
    return props.emptyHeight ? <Rising by={props.emptyHeight}>{notice()}</Rising> : notice()
  }
  return (
    <ScrollView
      style={props.style}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      onScrollBeginDrag={props.onScrollBeginDrag}
      refreshControl={pullToRefresh(isRefreshing, onRefresh && (() => void refresh()))}
    >
      {hasElement(props.children) ? props.children : empty()}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
