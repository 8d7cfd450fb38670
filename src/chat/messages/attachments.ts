import { madeAnew, nameAs } from '@/common/files/madeAnew'
import { type PickedMedia, pickMedia } from '@/platform/chatMedia'
import type { PickError } from '@/platform/media'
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

/** The same video in a size that goes out over a ship's link, without its place. Rejects when the phone cannot read it. */
export async function compressed(video: PickedMedia): Promise<PickedMedia> {
  const { videoFile } = await import('@/platform/videoFile')
  const { forgetPlace } = await import('@/common/files/forgetPlace')
  return { ...video, path: await videoFile.compress(video.path, forgetPlace) }
}

/** What a message says of a photo or a video. Rejects when the phone cannot read the photo. */
export async function mediaBody(item: PickedMedia): Promise<MessageBody> {
  if (!isVideo(item.mime)) {
    const { path, mime, width, height } = await madeAnew(item, 0.9)
    const displayName = nameAs(mime, item.filename)
    return { type: MessageType.image, localPath: path, size: { width, height }, displayName }
  }
  const { path: localPath, width, height, filename: displayName } = item
  const { videoFile } = await import('@/platform/videoFile')
  const [thumbnailLocalPath, milliseconds] = await Promise.all([
    videoFile.cover(localPath).catch(() => ''),
    item.duration ?? videoFile.duration(localPath).catch(() => 0),
  ])
  const duration = Number.isFinite(milliseconds) ? milliseconds / 1000 : 0
  return {
    type: MessageType.video,
    localPath,
    thumbnailLocalPath,
    displayName,
    duration,
    size: { width, height },
  }
}
