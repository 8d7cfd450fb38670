import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { PictureSource } from '@/components/look/Picture'
import { BadgeIcon } from '@/components/media/BadgeIcon'

interface Props {
  icon: PictureSource
  text: string
  /** Above 0 it shows as a badge. */
  count?: number
  iconStyle?: StyleProp<ImageStyle>
  /** Of the ground behind the icon. */
  pictureStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** An entry of the bars that lead into tools and businesses: a picture with its caption below. */
export function BizbarIcon({
  icon,
  text,
  count = 0,
  iconStyle,
  pictureStyle,
  textStyle,
  style,
  onPress,
}: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      activeOpacity={AppDimens.opacity}
      onPress={onPress}
      style={[styles.entry, style]}
    >
      <BadgeIcon
        icon={icon}
        badgeValue={count}
        iconStyle={[styles.icon, iconStyle]}
        style={[styles.picture, pictureStyle]}
      />
      <Text style={[styles.text, textStyle]} numberOfLines={3} maxFontSizeMultiplier={1.3}>
        {text}
      </Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  entry: { alignItems: 'center', gap: 6, paddingVertical: 8, paddingHorizontal: 4, minHeight: 44 },
  icon: { width: AppDimens.MySize(30), height: AppDimens.MySize(30) },
  // Hindi needs the room above its letters.
  text: {
    fontSize: AppDimens.font_size_small,
    lineHeight: AppDimens.font_size_small * 1.5,
    color: AppColors.textColor,
    textAlign: 'center',
  },
  picture: { alignSelf: 'center' },
})
