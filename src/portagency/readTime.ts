import { type DateValue, newDate } from '@/common/dates'

/** In milliseconds, also where a server writes a text: without a time zone, that is in UTC. */
export const readTime = (time: DateValue) => (time ? newDate(time, true).getTime() : 0) || undefined
