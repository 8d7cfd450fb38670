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
