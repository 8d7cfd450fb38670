import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import { observable } from 'mobx'
import { translate } from '@/i18n/translate'
import * as addresses from './addresses'
import { format } from './dates'
import * as emptiness from './emptiness'
import * as kinds from './files/kinds'
import * as numbers from './numbers'
import { obj_sort } from './records'
import { rowsAgain } from './rowsAgain'
import { getRSAString } from './rsa'
import * as texts from './texts'
import { getInjectableJSMessage, patchPostMessageJsCode } from './webPages'

const common = { ...addresses, ...emptiness, ...kinds, ...numbers, ...texts }
const { formatCurrency, checkNumberAndDot, getProductPrice } = common

test.each([
  ['amounts', formatCurrency(1234567.891), '1,234,567.89'],
  ['no decimals', formatCurrency(1234567.891, 0), '1,234,568'],
  ['no amount', formatCurrency(''), '0.00'],
  ['a negative amount', formatCurrency(-123456), '-123,456.00'],
  ['an amount that has its separators', formatCurrency('1,234'), '1,234.00'],
  ['other separators', formatCurrency(1234.5, 2, 3, '.', ','), '1.234,50'],
  ['whole amounts without decimals', formatCurrency(12, 2, 3, ',', '.', true), '12'],
  ['only whole ones', formatCurrency(12.5, 2, 3, ',', '.', true), '12.50'],
  ['rounded down', common.financingCurrency(12.39), 12.3],
  ['rounded down below zero', common.financingCurrency(-12.31), -12.4],
  ['rounded down without loss', common.financingCurrency(4.1), 4.1],
  ['to the cent', common.roundToTwo(1.005), 1.01],
  ['typed decimals', checkNumberAndDot('12.345'), '12.34'],
  ['typed points', checkNumberAndDot('1.2.3'), '1.23'],
  ['a first point', checkNumberAndDot('.5'), '0.5'],
  ['leading zeros', checkNumberAndDot('0012.5'), '12.5'],
  ['a point in a whole number', checkNumberAndDot('10.05', true, 0), '10.'],
  ['letters', checkNumberAndDot('abc'), ''],
  ['a price', getProductPrice({ priceType: 'fixed', price: 1200 }), 'USD 1,200.00'],
  ['a range', getProductPrice({ priceType: 'range', price: 1, maxPrice: 2 }), 'USD 1.00 ~ 2.00'],
  ['an open range', getProductPrice({ priceType: 'range', price: 1 }), 'USD 1.00'],
  ['a quote', getProductPrice({ price: '询价' }), 'Ask for Quote'],
  ['an untyped price', getProductPrice({ price: '7/kg' }), 'USD 7/kg'],
  ['an icon', common.getAttachmentIcon('PDF'), 'attachmentPdf'],
  ['an icon by name', common.getAttachmentIcon('crew list.v2.xlsx'), 'attachmentXls'],
  ['no icon', common.getAttachmentIcon(), 'attachmentUnknown'],
  ['a suffix', common.getFileSuffix('/v1.2/README'), ''],
  ['a size', common.bytesToSize(1_572_864), '1.5 MB'],
  ['a small size, as text', common.bytesToSize('512'), '512 B'],
  ['a query', common.makeQueryUrl({ q: 'Port & Co', page: 0, none: undefined }), '?q=Port%20%26%20Co&page=0'],
  ['a field key', common.Parse2TitleStr('priceRangeMin'), 'Price Range Min'],
  ['pieces', common.splitString('a1b2c', ['a', '2']), ['', '1b', 'c']],
])('%s', (_, answer, expected) => {
  expect(answer).toEqual(expected)
})

