import { DefaultTheme } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import * as AppColors from './AppColors'
import * as AppDimens from './AppDimens'

const text = (fontSize: number, color: string) => ({ fontSize, color })

// Texts
export const textMiddleBlack = text(AppDimens.font_size_middle, AppColors.textBlack)
export const textNormalBlack = text(AppDimens.font_size_normal, AppColors.textBlack)
export const textNormalGrey = text(AppDimens.font_size_normal, AppColors.textLabel)
export const textNormalWhite = text(AppDimens.font_size_normal, AppColors.white)
export const textSmallBlack = text(AppDimens.font_size_small, AppColors.textBlack)
export const textSmallGrey = text(AppDimens.font_size_small, AppColors.textLabel)
export const textSmallWhite = text(AppDimens.font_size_small, AppColors.white)

/** Heads a card, a part of a form, a row of a list. It is larger than the values, since Android draws it no bolder. */
export const cardTitle = { ...textMiddleBlack, fontWeight: AppDimens.weight_700 } as const

export const homeTitle = {
  ...text(AppDimens.font_size_big, AppColors.textBlack),
  fontWeight: AppDimens.weight_700,
} as const

export const TextStyle = StyleSheet.create({
  textNormalBlack,
  textNormalWhite,
  textSmallBlack,
  textSmallGrey,
  textSmallWhite,
  placeholder: text(AppDimens.font_size_normal, AppColors.placeholderColor),
  headerLabel: {
    ...text(AppDimens.font_size_normal, AppColors.labelColor),
    fontWeight: AppDimens.weight_600,
  },
})

// Fields and pickers
export const InputSingleLines = StyleSheet.create({
  container: {
    ...textNormalBlack,
    minHeight: AppDimens.item_height,
    paddingHorizontal: AppDimens.padding,
    backgroundColor: AppColors.white,
  },
})

export const MyTextAreaStyle = StyleSheet.create({
  container: {
    padding: AppDimens.padding,
    borderWidth: AppDimens.line,
    borderColor: AppColors.border,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.white,
  },
  input: { ...textNormalBlack, minHeight: AppDimens.MySize(80), padding: 0, textAlignVertical: 'top' },
})

export const inputItemContainerStyle = {
  minHeight: AppDimens.item_height,
  paddingHorizontal: AppDimens.padding,
  borderBottomWidth: AppDimens.line,
  borderBottomColor: AppColors.line,
  backgroundColor: AppColors.white,
}

export const pickerItemStyle = text(AppDimens.font_size_middle, AppColors.textBlack)

/** Spread into a wheel picker. */
export const pickerStyles = {
  itemTextStyle: pickerItemStyle,
  overlayItemStyle: {
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.baseColor,
    opacity: 0.08,
  },
}

/** For the navigator, whose screens and headers take their colours from it. */
export const controlsTheme = {
  ...DefaultTheme,
  colors: {
    primary: AppColors.baseColor,
    background: AppColors.background,
    card: AppColors.white,
    text: AppColors.textBlack,
    border: AppColors.line,
    notification: AppColors.red,
  },
}

// Layout
export const ShadowStyle = { boxShadow: '0 2px 10px rgba(11, 34, 64, 0.08)' }
export const shadowFill = { ...ShadowStyle, backgroundColor: AppColors.white }
export const borderLeftLine = { borderLeftWidth: AppDimens.line, borderLeftColor: AppColors.line }
export const borderBottomLine = { borderBottomWidth: AppDimens.line, borderBottomColor: AppColors.line }
export const commonBorderRadius = { borderRadius: 8, borderRadiusTop: 12 }
export const tbIconStyle = { width: 24, height: 24 }

export const bottomViewStyle = {
  paddingHorizontal: AppDimens.margin,
  paddingVertical: AppDimens.space_small,
  backgroundColor: AppColors.white,
  boxShadow: '0 -2px 10px rgba(11, 34, 64, 0.08)',
}

export * as CommonStyles from './CommonStyles'
export * as default from './CommonStyles'
