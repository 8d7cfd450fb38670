/** In a browser a button can be pressed, and only what stands in a list or among tabs selected. */
export const selection = (role?: string, isSelected?: boolean) =>
  role === 'button' ? { 'aria-pressed': isSelected } : { 'aria-selected': isSelected }