test.each([
  ['isEmpty', common.isEmpty, ['', null, undefined, [], {}], [' ', '0', 0, false, new Date()]],
  [
    'isEmptyNew',
    common.isEmptyNew,
    ['', null, 0, [], {}, new Map(), new Error()],
    [' ', false, 1, new Date()],
  ],
  ['isNumber', common.isNumber, [0, '12.5', '-3'], ['', ' ', null, '1,234', '12a', Number.NaN]],
  [
    'isEmail',
    common.isEmail,
    ['a.b+c@mail.example.com'],
    ['', null, 'a@b', 'a b@c.de', 'a..b@c.de', 'a@b.de,c@d.de'],
  ],
  [
    'isPhoneNumber',
    common.isPhoneNumber,
    ['1234567', '1234567890123'],
    ['123456', '12345678901234', '123456x'],
  ],
  ['isImage', common.isImage, ['image/png', 'JPG', 'webp'], ['', undefined, 'pdf', 'video/mp4']],
  ['isOfficeFileType', common.isOfficeFileType, ['PPTX', 'application/pdf'], ['png', 'image/tiff', '']],
  ['hasChina', common.hasChina, ['Port 上海'], ['Port', null]],
])('%s', (_, check: (value: never) => boolean, right: unknown[], wrong: unknown[]) => {
  expect(right.filter((value) => !check(value as never))).toEqual([])
  expect(wrong.filter((value) => check(value as never))).toEqual([])
})

test('a form is emptied in place', () => {
  const form = observable({ name: 'Ann', age: 7, agree: true, ports: [{ id: 'SGSIN' }], sent: null })
  const ports = form.ports
  expect(common.EraseObject(form)).toBe(true)
  expect(form).toEqual({ name: '', age: 0, agree: false, ports: [{ id: '' }], sent: null })
  expect(form.ports).toBe(ports)
  expect([common.EraseObject([]), common.EraseObject(null)]).toEqual([false, false])
})

test('relative times and chat notices', () => {
  const minutes = common.replaceTimeWithTranslate('5 minutes')
  expect(minutes).toBe(`5 ${translate('lang_minutes')}`)
  const subTitle = 'Until {{endMuteTimeShortEN}}{{newline}}{{endMuteTimeFullZH}}'
  const extMessage = JSON.stringify({ endMuteTime: new Date(2024, 2, 1, 8, 5).getTime() })
  expect(common.replaceContent({ subTitle, extMessage })).toBe('Until 01 Mar 2024\n2024-03-01 08:05:00')
  expect(common.replaceContent({ subTitle, extMessage: 'cut of' })).toBe('Until \n')
})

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
  expect(texts.isValidFixedTelephone(number)).toBe(expected)
})

test.each<[string, (text: string) => unknown, string, string]>([
  ['a date', format, ':', 'x'],
  ['an amount', numbers.MyFormatting, '1', ''],
  ['a number', numbers.isNumber, '1', 'x'],
  ['an introduction', texts.filterWrongMarkDownFormat, '<a', ''],
])('%s of 100 KB, as a stranger may write it, is read in no time', (_, read, piece, end) => {
  const before = performance.now()
  read(piece.repeat(100_000) + end)
  expect(performance.now() - before).toBeLessThan(1000)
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

test('a list that comes again keeps what was done here to its rows, and brings what was done elsewhere', () => {
  const rows = (text: string) =>
    text.split(' ').map((row) => ({ name: row.slice(0, 1), count: Number(row.slice(1)) }))
  const again = (now: string, form: string, came: string) =>
    rowsAgain(rows(now), rows(form), rows(came), (one, other) => one.name === other.name)
      .map(({ name, count }) => name + count)
      .join(' ')
  // Here b was changed, c taken out and f added; elsewhere a was changed, d taken out and e added.
  expect(again('a2 b1 c1 e1', 'a1 b5 d1 f1', 'a1 b1 c1 d1')).toBe('a2 b5 f1 e1')
  expect(again('a1 a2 a3', 'a1 a2', 'a1 a2')).toBe('a1 a2 a3')
  const form = rows('a1 b5')
  const [first] = rowsAgain(rows('a1 b1'), form, rows('a1 b1'), (one, other) => one.name === other.name)
  expect(first).toBe(form[0])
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
