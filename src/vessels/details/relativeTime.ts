import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import utc from 'dayjs/plugin/utc'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { serverTime } from '@/core/session/serverTime'

dayjs.extend(relativeTime)
dayjs.extend(utc)

/** "5 minutes ago", in the language of the application. Texts without a zone are in UTC. */
export function timeSince(time?: string | number) {
  const moment = dayjs.utc(time || Number.NaN)
  return moment.isValid() ? moment.from(serverTime()) : EMPTY_PLACEHOLDER
}
