import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { Picture } from '@/components/look/Picture'
import { find2dCountryCode } from '@/components/select/countries'
import { flags } from './flags'

export interface CountryFlagProps {
  /** Two letters, or three as some servers have them. */
  code?: string
  size?: number
  style?: StyleProp<ViewStyle>
  /** Where there is no flag ("ANY", or no code), leave as much room as one takes. */
  keepSpace?: boolean
}

/** A flag in its own shape, in the middle of the box that the size or the style gives it. */
export function CountryFlag({ code: named, size = 64, style, keepSpace }: CountryFlagProps) {
  const code = named?.length === 3 ? find2dCountryCode(named) || named : named
  const box = [styles.box, { width: size, height: size }, style]
  if (keepSpace && (!code || code === 'ANY')) return <View style={box} />

  const blank = !code || code === 'TW'
  const flag = blank ? undefined : flags[code]?.()
  if (!blank && !flag) return null

  const { width, height } = StyleSheet.flatten<ViewStyle>(box)
  const side = Math.min(Number(width) || size, (Number(height) || size) * 1.5)
  const shape = [styles.flag, { width: side, height: side / 1.5 }]
  return (
    <View style={box}>
      {flag ? (
        <Picture source={flag} contentFit="cover" style={shape} />
      ) : (
        <View style={[shape, styles.blank]} />
      )}
    </View>
  )
}

export const FlagView = (props: CountryFlagProps) => <CountryFlag {...props} keepSpace />

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // The border keeps a white flag visible on white.
  flag: { borderRadius: 2, borderWidth: StyleSheet.hairlineWidth, borderColor: 'rgba(11, 34, 64, 0.2)' },
  blank: { backgroundColor: AppColors.lightGrey1 },
})
