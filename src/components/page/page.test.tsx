/*
 * Renders page components and checks what a user would meet: the notice after a refresh, a child
 * hidden by the keyboard, the back key with two screens mounted, the ways on from the success
 * page, and whether bar or toast speaks without a network. Timers, listeners and shared stores are
 * steered by hand. Spies are restored after each test, while fake timers and the store are put
 * back inside the tests that change them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { BackHandler, type HardwareBackPressEvent, Keyboard, Text } from 'react-native'
import { setRecommendations } from '@/components/display/recommendations'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { translate } from '@/i18n/translate'
import * as system from '@/platform/system'
import { useBaseScreen } from './BaseScreen'
import { NetworkErrorBar } from './NetworkErrorBar'
import { PageContainer } from './PageContainer'
import SendingEnquirySuccessScreen from './SendingEnquirySuccessScreen'
import { Shown } from './shown'

afterEach(() => jest.restoreAllMocks())

// The last two rows mark the border: 1 is an answer, and a plain undefined is no promise, so
// neither counts as a failure.
test.each<[string, () => unknown, boolean]>([
  ['fails', () => Promise.reject(new Error('no network')), true],
  ['answers nothing', async () => undefined, true],
  ['answers something', async () => 1, false],
  ['is not awaited', () => undefined, false],
])('an empty page whose refresh %s', async (_, onRefresh, hasFailed) => {
  // Comes before the render, because the refresh starts on mount and its pause must run on the
  // fake clock.
  jest.useFakeTimers()
  const ended = jest.fn()
  await render(<PageContainer refreshing useEmptyView onRefresh={onRefresh} onRefreshEnd={ended} />)
  expect(ended).not.toHaveBeenCalled()
  // 600 is SPINNER_TIME on iOS, so the pause is just over. The async form also lets the promise
  // callbacks run that lead to onRefreshEnd.
  await act(() => jest.advanceTimersByTimeAsync(600))
  expect(ended).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Refresh') !== null).toBe(hasFailed)
  expect(screen.queryByText('No results found') !== null).toBe(!hasFailed)
  jest.useRealTimers()
})

test('a page hides what it is told to while the keyboard is up', async () => {
  // Keeps each listener under the name of its event, for the test to call.
  const listeners: Record<string, (event: object) => void> = {}
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners[name] = listener as (event: object) => void
    return { remove() {} } as never
  })
  // The leading null counts as position 0, so index 1 means Send and not Form.
  await render(
    <PageContainer toggleIndexs={[1]}>
      {null}
      <Text>Send</Text>
      <Text>Form</Text>
    </PageContainer>,
  )
  // PageContainer listens for this name on iOS. Were it not registered, the optional call would do
  // nothing and the next check would fail.
  await act(() => listeners.keyboardWillShow?.({}))
  expect(screen.queryByText('Send')).toBeNull()
  expect(screen.getByText('Form')).toBeTruthy()
  await act(() => listeners.keyboardWillHide?.({}))
  expect(screen.getByText('Send')).toBeTruthy()
})

const left = jest.fn()
const remove = jest.fn()

function Screen({ name, isFocused }: { name: string; isFocused: boolean }) {
  const { emitterList } = useBaseScreen({ isFocused: () => isFocused, goBack: () => left(name) })
  // Gives each screen a subscription to hold; two calls of `remove` are expected once both are
  // unmounted.
  useEffect(() => void emitterList.push({ remove }), [emitterList])
  return null
}

test('the back key closes the screen on top, not one below it', async () => {
  jest.replaceProperty(system, 'isAndroid', true)
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  await render(
    <>
      <Screen name="top" isFocused />
      <Screen name="below" isFocused={false} />
    </>,
  )
  // The newest listener is asked first.
  const keys = listen.mock.calls.map(([, listener]) => listener).reverse()
  // Reversed, the lower screen's key comes first and the top one's second. The lower must decline,
  // or `find` would stop at it.
  expect(keys.find((key) => key({} as HardwareBackPressEvent))).toBe(keys[1])
  expect(left.mock.calls).toEqual([['top']])
  await screen.unmount()
  expect(remove).toHaveBeenCalledTimes(2)
})

test('the success page leads on by its button, its link and what goes with the business', async () => {
  // Puts the code into the title, so SP can be traced from showBuType to the page.
  setRecommendations((business) => [{ title: `Goes with ${business}`, route: 'Home' }])
  const ways: string[] = []
  const params = {
    buttonText: 'View details',
    onButtonPress: () => ways.push('details'),
    lineText: 'Back to home',
    onLinePress: () => ways.push('home'),
    showBuType: 'SP',
  }
  await render(<SendingEnquirySuccessScreen route={{ params }} navigation={{} as ScreenNavigation} />)
  await fireEvent.press(screen.getByText('View details'))
  await fireEvent.press(screen.getByText('Back to home'))
  expect(ways).toEqual(['details', 'home'])
  expect(screen.getByText('Goes with SP')).toBeTruthy()
})

// Out of sight the bar is still drawn, but isShown is false, so its effect leaves the toast alone
// and the text stays.
test.each([true, false])(
  'no toast repeats the bar of a phone without a network, in sight: %s',
  async (isInSight) => {
    AppStatusStore.setServerReachable(false)
    await render(
      <Shown value={isInSight}>
        <NetworkErrorBar />
      </Shown>,
    )
    // Raised after the render, so it is the new text that makes the effect run again.
    await act(async () => Toast.offline(translate('lang_NETWORK_UNAVAILABLE')))
    expect(Boolean(Toast.text)).toBe(!isInSight)
    await act(async () => {
      AppStatusStore.setServerReachable(true)
      Toast.clear()
    })
  },
)
