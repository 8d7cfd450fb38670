/*
 * Draws an icon with a small badge at its top right corner, and the number badge can also be used
 * alone. `BadgeIcon` picks the icon's component by `isNetImage` and the badge by `badgeType`, and
 * hands a number on to `CountBadge`, which decides by itself whether there is anything to show.
 * Neither keeps state: both follow their props.
 */
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../look/AppColors'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'
import { RemoteImage } from './RemoteImage'

interface CountBadgeProps {
  text?: string | number | null
  color?: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A round number, up to "99+"; nothing for none. */
export function CountBadge({ text, color = AppColors.baseColor, style, textStyle }: CountBadgeProps) {
  const count = Number(text)
  // Zero, null, an empty text and words that are no number (NaN) all end here. A negative number
  // passes and is shown as it is.
  if (!count) return null
  return (
    <View style={[styles.count, style, { backgroundColor: color }]}>
      <Text style={[styles.number, textStyle]} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {count > 99 ? '99+' : text}
      </Text>
    </View>
  )
}

export interface BadgeIconProps {
  icon?: PictureSource
  /** The icon comes from a server. */
  isNetImage?: boolean
  showBadge?: boolean
  badgeType?: 'number' | 'dot'
  badgeValue?: string | number | null
  /**
   * For the dot or the number's box. A background colour in it shows on the dot only, because
   * `CountBadge` puts its own colour after the style.
   */
  badgeStyle?: StyleProp<ViewStyle>
  /** Of the number. */
  valueStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
}

/** An icon with a red dot or number at its corner. */
export function BadgeIcon({
  icon = images.icon.cart,
  isNetImage,
  showBadge = true,
  badgeType = 'number',
  badgeValue,
  badgeStyle,
  valueStyle,
  iconStyle,
  style,
}: BadgeIconProps) {
  return (
    <View style={[styles.frame, style]}>
      {isNetImage ? (
        <RemoteImage source={icon} style={[styles.icon, iconStyle as StyleProp<ViewStyle>]} />
      ) : (
        <Picture source={icon} style={[styles.icon, iconStyle]} />
      )}
      {showBadge && (
        <View style={styles.corner}>
          {badgeType === 'dot' ? (
            <View style={[styles.dot, badgeStyle]} />
          ) : (
            <CountBadge text={badgeValue} color={AppColors.red} style={badgeStyle} textStyle={valueStyle} />
          )}
        </View>
      )}
    </View>
  )
}

/**
 * The smallest number badge, 16 by 16, is centred on the frame's corner, since `corner` moves it
 * back by 8 both ways. Changing one size means changing the other.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'flex-start' },
  icon: { width: 20, height: 20 },
  // From the icon's corner on, however wide the number is.
  corner: { position: 'absolute', left: '100%', bottom: '100%', marginLeft: -8, marginBottom: -8 },
  dot: { minWidth: 6, minHeight: 6, borderRadius: 3, backgroundColor: AppColors.red },
  count: {
    minWidth: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
  },
  number: { fontSize: 9, lineHeight: 12, fontWeight: '600', color: AppColors.white },
})
