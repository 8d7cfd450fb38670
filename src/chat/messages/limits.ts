const MEGABYTE = 1024 * 1024
const MAX_FILE = 10
const MAX_VIDEO = 100

export const isVideo = (mime = '') => mime.startsWith('video/')

/** The text that refuses a file for its size, measured to two decimals. */
export function refusalOfSize({ size, mime }: { size: number; mime: string }) {
  const megabytes = Number((size / MEGABYTE).toFixed(2))
  if (isVideo(mime)) return megabytes > MAX_VIDEO ? 'IM_Chart_VIDEO_FILE_TOO_LARGE' : undefined
  return megabytes > MAX_FILE ? 'IM_Chart_FILE_TOO_LARGE' : undefined
}
