/**
 * For each line the one among `others` that belongs to it, wherever it stands there. None belongs to two: a list may name
 * the same thing twice.
 */
export function pairUp<Line, Other>(
  lines: readonly Line[],
  others: readonly Other[],
  belongs: (other: Other, line: Line) => boolean,
) {
  const left = [...others]
  return lines.map((line) => {
    const place = left.findIndex((other) => belongs(other, line))
    return place < 0 ? undefined : left.splice(place, 1)[0]
  })
}

/** The same by several signs, the surest first: each next one pairs what the others have left. */
export function pairUpBy<Line, Other>(
  lines: readonly Line[],
  others: readonly Other[],
  signs: readonly ((other: Other, line: Line) => boolean)[],
) {
  const found = new Map<Line, Other>()
  for (const belongs of signs) {
    const taken = [...found.values()]
    const open = lines.filter((line) => !found.has(line))
    const left = others.filter((other) => !taken.includes(other))
    for (const [place, other] of pairUp(open, left, belongs).entries())
      if (other !== undefined) found.set(open[place] as Line, other)
  }
  return lines.map((line) => found.get(line))
}
