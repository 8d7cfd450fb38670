import { NavigationRouteContext } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, Suspense, use, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/common/lazily'
import { patiently } from '@/common/patiently'
import { NavigationService } from '@/core/navigation/NavigationService'
import { onBackKey } from '@/platform/backKey'
import { behind, type Layer, type OverlayHandle, type OverlayOptions, Owner, stack } from './layers'

export { type OverlayHandle, type OverlayOptions, useAppearance } from './layers'

const LayerView = lazily(() => import('./LayerView'))

/** Animations load after the first screen, so that an overlay opens without a network too. */
export const loadLayers = patiently(LayerView.fetch)

type Draw = (close: () => void) => ReactElement

const Drawn = ({ draw, close }: { draw: Draw; close: () => void }) => draw(close)

const topRoute = () => NavigationService.getRouteKeys().at(-1)

/**
 * Everything that stands above the screens. It has no screen context: hand in what it needs. It belongs to the screen
 * on top, and goes with it: what must outlive that screen is a toast or an alert.
 */
export const overlays = {
  open(content: ReactElement | Draw, options: OverlayOptions = {}): OverlayHandle {
    const layer = stack.add(undefined, options, false, topRoute())
    layer.update(
      typeof content === 'function' ? <Drawn draw={content} close={layer.close} /> : content,
      options,
    )
    return layer
  },
}

interface OverlayProps extends OverlayOptions {
  visible: boolean
  children: ReactNode
  /** For one that stands outside the screens, and is opened by a call from them. */
  ofTopScreen?: boolean
}

/** An overlay that a screen owns: it shows while `visible`, follows the screen's state and goes with it. */
export function Overlay({ visible, children, ofTopScreen, ...options }: OverlayProps) {
  const held = useRef<Layer>(undefined)
  const route = use(NavigationRouteContext)?.key
  const owner = use(Owner) ?? route

  useLayoutEffect(() => {
    if (!visible) return
    const layer = stack.add(undefined, {}, true, ofTopScreen ? topRoute() : owner)
    held.current = layer
    return layer.close
  }, [visible, ofTopScreen, owner])

  useLayoutEffect(() => {
    if (visible) held.current?.update(children, options)
  })

  return null
}

/** Draws the overlays above its children, the screens, and keeps screen readers to the top one. */
export const OverlayHost = observer(function OverlayHost({ children }: { children?: ReactNode }) {
  const top = stack.open.findLast(({ isDrawn }) => isDrawn)
  const isNeeded = stack.layers.length > 0

  useEffect(() => {
    if (!isNeeded) return
    stack.followRoutes()
    return NavigationService.onChange(stack.followRoutes)
  }, [isNeeded])

  useEffect(() => {
    if (!top) return
    return onBackKey(() => {
      top.back()
      return true
    })
  }, [top])

  return (
    <>
      {children && (
        <View role="main" style={styles.screens} {...behind(top !== undefined)}>
          {children}
        </View>
      )}
      <Suspense>
        {stack.layers.map((layer) => (
          <LayerView key={layer.id} layer={layer} isTop={layer === top} isCovered={stack.isCovered(layer)} />
        ))}
      </Suspense>
    </>
  )
})

const styles = StyleSheet.create({ screens: { flex: 1 } })
