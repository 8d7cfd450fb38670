import type { ViewProps } from 'react-native'

/** For a control that goes on step by step, `by` 1 or -1: its role, and how screen readers turn it. */
export const adjustable = (turn: (by: 1 | -1) => void): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1),
})
