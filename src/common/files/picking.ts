import { once } from '@/common/once'
import { showErrorDelay } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { files } from '@/platform/files'
import { media, PickError, type PickedPhoto, type PickFailure, type Size } from '@/platform/media'
import { MIME_TYPES } from './kinds'
import { madeAnew, nameAs } from './madeAnew'
import { showMissingPermission } from './permissionAlerts'

export interface PictureOptions {
  multiple?: boolean
  maxFiles?: number
  cropping?: boolean
  /** Without it, a crop has the shape of `cropWidth` and `cropHeight`. */
  freeStyleCropEnabled?: boolean
  cropWidth?: number
  cropHeight?: number
  /** Of the longer side, where there is no crop. */
  maxSide?: number
  /** Where the phone lets the user choose more than `maxFiles`, none is left out: the caller counts them. */
  keepsAll?: boolean
  /** From 0 to 1, for every picture; without it, only what is no JPEG yet is made one. */
  quality?: number
  /** What is transparent or animated stays so. Forms get JPEG files alone. */
  forChat?: boolean
}

export interface Picture extends PickedPhoto {
  path: string
  mime: string
}

/** The middle of a picture in the shape of a frame: not every phone, and no browser, lets the user cut it so. */
function middleOf({ width, height }: Size, frame: Size) {
  const scale = Math.min(width / frame.width, height / frame.height)
  const part = { width: Math.floor(frame.width * scale), height: Math.floor(frame.height * scale) }
  return { ...part, originX: (width - part.width) >> 1, originY: (height - part.height) >> 1 }
}

const scaled = ({ width, height }: Size, scale: number) => ({
  width: Math.round(width * scale),
  height: Math.round(height * scale),
})

function cropOf(photo: Size, options: PictureOptions) {
  const { cropping, freeStyleCropEnabled = true, cropWidth = 2400, cropHeight = 2400 } = options
  const { maxSide = Number.POSITIVE_INFINITY } = options
  if (!photo.width || !photo.height) return
  if (!cropping) {
    const scale = maxSide / Math.max(photo.width, photo.height)
    return scale < 1 ? { size: scaled(photo, scale) } : undefined
  }
  const frame = freeStyleCropEnabled ? undefined : middleOf(photo, { width: cropWidth, height: cropHeight })
  const cut = frame ?? photo
  return { frame, size: scaled(cut, Math.min(1, cropWidth / cut.width, cropHeight / cut.height)) }
}

async function prepare(photo: PickedPhoto, options: PictureOptions): Promise<Picture> {
  const crop = cropOf(photo, options)
  const isReady = photo.type === MIME_TYPES.JPG && !crop && !options.quality
  if (isReady) return { ...photo, path: photo.uri, mime: photo.type }
  const kind = options.forChat ? photo.type : MIME_TYPES.JPG
  const made = await madeAnew({ ...photo, path: photo.uri, mime: kind }, options.quality ?? 1, crop)
  const { path, mime, width, height } = made
  const name = nameAs(mime, photo.name)
  return { uri: path, path, name, type: mime, mime, size: await files.size(path), width, height }
}

export const tellLimit = (max: number, wordKey: 'SS_images' | 'lang_files_suffix') =>
  Toast.info(`${translate('SS_maximum_of')} ${countOf(max, wordKey)}`)

function explain(reason: PickFailure) {
  if (reason === 'cancelled') return
  if (reason === 'unreadable') showErrorDelay(translate('lang_Not_aupport_this_format'))
  else if (reason === 'unknown') showErrorDelay(translate('lang_UN_SPICIFIED_ERROR'))
  else showMissingPermission(reason)
}

/** The user has been told why when a pick rejects, except after a cancel. */
async function told<Picked>(pick: () => Promise<Picked>) {
  try {
    return await pick()
  } catch (error) {
    const failure = error instanceof PickError ? error : new PickError('unreadable')
    explain(failure.reason)
    throw failure
  }
}

/** Photos, as JPEG files unless they are for a chat; nothing while another pick is open. */
export const pickPictures = once((source: 'camera' | 'library', options: PictureOptions = {}) =>
  told(async () => {
    const { multiple = true, maxFiles = 6, cropping, freeStyleCropEnabled = true, keepsAll } = options
    const { cropWidth = 2400, cropHeight = 2400 } = options
    const max = multiple && source === 'library' ? maxFiles : 1
    const aspect: [number, number] | undefined = freeStyleCropEnabled ? undefined : [cropWidth, cropHeight]
    const pick = source === 'camera' ? media.takePhoto : media.choosePhotos
    const photos = await pick({ max, crop: cropping, aspect })
    if (keepsAll) return Promise.all(photos.map((photo) => prepare(photo, options)))
    // Older phones and browsers let the user choose more.
    if (photos.length > max) tellLimit(max, 'SS_images')
    return Promise.all(photos.slice(0, max).map((photo) => prepare(photo, options)))
  }),
)

export const pickDocuments = once((types: string[], multiple: boolean) =>
  told(() => media.chooseDocuments(types, multiple)),
)
