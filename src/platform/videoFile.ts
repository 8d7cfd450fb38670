import { createVideoPlayer } from 'expo-video'
import { getThumbnailAsync } from 'expo-video-thumbnails'

/** What a message tells of a video before it is played. */
export const videoFile = {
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
