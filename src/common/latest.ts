/**
 * The latest request wins: the answer of a call that a newer one has overtaken comes back as undefined, so a
 * slow reply never replaces what the user asked for since.
 */
export function latest<Args extends unknown[], Answer>(call: (...args: Args) => Promise<Answer>) {
  let newest = 0
  const run = async (...args: Args) => {
    const mine = ++newest
    const answer = await call(...args)
    return mine === newest ? answer : undefined
  }
  /** Drops the answer that is still under way. */
  run.cancel = () => void newest++
  return run
}
