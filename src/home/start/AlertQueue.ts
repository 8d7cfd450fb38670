import { makeAutoObservable, observable, reaction, runInAction, when } from 'mobx'
import { AlertConfirmStatus } from '@/common/access'
import { stack } from '@/components/overlay/layers'
import { DeviceEvents } from '@/core/events/Emitter'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { StorageManager } from '@/core/storage/StorageManager'
import { hotUpdate } from '@/core/updates/HotUpdate'
import type { Activity } from '../HomeApi'
import { KEY_SET_LANGUAGE, KEY_SET_PRIVACY_POLICY } from '../notices'
import { AppDownloadModule, START_AUTO_DOWNLOAD } from './AppDownloadModule'
import { findActivities } from './activities'
import { findRelease, type Release } from './release'

/** In the order in which they come. The first two are asked once and for all. */
const ORDER = [KEY_SET_PRIVACY_POLICY, KEY_SET_LANGUAGE, 'version', 'script', 'activity'] as const

type Alert = (typeof ORDER)[number]

const PAUSE_MS = 500

/** The home screen lies open, and the user has begun nothing above it. */
const isHomeFree = () =>
  HomeTabbar.selectedTab === HomeTabArray.homeTab && stack.open.length === 0 && alerts.open.length === 0

/** What the application has to say at a start: one thing after the other, and nothing over what the user does. */
export class AlertQueue {
  /** The one on screen. */
  shown?: Alert = undefined
  release?: Release = undefined
  activities: Activity[] = []
  /** Those that are not named have not been checked yet. */
  private states: { [Name in Alert]?: 'due' | 'done' } = {}
  private isPausing = false

  constructor() {
    makeAutoObservable(this, { release: observable.ref, activities: observable.ref }, { autoBind: true })
  }

  private get next() {
    const first = ORDER.find((alert) => this.states[alert] !== 'done')
    return first && !this.isPausing && this.states[first] === 'due' ? first : undefined
  }

  /** Answers what ends it. */
  start() {
    const stops = [
      reaction(() => this.next && isHomeFree(), this.showNext),
      NavigationService.onChange(this.showNext),
      DeviceEvents.subscribe(START_AUTO_DOWNLOAD, this.downloadRelease).remove,
    ]
    void this.check()
    return () => {
      for (const stop of stops) stop()
    }
  }

  /** The user has dealt with it. */
  finish(alert: Alert) {
    if (this.shown === alert) this.shown = undefined
    this.states[alert] = 'done'
    this.isPausing = true
    void this.save()
    setTimeout(() => runInAction(() => (this.isPausing = false)), PAUSE_MS)
  }

  /** It comes again at the next start, and so does what waits behind it. */
  postpone(alert: Alert) {
    if (this.shown === alert) this.shown = undefined
    delete this.states[alert]
  }

  /** It was dealt with too early. */
  showAgain(alert: Alert) {
    this.take(alert, true)
  }

  acceptPolicy() {
    AlertConfirmStatus.setPolicy(true)
    this.finish(KEY_SET_PRIVACY_POLICY)
  }

  private downloadRelease() {
    if (this.release) void AppDownloadModule.startAutoDownload(this.release)
  }

  private showNext() {
    const { next } = this
    if (this.shown || !next || !isHomeFree() || NavigationService.getRouteKeys().length > 1) return
    this.shown = next
    if (next === 'script') this.askForUpdate()
  }

  /** Its dialog stands above all screens. */
  private askForUpdate() {
    hotUpdate.openDialog()
    when(
      () => !hotUpdate.isDialogOpen,
      () => this.finish('script'),
    )
  }

  private async check() {
    const [flags, hasChosen] = await Promise.all([
      StorageManager.loadHomeScreenAlertsStatus(),
      StorageManager.loadFirstSetLanguage(),
    ])
    this.take(KEY_SET_PRIVACY_POLICY, !flags?.[KEY_SET_PRIVACY_POLICY])
    this.take(KEY_SET_LANGUAGE, !flags?.[KEY_SET_LANGUAGE] && !hasChosen)

    const release = await findRelease()
    runInAction(() => {
      this.release = release
    })
    this.take('version', release !== undefined)

    const update = await hotUpdate.check()
    this.take('script', update !== undefined && hotUpdate.asksFirst)

    const activities = await findActivities()
    runInAction(() => {
      this.activities = activities
    })
    this.take('activity', activities.length > 0)
  }

  private take(alert: Alert, isDue: boolean) {
    this.states[alert] = isDue ? 'due' : 'done'
  }

  private save() {
    const isDone = (alert: Alert) => this.states[alert] === 'done'
    return StorageManager.saveHomeScreenAlertsStatus({
      [KEY_SET_PRIVACY_POLICY]: isDone(KEY_SET_PRIVACY_POLICY),
      [KEY_SET_LANGUAGE]: isDone(KEY_SET_LANGUAGE),
    })
  }
}
