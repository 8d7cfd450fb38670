/*
 * Sends pictures to a server as form uploads, and puts single pictures into the phone's album. A
 * batch starts all its pictures together: each is re-encoded as a JPEG of limited size, unless it
 * is a GIF or MP4 or the batch turns this off, and then goes out within a transfer whose signal
 * can stop it. Reports come in the order of finishing, and a shared countdown marks the last.
 * Temporary copies are removed after use, the caller's own files are not.
 */
import { randomUUID } from 'expo-crypto'
import { uploadsApi } from '@/core/api/uploads'
import { BASE_URL, paths, UPLOAD_FOLDER_HRB } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { album } from '@/platform/album'
import { files } from '@/platform/files'
import { media } from '@/platform/media'
import { isAndroid } from '@/platform/system'
import { FileUtils } from './FileUtils'
import { FixedDocumentType, getFileNameFromPath } from './kinds'
import { showMissingPermission } from './permissionAlerts'
import { transfers } from './transfers'
import { uploadForm } from './uploadForm'

const FORM_TIMEOUT = 60_000

interface FormUpload {
  url?: string
  filePath: string
  filename?: string
  folder?: string
  signal?: AbortSignal
  onUploadProgress?: (done: number, total: number) => void
}

export const FormUploadClient = {
  /** Answers with the address of the stored file. */
  async upload({
    url = addressOf(paths.uploadImage),
    filePath,
    filename = getFileNameFromPath(filePath),
    folder = '',
    signal,
    onUploadProgress,
  }: FormUpload) {
    const type = filename.endsWith('.mp4') ? 'video/mp4' : 'image/jpeg'
    // One slash at the end of the folder is dropped: "a/b/" and "x.jpg" give "a/b/x.jpg". Without
    // a folder the bare name is the path.
    const path = folder ? `${folder.replace(/\/$/, '')}/${filename}` : filename
    const form = await uploadForm({ address: filePath, name: filename, type }, path, 'cms')
    return uploadsApi.postImage(url, form, {
      timeout: FORM_TIMEOUT,
      signal,
      // The total is 0 while the full length is unknown, so a listener must not divide by it
      // unchecked.
      onUploadProgress: ({ loaded, total = 0 }) => onUploadProgress?.(loaded, total),
    })
  },
}

/** The size that fits a limit: the width counts for landscape pictures, the height for others. Small ones stay. */
export function getSizeByRatio(width: number, height: number, maxSize: number, ratio = 0) {
  if (!width || !height) return { width, height }
  const shape = ratio || width / height
  const isLandscape = shape > 1
  // With a limit of 1080, 2160 x 1080 has shape 2 and becomes 1080 x 540, while 800 x 400 keeps
  // its width. A given ratio replaces the picture's own shape; a square takes the branch for
  // heights.
  const limit = Math.max(width, height) >= maxSize ? maxSize : isLandscape ? width : height
  return isLandscape
    ? { width: limit, height: Math.trunc(limit / shape) }
    : { width: Math.trunc(limit * shape), height: limit }
}

export interface ImageToSend {
  /**
   * Only null matters here: it makes the batch skip the entry. The file itself is read from
   * `path`.
   */
  uri?: string | null
  path?: string
  name?: string
  width?: number
  height?: number
}

export interface UploadReport {
  /** Position in the list; -1 for an entry without a picture. */
  index: number
  url: string | null
  /** True for the last one to finish. */
  isFinal: boolean
  filename?: string
}

/**
 * Quality is a percentage, and a ratio of 0 keeps the shape of the picture.
 */
const DEFAULT_SIZES = { maxWHSize: 1080, quality: 100, ratio: 0 }

interface ImagesUpload {
  url?: string
  images?: ImageToSend[]
  /** How pictures are made smaller; null sends them as they are. */
  config?: Partial<typeof DEFAULT_SIZES> | null
  folder?: string
  onCallback?: (report: UploadReport) => void
  uploadProgressCallback?: (report: {
    index: number
    info: { currentSize: number; totalSize: number }
  }) => void
}

