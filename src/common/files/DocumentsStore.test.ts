import { services } from '@services/app'
import { makeTrouble, withoutDelay } from '@services/trouble'
import * as DocumentPicker from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { ImageManipulator } from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import { when } from 'mobx'
import { alerts, SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { paths } from '@/core/settings/ApiEndpoints'
import { DocumentsStore } from './DocumentsStore'
import { MIME_TYPES } from './kinds'
import { ServiceDocumentsStore } from './ServiceDocumentsStore'
import { transfers } from './transfers'

jest.mock('expo-document-picker')
jest.mock('expo-image-picker')
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}))

// The clock of these tests runs ahead of answers that take real time.
withoutDelay()

const { PDF, JPG, PNG } = MIME_TYPES
const PAPERS = { documentTypes: [PDF, JPG, PNG] }

let copies = 0

/** As the phone's picker does: each pick is copied to a place of its own. */
function pickerReturns(...names: string[]) {
  const assets = names.map((name) => {
    const file = new File(Paths.cache, `copy${++copies}`)
    file.write(`the text of ${name}`)
    return { uri: file.uri, name, size: file.size, mimeType: undefined, lastModified: 0 }
  })
  jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValue({ canceled: false, assets })
}

const namesIn = (store: DocumentsStore) => store.documents.map(({ name }) => name)
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

/** Lets the clock run until a pick and its uploads are over. */
async function pickInto(store: DocumentsStore, pick = store.pickAndUploadDocuments) {
  let isOver = false
  void pick().finally(() => {
    isOver = true
  })
  while (!isOver) await pass(10)
}

async function alertShown() {
  await pass(250)
  const [alert] = alerts.open.splice(0)
  SingleAlert.clear()
  return alert?.message
}

beforeAll(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
})

beforeEach(() => {
  Toast.hide()
  alerts.open = []
  SingleAlert.clear()
})

test('one of three uploads fails, and only it is sent again', async () => {
  const store = new DocumentsStore({ multipleDocuments: true })
  pickerReturns('a.xls', 'b.xlsx', 'c.xls')
  makeTrouble(paths.uploadImage, { cut: true, times: 1 })
  await pickInto(store)
  expect(store.documents.map(({ remoteUri }) => Boolean(remoteUri))).toEqual([false, true, true])
  expect(await alertShown()).toMatch('upload failed')
  expect(store.checkDocumentIsValid()).toBe(false)
  // So it is in a form that the phone has kept.
  store.takeBack(store.written)
  expect(store.checkDocumentIsValid()).toBe(false)

  const [failed, sent] = store.documents
  const before = sent?.remoteUri
  await store.retryUploadDocument(failed?.uri ?? '')
  expect(store.checkDocumentIsValid()).toBe(true)
  expect(sent?.remoteUri).toBe(before)
  const stored = await services.request(failed?.remoteUri ?? '')
  expect(stored.headers.get('content-type')).toBe(MIME_TYPES.XLS)
  expect(await stored.text()).toBe('the text of a.xls')
})

test('an answer that is no address does not count as stored', async () => {
  const store = new DocumentsStore()
  pickerReturns('a.xls')
  makeTrouble(paths.uploadImage, { garbled: true })
  await pickInto(store)
  expect(await alertShown()).toMatch('upload failed')
  expect(store.checkFirstDocumentIsValid()).toBe(false)
})

test('a file that was taken out stays out when its record comes with newly signed addresses', () => {
  const store = new DocumentsStore()
  const filesOf = (reading: number) =>
    ['plan', 'notes'].map((name) => {
      const remoteUri = `https://h/${name}.pdf?sign=${reading}`
      return { name, type: MIME_TYPES.PDF, uri: remoteUri, remoteUri }
    })
  store.follow(filesOf(1))
  store.removeDocument(0)
  store.follow(filesOf(2))
  expect(store.documents).toMatchObject([{ name: 'notes', remoteUri: 'https://h/notes.pdf?sign=2' }])
})

test('removing a file stops its upload, and the next one follows', async () => {
  const store = new DocumentsStore({ multipleDocuments: true })
  pickerReturns('a.xls', 'b.xls')
  makeTrouble(paths.uploadImage, { delay: 5000, times: 1 })
  const picked = pickInto(store)
  await when(() => transfers.slow.length > 0)
  expect(transfers.slow[0]?.progress).toBe(0.5)
  store.removeDocument(0)
  await picked
  expect(store.documents).toMatchObject([{ name: 'b.xls', remoteUri: expect.stringContaining('b_') }])
  expect(await alertShown()).toBeUndefined()
})

