import { StyleSheet } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { AppColors } from '@/components/look/AppColors'
import { MySize, width } from '@/components/look/AppDimens'

const OUTLINE = 'M0 11H163C172 11 176 0 188 0S204 11 213.2 11H375'

/** The bar under the tabs, with a hump in the middle for the tools button. */
export function TabBarBackground() {
  return (
    <Svg width={width} height={MySize(60)} viewBox="0 0 375 60" style={StyleSheet.absoluteFill}>
      <Path d={`${OUTLINE}V60H0Z`} fill={AppColors.white} />
      <Path d={OUTLINE} fill="none" stroke={AppColors.line} strokeWidth={StyleSheet.hairlineWidth} />
    </Svg>
  )
}
