import { type PickedMedia, pickMedia } from '@/platform/chatMedia'
import { media, type PickError } from '@/platform/media'
import { isIOS } from '@/platform/system'
import { MessageType } from '../client/IMConstant'
import type { MessageBody } from '../records'
import { isVideo } from './limits'

const DOCUMENT_TYPES = [
  'image/*',
  'text/plain',
  'audio/*',
  'application/pdf',
  'application/zip',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
]

/** Nothing when the user has thought better of it, or may not. */
export const pickPhotosAndVideos = (openCamera: boolean) =>
  pickMedia(openCamera ? 'camera' : 'library').catch(async ({ reason }: PickError) => {
    if (!isIOS || (reason !== 'camera' && reason !== 'photos')) return []
    const { showMissingPermission } = await import('@/common/files/permissionAlerts')
    showMissingPermission(reason)
    return []
  })

export async function pickDocument() {
  const { mayStore } = await import('@/common/files/permissionAlerts')
  if (!(await mayStore(true))) return undefined
  const { pickDocuments } = await import('@/common/files/picking')
  const [file] = (await pickDocuments(DOCUMENT_TYPES, false).catch(() => undefined)) ?? []
  return file
}

/** The same video in a size that goes out over a ship's link. Rejects when the phone cannot read it. */
export async function compressed(video: PickedMedia): Promise<PickedMedia> {
  const { videoFile } = await import('@/platform/videoFile')
  return { ...video, path: await videoFile.compress(video.path) }
}

/** Stamps and signatures are. */
const MAY_BE_TRANSPARENT = /^image\/(png|webp|svg)/

/** Made anew, a photo no longer tells where it was taken, and every phone can show it. An animated one would stand still. */
async function madeAnew(photo: PickedMedia): Promise<PickedMedia> {
  if (photo.mime === 'image/gif') return photo
  const isPng = MAY_BE_TRANSPARENT.test(photo.mime)
  const making = isPng ? media.toPng(photo.path) : media.toJpeg(photo.path, 0.9)
  const { uri, width, height } = await making
  const name = photo.filename.replace(/\.\w+$/, '') || 'photo'
  return { ...photo, path: uri, width, height, filename: `${name}.${isPng ? 'png' : 'jpg'}` }
}

/** What a message says of a photo or a video. Rejects when the phone cannot read the photo. */
export async function mediaBody(item: PickedMedia): Promise<MessageBody> {
  const isPhoto = !isVideo(item.mime)
  const { path: localPath, width, height, filename: displayName } = isPhoto ? await madeAnew(item) : item
  const size = { width, height }
  if (isPhoto) return { type: MessageType.image, localPath, size, displayName }
  const { videoFile } = await import('@/platform/videoFile')
  const [thumbnailLocalPath, milliseconds] = await Promise.all([
    videoFile.cover(localPath).catch(() => ''),
    item.duration ?? videoFile.duration(localPath).catch(() => 0),
  ])
  const duration = Number.isFinite(milliseconds) ? milliseconds / 1000 : 0
  return { type: MessageType.video, localPath, thumbnailLocalPath, displayName, duration, size }
}
