import { PermissionsAndroid, Platform } from 'react-native'
import { isAndroid } from './system'

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS

/** From Android 11 on, an application writes into the download folder without asking, and would be refused. */
const isNeeded = () => isAndroid && Number(Platform.Version) < 30

export const storagePermission = {
  isGranted: async () => !isNeeded() || PermissionsAndroid.check(WRITE_EXTERNAL_STORAGE),
  ask: async () =>
    !isNeeded() ||
    (await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) === PermissionsAndroid.RESULTS.GRANTED,
}
