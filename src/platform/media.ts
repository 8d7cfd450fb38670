import { getDocumentAsync } from 'expo-document-picker'
import { ImageManipulator, SaveFormat, type SaveOptions } from 'expo-image-manipulator'
import {
  getPendingResultAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker'
import { files } from './files'

export type PickFailure = 'cancelled' | 'camera' | 'photos' | 'unreadable' | 'unknown'

/** Why nothing was picked: the user cancelled, a permission of this name is missing, or the file is no good. */
export class PickError extends Error {
  constructor(readonly reason: PickFailure) {
    super(`Pick failed: ${reason}`)
  }
}

export interface PickedFile {
  uri: string
  name: string
  type: string
  size: number
}

export interface Size {
  width: number
  height: number
}

export interface PickedPhoto extends PickedFile, Size {}

export interface Cut {
  size?: Size
  frame?: Size & { originX: number; originY: number }
}

export interface PhotoOptions {
  /** More than one photo at once; 1 also allows to crop. */
  max: number
  crop?: boolean
  /** Width and height of the frame to crop to; without it, any. */
  aspect?: [number, number]
}

const nameOf = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1)

function reasonOf(error: { code?: string; message?: string }): PickFailure {
  const text = `${error.code} ${error.message}`
  if (/CAMERA_PERMISSION/.test(text)) return 'camera'
  if (/PERMISSION/.test(text)) return 'photos'
  return /READ|PICK_MEDIA|Unsupported file/.test(text) ? 'unreadable' : 'unknown'
}

async function photosOf(picking: Promise<ImagePickerResult>): Promise<PickedPhoto[]> {
  const { assets } = await picking.catch((error) => Promise.reject(new PickError(reasonOf(error))))
  if (!assets) throw new PickError('cancelled')
  return assets.map(({ uri, width, height, fileName, mimeType, fileSize }) => ({
    uri,
    width,
    height,
    name: fileName || nameOf(uri),
    type: mimeType ?? 'image/jpeg',
    size: fileSize ?? 0,
  }))
}

const pickerOptions = ({ max, crop, aspect }: PhotoOptions): ImagePickerOptions => ({
  mediaTypes: 'images',
  allowsMultipleSelection: max > 1,
  selectionLimit: max,
  allowsEditing: crop && max === 1,
  aspect,
})

/** A new file made from a picture, cut and scaled on the way. */
async function remake(uri: string, options: SaveOptions, { size, frame }: Cut = {}) {
  const work = ImageManipulator.manipulate(uri)
  if (frame) work.crop(frame)
  if (size) work.resize(size)
  const picture = await work.renderAsync()
  const made = await picture.saveAsync(options)
  work.release()
  picture.release()
  return made
}

/** The phone's camera, photo library and document picker; in a browser, its file chooser. */
export const media = {
  choosePhotos: (options: PhotoOptions) => photosOf(launchImageLibraryAsync(pickerOptions(options))),

  async takePhoto(options: PhotoOptions) {
    if (!(await requestCameraPermissionsAsync()).granted) throw new PickError('camera')
    return photosOf(launchCameraAsync(pickerOptions(options)))
  },

  /** Photos whose camera outlived the application. Those from the library are still there. */
  async takenBeforeStart() {
    const left = await getPendingResultAsync().catch(() => null)
    const photos = (left && 'assets' in left && left.assets) || []
    return photos.filter(({ assetId }) => !assetId).map(({ uri }) => uri)
  },

  async chooseDocuments(types: string[], multiple: boolean): Promise<PickedFile[]> {
    const { assets } = await getDocumentAsync({ type: types, multiple, base64: false }).catch(() =>
      Promise.reject(new PickError('unknown')),
    )
    if (!assets) throw new PickError('cancelled')
    return Promise.all(
      assets.map(async ({ uri, name, mimeType = '', size }) => ({
        uri,
        name,
        type: mimeType,
        size: size ?? (await files.size(uri)),
      })),
    )
  },

  toJpeg: (uri: string, quality: number, cut?: Cut) =>
    remake(uri, { format: SaveFormat.JPEG, compress: quality }, cut),

  /** What is transparent stays so, and would be black in a JPEG. */
  toPng: (uri: string, cut?: Cut) => remake(uri, { format: SaveFormat.PNG }, cut),

  /** Rejects in a browser that writes none. */
  toWebp: (uri: string, quality: number, cut?: Cut) =>
    remake(uri, { format: SaveFormat.WEBP, compress: quality }, cut),
}
