import { makeAutoObservable, observable, runInAction, when } from 'mobx'
import { AppState } from 'react-native'
import { AlertConfirmStatus } from '@/common/access'
import { once } from '@/common/once'
import { isChinese } from '@/core/language/language'
import { HIDE_UPDATE_DIALOG_FOR_ANDROID, USE_UPDATE } from '@/core/settings/ApiEndpoints'
import { isAnythingUnsent } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { applicationVersion } from '@/platform/model'
import { network } from '@/platform/network'
import { isIOS } from '@/platform/system'
import { type UpdatePackage, updates } from '@/platform/updates'

const LANGUAGE_BREAK = '\n---\n'

/** "1.2.0" and "v7" make "1.2.0.7". */
const releaseText = ({ appVersion, label = '' }: UpdatePackage = {}) =>
  appVersion ? appVersion + label.replace('v', '.') : ''

/** Replaces the application's scripts between two releases in the stores. */
class HotUpdateStore {
  found?: UpdatePackage = undefined
  /** Stays set once an installation began: one update in a run is enough. */
  isInstalling = false
  /** It runs from the next start on. */
  isInstalled = false
  isFailed = false
  /** The downloaded part, from 0 to 1. */
  progress?: number = undefined
  isDialogOpen = false
  private stopRetrying?: () => void

  constructor() {
    makeAutoObservable<this, 'stopRetrying'>(
      this,
      { found: observable.ref, asksFirst: false, stopRetrying: false },
      { autoBind: true },
    )
  }

  /** Android asks before it installs, unless the build says otherwise. */
  get asksFirst() {
    return !isIOS && !HIDE_UPDATE_DIALOG_FOR_ANDROID
  }

  get isMandatory() {
    return Boolean(this.found?.isMandatory)
  }

  get title() {
    return `${translate('HM_New_Version_Available')} ${releaseText(this.found)}`
  }

  get message() {
    const description = this.found?.description ?? ''
    const [english, chinese] = description.split(LANGUAGE_BREAK)
    return (isChinese() ? chinese : english) ?? description
  }

  get confirmText() {
    const { packageSize } = this.found ?? {}
    const size = packageSize ? `${(packageSize / 1024 / 1024).toFixed(2)} MB` : ''
    return `${translate('HM_New_Version_UPDATE')} (${size})`
  }

  /** Answers the package when there is one. Never fails: without an answer the application stays as it is. */
  async check() {
    if (!USE_UPDATE) return undefined
    // The question carries an id of this phone.
    await when(() => AlertConfirmStatus.policy)
    if (this.isInstalling || !(await updates.isReachable())) return undefined
    const found = await updates.check().catch((error) => {
      console.log('[HotUpdate] check failed', error)
      return undefined
    })
    if (!found) return undefined
    runInAction(() => {
      this.found = found
    })
    if (!this.asksFirst) void this.sync()
    return found
  }

  sync = once(async () => {
    if (!(await updates.isReachable())) return
    runInAction(() => {
      this.isInstalling = true
      this.isFailed = false
    })
    try {
      await updates.install(this.setProgress, () => !isAnythingUnsent())
      runInAction(() => {
        this.isInstalled = true
      })
    } catch (error) {
      console.log('[HotUpdate] installation failed', error)
      this.fail()
    }
  })

  openDialog() {
    this.isDialogOpen = true
  }

  closeDialog() {
    this.isDialogOpen = false
  }

  private setProgress(fraction: number) {
    this.progress = fraction
    if (fraction === 1) this.stopRetrying?.()
  }

  private fail() {
    this.isFailed = true
    this.progress = undefined
    this.retryLater()
  }

  /** Tries again when the user comes back or the network changes, never by the clock. */
  private retryLater() {
    if (this.stopRetrying) return
    const retry = () => {
      if (this.isFailed) void this.sync()
    }
    const appState = AppState.addEventListener('change', (state) => {
      if (state === 'active') retry()
    })
    const stopNetwork = network.onChange(retry)
    this.stopRetrying = () => {
      appState.remove()
      stopNetwork()
      this.stopRetrying = undefined
    }
  }
}

export const hotUpdate = new HotUpdateStore()

export const checkHotUpdate = hotUpdate.check

/** The version on this phone, of the scripts when they are newer than the installer. */
export const getVersion = () => (USE_UPDATE && releaseText(updates.runningPackage())) || applicationVersion
