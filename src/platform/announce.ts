import { AccessibilityInfo } from 'react-native'

/** Lets a screen reader say what has changed elsewhere than where its user is. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text)
