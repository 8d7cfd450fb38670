import { File, Paths } from 'expo-file-system'
import { getInfoAsync } from 'expo-file-system/legacy'
import { startActivityAsync } from 'expo-intent-launcher'
import { AppState } from 'react-native'
import { files, type TransferOptions } from './files'

const SUFFIX = '.apk'

/** Lets the installer read the file. */
const GRANT_READ = 1

const nameOf = (md5: string) => md5.toLowerCase() + SUFFIX

/** A file that is not what its name says goes. */
async function find(md5: string) {
  const address = files.find(nameOf(md5), 'CACHE')
  if (!address) return undefined
  const info = await getInfoAsync(address, { md5: true })
  if (info.exists && info.md5?.toLowerCase() === md5.toLowerCase()) return new File(address)
  files.remove(address)
}

function removeAll() {
  for (const file of Paths.cache.list()) if (file.name.endsWith(SUFFIX)) file.delete()
}

/** Android opens no installer over another application. */
const untilInSight = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState !== 'background') return resolve()
    const change = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return
      change.remove()
      resolve()
    })
  })

/** New releases of the application, each named by its digest. */
export const packages = {
  isHere: async (md5: string) => Boolean(await find(md5)),

  /** Rejects when what has come is another file. */
  async download(link: string, md5: string, options: TransferOptions) {
    if (await find(md5)) return
    removeAll()
    await files.download(link, nameOf(md5), 'CACHE', options)
    if (!(await find(md5))) throw new Error(`The package is not ${md5}`)
  },

  /** Opens the phone's installer. The phone itself asks whether the application may install anything. */
  async install(md5: string) {
    await untilInSight()
    const file = await find(md5)
    if (!file) throw new Error(`There is no package ${md5}`)
    await startActivityAsync('android.intent.action.VIEW', {
      data: file.contentUri,
      type: 'application/vnd.android.package-archive',
      flags: GRANT_READ,
    })
  },
}
