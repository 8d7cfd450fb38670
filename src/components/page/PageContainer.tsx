import { Children, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { Keyboard, type KeyboardEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { isIOS } from '@/platform/system'
import { type EmptyLook, RefreshScrollView, type RefreshScrollViewProps } from './RefreshScrollView'

export interface PageContainerProps
  extends EmptyLook,
    Pick<RefreshScrollViewProps, 'onRefresh' | 'refreshing' | 'onRefreshEnd'> {
  /** false: the body reaches under the bar at the bottom of the phone. */
  safeArea?: boolean
  /** Keeps the body above the keyboard. */
  avoidKBcover?: boolean
  /** The positions of the children that make room for the keyboard on iOS. */
  toggleIndexs?: number[]
  style?: StyleProp<ViewStyle>
  scrollViewStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** How much of the page the keyboard covers, for a page that cares. */
function useKeyboard(cares: boolean) {
  const page = useRef<View>(null)
  const [covered, setCovered] = useState(0)

  useEffect(() => {
    if (!cares) return
    // Measured now, whatever stands above the page; by this time the screen has come to rest.
    const show = (event: KeyboardEvent) =>
      page.current?.measureInWindow((_x, y, _width, height) => {
        Keyboard.scheduleLayoutAnimation(event)
        setCovered(Math.max(0, y + height - event.endCoordinates.screenY))
      })
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', show),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => setCovered(0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [cares])
  return { page, covered }
}

/** The body of a screen, below its header. With `onRefresh` it scrolls, and can be pulled to refresh. */
export function PageContainer({
  safeArea = true,
  avoidKBcover,
  toggleIndexs,
  onRefresh,
  useEmptyView = false,
  style,
  scrollViewStyle,
  children,
  ...refresh
}: PageContainerProps) {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  const { page, covered } = useKeyboard(Boolean(avoidKBcover || toggleIndexs))
  const room = Math.max(safeArea ? bottom : 0, avoidKBcover ? covered : 0)

  const makesRoom = isIOS && covered > 0
  const body = toggleIndexs
    ? Children.map(children, (child, index) => (makesRoom && toggleIndexs.includes(index) ? null : child))
    : children
  return (
    <View ref={page} style={[styles.page, style]}>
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

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColors.background } })
