import '../../../tests/phoneDownloads'
import { createHash } from 'node:crypto'
import { services } from '@services/app'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { startActivityAsync } from 'expo-intent-launcher'
import { OverlayHost } from '@/components/overlay/overlays'
import { Toast } from '@/core/feedback/Toast'
import { FILE_BUCKET_URL } from '@/core/settings/ApiEndpoints'
import { ReleaseAlert } from './ReleaseAlert'

jest.mock('@/common/device', () => ({
  ...jest.requireActual('@/common/device'),
  CLIENT: 'HRB-ANDROID-CHINA',
}))
jest.mock('@/platform/packages', () => jest.requireActual('../../platform/packages.android'))
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => ({ resultCode: 0 })) }))
jest.mock('expo-file-system/legacy', () => ({ getInfoAsync: (address: string) => mockInfo(address) }))

const md5Of = (bytes: Uint8Array) => createHash('md5').update(bytes).digest('hex')
const mockInfo = async (address: string) => ({ exists: true, md5: md5Of(await new File(address).bytes()) })

Object.defineProperty(File.prototype, 'contentUri', {
  get() {
    return this.uri.replace('file:', 'content:')
  },
})

const link = `${FILE_BUCKET_URL}releases/9.1.pdf`
const release = {
  version: '9.1',
  forceUpdate: 0,
  link,
  zhTitle: '',
  enTitle: '',
  description: '',
  enDescription: '',
}

const install = jest.mocked(startActivityAsync)
const packages = () => Paths.cache.list().filter(({ name }) => name.endsWith('.apk'))
const digest = async () => {
  const served = await services.request(link)
  return md5Of(new Uint8Array(await served.arrayBuffer())).toUpperCase()
}

const shown = { onClose: jest.fn(), onLater: jest.fn(), onFailure: jest.fn() }
const offer = (changes: object) =>
  render(
    <OverlayHost>
      <ReleaseAlert visible release={{ ...release, ...changes }} {...shown} />
    </OverlayHost>,
  )

beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockImplementation()
  for (const file of packages()) file.delete()
})

test('an offered release is downloaded once, and the phone is asked to install it', async () => {
  const fileMd5 = await digest()
  new File(Paths.cache, `${'0'.repeat(32)}.apk`).write('an older one')
  const first = await offer({ fileMd5 })
  await fireEvent.press(await screen.findByText('UPDATE'))
  await waitFor(() => expect(install).toHaveBeenCalledTimes(1))
  expect(packages().map(({ name }) => name)).toEqual([`${fileMd5.toLowerCase()}.apk`])
  expect(install).toHaveBeenCalledWith('android.intent.action.VIEW', {
    data: (packages()[0] as File).contentUri,
    type: 'application/vnd.android.package-archive',
    flags: 1,
  })
  expect(shown.onClose).toHaveBeenCalled()
  await first.unmount()

  await offer({ fileMd5 })
  await fireEvent.press(await screen.findByText('Install Now'))
  await waitFor(() => expect(install).toHaveBeenCalledTimes(2))
  expect(shown.onLater).toHaveBeenCalled()
})

test('a package that is not the announced one is never installed, and a forced release is offered again', async () => {
  await offer({ fileMd5: 'a'.repeat(32), forceUpdate: 1 })
  await fireEvent.press(await screen.findByText('UPDATE'))
  await waitFor(() => expect(Toast.text).toBe('The request failed. Please try again.'))
  await screen.findByText('UPDATE')
  expect(packages()).toEqual([])
  expect(install).not.toHaveBeenCalled()
})
