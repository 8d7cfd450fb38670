import { createHash } from 'node:crypto'
import { sha1 } from './sha1'

test.each([0, 55, 56, 64, 1000])('the hash of %d bytes is the usual one', (length) => {
  const message = Uint8Array.from({ length }, (_, place) => place * 7)
  expect(Buffer.from(sha1(message)).toString('hex')).toBe(createHash('sha1').update(message).digest('hex'))
})
