import { openBrowserAsync } from 'expo-web-browser'
import { BrowseImages, imageViewer } from '@/core/feedback/imageViewer'
import { Toast } from '@/core/feedback/Toast'
import { FILE_BUCKET_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { browseAttachment } from './pages'

jest.mock('expo-web-browser')
const opened = jest.mocked(openBrowserAsync).mockResolvedValue({ type: 'opened' } as never)

const navigation = { navigate: jest.fn() }

beforeEach(() => {
  imageViewer.reset()
  navigation.navigate.mockClear()
})

const images = [
  { path: 'https://files.example/a.pdf', type: 'application/pdf' },
  { path: 'https://files.example/b.png', type: 'image/png' },
  { path: 'https://files.example/c.jpg', fileType: 'jpg' },
]

test('a picture opens among the other pictures', () => {
  browseAttachment({ navigation, type: 'jpg', path: 'https://files.example/c.jpg', images })
  expect(imageViewer.images.map(({ url }) => url)).toEqual([images[1]?.path, images[2]?.path])
  expect(imageViewer.index).toBe(1)
  expect(navigation.navigate).not.toHaveBeenCalled()
})

test.each([
  ['a file of the file service', 'https://web.example/oss?path=/rfq/a b.pdf', '/rfq/a b.pdf'],
  ['a file with an address of its own', 'https://files.example/a.pdf', 'https://files.example/a.pdf'],
])('%s opens as a page', (_, path, file) => {
  browseAttachment({ navigation, type: 'pdf', path, images })
  const [route, { url }] = navigation.navigate.mock.calls[0]
  expect([route, url]).toEqual(['webDetails', expect.stringContaining(encodeURIComponent(file))])
})

const STORED = `${FILE_BUCKET_URL}im/`

test.each([
  ['x.html', `${STORED}x.html`, `${STORED}x.html`],
  ['x.HTM, signed', `${STORED}x.HTM?sign=1.pdf`, `${STORED}x.HTM?sign=1.pdf`],
  ['x.html by its path', 'im/x.html', `${STORED}x.html`],
  ['x.html of the file service', `${SOURCE_URL}/api/common/r/oss?path=im/x.html`, `${STORED}x.html`],
  ['x.html, encoded', `${SOURCE_URL}/api/common/r/oss?%70ath=im/x%2Ehtml`, `${STORED}x%2Ehtml`],
  ['x.xhtml ', `${STORED}x.xhtml%20`, `${STORED}x.xhtml%20`],
  ['x.svg', `${STORED}x.svg`, `${STORED}x.svg`],
  ['x.mht', `${STORED}x.mht`, `${STORED}x.mht`],
  ['a page of another site', 'https://others.example/sign-in', 'https://others.example/sign-in'],
  ['a stored file without an ending', `${STORED}certificate`, undefined],
  ['a document of another site', 'https://others.example/a.pdf?sign=1', undefined],
  ['one that another file service names', 'https://others.example/x?path=/a.pdf', undefined],
])('what a stranger may have written shows outside the application: %s', (_, path, outside) => {
  opened.mockClear()
  browseAttachment({ navigation, type: 'pdf', path })
  expect(opened.mock.calls).toEqual(outside ? [[outside]] : [])
  expect(navigation.navigate).toHaveBeenCalledTimes(outside ? 0 : 1)
})

test('without an address nothing opens', () => {
  browseAttachment({ navigation, type: 'png' })
  expect(Toast.current).toBeDefined()
  expect([imageViewer.isShow, navigation.navigate.mock.calls.length]).toEqual([false, 0])
  Toast.hide()
})

test('the viewer leaves out what has no address, and still starts at the picture asked for', () => {
  BrowseImages([{}, 'https://files.example/b.png', { documentUrl: 'c' }], 1)
  expect([imageViewer.images.length, imageViewer.index]).toEqual([2, 0])
})
