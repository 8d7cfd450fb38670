/*
 * Compares pairs of addresses by the key that `fileAt` derives from each. New signatures,
 * fragments and another order of parameters must not change the key, while a foreign host or a
 * forged path must not yield the key of a stored file.
 */
import { FILE_BUCKET_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { fileAt } from './fileAt'

const SERVICE = `${SOURCE_URL}/api/common/r/oss`
const INVOICE = `${FILE_BUCKET_URL}im/invoice.pdf`
const STORED = `${SERVICE}?path=/im/invoice.pdf`
const OTHERS = 'https://others.example/oss'

test.each([
  ['a file that is signed anew', true, `${INVOICE}?sign=1`, `${INVOICE}?sign=2#page=3`],
  ['a stored one', true, `${STORED}&sign=1`, `${SERVICE}?sign=2&path=/im/invoice.pdf`],
  ['one of another file service', true, `${OTHERS}?path=a.pdf&sign=1`, `${OTHERS}?path=a.pdf&sign=2`],
  ['two files of another file service', false, `${OTHERS}?path=a.pdf`, `${OTHERS}?path=b.pdf`],
  ["a stranger's that names the address", false, INVOICE, `https://evil.example/x?path=${INVOICE}`],
  ["a stranger's that names the path", false, STORED, 'https://evil.example/x?path=/im/invoice.pdf'],
  ['a stored one that names the address', false, INVOICE, `${SERVICE}?path=${INVOICE}`],
  ['one with two paths', false, STORED, `${SERVICE}?path=/im/forged.pdf&path=/im/invoice.pdf`],
  ['one with an encoded name', false, STORED, `${SERVICE}?%70ath=/im/forged.pdf&path=/im/invoice.pdf`],
  ['one that no server is told of', false, STORED, `${SERVICE}?sign=1#&path=/im/invoice.pdf`],
])('%s: is it the same file? %s', (_, isSame, one, other) => {
  // Both stored addresses in the second row give "/im/invoice.pdf", whereas another host stays
  // part of the key. With two paths the first counts, so the forged one gives a different key.
  expect(fileAt(one) === fileAt(other)).toBe(isSame)
})
