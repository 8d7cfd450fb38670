import { useWindowDimensions } from 'react-native'

/** From this text size on, what stands side by side leaves neither enough room: put one below the other. */
const LARGE_TEXT = 1.3

export const useLargeText = () => useWindowDimensions().fontScale >= LARGE_TEXT
