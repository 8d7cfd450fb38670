import { observer } from 'mobx-react-lite'
import { Component, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Toast } from '@/core/feedback/Toast'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { takeFocus } from '@/platform/focus'
import { Appearance, behind, type Layer, Owner, stack } from './layers'

const DURATION = 250

/** An overlay that fails takes only itself down. */
class ErrorBoundary extends Component<{ layer: Layer; children: ReactNode }, { isBroken: boolean }> {
  state = { isBroken: false }

  static getDerivedStateFromError = () => ({ isBroken: true })

  componentDidCatch(error: Error) {
    UsageReporter.onScriptError(error)
    this.props.layer.fail()
    Toast.fail()
  }

  render() {
    return !this.state.isBroken && this.props.children
  }
}

interface LayerProps {
  layer: Layer
  isTop: boolean
  /** Another screen is open over its own. */
  isCovered: boolean
}

export default observer(function LayerView({ layer, isTop, isCovered }: LayerProps) {
  const { isOpen } = layer
  const appearance = useSharedValue(0)
  const view = useRef<View>(null)
  const drop = useCallback(() => stack.drop(layer), [layer])

  useLayoutEffect(() => layer.appear(), [layer])

  useEffect(() => {
    appearance.value = withTiming(isOpen ? 1 : 0, { duration: DURATION }, (finished) => {
      if (finished && !isOpen) scheduleOnRN(drop)
    })
  }, [appearance, isOpen, drop])

  useEffect(() => {
    if (isTop) takeFocus(view.current)
  }, [isTop])

  useEffect(() => {
    if (!isOpen) layer.giveFocusBack()
  }, [isOpen, layer])

  return (
    <View
      ref={view}
      tabIndex={-1}
      style={[styles.layer, isCovered && styles.covered]}
      pointerEvents={isOpen ? 'box-none' : 'none'}
      {...behind(!isTop)}
      accessibilityViewIsModal={isTop}
      onAccessibilityEscape={layer.back}
    >
      <Appearance value={appearance}>
        <Owner value={layer.owner}>
          <ErrorBoundary layer={layer}>{layer.content}</ErrorBoundary>
        </Owner>
      </Appearance>
    </View>
  )
})

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  covered: { display: 'none' },
})
