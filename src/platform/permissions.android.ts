import { PermissionsAndroid, Platform } from 'react-native'

const { PERMISSIONS, RESULTS } = PermissionsAndroid
const permission = PERMISSIONS.WRITE_EXTERNAL_STORAGE

/** Android 11 lets every application write downloads of its own, and refuses the permission to all. */
const isNeeded = () => Number(Platform.Version) < 30

export const storagePermission = {
  isGranted: async () => !isNeeded() || PermissionsAndroid.check(permission),
  ask: async () => !isNeeded() || (await PermissionsAndroid.request(permission)) === RESULTS.GRANTED,
}
