/*
 * Builds tiny MP4 files in memory and runs `forgetPlace` on them, checking that the place is gone,
 * the rest is intact, and unreadable input throws.
 */
import { forgetPlace } from './forgetPlace'

const box = (type: string, ...content: (Buffer | string)[]): Buffer => {
  const body = Buffer.concat(content.map((part) => Buffer.from(part)))
  const head = Buffer.alloc(8)
  head.writeUInt32BE(body.length + 8)
  head.write(type, 4, 'latin1')
  return Buffer.concat([head, body])
}
const opened = (bytes: Buffer) => ({
  size: bytes.length,
  read: (offset: number, length: number) => Uint8Array.from(bytes.subarray(offset, offset + length)),
  // Writes into the very buffer the test holds, so the result can be inspected there.
  write: (offset: number, written: Uint8Array) => void bytes.set(written, offset),
})

const PLACE = '+01.2655+103.8200/'
/**
 * "udta" is mere content here, and must not be taken for a box.
 */
const film = box('mdat', 'udta pictures and sound')
const track = box('trak', box('tkhd', 'size'), box('meta', 'keys', PLACE), box('mdia', 'samples'))

test('a video that is sent does not tell where it was taken, and plays as before', () => {
  const moov = box('moov', box('mvhd', 'length'), track, box('udta', box('\u00a9xyz', PLACE)))
  const video = Buffer.concat([box('ftyp', 'isom'), film, moov, box('uuid', PLACE)])
  const before = Buffer.from(video)
  forgetPlace(opened(video))
  expect(video.includes(PLACE)).toBe(false)
  expect(video).toHaveLength(before.length)
  for (const kept of [film, box('tkhd', 'size'), box('mdia', 'samples')])
    expect(video.includes(kept)).toBe(true)
})

test.each([
  ['one that ends too early', Buffer.concat([film, box('moov', track).subarray(0, 40)])],
  ['one without its index', film],
  ['another file', Buffer.from('GIF89a, and no boxes at all')],
])('what cannot be read is not sent: %s', (_, video) => {
  expect(() => forgetPlace(opened(video))).toThrow()
})
