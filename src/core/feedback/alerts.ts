import { makeAutoObservable, observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { isAndroid, isIOS, openSettings } from '@/platform/system'
import { Toast } from './Toast'

export interface AlertButton {
  text: string
  onPress?: () => void
  kind?: 'default' | 'cancel' | 'destructive'
}

export interface AlertMessage {
  title: string
  message: string
  buttons: AlertButton[]
  /** A tap outside or the back key closes it too. */
  cancelable?: boolean
  /** Called when it has closed, before the action of the button that closed it. */
  onClose?: () => void
}

/** Alerts wait for each other: the newest is on screen, and the one below shows again when it closes. */
class AlertStore {
  open: (AlertMessage & { id: number })[] = []
  private lastId = 0

  constructor() {
    makeAutoObservable<this, 'lastId'>(this, { open: observable.shallow, lastId: false }, { autoBind: true })
  }

  /** Answers what takes the alert back. */
  show(alert: AlertMessage) {
    const shown = { ...alert, id: ++this.lastId }
    this.open.push(shown)
    this.tellToast()
    return () => {
      if (this.open.includes(shown)) this.close(shown)
    }
  }

  close(alert: AlertMessage) {
    this.open = this.open.filter((other) => other !== alert)
    this.tellToast()
    alert.onClose?.()
  }

  closeAll() {
    for (const alert of [...this.open]) this.close(alert)
  }

  private tellToast() {
    Toast.leaveToAlerts(this.open.map(({ message }) => message))
  }

  press(alert: AlertMessage, button: AlertButton) {
    this.close(alert)
    button.onPress?.()
  }
}

export const alerts = new AlertStore()

const okButton = (onPress?: () => void): AlertButton => ({ text: translate('lang_OK'), onPress })

export function showErrorDelay(message: string, title = 'Oops!') {
  setTimeout(() => alerts.show({ title, message, buttons: [okButton()] }), isIOS ? 300 : 100)
}

/** The one answer to a refused permission: its button opens the application's page in the system settings. */
export function showPermissions(message: string, title = 'not permissions!') {
  setTimeout(() => alerts.show({ title, message, buttons: [okButton(() => void openSettings())] }), 100)
}

export function ShowMessage(message: string, delay = 0, title = '') {
  if (isAndroid) return Toast.show(message, Toast.LONG)
  const show = () => alerts.show({ title, message, buttons: [okButton()], cancelable: true })
  if (delay > 0) setTimeout(show, delay)
  else show()
}

interface SingleAlertOptions {
  msg: string
  title?: string
  delay?: number
  onOkPress?: () => void
}

/** An alert of which only one waits or shows at a time; requests made meanwhile are dropped. */
export const SingleAlert = {
  isShowing: false,
  timer: undefined as ReturnType<typeof setTimeout> | undefined,

  show({ msg, title = translate('alert'), delay = 100, onOkPress }: SingleAlertOptions) {
    if (SingleAlert.timer) return
    const open = () => {
      SingleAlert.isShowing = true
      alerts.show({ title, message: msg, buttons: [okButton(onOkPress)], onClose: SingleAlert.clear })
    }
    SingleAlert.timer = setTimeout(open, isIOS ? delay * 2 : delay)
  },

  clear() {
    SingleAlert.timer = undefined
    SingleAlert.isShowing = false
  },
}

// What one user was asked is no question for the next.
forgetAtSignOut(() => {
  clearTimeout(SingleAlert.timer)
  SingleAlert.clear()
  alerts.closeAll()
})
