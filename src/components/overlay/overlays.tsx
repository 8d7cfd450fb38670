import { observer } from 'mobx-react-lite'
import { lazy, type ReactElement, type ReactNode, Suspense, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { patiently } from '@/common/patiently'
import { onBackKey } from '@/platform/backKey'
import { behind, type Layer, type OverlayHandle, type OverlayOptions, stack } from './layers'

export { type OverlayHandle, type OverlayOptions, useAppearance } from './layers'

// Animations load with the first overlay: the start of the application does without them.
const LayerView = lazy(patiently(() => import('./LayerView')))

type Content = ReactElement | ((close: () => void) => ReactElement)

/** Everything that stands above the screens. It has no screen context: hand in what it needs. */
export const overlays = {
  open(content: Content, options: OverlayOptions = {}): OverlayHandle {
    const layer = stack.add(undefined, options, false)
    layer.update(typeof content === 'function' ? content(layer.close) : content, options)
    return layer
  },
}

const newestCalled = () => stack.open.filter((layer) => !layer.isHeld).at(-1)

/** The same without handles: `hide` closes the newest that was opened by a call. New code uses `overlays`. */
export const OverlayManager = {
  show(element: ReactElement) {
    overlays.open(element)
  },
  hide() {
    newestCalled()?.close()
  },
  isShowing: () => newestCalled() !== undefined,
}

/** An overlay that a screen owns: it shows while `visible`, follows the screen's state and goes with it. */
export function Overlay({
  visible,
  children,
  ...options
}: { visible: boolean; children: ReactNode } & OverlayOptions) {
  const held = useRef<Layer>(undefined)

  useLayoutEffect(() => {
    if (!visible) return
    const layer = stack.add(undefined, {}, true)
    held.current = layer
    return layer.close
  }, [visible])

  useLayoutEffect(() => {
    if (visible) held.current?.update(children, options)
  })

  return null
}

/** Draws the overlays above its children, the screens, and keeps screen readers to the top one. */
export const OverlayHost = observer(function OverlayHost({ children }: { children?: ReactNode }) {
  const top = stack.open.at(-1)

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
        <View style={styles.screens} {...behind(top !== undefined)}>
          {children}
        </View>
      )}
      <Suspense>
        {stack.layers.map((layer) => (
          <LayerView key={layer.id} layer={layer} isTop={layer === top} />
        ))}
      </Suspense>
    </>
  )
})

const styles = StyleSheet.create({ screens: { flex: 1 } })
