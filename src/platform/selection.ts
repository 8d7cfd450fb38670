import type { Role } from 'react-native'

/** How a control says that it is the chosen one. */
export const selection = (_role: Role | string, isSelected?: boolean) => ({ 'aria-selected': isSelected })
