import { Children, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { Keyboard, type KeyboardEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { isAndroid, isIOS } from '@/platform/system'
import { type EmptyLook, RefreshScrollView, type RefreshScrollViewProps } from './RefreshScrollView'

export interface PageContainerProps
  extends EmptyLook,
    Pick<RefreshScrollViewProps, 'onRefresh' | 'refreshing' | 'onRefreshEnd'> {
  /** false: the body reaches under the bar at the bottom of the phone. */
  safeArea?: boolean
  /** Keeps the body above the keyboard. Android always wants that: there the page reaches below the keyboard. */
  avoidKBcover?: boolean
  /** On iOS the page begins in the colour of the header above it, for a body that brings its own ground. */
  childIsFragment?: boolean
  /** The positions of the children that make room for the keyboard on iOS. */
  toggleIndexs?: number[]
  style?: StyleProp<ViewStyle>
  scrollViewStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** For a page that cares: whether the keyboard is up, and how much of the page it covers. */
function useKeyboard(cares: boolean) {
  const page = useRef<View>(null)
  const [isUp, setUp] = useState(false)
  const [covered, setCovered] = useState(0)

  useEffect(() => {
    if (!cares) return
    const show = (event: KeyboardEvent) => {
      setUp(true)
      // Measured now, whatever stands above the page; by this time the screen has come to rest.
      page.current?.measure((_x, _y, _width, height, _pageX, top) => {
        Keyboard.scheduleLayoutAnimation(event)
        setCovered(Math.max(0, top + height - event.endCoordinates.screenY))
      })
    }
    const hide = () => {
      setUp(false)
      setCovered(0)
    }
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', show),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', hide),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [cares])
  return { page, isUp, covered }
}

/** The body of a screen, below its header. With `onRefresh` it scrolls, and can be pulled to refresh. */
export function PageContainer({
  safeArea = true,
  avoidKBcover = isAndroid,
  childIsFragment,
  toggleIndexs,
  onRefresh,
  useEmptyView = false,
  style,
  scrollViewStyle,
  children,
  ...refresh
}: PageContainerProps) {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  const { page, isUp, covered } = useKeyboard(Boolean(avoidKBcover || toggleIndexs))
  const isBelowHeader = isIOS && childIsFragment
  const room = Math.max(safeArea ? bottom : 0, avoidKBcover ? covered : 0)

  const body = toggleIndexs
    ? Children.map(children, (child, index) => (isIOS && isUp && toggleIndexs.includes(index) ? null : child))
    : children
  return (
    <View ref={page} style={[styles.page, isBelowHeader && styles.header, style]}>
      {isBelowHeader && <View style={styles.ground} />}
      {onRefresh ? (
        <RefreshScrollView
          {...refresh}
          useEmptyView={useEmptyView}
          style={scrollViewStyle}
          onRefresh={() => {
            Keyboard.dismiss()
            return onRefresh()
          }}
        >
          {body}
        </RefreshScrollView>
      ) : (
        body
      )}
      {room > 0 && <View style={{ height: room }} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.background },
  header: { backgroundColor: AppColors.baseColor },
  ground: {
    position: 'absolute',
    top: 84,
    width: '100%',
    height: '100%',
    zIndex: -1000,
    backgroundColor: AppColors.background,
  },
})
