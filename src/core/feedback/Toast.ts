import { makeAutoObservable, observable } from 'mobx'
import { translate } from '@/i18n/translate'

export interface ToastMessage {
  message: string
  loading: boolean
  /** Blocks touches on the rest of the screen. */
  mask: boolean
  onClose?: () => void
}

const SHORT = 2
const LONG = 3.5

/** One short message or loading indicator at a time. Durations are in seconds; 0 stays until hidden. */
class ToastStore {
  readonly SHORT = SHORT
  readonly LONG = LONG
  current?: ToastMessage
  private timer?: ReturnType<typeof setTimeout>

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { current: observable.ref, timer: false }, { autoBind: true })
  }

  show(message: string, duration = SHORT, mask = false, onClose?: () => void) {
    this.put({ message, loading: false, mask, onClose }, duration)
  }

  info(message: string, duration = SHORT, mask = false, onClose?: () => void) {
    this.show(message, duration, mask, onClose)
  }

  success(message: string, duration = SHORT, mask = false, onClose?: () => void) {
    this.show(message, duration, mask, onClose)
  }

  offline(message: string, duration = SHORT, mask = false, onClose?: () => void) {
    this.show(message, duration, mask, onClose)
  }

  /** Says that something is wrong where the server gave no words for it. */
  fail(message?: string | null, duration = SHORT, mask = false, onClose?: () => void) {
    this.show(message || translate('lang_DATA_ERROR'), duration, mask, onClose)
  }

  loading(message: string, duration = SHORT, mask = true, onClose?: () => void) {
    this.put({ message, loading: true, mask, onClose }, duration)
  }

  hide() {
    clearTimeout(this.timer)
    const closed = this.current
    this.current = undefined
    closed?.onClose?.()
  }

  private put(toast: ToastMessage, duration: number) {
    this.hide()
    // The one that just closed may have opened another.
    clearTimeout(this.timer)
    this.current = toast
    if (duration > 0) this.timer = setTimeout(this.hide, duration * 1000)
  }
}

export const Toast = new ToastStore()
