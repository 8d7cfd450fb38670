/*
 * Gathers font styles and colours, choosing the fonts once when the module loads. Outside Android
 * the font object is empty, so a looked-up key is undefined and adds nothing to a style.
 */
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { isAndroid } from '@/platform/system'

/**
 * The constant assertion keeps weights such as 'light' as literal types instead of plain strings.
 */
const androidFonts = {
  regular: { fontFamily: 'sans-serif' },
  light: { fontFamily: 'sans-serif-light' },
  condensed: { fontFamily: 'sans-serif-condensed' },
  condensed_light: { fontFamily: 'sans-serif-condensed', fontWeight: 'light' },
  black: { fontFamily: 'sans-serif', fontWeight: AppDimens.weight_bold },
  thin: { fontFamily: 'sans-serif-thin' },
  medium: { fontFamily: 'sans-serif-medium' },
  bold: { fontFamily: 'sans-serif', fontWeight: AppDimens.weight_bold },
} as const

/** Fonts and colours of the chat's own screens. */
export const ThemeBundle = {
  Fonts: isAndroid ? androidFonts : ({} as Partial<typeof androidFonts>),
  Colors: {
    defaultColor: AppColors.baseColor,
    backgroundTransparent: AppColors.modalBackdrop,
    white: AppColors.white,
  },
}
