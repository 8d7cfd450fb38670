import { FILE_BUCKET_URL as BUCKET } from '@/core/settings/deployment'
import { sumOf } from './sendKey'

const form = (address: string) => ({
  files: [{ name: 'Plan', url: address }],
  json: JSON.stringify([{ path: address }]),
})

test.each([
  ['the same file, signed anew', true, `${BUCKET}plan.pdf?sign=1`, `${BUCKET}plan.pdf?sign=2`],
  ['another file', false, `${BUCKET}plan.pdf?sign=1`, `${BUCKET}new.pdf?sign=1`],
  ['another one that its query names', false, `${BUCKET}oss?path=/a.pdf&t=1`, `${BUCKET}oss?path=/b.pdf&t=1`],
  ['another link of another site', false, 'https://h.net/watch?v=1', 'https://h.net/watch?v=2'],
])('a repeated form with %s: it is the same send is %s', (_, isSame, one, other) => {
  expect(sumOf(form(one)) === sumOf(form(other))).toBe(isSame)
})
