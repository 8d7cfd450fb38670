import { storagePermission } from './permissions'
import { isAndroid } from './system'

/** Its library is large and seldom wanted: it loads with the first picture that is saved. */
const library = () => import('expo-media-library')

/** The phone's photo album. */
export const album = {
  isThere: true,
  ask: async () =>
    isAndroid ? storagePermission.ask() : (await (await library()).requestPermissionsAsync(true)).granted,

  async add(picture: string) {
    const { Asset } = await library()
    await Asset.create(picture)
  },
}
