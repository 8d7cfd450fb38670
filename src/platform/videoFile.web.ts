/** The video with the picture of a moment near its beginning: the first one is often black. */
async function load(uri: string) {
  const video = document.createElement('video')
  video.muted = true
  video.preload = 'auto'
  video.src = uri
  const reached = (event: string) =>
    new Promise((resolve, reject) => {
      video.addEventListener(event, resolve, { once: true })
      video.addEventListener('error', () => reject(new Error(video.error?.message)), { once: true })
    })
  await reached('loadeddata')
  const moved = reached('seeked')
  video.currentTime = Math.min(0.1, video.duration / 2 || 0)
  await moved
  return video
}

export const videoFile = {
  /** Browsers have nothing that makes a video smaller. */
  compress: async (uri: string) => uri,

  async cover(uri: string) {
    const video = await load(uri)
    const canvas = document.createElement('canvas')
    canvas.width = video.videoWidth
    canvas.height = video.videoHeight
    canvas.getContext('2d')?.drawImage(video, 0, 0)
    const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.7))
    return picture ? URL.createObjectURL(picture) : ''
  },

  duration: async (uri: string) => (await load(uri)).duration * 1000,
}
