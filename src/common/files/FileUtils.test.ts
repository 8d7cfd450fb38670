import '../../../tests/phoneDownloads'
import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { Directory, File, Paths } from 'expo-file-system'
import { Toast } from '@/core/feedback/Toast'
import { FILE_BUCKET_URL } from '@/core/settings/ApiEndpoints'
import * as system from '@/platform/system'
import { FileUtils } from './FileUtils'
import { decodeAddress, downloadName, encodeAddress } from './names'
import { transfers } from './transfers'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const manual = { documentUrl: `${FILE_BUCKET_URL}ships/manual.pdf`, skipInsertTimestamp: true }
const kept = () => Paths.document.list().map((file) => file.name)
const nameOf = (address?: string) => address?.split('/').at(-1)

afterEach(() => {
  Toast.hide()
  for (const file of Paths.document.list()) file.delete()
})

test.each([
  ['a lost connection', { cut: true }],
  ['a refusal', { status: 404 }],
])('%s leaves nothing behind, and the next try brings the whole file', async (_, trouble) => {
  makeTrouble('manual.pdf', { ...trouble, times: 1 })
  await expect(FileUtils.downloadFile(manual)).rejects.toThrow('Please try again')
  expect(kept()).toEqual([])

  const path = await FileUtils.downloadFile({ ...manual, allowsOverride: true })
  const served = await services.request(manual.documentUrl)
  expect(new File(path ?? '').textSync()).toBe(await served.text())
})

test('a cancelled download leaves nothing behind and says so', async () => {
  makeTrouble('manual.pdf', { delay: 300 })
  const download = FileUtils.downloadAndRenameFile(manual)
  while (!transfers.of(manual.documentUrl)?.progress) await new Promise(setImmediate)
  transfers.of(manual.documentUrl)?.cancel()
  await download
  expect(Toast.current?.message).toBe('The request was cancelled')
  expect(kept()).toEqual([])
})

test('two files of one name are told apart, and each is fetched once where that will do', async () => {
  const other = { ...manual, documentUrl: `${FILE_BUCKET_URL}crews/manual.pdf`, allowsOverride: true }
  const first = await FileUtils.downloadFile(manual)
  const second = await FileUtils.downloadFile(other)
  expect(nameOf(first)).toBe('manual.pdf')
  expect(nameOf(second)).toMatch(/^manual_\d+\.pdf$/)
  makeTrouble('manual.pdf', { cut: true })
  expect(await FileUtils.downloadFile({ ...manual, allowsOverride: true })).toBe(first)
  expect(await FileUtils.downloadFile(other)).toBe(second)
})

test('two files of one name that load at once are both there in the end', async () => {
  const other = { ...manual, documentUrl: `${FILE_BUCKET_URL}crews/manual.pdf` }
  await Promise.all([manual, other].map((file) => FileUtils.downloadFile(file)))
  expect(kept()).toHaveLength(2)
})

test("a file that names another one's address does not take its place", async () => {
  const forged = `${FILE_BUCKET_URL}im/forged.pdf?path=${manual.documentUrl}`
  const first = await FileUtils.downloadFile({ ...manual, documentUrl: forged })
  const second = await FileUtils.downloadFile({ ...manual, allowsOverride: true })
  expect(second).not.toBe(first)
  const served = await services.request(manual.documentUrl)
  expect(new File(second ?? '').textSync()).toBe(await served.text())
})

test('on Android a download goes to the folder that the user sees, and the user learns where', async () => {
  jest.replaceProperty(system, 'isAndroid', true)
  new Directory('file:///storage/emulated/0/Download').create({ intermediates: true })
  await FileUtils.downloadFile(manual)
  expect(Toast.current?.message).toMatch('/storage/emulated/0/Download/Harborly/HRB/manual.pdf')
  jest.restoreAllMocks()
})

test.each([
  ['https://h/a/report%20100%.pdf', {}, 'report 100%.pdf'],
  ['https://h/a/report.pdf?sign=x/y.z', {}, 'report.pdf'],
  ['https://h/oss?path=hrb%2Freport.pdf', {}, 'report.pdf'],
  ['https://h/img/123', { fixedSuffixType: 'image' }, '123.png'],
  ['https://h/a/..%2F..%5Csecret', {}, '_secret'],
  ['https://h/a.pdf', { useDocumentName: true, documentName: '../../b.pdf' }, 'b.pdf'],
] as const)('%s is kept as a name without folders', (documentUrl, options, name) => {
  expect(downloadName({ documentUrl, skipInsertTimestamp: true, ...options })).toBe(name)
})

test('the time stands in the file name, never in the folder', () => {
  expect(FileUtils.insertTimestampForFileName('/v1.2/README')).toMatch(/^\/v1\.2\/README_\d+$/)
  expect(FileUtils.insertTimestampForFileName('/v1.2/a.b.pdf')).toMatch(/^\/v1\.2\/a\.b_\d+\.pdf$/)
})

test('an address is decoded and encoded once, with a stray "%" in it', () => {
  expect(decodeAddress('50%25 %E6%B8%AF %zz %E6')).toBe('50% 港 %zz %E6')
  expect(encodeAddress('https://h/a b%20港.pdf')).toBe('https://h/a%20b%20%E6%B8%AF.pdf')
})
