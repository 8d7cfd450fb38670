/** One call in flight: while it runs, a second press does nothing and answers undefined. */
export function once<Args extends unknown[], Answer>(call: (...args: Args) => Promise<Answer>) {
  let running = false
  return async (...args: Args) => {
    if (running) return undefined
    running = true
    try {
      return await call(...args)
    } finally {
      running = false
    }
  }
}
