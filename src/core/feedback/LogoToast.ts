import { makeAutoObservable, observable } from 'mobx'
import { Toast } from './Toast'

interface LogoOverlay {
  /** Covers the whole window; otherwise only the middle of the screen. */
  mask: boolean
  onClose?: () => void
}

/** The loading overlay with the application's logo. Durations are in milliseconds; 0 stays until hidden. */
class LogoToastStore {
  readonly SHORT = Toast.SHORT * 1000
  readonly LONG = Toast.LONG * 1000
  current?: LogoOverlay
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

export const LogoToast = new LogoToastStore()