async function smallerCopy(
  path: string,
  { width = 0, height = 0 }: ImageToSend,
  config: ImagesUpload['config'],
) {
  const { maxWHSize, quality, ratio } = { ...DEFAULT_SIZES, ...config }
  const size = getSizeByRatio(width, height, maxWHSize, ratio)
  // A width of 0, as when the size is not known, leaves the size out, so that only the quality
  // applies.
  return (await media.toJpeg(path, quality / 100, size.width ? { size } : {})).uri
}

/** Sends all pictures at once, and reports each as it ends. A failed one has no address; the others go on. */
function asyncUpload({
  url = `${BASE_URL}oss/oss/file`,
  images = [],
  config = {},
  folder = UPLOAD_FOLDER_HRB,
  onCallback,
  uploadProgressCallback,
}: ImagesUpload) {
  // Goes down once for each entry, sent, failed or skipped; an entry that missed this would leave
  // the batch without a final report.
  let remaining = images.length

  const send = async (
    path: string,
    image: ImageToSend,
    index: number,
    filename: string,
    isWhole: boolean,
  ) => {
    // Stands before the `try` because a copy that could not be made leaves nothing to remove.
    const filePath = isWhole ? path : await smallerCopy(path, image, config)
    try {
      const name = image.name ?? getFileNameFromPath(path)
      const { data } = await transfers.run('upload', path, name, (transfer) =>
        FormUploadClient.upload({
          url,
          filePath,
          filename,
          folder,
          signal: transfer.signal,
          onUploadProgress(currentSize, totalSize) {
            transfer.onProgress(currentSize, totalSize)
            uploadProgressCallback?.({ index, info: { currentSize, totalSize } })
          },
        }),
      )
      return data
    } finally {
      if (!isWhole) files.remove(filePath)
    }
  }

  const start = async (image: ImageToSend, index: number) => {
    const { path, uri, name = '' } = image
    if (uri === null || !path) {
      onCallback?.({ index: -1, url: null, isFinal: --remaining === 0 })
      return
    }
    // In a browser only the name tells.
    const moving = [path, name].map((text) => text.match(/\.(gif|mp4)$/)?.[0]).find(Boolean)
    const filename = randomUUID() + (moving ?? '.jpg')
    // A JPEG holds one still picture, so moving ones go out whole. The catch also covers a failed
    // copy, and turns either failure into a null address.
    const stored = await send(path, image, index, filename, Boolean(moving) || config === null).catch(
      () => undefined,
    )
    onCallback?.({ index, url: stored ?? null, isFinal: --remaining === 0, filename })
  }

  // An empty list still gets its final report, or a caller waiting for one would wait forever.
  if (images.length === 0) onCallback?.({ index: -1, url: null, isFinal: true })
  images.forEach(start)
}

/** Whether the picture is now in the phone's album. */
async function save2Album(url?: string) {
  const isRemote = /^https?:/i.test(url ?? '')
  if (!url || (isAndroid && !isRemote)) return false
  const request = { documentUrl: url, fixedSuffixType: FixedDocumentType.IMAGE, skipInsertTimestamp: true }
  if (!album.isThere) {
    await FileUtils.downloadFile(request)
    return false
  }
  // Asked before the download, so that a refusal costs no traffic.
  if (!(await album.ask())) {
    showMissingPermission('photos')
    return false
  }
  const copy = isRemote
    ? await FileUtils.downloadFile({ ...request, dirType: 'CACHE', noToast: true })
    : undefined
  try {
    await album.add(copy ?? url)
    return true
  } finally {
    // Runs even if the album refuses the picture; that error still reaches the caller.
    if (copy) files.remove(copy)
  }
}

export const ImageUploadUtils = { asyncUpload, getSizeByRatio, save2Album }
