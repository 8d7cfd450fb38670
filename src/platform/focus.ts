import type { View } from 'react-native'

/** A phone takes its screen reader to a modal view by itself, and back when that closes. */
export const takeFocus = (_view: View | null) => {}
export const rememberFocus = () => () => {}

/** Phones have their own ways through the buttons of a table. */
export const tabStop = (_isStop: boolean) => ({})
export const arrowsAmong = (_columns: number) => ({})
