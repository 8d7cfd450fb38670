import { CLIENT } from '@/common/device'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { StorageManager } from '@/core/storage/StorageManager'
import { translate } from '@/i18n/translate'
import { applicationVersion } from '@/platform/model'
import { isDue, type Shown } from './shownToday'

const KEPT = 'LastShownRelease'

export type Release = NonNullable<Awaited<ReturnType<typeof REVIZERodirad.versionCheckUpdate>>['data']>

/** The Android build that no store spreads: it asks another service, and installs its new releases itself. */
export const installsReleases = CLIENT === 'HRB-ANDROID-CHINA'

export const askForRelease = () =>
  installsReleases
    ? REVIZERodirad.versionCheckUpdate2(applicationVersion)
    : REVIZERodirad.versionCheckUpdate(applicationVersion)

/** A newer version in the stores, when it is time to tell the user of it. */
export async function findRelease() {
  const { data: release } = await askForRelease()
  if (!release?.id) return
  const last = await StorageManager.awaitLoad<Shown<Release>>(KEPT)
  if (!isDue(release, last?.id === release.id ? last : undefined)) return
  await StorageManager.save(KEPT, { ...release, latestShowTime: serverTime() })
  return release
}

/** What the alert says, in Chinese or, for every other language, in English. */
export function wordsOf({ version, ...release }: Release) {
  const [title, notes, button] = isChinese()
    ? [release.zhTitle, release.description, release.zhButton]
    : [release.enTitle, release.enDescription, release.enButton]
  return {
    title: `${title || translate('HM_New_Version_Available')}(${version})`,
    notes,
    button: button || translate('HM_New_Version_UPDATE'),
  }
}
