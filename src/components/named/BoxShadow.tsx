/*
 * Draws the shadow on a layer of its own that fills the box behind the children, so `opacity`
 * fades the shadow and leaves them as they are.
 */
import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'

export interface BoxShadowProps {
  setting: {
    width?: number
    /**
     * A least height: taller children stretch the box, and the shadow with it.
     */
    height?: number
    color?: ColorValue
    /** How far the shadow spreads. */
    border?: number
    radius?: number
    opacity?: number
    x?: number
    y?: number
  }
  children?: ReactNode
}

/** A shadow behind its children, alike on every system. */
export function BoxShadow({ setting, children }: BoxShadowProps) {
  const { width, height, color = '#000', border = 0, radius, opacity = 1, x = 0, y = 0 } = setting
  const boxShadow = [{ offsetX: x, offsetY: y, blurRadius: border, color }]
  return (
    <View style={{ width, minHeight: height }}>
      <View style={[StyleSheet.absoluteFill, { borderRadius: radius, opacity, boxShadow }]} />
      {children}
    </View>
  )
}
