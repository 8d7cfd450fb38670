interface Timer {
  id: number
  time: number
  every?: number
  run: () => void
}

/** Every promise that a timer settled has had its say by then. */
const settled = () => new Promise<void>((resolve) => process.nextTick(resolve))

let now = Date.now()
let made = 0
let timers: Timer[] = []

function add(run: () => void, delay = 0, every?: number) {
  const timer = { id: ++made, time: now + Math.max(0, delay), every, run }
  const place = timers.findIndex(({ time }) => time > timer.time)
  timers.splice(place < 0 ? timers.length : place, 0, timer)
  return timer.id
}

const remove = (id: number) => {
  timers = timers.filter((timer) => timer.id !== id)
}

/** Time that passes only when a test says so, and then at once. */
export const virtualTime = {
  start() {
    Date.now = () => now
    performance.now = () => now
    Object.assign(globalThis, {
      setTimeout: (run: () => void, delay?: number) => add(run, delay),
      setInterval: (run: () => void, delay: number) => add(run, delay, delay),
      clearTimeout: remove,
      clearInterval: remove,
    })
  },

  async pass(duration: number) {
    const end = now + duration
    for (;;) {
      await settled()
      const [next] = timers
      if (!next || next.time > end) break
      timers.shift()
      now = Math.max(now, next.time)
      if (next.every) {
        const { id } = next
        add(next.run, next.every, next.every)
        const again = timers.find((timer) => timer.id === made)
        if (again) again.id = id
      }
      next.run()
    }
    now = end
  },
}
