/*
 * Turns `size` and `progress` into a share that sets the width of the filled part, and into a
 * whole percentage for the text, the accessibility values and `onProgress`. Reports are sent from
 * an effect after drawing, and only when the percentage or the size has changed, so small steps of
 * progress stay silent.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { AppColors } from '@/components/look/AppColors'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

export interface DownloadProgressBarProps {
  /** All there is to load; without it nothing is drawn. */
  size?: number
  /** What has been loaded, in the same unit. */
  progress?: number
  width?: number
  height?: number
  color?: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  hideProgressText?: boolean
  /** Told each whole percentage. */
  onProgress?(percentage: number): void
  children?: ReactNode
}

export const DownloadProgressBar = observer(function DownloadProgressBar({
  size = 0,
  progress = 0,
  width = 200,
  height = 12,
  color = AppColors.baseColor,
  onProgress,
  ...props
}: DownloadProgressBarProps) {
  // Capped at 1, so progress beyond `size` does not overfill the bar.
  const share = size > 0 ? Math.min(progress, size) / size : 0
  // Rounding to six places first removes floating-point error: 232 of 800 gives
  // 28.999999999999996, which floor alone would make 28 instead of 29. Floor then keeps 99.9 at
  // 99.
  const percentage = Math.floor(Number((share * 100).toFixed(6)))
  const report = useEvent((now: number) => onProgress?.(now))
  useEffect(() => {
    if (size > 0) report(percentage)
  }, [percentage, size])

  // Stands below the hooks, which must run on every render. Written this way, the test also
  // catches NaN.
  if (!(size > 0)) return <View />
  // The filled part needs the same radius as the track, so it is read out of `style`; otherwise a
  // height of 12 gives 6.
  const { borderRadius = height / 2 } = StyleSheet.flatten(props.style) ?? {}
  const shown =
    percentage < 100 ? translate('upgradeAlert_downloading').replace('{}', String(percentage)) : '100'
  return (
    <View style={styles.column}>
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={`${shown}%`}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percentage}
        style={[styles.track, { width, height, borderRadius }, props.style]}
      >
        <View style={{ width: `${share * 100}%`, height, borderRadius, backgroundColor: color }} />
      </View>
      {!props.hideProgressText && <Text style={[textSmallBlack, props.textStyle]}>{shown}%</Text>}
      {props.children}
    </View>
  )
})

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 8 },
  track: { overflow: 'hidden', backgroundColor: AppColors.lightGrey1 },
})
