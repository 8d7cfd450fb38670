/*
 * Draws thin separators from plain views: a solid line within a coloured strip, a dashed one and
 * an upright one.
 */
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'

/**
 * The top and bottom margins are padding of the strip and so take its colour. The side margins
 * shorten the line itself, and the strip shows at its ends.
 */
export interface DividerProps {
  /** Of the strip around the line, which shows in the margins. */
  backgroundColor?: ColorValue
  lineColor?: ColorValue
  height?: number
  marginLeft?: number
  marginRight?: number
  marginTop?: number
  marginBottom?: number
}

export const Divider = ({
  backgroundColor = AppColors.white,
  lineColor = AppColors.line,
  height = 1,
  marginLeft = 0,
  marginRight = 0,
  marginTop = 0,
  marginBottom = 0,
}: DividerProps) => (
  <View style={{ paddingTop: marginTop, paddingBottom: marginBottom, backgroundColor }}>
    <View style={{ height, marginLeft, marginRight, backgroundColor: lineColor }} />
  </View>
)

interface LineProps {
  style?: StyleProp<ViewStyle>
}

interface DashedLineProps extends LineProps {
  color?: ColorValue
  /**
   * Both the height of the box and the width of the border, so exactly the upper edge fits and the
   * rest is clipped.
   */
  thickness?: number
}

/** Only whole borders can be dashed: the box shows no more of one than its upper edge. */
export const DashedLine = ({ style, color = AppColors.border, thickness = MySize(1) }: DashedLineProps) => (
  <View style={[styles.dashedBox, { height: thickness }, style]}>
    <View style={[styles.dashes, { borderWidth: thickness, borderColor: color }]} />
  </View>
)

/**
 * Stretches to the height of its row, less 10 at either end. The caller's style comes last and can
 * change that.
 */
export const VerticalLine = ({ style }: LineProps) => <View style={[styles.vertical, style]} />

const styles = StyleSheet.create({
  dashedBox: { overflow: 'hidden' },
  dashes: { height: 10, borderStyle: 'dashed' },
  vertical: { alignSelf: 'stretch', width: 1, marginVertical: 10, backgroundColor: AppColors.line },
})
