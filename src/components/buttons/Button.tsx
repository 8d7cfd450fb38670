import type { ReactElement } from 'react'
import {
  type GestureResponderEvent,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { logTapButtonEvent, type TapEvent } from '@/core/analytics/analytics'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'
import { Picture, type PictureSource } from '../look/Picture'
import { Touchable } from './Touchable'

export const ButtonTheme = {
  DEFAULT: 'DEFAULT',
  FLEX: 'FLEX',
  SECONDARY_BUTTON: 'SECONDARY_BUTTON',
  GHOST: 'GHOST',
} as const

export const ButtonBorderRadius = { small: 4, normal: 8 }

export interface ButtonProps extends Pick<TapEvent, 'buttonName' | 'screenClass' | 'moduleName'> {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  icon?: PictureSource
  iconStyle?: StyleProp<ImageStyle>
  theme?: keyof typeof ButtonTheme
  style?: StyleProp<ViewStyle>
  disabled?: boolean
  disabledStyle?: StyleProp<ViewStyle>
  disabledTitleStyle?: StyleProp<TextStyle>
  activeOpacity?: number
  onPress?: (event: GestureResponderEvent) => void
  /** What a press runs while `disabled`: it tells what is missing. */
  whyNot?: () => unknown
  /** Stands after the title. */
  child?: ReactElement
}

export function Button({ theme = ButtonTheme.DEFAULT, disabled, onPress, whyNot, ...props }: ButtonProps) {
  const { title, icon, buttonName, screenClass, moduleName } = props
  return (
    <Touchable
      disabled={disabled && !whyNot}
      activeOpacity={props.activeOpacity}
      hitSlop={theme === ButtonTheme.GHOST || theme === ButtonTheme.FLEX ? 8 : undefined}
      style={[
        styles.frame,
        frames[theme],
        props.style,
        disabled && [{ backgroundColor: AppColors.unableColor }, props.disabledStyle],
      ]}
      onPress={(event) => {
        if (disabled) return void whyNot?.()
        void logTapButtonEvent({ buttonName, screenClass, moduleName })
        onPress?.(event)
      }}
    >
      {icon && <Picture source={icon} style={[styles.icon, props.iconStyle]} />}
      {title ? (
        <Text style={[styles.title, titles[theme], props.titleStyle, disabled && props.disabledTitleStyle]}>
          {title}
        </Text>
      ) : null}
      {props.child}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: AppColors.baseColor,
  },
  title: { flexShrink: 1, textAlign: 'center', color: AppColors.white, fontWeight: AppDimens.weight_600 },
  icon: { width: 20, height: 20 },
})

// Heights are the least: a title that is long, or large, gets the lines it needs.
const frames = StyleSheet.create({
  DEFAULT: { minHeight: 50, borderRadius: ButtonBorderRadius.normal, padding: 8 },
  FLEX: { borderRadius: ButtonBorderRadius.small, paddingVertical: 7.5, paddingHorizontal: 14 },
  SECONDARY_BUTTON: {
    minHeight: MySize(45),
    borderRadius: ButtonBorderRadius.normal,
    paddingVertical: 8,
    paddingHorizontal: MySize(24),
    backgroundColor: AppColors.lightBlue,
  },
  GHOST: {
    minHeight: MySize(30),
    borderRadius: ButtonBorderRadius.small,
    borderWidth: 1,
    borderColor: AppColors.baseColor,
    paddingHorizontal: MySize(10),
    backgroundColor: AppColors.transparent,
  },
})

const titles = StyleSheet.create({
  DEFAULT: { fontSize: 16 },
  FLEX: { fontSize: 13 },
  SECONDARY_BUTTON: { fontSize: 16, color: AppColors.baseColor },
  GHOST: { fontSize: 13, color: AppColors.baseColor },
})
