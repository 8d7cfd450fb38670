import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { type DateValue, newDate } from './dates'
import { EMPTY_PLACEHOLDER } from './emptiness'
import { replaceTimeWithTranslate } from './texts'

dayjs.extend(relativeTime)

/** "5 minutes ago", in the language of the application. Texts without a zone are in UTC. */
export function timeSince(time: DateValue) {
  const moment = dayjs(newDate(time || undefined, true))
  if (!moment.isValid()) return EMPTY_PLACEHOLDER
  // The server's time is known to the second only.
  const latest = Math.min(moment.valueOf(), serverTime())
  // The date library words it in Chinese or in English.
  return replaceTimeWithTranslate(dayjs(latest).from(serverTime())).replace(/ ago$/, () =>
    translate('ME_mybusiness_TimelinePage_PostedAgo2_label'),
  )
}
