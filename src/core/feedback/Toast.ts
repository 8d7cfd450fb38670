import { makeAutoObservable, observable } from 'mobx'
import { clock } from '@/common/clock'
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

const readingTime = (text: string) => 1500 + 60 * text.length

/** One short message or loading indicator at a time. Durations are in seconds; 0 stays until hidden. */
class ToastStore {
  readonly SHORT = SHORT
  readonly LONG = LONG
  current?: ToastMessage
  /** What is on screen: a text outlasts its caller's time until it can have been read. */
  text = ''
  private timer?: ReturnType<typeof setTimeout>
  private readTimer?: ReturnType<typeof setTimeout>
  private readableAt = 0
  private saidByAlerts: string[] = []

  constructor() {
    makeAutoObservable<this, 'timer' | 'readTimer' | 'readableAt' | 'saidByAlerts'>(
      this,
      { current: observable.ref, saidByAlerts: false, timer: false, readTimer: false, readableAt: false },
      { autoBind: true },
    )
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
    if (closed && !closed.loading) this.readTimer = setTimeout(this.clearText, this.readableAt - clock())
    closed?.onClose?.()
  }

  /** What it says no longer holds. */
  clear() {
    this.hide()
    this.clearText()
  }

  /** What an open alert says is not said a second time. */
  leaveToAlerts(texts: string[]) {
    this.saidByAlerts = texts
    if (texts.includes(this.text)) this.clearText()
  }

  /** A page says it too, and stays. That something went wrong adds nothing to any page that failed. */
  leaveToPage(text: string) {
    if ([text, translate('lang_NETWORK_UNKNOWN_ERROR')].includes(this.text)) this.clearText()
  }

  private put(toast: ToastMessage, duration: number) {
    this.hide()
    // The one that just closed may have opened another.
    clearTimeout(this.timer)
    this.current = toast
    if (!toast.loading) this.draw(this.saidByAlerts.includes(toast.message) ? '' : toast.message)
    if (duration > 0) this.timer = setTimeout(this.hide, duration * 1000)
  }

  private draw(text: string) {
    clearTimeout(this.readTimer)
    this.text = text
    this.readableAt = clock() + readingTime(text)
  }

  private clearText() {
    this.text = ''
  }
}

export const Toast = new ToastStore()
