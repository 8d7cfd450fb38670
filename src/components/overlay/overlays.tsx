import { makeAutoObservable, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import {
  createContext,
  type ReactElement,
  type ReactNode,
  use,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { onBackKey } from '@/platform/backKey'

export interface OverlayHandle {
  /** Closes this overlay only; a second call does nothing. */
  close(): void
}

export interface OverlayOptions {
  /** What the back key does while this is the top overlay: by default it closes. */
  back?: 'close' | 'ignore' | (() => void)
  /** Called when it has closed. An `Overlay` of a screen asks with it to be closed. */
  onClose?: () => void
}

type Content = ReactElement | ((close: () => void) => ReactElement)

class Layer implements OverlayHandle {
  isOpen = true

  constructor(
    readonly id: number,
    public content: ReactNode,
    public options: OverlayOptions,
    /** Held by a screen with `visible`, which alone decides when it closes. */
    readonly isHeld: boolean,
  ) {
    makeAutoObservable(this, { content: observable.ref, options: observable.ref }, { autoBind: true })
  }

  update(content: ReactNode, options: OverlayOptions) {
    this.content = content
    this.options = options
  }

  close() {
    if (!this.isOpen) return
    this.isOpen = false
    if (!this.isHeld) this.options.onClose?.()
  }

  back() {
    const { back = 'close', onClose } = this.options
    if (typeof back === 'function') back()
    else if (back === 'close' && this.isHeld) onClose?.()
    else if (back === 'close') this.close()
  }
}

class LayerStack {
  layers: Layer[] = []
  private lastId = 0

  constructor() {
    makeAutoObservable<this, 'lastId'>(
      this,
      { layers: observable.shallow, lastId: false },
      { autoBind: true },
    )
  }

  get open() {
    return this.layers.filter((layer) => layer.isOpen)
  }

  add(content: ReactNode, options: OverlayOptions, isHeld: boolean) {
    Keyboard.dismiss()
    const layer = new Layer(++this.lastId, content, options, isHeld)
    this.layers.push(layer)
    return layer
  }

  drop(layer: Layer) {
    this.layers = this.layers.filter((other) => other !== layer)
  }
}

const stack = new LayerStack()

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

const Appearance = createContext<SharedValue<number> | undefined>(undefined)

/** From 0 to 1 while the overlay around the component opens, and back while it closes. */
export const useAppearance = () => use(Appearance)

const DURATION = 250

/** What lies behind the top overlay is out of reach for screen readers, and in a browser for the Tab key. */
const behind = (isBehind: boolean) => ({ 'aria-hidden': isBehind, inert: isBehind })

const LayerView = observer(function LayerView({ layer, isTop }: { layer: Layer; isTop: boolean }) {
  const { isOpen } = layer
  const appearance = useSharedValue(0)
  const drop = useCallback(() => stack.drop(layer), [layer])

  useEffect(() => {
    appearance.value = withTiming(isOpen ? 1 : 0, { duration: DURATION }, (finished) => {
      if (finished && !isOpen) scheduleOnRN(drop)
    })
  }, [appearance, isOpen, drop])

  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={isOpen ? 'box-none' : 'none'}
      {...behind(!isTop)}
      accessibilityViewIsModal={isTop}
      onAccessibilityEscape={layer.back}
    >
      <Appearance value={appearance}>{layer.content}</Appearance>
    </View>
  )
})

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
      {stack.layers.map((layer) => (
        <LayerView key={layer.id} layer={layer} isTop={layer === top} />
      ))}
    </>
  )
})

const styles = StyleSheet.create({ screens: { flex: 1 } })
