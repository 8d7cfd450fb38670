import { File, FileMode } from 'expo-file-system'
import { createVideoPlayer } from 'expo-video'
import { getThumbnailAsync } from 'expo-video-thumbnails'
import { Video } from 'react-native-compressor'
import { temporaryPath } from './temporaryFile'

/** Of the longer side, in pixels. */
const LONGEST = 960

/** A file that is read and written anywhere in it. */
export interface OpenFile {
  size: number
  read(offset: number, length: number): Uint8Array
  write(offset: number, bytes: Uint8Array): void
}

function change(uri: string, clean: (file: OpenFile) => void) {
  const handle = new File(uri).open(FileMode.ReadWrite)
  try {
    clean({
      size: handle.size ?? 0,
      read(offset, length) {
        handle.offset = offset
        return handle.readBytes(length)
      },
      write(offset, bytes) {
        handle.offset = offset
        handle.writeBytes(bytes)
      },
    })
  } finally {
    handle.close()
  }
  return uri
}

export const videoFile = {
  /** The address of a smaller copy, with its sound. It takes over what the camera has noted, until `clean` is through. */
  async compress(uri: string, clean: (file: OpenFile) => void) {
    const made = await Video.compress(uri, { maxSize: LONGEST })
    if (made !== uri) return change(made, clean)
    // What is small enough may come back as it is. That one belongs to the user.
    const copy = new File(`${temporaryPath()}.mp4`)
    await new File(uri).copy(copy)
    return change(copy.uri, clean)
  },

  /** The address of a picture of its beginning. */
  cover: async (uri: string) => (await getThumbnailAsync(uri, { quality: 0.7 })).uri,

  /** In milliseconds. */
  duration: (uri: string) =>
    new Promise<number>((resolve, reject) => {
      const player = createVideoPlayer(uri)
      const end = (answer: () => void) => {
        player.release()
        answer()
      }
      player.addListener('sourceLoad', ({ duration }) => end(() => resolve(duration * 1000)))
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') end(() => reject(new Error(error?.message)))
      })
    }),
}
