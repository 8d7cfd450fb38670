import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import {
  getInjectableJSMessage,
  getRSAString,
  isValidFixedTelephone,
  obj_sort,
  patchPostMessageJsCode,
} from './Utils'

test('the private key reads what was encrypted', async () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
  const modulus = Buffer.from(publicKey.export({ format: 'jwk' }).n ?? '', 'base64url').toString('hex')
  const cipher = Buffer.from(await getRSAString('pass 口令', modulus), 'base64')
  const block = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, cipher)
  expect([block[0], block[1]]).toEqual([0, 2])
  expect(block.subarray(block.indexOf(0, 2) + 1).toString()).toBe('pass 口令')
  await expect(getRSAString('x'.repeat(200), modulus)).rejects.toThrow('too long')
})

test.each([
  ['010 1234 5678', true],
  ['0755-1234567', false],
  ['07551234567', true],
  ['13912345678', false],
  [undefined, false],
])('fixed line %s: %s', (number, expected) => {
  expect(isValidFixedTelephone(number)).toBe(expected)
})

test('records sort by several fields', () => {
  const rows = [
    { port: 'B', eta: 1 },
    { port: 'A', eta: 1 },
    { port: 'A', eta: 2 },
  ]
  const sorted = rows.toSorted((a, b) => obj_sort(a, b, { port: 'ascending', eta: 'descending' }))
  expect(sorted).toEqual([rows[2], rows[1], rows[0]])
})

test('a page and the application hear each other', () => {
  const heard: unknown[] = []
  const page = {
    postMessage: (message: unknown) => heard.push(['page', message]),
    ReactNativeWebView: { postMessage: (message: unknown) => heard.push(['application', message]) },
  }
  const document = { dispatchEvent: (event: { data: unknown }) => heard.push(event.data) }
  class MessageEvent {
    data: unknown
    constructor(_: string, { data }: { data: unknown }) {
      this.data = data
    }
  }
  const run = (script: string) =>
    new Function('window', 'document', 'MessageEvent', script)(page, document, MessageEvent)
  run(patchPostMessageJsCode())
  run(patchPostMessageJsCode())
  page.postMessage('QUIT_SCREEN')
  page.postMessage({ from: 'a frame' })
  run(getInjectableJSMessage({ message: 'goBack' }))
  expect(heard).toEqual([
    ['application', 'QUIT_SCREEN'],
    ['page', { from: 'a frame' }],
    { message: 'goBack' },
  ])
})
