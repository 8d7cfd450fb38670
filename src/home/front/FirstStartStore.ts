import { makeAutoObservable, runInAction } from 'mobx'
import { type AlertFlags, StorageManager } from '@/core/storage/StorageManager'
import { hotUpdate } from '@/core/updates/HotUpdate'
import { KEY_SET_LANGUAGE } from '../notices'

const NEXT_ALERT_MS = 500

/** What the home screen asks a user once, and never again after it was dealt with. */
export class FirstStartStore {
  languageDue = false
  private flags: AlertFlags = {}

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The language comes first; an update that was found is offered after it. */
  async load() {
    const flags = (await StorageManager.loadHomeScreenAlertsStatus()) ?? {}
    const chosen = flags[KEY_SET_LANGUAGE] || (await StorageManager.loadFirstSetLanguage())
    runInAction(() => {
      this.flags = flags
      this.languageDue = !chosen
    })
    await hotUpdate.check()
    if (!this.languageDue) hotUpdate.openDialog()
  }

  languageChosen() {
    this.languageDue = false
    this.flags = { ...this.flags, [KEY_SET_LANGUAGE]: true }
    void StorageManager.saveHomeScreenAlertsStatus(this.flags)
    setTimeout(hotUpdate.openDialog, NEXT_ALERT_MS)
  }
}
