import { Dimensions, PixelRatio, StyleSheet } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { isAndroid } from '@/platform/system'

const DESIGN_WIDTH = 375

/** On a wide window (a tablet, a desktop browser) the application stands in a column as wide as a large phone. */
const WIDEST = 430

const windowSize = Dimensions.get('window')

export const width = Math.min(windowSize.width, WIDEST)
export const height = windowSize.height

/** The size on this window of what the 375-point design draws with the given size. */
export const MySize = (size: number) => (width / DESIGN_WIDTH) * size

export const ratio = () => PixelRatio.get()

export const line = StyleSheet.hairlineWidth
export const opacity = 0.7

/** Spaces shrink with a small window, texts do not. */
const text = (size: number) => Math.max(size, MySize(size))

// Text. Screens get by with huge, big, middle, normal and small.
export const font_size_huge = text(22)
export const font_size_big = text(18)
export const font_title = text(18)
export const font_size_middle = text(16)
export const font_item_title = text(15)
export const font_size_normal = text(14)
export const font_size_small = text(12)
export const font_size_11 = text(11)
export const font_size_min = text(10)
export const font_size_least = text(8)
export const font_size_tiny = text(6)

export const weight_400 = isAndroid ? '300' : '400'
export const weight_500 = isAndroid ? '400' : '500'
export const weight_600 = isAndroid ? '400' : '600'
export const weight_700 = isAndroid ? '500' : '700'
export const weight_800 = isAndroid ? '500' : '800'
export const weight_900 = isAndroid ? '600' : '900'
export const weight_bold = isAndroid ? '400' : 'bold'

// Space
export const space_1 = MySize(1)
export const space_2 = MySize(2)
export const space_4 = MySize(4)
export const space_6 = MySize(6)
export const space_min = MySize(8)
export const space_least = MySize(10)
export const space_small = MySize(12)
export const space = MySize(16)
export const space_large = MySize(20)
export const space_huge = MySize(24)
export const margin = MySize(16)
export const margin_horizontal = MySize(12)
export const margin_vertical = MySize(12)
export const padding = MySize(10)
export const padding14 = MySize(14)

// Shapes
export const border = MySize(0.6)
export const radius = MySize(4)
export const item_height = MySize(42)
export const section_height = MySize(38)
export const bw_button_height = MySize(47)

// Headers
export const title_height = 44
export const bar_height = isAndroid ? 56 : title_height
export const HEADER_HEIGHT = (initialWindowMetrics?.insets.top ?? 0) + bar_height
/** Nothing: the window's own insets clear the status bar of every phone. */
export const FIX_IPHONE_12_PADDING = 0

export * as AppDimens from './AppDimens'
export * as default from './AppDimens'
