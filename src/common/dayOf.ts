const DAY = 86_400_000

/**
 * The day of a time as whoever wrote it meant it: "2026-12-24T01:00:00+08:00" is the 24th for every reader. Ships come on a
 * day. In UTC nobody knows where it was written: 16:00 on the 23rd is midnight in Singapore, and means the 24th. What can be
 * no midnight anywhere is a day with some time of day.
 */
export function dayOf(text?: string) {
  const isMoment = /^\d{12,13}$/.test(text ?? '')
  const written = isMoment ? new Date(Number(text)).toISOString() : text
  const day = /^(\d{4}-\d\d-\d\d)T/.exec(written ?? '')?.[1]
  if (!day) return written
  const isMidnight = /T(1[2-9]|2\d):(00|15|30)(:00)?(\.0+)?(Z|[+-]00:?00)$/.test(written ?? '')
  return isMidnight ? new Date(Date.parse(day) + DAY).toISOString().slice(0, 10) : day
}
