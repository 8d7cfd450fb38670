import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { openBrowserAsync } from 'expo-web-browser'
import { type ReactElement, type Ref, useImperativeHandle } from 'react'
import { View } from 'react-native'
import { linkRules } from '@/core/navigation/linkRules'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { FILE_BUCKET_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import WebDetailScreen from './WebDetailScreen'

jest.mock('expo-web-browser')
const opened = jest.mocked(openBrowserAsync).mockResolvedValue({ type: 'opened' } as never)

const mockInject = jest.fn()
const mockReload = jest.fn()
const MockView = View
const mockHandle = useImperativeHandle

/** The phone's own view: here the tests speak for the page in it, beside what stands there when it fails. */
jest.mock('react-native-webview', () => ({
  WebView: function WebView({ ref, ...props }: { ref: Ref<object>; renderError(): ReactElement }) {
    mockHandle(ref, () => ({ injectJavaScript: mockInject, reload: mockReload }))
    return (
      <MockView testID="page" {...props}>
        {props.renderError()}
      </MockView>
    )
  },
}))

const OURS = `${SOURCE_URL}/terms`
const THEIRS = 'https://others.example/'
const UPLOADED = `${SOURCE_URL}/api/common/r/oss?path=/im/page.html`
const link = 'rozuve://appredirect/PagePop'
const ownLink = 'rozuve://appredirect/News'
linkRules.set('News', 'own')
const twice = encodeURIComponent(encodeURIComponent(link))

const went = jest.fn()
const navigation = {
  goBack: () => went('back'),
  popToTop: () => went('home'),
  push: (_name: string, { url }: { url: string }) => went(url),
} as unknown as ScreenNavigation

const page = () => screen.getByTestId('page').props
const post = (data: string, url: string) => act(() => page().onMessage({ nativeEvent: { data, url } }))

async function open(url: string, goBack?: () => void) {
  await render(
    <WebDetailScreen navigation={navigation} route={{ params: { url, title: 'Terms', goBack } }} />,
  )
}

beforeEach(() => {
  went.mockClear()
  opened.mockClear()
  NavigationService.setNavigator({
    isReady: () => true,
    dispatch: ({ type }: { type: string }) => went(type),
    getRootState: () => undefined,
  } as never)
})
afterEach(() => NavigationService.setNavigator(null))

const push = (url: string) => JSON.stringify({ event: 'PUSH_WEBVIEW', url })

test.each([
  ['BACK_TO_HOME', THEIRS, 'home'],
  ['"QUIT_SCREEN"', THEIRS, 'back'],
  [link, OURS, 'GO_BACK'],
  [twice, OURS, 'GO_BACK'],
  [ownLink, OURS, 'NAVIGATE'],
  [ownLink, `${FILE_BUCKET_URL}im/page.html`, undefined],
  [ownLink, UPLOADED, undefined],
  [encodeURIComponent(twice), OURS, undefined],
  [link, THEIRS, undefined],
  ['100 %', OURS, undefined],
  ['null', OURS, undefined],
  ['[1]', OURS, undefined],
  [push(THEIRS), OURS, THEIRS],
  [push(THEIRS), THEIRS, undefined],
  [push('javascript:alert(1)'), OURS, undefined],
])('a page that posts %s from %s', async (message, from, expected) => {
  await open(from)
  await post(message, from)
  expect(went.mock.calls).toEqual(expected ? [[expected]] : [])
})

const asks = (url: string) => page().onShouldStartLoadWithRequest({ url, isTopFrame: true })
const load = (url: string) =>
  act(() => {
    page().onLoadStart({ nativeEvent: { url } })
    page().onLoadEnd({ nativeEvent: { url } })
  })
const MAIL = 'mailto:care@harborly.example'

test('a trusted page goes on to its own site and to screens, and others open in the browser', async () => {
  await open(OURS)
  await load(OURS)
  expect([SOURCE_URL, MAIL, link, THEIRS, UPLOADED].map(asks)).toEqual([true, false, false, false, false])
  expect(went.mock.calls).toEqual([['GO_BACK']])
  expect(opened.mock.calls).toEqual([[THEIRS], [UPLOADED]])
})

test('a page of another site goes on to any, and to no screen', async () => {
  await open(THEIRS)
  await load(THEIRS)
  expect([UPLOADED, OURS, MAIL, link].map(asks)).toEqual([true, true, false, false])
  expect([went, opened].map(({ mock }) => mock.calls)).toEqual([[], []])
})

test('where a trusted page only leads elsewhere, no empty screen stays, and none below it closes', async () => {
  await open(OURS)
  expect([asks(OURS), asks(THEIRS), asks(THEIRS)]).toEqual([true, false, false])
  expect(went.mock.calls).toEqual([['back']])
})

test('a page can take over the back button, and closing is told once', async () => {
  const closed = jest.fn()
  await open(THEIRS, closed)
  await post('CONTROL_BACK_BUTTON', THEIRS)
  await fireEvent.press(screen.getByLabelText('Back'))
  expect(mockInject).toHaveBeenCalledWith(expect.stringContaining('"message":"goBack"'))
  expect(went).not.toHaveBeenCalled()
  await screen.unmount()
  expect(closed).toHaveBeenCalledTimes(1)
})

test('a page that did not load can be loaded again', async () => {
  await open(OURS)
  await fireEvent.press(screen.getByText('Refresh'))
  expect(mockReload).toHaveBeenCalledTimes(1)
})
