const DAY = 86_400_000

/**
 * The day of a time as whoever wrote it meant it: "2026-12-24T01:00:00+08:00" is the 24th for every reader. Ships come on a
 * day. In UTC nobody knows where it was written, and the nearest midnight counts: that of the 24th in Singapore is 16:00 on
 * the 23rd there.
 */
export function dayOf(text?: string) {
  const [, day, hour, zone] = /^(\d{4}-\d\d-\d\d)T(\d\d).*?(Z|[+-]00:?00)?$/.exec(text ?? '') ?? []
  if (!day) return text
  return zone && Number(hour) >= 12 ? new Date(Date.parse(day) + DAY).toISOString().slice(0, 10) : day
}
