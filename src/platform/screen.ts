import { Dimensions, StyleSheet } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { isAndroid } from './system'

export const windowSize = () => Dimensions.get('window')

/** From where the keyboard counts. The window of older Androids leaves out the system's bars, though we draw below them. */
export const screenHeight = () => Dimensions.get(isAndroid ? 'screen' : 'window').height

/** What the system's own bars take off the window. */
export const barInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0, left: 0, right: 0 }

export const hairline = StyleSheet.hairlineWidth
