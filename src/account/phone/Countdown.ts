import { makeAutoObservable } from 'mobx'
import { clock } from '@/common/clock'

const SECOND = 1000
/** Timers come a little early or late. */
const TOLERANCE = 100

/** Counts whole seconds down by the clock, since a phone that sleeps runs no timers. */
export class Countdown {
  /** The seconds left; nothing while it does not run. */
  left?: number
  private timer?: ReturnType<typeof setInterval>

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  start(seconds: number, onEnd?: () => void) {
    this.stop()
    this.left = seconds
    const end = clock() + seconds * SECOND + TOLERANCE
    this.timer = setInterval(() => {
      this.showLeft(end - clock())
      if (this.left === undefined) onEnd?.()
    }, SECOND)
  }

  stop() {
    clearInterval(this.timer)
    this.left = undefined
  }

  private showLeft(milliseconds: number) {
    if (milliseconds < 0) this.stop()
    else this.left = Math.floor(milliseconds / SECOND)
  }
}
