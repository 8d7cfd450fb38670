import { makeAutoObservable, observable } from 'mobx'
import { Toast } from './Toast'

interface ShownOverlay {
  /** Covers the whole window; otherwise only the middle of the screen. */
  mask: boolean
  onClose?: () => void
}

/** An overlay that goes by itself. Durations are in milliseconds; 0 stays until hidden. */
export class TimedOverlay {
  readonly SHORT = Toast.SHORT * 1000
  readonly LONG = Toast.LONG * 1000
  current?: ShownOverlay
  private timer?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { current: observable.ref, timer: false }, { autoBind: true })
  }

  showLoading(duration = this.SHORT, mask = true, onClose?: () => void) {
    this.hidden()
    clearTimeout(this.timer)
    this.current = { mask, onClose }
    if (duration !== 0) this.timer = setTimeout(this.hidden, duration)
  }

  hidden() {
    clearTimeout(this.timer)
    const closed = this.current
    this.current = undefined
    closed?.onClose?.()
  }
}

/** It loads: with the application's logo. */
export const LogoToast = new TimedOverlay()
