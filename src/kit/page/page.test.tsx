import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { DeviceEvents } from '@/core/events/Emitter'
import { EVENT_NOTIFICATION } from '@/core/events/names'
import { alerts } from '@/core/feedback/alerts'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isQuietNow } from '@/core/request/quietly'
import { Shown } from '../lists/KeptPages'
import { onReturn, useRefresh } from './useRefresh'

test('while one action runs, the bar takes no other', async () => {
  let end = () => {}
  const accept = jest.fn(
    () =>
      new Promise<void>((done) => {
        end = done
      }),
  )
  const decline = jest.fn()
  await render(
    <ActionBar
      actions={[
        { title: 'Decline', onPress: decline },
        { title: 'Accept', onPress: accept },
      ]}
    />,
  )
  for (const title of ['Accept', 'Accept', 'Decline']) await fireEvent.press(screen.getByText(title))
  expect([accept.mock.calls.length, decline.mock.calls.length]).toEqual([1, 0])
  await act(async () => end())
  await fireEvent.press(screen.getByText('Decline'))
  expect(decline).toHaveBeenCalledTimes(1)
})

const listeners: Record<string, () => void> = {}
const navigation = {
  addListener(event: string, listener: () => void) {
    listeners[event] = listener
    return () => delete listeners[event]
  },
} as unknown as ScreenNavigation

const load = jest.fn()
beforeEach(() => load.mockReset())

function Page({ id }: { id: string }) {
  useRefresh(() => load(id), onReturn(navigation))
  return null
}

test('a screen loads again when the user comes back to it, not when it is first shown', async () => {
  await render(<Page id="1" />)
  listeners.focus?.()
  expect(load).not.toHaveBeenCalled()
  await screen.rerender(<Page id="2" />)
  listeners.blur?.()
  listeners.focus?.()
  expect(load.mock.calls).toEqual([['2']])
  await screen.unmount()
  expect(listeners).toEqual({})
})

describe('while it is in sight', () => {
  let tellPhone: (state: AppStateStatus) => void = () => {}
  beforeEach(() => {
    jest.useFakeTimers()
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listen) => {
      tellPhone = listen as typeof tellPhone
      return { remove() {} }
    })
  })
  afterEach(() => void jest.useRealTimers())
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000))
  const tellNews = () => DeviceEvents.publish(EVENT_NOTIFICATION)
  const inTab = (isShown: boolean) => (
    <Shown value={isShown}>
      <Page id="1" />
    </Shown>
  )

  test('a screen renews itself for a notice, at most every few seconds, and says nothing of it', async () => {
    load.mockImplementation(() => expect(isQuietNow()).toBe(true))
    await render(<Page id="1" />)
    tellNews()
    tellNews()
    expect(load).not.toHaveBeenCalled()
    await pass(6)
    expect(load).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['a look at another application', 3, 0],
    ['a while in the pocket', 60, 1],
  ])('after %s', async (_, seconds, times) => {
    await render(<Page id="1" />)
    await pass(10)
    tellPhone('background')
    await pass(seconds)
    tellPhone('active')
    expect(load).toHaveBeenCalledTimes(times)
  })

  test('nothing changes below a question, nor in a tab that is hidden', async () => {
    await render(inTab(true))
    await pass(10)
    const close = alerts.show({ title: 'Accept?', message: '', buttons: [] })
    tellNews()
    await pass(10)
    expect(load).not.toHaveBeenCalled()
    close()
    await pass(1)
    expect(load).toHaveBeenCalledTimes(1)

    await screen.rerender(inTab(false))
    tellNews()
    await pass(10)
    expect(load).toHaveBeenCalledTimes(1)
    await screen.rerender(inTab(true))
    expect(load).toHaveBeenCalledTimes(2)
  })
})
