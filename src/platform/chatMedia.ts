/*
 * Lets the user take or choose photos and videos, and describes each in one shape for phones and
 * browsers. The word in a `PickError` tells a refused camera, refused photos, cancelling and other
 * failures of the picker apart.
 */
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker'
import { Platform } from 'react-native'
import { files } from './files'
import { PickError } from './media'

/** A photo or a video. */
export interface PickedMedia {
  path: string
  mime: string
  size: number
  width: number
  height: number
  filename: string
  /** Of a video, in milliseconds. */
  duration?: number
}

/** Phones count a video's length in milliseconds, browsers in seconds. */
const UNIT = Platform.OS === 'web' ? 1000 : 1

const options: ImagePickerOptions = { mediaTypes: ['images', 'videos'] }

/** Rejects with a `PickError` when nothing was picked. */
export async function pickMedia(source: 'camera' | 'library'): Promise<PickedMedia[]> {
  // Only the camera asks beforehand; a refused library shows itself by the error code of the
  // launch.
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) throw new PickError('camera')
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync
  const { assets } = await launch(options).catch((error: { code?: string }) => {
    throw new PickError(/PERMISSION/.test(String(error.code)) ? 'photos' : 'unknown')
  })
  if (!assets) throw new PickError('cancelled')
  // A size that the picker leaves out is read from the file. A browser's 12 seconds become 12000,
  // while a length of 0 becomes undefined.
  return Promise.all(
    assets.map(async ({ uri, width, height, fileName, mimeType, fileSize, duration, type }) => ({
      path: uri,
      width,
      height,
      filename: fileName ?? '',
      mime: mimeType ?? (type === 'video' ? 'video/mp4' : 'image/jpeg'),
      size: fileSize ?? (await files.size(uri)),
      duration: duration ? duration * UNIT : undefined,
    })),
  )
}
