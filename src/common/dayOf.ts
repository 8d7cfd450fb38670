/**
 * The day of a time as whoever wrote it meant it: "2026-12-24T01:00:00+08:00" is the 24th for every reader. Ships come on a
 * day.
 */
export const dayOf = (text?: string) => (text && /^\d{4}-\d\d-\d\dT/.test(text) ? text.slice(0, 10) : text)
