/*
 * Draws one layer of the stack and moves it in and out. Once mounted it marks the layer as drawn;
 * from then on `isOpen` drives a shared value between 0 and 1, which the content gets through
 * `Appearance`. Closing runs that value back to 0 before the layer leaves the stack, so the
 * content stays mounted on its way out.
 */
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Boundary } from '@/components/page/Boundary'
import { Toast } from '@/core/feedback/Toast'
import { takeFocus } from '@/platform/focus'
import { Appearance, behind, type Layer, Owner, stack } from './layers'

const DURATION = 250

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

  // `layer.fail()` ends even a layer that a screen holds, without waiting for its answer.
  const fail = () => {
    layer.fail()
    Toast.fail()
  }

  useLayoutEffect(() => layer.appear(), [layer])

  // The end of the animation is reported on the UI thread, so `drop` is sent back to the JS
  // thread. An animation cut short has `finished` false and drops nothing.
  useEffect(() => {
    appearance.value = withTiming(isOpen ? 1 : 0, { duration: DURATION }, (finished) => {
      if (finished && !isOpen) scheduleOnRN(drop)
    })
  }, [appearance, isOpen, drop])

  useEffect(() => {
    if (isTop) takeFocus(view.current)
  }, [isTop])

  // Focus returns when closing begins, not 250 ms later.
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
          <Boundary renderFailed={() => null} onFail={fail}>
            {layer.content}
          </Boundary>
        </Owner>
      </Appearance>
    </View>
  )
})

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  covered: { display: 'none' },
})
