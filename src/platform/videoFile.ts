import { createVideoPlayer } from 'expo-video'
import { getThumbnailAsync } from 'expo-video-thumbnails'
import { Video } from 'react-native-compressor'

/** Of the longer side, in pixels. */
const LONGEST = 960

export const videoFile = {
  /** The address of a smaller copy, with its sound. */
  compress: (uri: string) => Video.compress(uri, { maxSize: LONGEST }),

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
