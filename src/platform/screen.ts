import { Dimensions, StyleSheet } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

export const windowSize = () => Dimensions.get('window')

/** What the system's own bars take off the window. */
export const barInsets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0, left: 0, right: 0 }

export const hairline = StyleSheet.hairlineWidth
