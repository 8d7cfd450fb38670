import { sumOf } from './sendKey'

const form = (address: string) => ({
  files: [{ name: 'Plan', url: address }],
  json: JSON.stringify([{ path: address }]),
})

test.each([
  ['the same file, signed anew', true, 'https://h/plan.pdf?sign=1', 'https://h/plan.pdf?sign=2'],
  ['another file', false, 'https://h/plan.pdf?sign=1', 'https://h/new.pdf?sign=1'],
  [
    'another one that its query names',
    false,
    'https://h/oss?path=/a.pdf&t=1',
    'https://h/oss?path=/b.pdf&t=1',
  ],
])('a repeated form with %s: it is the same send is %s', (_, isSame, one, other) => {
  expect(sumOf(form(one)) === sumOf(form(other))).toBe(isSame)
})
