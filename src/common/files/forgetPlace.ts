import type { OpenFile } from '@/platform/videoFile'

/** What a camera tells besides pictures and sound: the place above all. */
const TOLD = ['udta', 'meta', 'uuid']
/** In which boxes these may lie. */
const WITHIN: Record<string, string | undefined> = { '': 'moov', moov: 'trak' }
const CHUNK = 65_536

const bytesOf = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0))

/** An MP4 file consists of boxes: a length, a type, and the content, which may be boxes again. */
function boxAt(file: OpenFile, offset: number, end: number) {
  const head = file.read(offset, Math.min(16, end - offset))
  const view = new DataView(head.buffer, head.byteOffset, head.byteLength)
  const length = view.getUint32(0)
  const isLong = length === 1
  const size = isLong ? Number(view.getBigUint64(8)) : length || end - offset
  const content = offset + (isLong ? 16 : 8)
  if (offset + size > end || offset + size < content) throw new Error('No readable video')
  return { type: String.fromCharCode(...head.subarray(4, 8)), content, end: offset + size }
}

/**
 * Overwrites what an MP4 file tells of the place where it was taken. Nothing changes its length, so that nothing moves. Throws
 * where the file cannot be read.
 */
export function forgetPlace(file: OpenFile) {
  const seen = new Set<string>()
  const look = (parent: string, start: number, end: number) => {
    for (let offset = start; end - offset >= 8; ) {
      const box = boxAt(file, offset, end)
      seen.add(box.type)
      if (TOLD.includes(box.type)) {
        file.write(offset + 4, bytesOf('free'))
        for (let at = box.content; at < box.end; at += CHUNK)
          file.write(at, new Uint8Array(Math.min(CHUNK, box.end - at)))
      } else if (box.type === WITHIN[parent]) look(box.type, box.content, box.end)
      offset = box.end
    }
  }
  look('', 0, file.size)
  if (!seen.has('moov')) throw new Error('No readable video')
}
