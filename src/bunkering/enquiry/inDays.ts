import dayjs from 'dayjs'
import { serverTime } from '@/core/session/serverTime'

/** Of a phone whose clock is wrong, tomorrow may be over, or far away. */
export const inDays = (days: number) => dayjs(serverTime()).add(days, 'day').toDate()
