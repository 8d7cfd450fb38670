/*
 * Picks photos with the camera or from the library and navigates to a screen with them in its
 * params. A camera photo goes under album as it comes, while library photos are first scaled down
 * to fit 640 by 480 and go under albums.
 */
import { madeAnew } from '@/common/files/madeAnew'
import { type Picture, pickPictures } from '@/common/files/picking'
import type { RouteName } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'

const WIDEST = 640
const HIGHEST = 480
const FOR_CHAT = { cropping: false, forChat: true }

export interface PickedPhoto {
  uri: string
  width: number
  height: number
  mime: string
}

const toRecord = ({ path, width, height, mime }: Picture): PickedPhoto => ({ uri: path, width, height, mime })

async function makeSmaller(photo: Picture): Promise<Picture> {
  // The tighter side decides, and 1 keeps small photos from growing: 960 by 1280 gives min(1,
  // 0.667, 0.375), so the photo becomes 360 by 480.
  const scale = Math.min(1, WIDEST / photo.width, HIGHEST / photo.height)
  // Written this way round so that a NaN from missing sizes also returns the photo unchanged.
  if (!(scale < 1)) return photo
  const size = { width: Math.round(photo.width * scale), height: Math.round(photo.height * scale) }
  return { ...photo, ...(await madeAnew(photo, 1, { size })) }
}

type Navigation = Pick<ScreenNavigation, 'navigate'>

/** Photos for a screen that shows them before they are sent. Nothing happens when none is picked. */
export const ChatPhotoPicker = {
  async openCamera(
    navigation: Navigation,
    routeName: RouteName,
    params: { album?: PickedPhoto; [field: string]: unknown } = {},
  ) {
    // A rejected pick counts as no photo, so the user simply stays on the screen.
    const photos = await pickPictures('camera', FOR_CHAT).catch(() => undefined)
    if (!photos?.[0]) return
    params.album = toRecord(photos[0])
    navigation.navigate(routeName, params as never)
  },

  async openLocalAlbum(
    navigation: Navigation,
    routeName: RouteName,
    params: { albums?: PickedPhoto[]; [field: string]: unknown } = {},
  ) {
    const photos = await pickPictures('library', FOR_CHAT).catch(() => undefined)
    if (!photos) return
    // Promise.all keeps the order in which the photos were picked.
    params.albums = (await Promise.all(photos.map(makeSmaller))).map(toRecord)
    navigation.navigate(routeName, params as never)
  },
}
