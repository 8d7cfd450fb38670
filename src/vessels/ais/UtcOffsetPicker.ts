import { openWheels } from '@/components/inputs/wheels'
import { translate } from '@/i18n/translate'
import { UTCOffsetStore } from './UTCOffsetStore'

/** From minus 12 to plus 12. */
const offsets = Array.from({ length: 25 }, (_, index) => {
  const hours = index - 12
  const label = hours > 0 ? `+${hours}` : String(hours)
  return { label, value: label }
})

/** Asks in which time zone the screens of vessels show their times. */
export async function openUtcOffsets() {
  const chosen = await openWheels({
    title: translate('tools_time_zone'),
    data: [[{ label: 'UTC', value: 'UTC' }], offsets],
    value: [UTCOffsetStore.utcType, UTCOffsetStore.utcValue],
  })
  if (chosen) UTCOffsetStore.setUTC(chosen as [string, string])
}
