import { product } from '@/kit/prices/money'

// Servers have a port stay in hours, people say it in days.

/** "3", or "1.5". */
export const inDays = (hours = 0) => (hours > 0 ? String(Number((hours / 24).toFixed(1))) : '')
/** `known`: as they came. Days that still say the same would round them. */
export const inHours = (days: string, known?: number) =>
  known && days === inDays(known) ? known : product(days, 24)
