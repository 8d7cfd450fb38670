/*
 * Checks how pictures are found, shown and saved, from the address that imageSource works out to
 * what the user sees on the screen. The first tests call imageSource directly with the forms in
 * which a picture may arrive. The later ones render components, fire native events such as load
 * and error, and then look at the tree or at the current toast.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable } from 'mobx'
import { ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { Toast } from '@/core/feedback/Toast'
import { FILE_BUCKET_URL } from '@/core/settings/ApiEndpoints'
import * as deployment from '@/core/settings/deployment'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { OverlayHost } from '../overlay/overlays'
import { ImageBrowserModal } from './ImageBrowserModal'
import { imageSource } from './imageSource'
import { RemoteImage } from './RemoteImage'

/**
 * The 80 here has to match the size that the table test below passes to imageSource.
 */
const resize = 'x-oss-process=image/resize,s_80'
const outside = 'https://pictures.example/a.png'

// Records with a web address get the resize query, joined by & where a query is already there. A
// bare string keeps its address untouched, so the boxed text expects no suffix although a size is
// given.
test.each([
  ['a record without uri', { uri: '', url: outside }, `${outside}?${resize}`],
  ['an address with a query', { uri: `${outside}?v=2` }, `${outside}?v=2&${resize}`],
  ['a stored file', { uri: 'https://x.example/f?path=/a/b.png' }, `${FILE_BUCKET_URL}/a/b.png?${resize}`],
  ['an observable text', observable.box(outside), outside],
  ['a picked file', { uri: 'file:///a.jpg' }, 'file:///a.jpg'],
  ['a path alone', { uri: '/a/b.png' }, undefined],
  ['an empty record', {}, undefined],
])('%s leads to its picture', (_, source, address) => {
  // The result also carries the other fields of the record, such as url in the first case, so only
  // uri is compared.
  expect(imageSource(source, { size: 80 })).toEqual(
    address ? expect.objectContaining({ uri: address }) : undefined,
  )
})

test('the key for protected pictures goes to the own servers only', () => {
  jest.replaceProperty(deployment, 'IMAGE_AUTHORIZATION', 'key')
  const headersFor = (uri: string) =>
    (imageSource({ uri }, { authorized: true }) as { headers?: object }).headers
  expect(headersFor(`${FILE_BUCKET_URL}a.png`)).toEqual({ Authorization: 'key' })
  expect(headersFor(outside)).toBeUndefined()
})

test('the viewer opens at its picture, and confirms only what was saved', async () => {
  const save = jest.spyOn(ImageUploadUtils, 'save2Album').mockResolvedValue(false)
  await render(
    <OverlayHost>
      <ImageBrowserModal />
    </OverlayHost>,
  )
  // The empty record leads to no picture and is left out, so position 2 of three entries shows as
  // 2/2.
  await act(async () => BrowseImages([{}, outside, `${outside}?2`], 2, { title: 'Aurora', enableSave: true }))
  expect(screen.getByText('Aurora 2/2')).toBeTruthy()
  await fireEvent.press(screen.getByLabelText('Save'))
  expect(save).toHaveBeenCalledWith(`${outside}?2`)
  // A save that resolves to false ends without any message.
  expect(Toast.current).toBeUndefined()
  jest.spyOn(console, 'log').mockImplementation()
  save.mockRejectedValue(new Error('No network connection'))
  await fireEvent.press(screen.getByLabelText('Save'))
  expect(Toast.current?.message).toBe('No network connection')
  save.mockResolvedValue(true)
  await fireEvent.press(screen.getByLabelText('Save'))
  expect(Toast.current?.message).toBe('Saved to system album')
  await act(async () => Toast.hide())
  await fireEvent.press(screen.getByLabelText('Back'))
  expect(screen.queryByText('Aurora 2/2')).toBeNull()
})

test.each(['setServerReachable', 'setSocketConnected'] as const)(
  'a picture that did not come for want of a network comes with it: %s',
  async (tell) => {
    await render(<RemoteImage source={outside} testID="picture" />)
    await fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} })
    expect(screen.queryByTestId('picture')).toBeNull()
    // A MobX reaction runs on a change only, so the sign must fall to false before true can count
    // as a return.
    for (const isThere of [false, true]) await act(async () => AppStatusStore[tell](isThere))
    expect(screen.getByTestId('picture')).toBeTruthy()
  },
)

test('a picture whose address is signed anew stays, until it fails', async () => {
  const { rerender } = await render(<RemoteImage source={`${outside}?signed=1`} testID="picture" />)
  const shown = () => JSON.stringify(screen.getByTestId('picture').props.source)
  await fireEvent(screen.getByTestId('picture'), 'load', { nativeEvent: {} })
  await rerender(<RemoteImage source={`${outside}?signed=2`} testID="picture" />)
  // The first address has loaded, so the new signature must not replace it yet.
  expect(shown()).toContain('signed=1')
  await fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} })
  expect(shown()).toContain('signed=2')
})
