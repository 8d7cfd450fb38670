import '../../../tests/phoneDownloads'
import { services } from '@services/app'
import { accounts, findUser } from '@services/records/users'
import { issueToken } from '@services/session'
import { makeTrouble } from '@services/trouble'
import { File, Paths } from 'expo-file-system'
import { ImageManipulator } from 'expo-image-manipulator'
import { uploadsApi } from '@/core/api/uploads'
import { axios } from '@/core/request/axios'
import { configSessionStorage, loginInformation } from '@/core/session/loginInformation'
import { FileUploader } from './FileUploader'
import { getSizeByRatio, ImageUploadUtils, type UploadReport as Report } from './ImageUploadUtils'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}))

function fileOf(name: string, text = name) {
  const file = new File(Paths.cache, name)
  file.write(text)
  return file.uri
}

/** Makes every picture the same small one, and tells the size that was asked for. */
function shrinkPictures() {
  const resize = jest.fn()
  let made = 0
  const saveAsync = async () => ({
    uri: fileOf(`smaller${++made}`, 'a smaller picture'),
    width: 1,
    height: 1,
  })
  const renderAsync = async () => ({ saveAsync, release() {} })
  jest.mocked(ImageManipulator.manipulate).mockReturnValue({ resize, renderAsync, release() {} } as never)
  return resize
}

test('pictures go out together, and one last report follows whatever became of each', async () => {
  const resize = shrinkPictures()
  const images = ['a.jpg', 'b.gif', 'c.jpg'].map((name) => ({
    path: fileOf(name),
    width: 4000,
    height: 3000,
  }))
  // The one that needs no work goes out first.
  makeTrouble('oss/file', { cut: true, times: 1 })
  const reports = await new Promise<Report[]>((resolve) => {
    const seen: Report[] = []
    const onCallback = (report: Report) => {
      seen.push(report)
      if (report.isFinal) resolve(seen)
    }
    ImageUploadUtils.asyncUpload({ images: [...images, { uri: null }], onCallback })
  })
  expect(reports.map(({ index }) => index).sort()).toEqual([-1, 0, 1, 2])
  expect(reports.find(({ index }) => index === 1)?.url).toBeNull()
  for (const { url } of reports.filter(({ index }) => index === 0 || index === 2))
    expect(await (await services.request(url ?? '')).text()).toBe('a smaller picture')
  expect(resize).toHaveBeenCalledWith({ width: 1080, height: 810 })
  expect(Paths.cache.list().filter(({ name }) => name.startsWith('smaller'))).toEqual([])
})

test.each([
  ['an address with blanks', 'https://h/Class certificate.pdf\n', 'https://h/Class%20certificate.pdf'],
  ['an encoded one', 'https://h/Class%20certificate.pdf', 'https://h/Class%20certificate.pdf'],
  ['a sentence', 'The upload has failed', undefined],
  ['a page', '<html>https://h/a.pdf</html>', undefined],
])('an upload that is answered with %s', async (_, data, stored) => {
  jest.spyOn(axios, 'post').mockResolvedValueOnce({ data })
  expect((await uploadsApi.postImage('', new FormData())).data).toBe(stored)
})

test.each([
  [3000, 4000, 0, 810, 1080],
  [800, 600, 0, 800, 600],
  [0, 600, 0, 0, 600],
  [2000, 2000, 2, 1080, 540],
])('%i × %i with the ratio %i is sent as %i × %i', (width, height, ratio, newWidth, newHeight) => {
  expect(getSizeByRatio(width, height, 1080, ratio)).toEqual({ width: newWidth, height: newHeight })
})

test.each(['a guest', 'a user'])('chat media of %s go into the object store', async (who) => {
  const voice = fileOf('voice.aac')
  configSessionStorage()
  if (who === 'a user') loginInformation.setItem('token', await issueToken(findUser(accounts.buyer)))
  const { remoteUri } = await FileUploader.deprecatedAsyncUpload(voice, '港/100%.aac')
  const stored = await services.request(remoteUri)
  expect(stored.headers.get('content-type')).toBe('audio/aac')
  expect(await stored.text()).toBe('voice.aac')
})
