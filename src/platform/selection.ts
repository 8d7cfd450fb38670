/** How a control says that it is the chosen one. */
export const selection = (_role?: string, isSelected?: boolean) => ({ 'aria-selected': isSelected })