test.each([
  ['too large', new DocumentsStore({ maxSize: 0.00001 }), 'new.xls', 'cannot exceed 0.00001 MB'],
  ['of another type', new DocumentsStore(), 'new.pdf', 'xls, xlsx'],
  ['a text, where papers are asked for', new ServiceDocumentsStore(PAPERS), 'new.docx', 'pdf, jpg, png'],
])('a file that is %s is refused and leaves the list as it was', async (_, store, name, message) => {
  store.documents = [{ uri: 'old', name: 'old.xls', type: MIME_TYPES.XLS }]
  pickerReturns(name)
  await pickInto(store)
  expect(await alertShown()).toMatch(message)
  expect(namesIn(store)).toEqual(['old.xls'])
})

test('documents replace each other unless told to stay, and the same one is not added twice', async () => {
  const replacing = new DocumentsStore()
  const adding = new DocumentsStore({ changeClearDocuments: true })
  for (const name of ['a.xls', 'b.xls', 'b.xls']) {
    pickerReturns(name)
    await pickInto(replacing)
    await pickInto(adding)
  }
  expect(namesIn(replacing)).toEqual(['b.xls'])
  expect(namesIn(adding)).toEqual(['a.xls', 'b.xls'])
  expect(Toast.current?.message).toMatch('same file')
})

test('a request for services refuses what does not fit whole, and loses what was not uploaded alone', async () => {
  const store = new ServiceDocumentsStore({
    documentTypes: Object.values(MIME_TYPES),
    multipleDocuments: true,
    maxAllImages: 3,
  })
  const old = { uri: 'old', remoteUri: 'old', name: 'old.xls', type: MIME_TYPES.XLS }
  store.documents = [old, { ...old, uri: 'older', remoteUri: 'older', name: 'older.xls' }]
  for (const [names, message] of [
    [['a.xls', 'b.xls'], 'A maximum of 60 images'],
    [['a.xls', 'b.txt'], undefined],
  ] as const) {
    pickerReturns(...names)
    await pickInto(store)
    expect(await alertShown()).toEqual(message && expect.stringMatching(message))
    expect(namesIn(store)).toEqual(['old.xls', 'older.xls'])
  }
  expect(Toast.current?.message).toMatch('Only PDF, Word and Excel')

  store.removeDocument(1)
  makeTrouble(paths.uploadImage, { cut: true, times: 1 })
  for (const name of ['lost.xls', 'new.xls']) {
    pickerReturns(name)
    await pickInto(store)
  }
  expect(namesIn(store)).toEqual(['old.xls', 'lost.xls', 'new.xls'])
  await pass(3000)
  expect(namesIn(store)).toEqual(['old.xls', 'new.xls'])
})

test('a photo joins as JPEG, no more than there is room for', async () => {
  const library = jest.mocked(ImagePicker.launchImageLibraryAsync)
  const asset = { uri: 'file:///photo', fileName: 'deck.heic', mimeType: 'image/heic', width: 40, height: 30 }
  library.mockResolvedValue({ canceled: false, assets: [asset, { ...asset, uri: 'file:///other' }] })
  const jpeg = new File(Paths.cache, 'made.jpg')
  jpeg.write('a photo')
  const saveAsync = async () => ({ uri: jpeg.uri, width: 40, height: 30 })
  const work = { renderAsync: async () => ({ saveAsync, release() {} }), release() {} }
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(work as never)

  const store = new DocumentsStore({ maxAllImages: 2 })
  store.documents = [{ uri: 'old', name: 'old.png', type: MIME_TYPES.PNG, remoteUri: 'old' }]
  await pickInto(store, store.pickPhotosAndUpload)
  expect(library).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1 }))
  expect(Toast.current?.message).toBe('Maximum of 1 image')
  expect(store.documents.slice(1)).toMatchObject([
    { name: 'deck.jpg', type: MIME_TYPES.JPG, remoteUri: expect.stringContaining('deck_') },
  ])

  library.mockClear()
  await pickInto(store, store.pickPhotosAndUpload)
  expect(library).not.toHaveBeenCalled()
  expect(await alertShown()).toMatch('maximum')
})

test.each([
  ['a refused camera', { granted: false }, 'your camera'],
  ['a cancel', { granted: true }, undefined],
])('%s adds nothing', async (_, permission, message) => {
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(permission as never)
  jest.mocked(ImagePicker.launchCameraAsync).mockResolvedValue({ canceled: true, assets: null })
  const store = new DocumentsStore()
  await pickInto(store, store.takePhotoAndUpload)
  expect(store.documents).toEqual([])
  const shown = await alertShown()
  if (message) expect(shown).toMatch(message)
  else expect(shown).toBeUndefined()
})
