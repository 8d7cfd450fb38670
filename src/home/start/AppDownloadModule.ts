import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { StorageManager } from '@/core/storage/StorageManager'
import { network } from '@/platform/network'
import { packages } from '@/platform/packages'
import { installsReleases, type Release } from './release'

/** Somebody else asks for it by this notice. */
export const START_AUTO_DOWNLOAD = 'start_auto_download'

type Method = 'METHOD_SILENT_DOWNLOAD' | 'METHOD_FORCE_UPDATE' | 'METHOD_UPDATE'

interface Download {
  fileMd5: string
  stop: AbortController
  end: Promise<void>
}

/** Loads the packages of new releases, one at a time, and hands them to the phone's installer. */
class AppDownload {
  /** In bytes. */
  done = 0
  total = 0
  private running?: Download = undefined

  constructor() {
    makeAutoObservable<this, 'running'>(this, { running: false }, { autoBind: true })
  }

  /** Whether the release comes as a package that can be checked. All others have a page. */
  isPackage({ fileMd5 = '' }: Release) {
    return installsReleases && /^[\da-f]{32}$/i.test(fileMd5)
  }

  checkUpgradeFileExists(fileMd5: string) {
    return packages.isHere(fileMd5)
  }

  /** The phone takes a second call for a failure while its installer is open. */
  install = once(packages.install)

  /** Installs what the user has asked for. Rejects when it does not come, or is another file. */
  async upgrade(method: Method, link: string, fileMd5: string) {
    await this.download(link, fileMd5)
    if (method !== 'METHOD_SILENT_DOWNLOAD') await this.install(fileMd5)
  }

  /** Has the release ready before the user asks for it, if the settings allow that. */
  async startAutoDownload(release: Release) {
    const { link, fileMd5 = '' } = release
    if (!link || !this.isPackage(release)) return
    await network.untilFree()
    if (!(await StorageManager.getAutoDownload())) return
    console.log('*startAutoDownload*')
    await this.upgrade('METHOD_SILENT_DOWNLOAD', link, fileMd5).catch((error) =>
      console.log('[AppDownloadModule] no package', error),
    )
  }

  private download(link: string, fileMd5: string) {
    if (this.running?.fileMd5 === fileMd5) return this.running.end
    this.running?.stop.abort()
    this.done = this.total = 0
    const stop = new AbortController()
    const onProgress = (done: number, total: number) =>
      runInAction(() => {
        if (!stop.signal.aborted) Object.assign(this, { done, total })
      })
    const end = packages.download(link, fileMd5, { signal: stop.signal, onProgress }).finally(() => {
      if (this.running?.stop === stop) this.running = undefined
    })
    this.running = { fileMd5, stop, end }
    return end
  }
}

export const AppDownloadModule = new AppDownload()
