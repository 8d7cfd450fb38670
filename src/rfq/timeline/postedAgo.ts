import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { type DateValue, formatUTC, newDate } from '@/common/dates'
import { replaceTimeWithTranslate } from '@/common/texts'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'

dayjs.extend(relativeTime)

/** "Posted 5 minutes ago", and the date itself once that says more. */
export function postedAgo(time: DateValue) {
  const posted = dayjs(newDate(time, true))
  if (!time || !posted.isValid()) return ''
  const now = dayjs(serverTime())
  if (now.diff(posted, 'month') >= 1) return formatUTC(time)
  // The server's time is known to the second only.
  const latest = posted.isAfter(now) ? now : posted
  const words = replaceTimeWithTranslate(latest.locale('en').from(now, true))
  const span = isChinese() ? words.replaceAll(' ', '') : words
  return `${translate('ME_mybusiness_TimelinePage_PostedAgo1_label')}${span}${translate('ME_mybusiness_TimelinePage_PostedAgo2_label')}`
}
