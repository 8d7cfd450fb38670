import { observer } from 'mobx-react-lite'
import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Appearance, behind, type Layer, stack } from './layers'

const DURATION = 250

export default observer(function LayerView({ layer, isTop }: { layer: Layer; isTop: boolean }) {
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
