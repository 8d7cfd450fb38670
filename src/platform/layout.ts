import { LayoutAnimation } from 'react-native'

/** The next change of the screen glides into place instead of jumping. */
export const easeNextLayout = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
