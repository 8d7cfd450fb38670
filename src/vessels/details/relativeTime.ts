import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import utc from 'dayjs/plugin/utc'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { replaceTimeWithTranslate } from '@/common/texts'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'

dayjs.extend(relativeTime)
dayjs.extend(utc)

/** "5 minutes ago", in the language of the application. Texts without a zone are in UTC. */
export function timeSince(time?: string | number) {
  const moment = dayjs.utc(time || Number.NaN)
  if (!moment.isValid()) return EMPTY_PLACEHOLDER
  // The date library words it in Chinese or in English.
  return replaceTimeWithTranslate(moment.from(serverTime())).replace(/ ago$/, () =>
    translate('ME_mybusiness_TimelinePage_PostedAgo2_label'),
  )
}
