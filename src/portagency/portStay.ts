import { product } from '@/kit/prices/money'

// Servers have a port stay in hours, people say it in days.

/** "3", or "1.5". */
export const inDays = (hours = 0) => (hours > 0 ? String(Number((hours / 24).toFixed(1))) : '')
export const inHours = (days: string) => product(days, 24)
