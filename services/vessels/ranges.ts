/** "10000-30000" with both ends, "10000-" for less, and "100000+" for more. */
export function isWithin(range: string, value: number) {
  const [from, to] = range.split(/[-+]/).map(Number)
  if (range.endsWith('-')) return value < Number(from)
  if (range.endsWith('+')) return value > Number(from)
  return value >= Number(from) && value <= Number(to)
}

/** Without ranges, all are meant. */
export const isWithinAny = (ranges: string[] | undefined, value: number) =>
  !ranges?.length || ranges.some((range) => isWithin(range, value))
