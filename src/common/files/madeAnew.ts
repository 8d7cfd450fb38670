import { type Cut, media, type Size } from '@/platform/media'
import { MIME_TYPES } from './kinds'

interface Picture extends Size {
  path: string
  mime: string
}

/**
 * A picture for a chat. Made anew, it no longer tells where it was taken, and every phone can show it. An animated one
 * would stand still, and what is transparent, as stamps and signatures are, would be black in a JPEG.
 */
export async function madeAnew(picture: Picture, quality: number, cut?: Cut): Promise<Picture> {
  const { path, mime } = picture
  const made = async (type: string, making: ReturnType<typeof media.toPng>) => {
    const { uri, width, height } = await making
    return { path: uri, mime: type, width, height }
  }
  if (mime === 'image/gif') return picture
  if (mime === 'image/webp') {
    const webp = await made(mime, media.toWebp(path, quality, cut)).catch(() => undefined)
    if (webp) return webp
  }
  // Some browsers write no WebP.
  if (/^image\/(png|webp|svg)/.test(mime)) return made(MIME_TYPES.PNG, media.toPng(path, cut))
  return made(MIME_TYPES.JPG, media.toJpeg(path, quality, cut))
}

/** The name of a picture that is of another kind now. */
export const nameAs = (mime: string, name: string) =>
  `${name.replace(/\.[^.]*$/, '') || 'photo'}.${mime === MIME_TYPES.JPG ? 'jpg' : mime.replace('image/', '')}`
