/**
 * For the rows of a list, each with a button of its own: what is pressed on another row while the call runs waits for its turn,
 * and a second press on the same row does nothing.
 */
export function inTurn<Row, Answer>(keyOf: (row: Row) => unknown, call: (row: Row) => Promise<Answer>) {
  const waiting = new Set<unknown>()
  let last: Promise<unknown> = Promise.resolve()
  return async (row: Row) => {
    const key = keyOf(row)
    if (waiting.has(key)) return undefined
    waiting.add(key)
    const turn = last.then(() => call(row)).finally(() => waiting.delete(key))
    last = turn.catch(() => {})
    return turn
  }
}
