import { album } from '@/platform/album'
import { media } from '@/platform/media'
import { SavePrompt } from './SavePrompt'

/** Android may end the application behind the camera. The form that wanted the photo has gone: it waits in the album. */
export async function keepLostPhotos() {
  const photos = await media.takenBeforeStart()
  if (photos.length === 0 || !(await album.ask())) return
  await Promise.all(photos.map(album.add))
  SavePrompt.showPrompt()
}
