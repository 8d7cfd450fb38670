import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { type DateValue, formatUTC, newDate } from '@/common/dates'
import { replaceTimeWithTranslate } from '@/common/texts'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

dayjs.extend(relativeTime)

/** "Posted 5 minutes ago", and the date itself once that says more. */
export function postedAgo(time: DateValue) {
  const posted = dayjs(newDate(time, true))
  if (!time || !posted.isValid()) return ''
  if (dayjs().diff(posted, 'month') >= 1) return formatUTC(time)
  // The server's clock may be ahead of the phone's.
  const latest = posted.isAfter(dayjs()) ? dayjs() : posted
  const words = replaceTimeWithTranslate(latest.locale('en').fromNow(true))
  const span = isChinese() ? words.replaceAll(' ', '') : words
  return `${translate('ME_mybusiness_TimelinePage_PostedAgo1_label')}${span}${translate('ME_mybusiness_TimelinePage_PostedAgo2_label')}`
}
