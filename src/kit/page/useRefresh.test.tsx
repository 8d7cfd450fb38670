import { act, render } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { DeviceEvents } from '@/core/events/Emitter'
import { EVENT_NOTIFICATION } from '@/core/events/names'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { KeptPages } from '../lists/KeptPages'
import { onOpen, onReturn, useRefresh } from './useRefresh'

const told: Record<string, () => void> = {}
let isInFront = true
const navigation = {
  isFocused: () => isInFront,
  addListener(event: 'focus' | 'blur', run: () => void) {
    told[event] = run
    return () => {}
  },
}
const load = jest.fn()

function Page() {
  useRefresh(load, onOpen, onReturn(navigation))
  return null
}

const draw = (selected: number) => (
  <KeptPages count={2} selected={selected} render={(index) => (index === 0 ? <Page /> : null)} />
)

test('what is in sight is read anew when its user looks again, or when there is news', async () => {
  jest.useFakeTimers()
  let change = (_: AppStateStatus) => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change
    return { remove() {} }
  })
  const pass = (time: number) => act(async () => jest.advanceTimersByTime(time))
  const loads = () => load.mock.calls.splice(0).length
  const putAway = async (time: number) => {
    change('background')
    await pass(time)
    await act(async () => change('active'))
  }
  isInFront = false
  const { rerender } = await render(draw(0))
  isInFront = true
  await act(async () => told.focus?.())
  // It has opened below another page.
  expect(loads()).toBe(2)

  await pass(6000)
  await putAway(3000)
  expect(loads()).toBe(0)
  await putAway(60_000)
  expect(loads()).toBe(1)

  await act(async () => DeviceEvents.publish(EVENT_NOTIFICATION))
  expect(loads()).toBe(0)
  await pass(5000)
  expect(loads()).toBe(1)

  await pass(6000)
  await act(async () => AppStatusStore.setServerReachable(false))
  await putAway(60_000)
  expect(loads()).toBe(1)
  await act(async () => AppStatusStore.setServerReachable(true))
  await pass(5000)
  // The first has found no network.
  expect(loads()).toBe(1)

  await pass(6000)
  // The chat signs in after the start. Later it has lost its connection, and the phone may not know.
  for (const isThere of [true, false, true]) await act(async () => AppStatusStore.setSocketConnected(isThere))
  expect(loads()).toBe(1)

  await rerender(draw(1))
  await pass(6000)
  await act(async () => DeviceEvents.publish(EVENT_NOTIFICATION))
  expect(loads()).toBe(0)
  await rerender(draw(0))
  expect(loads()).toBe(1)

  isInFront = false
  await pass(6000)
  await act(async () => DeviceEvents.publish(EVENT_NOTIFICATION))
  expect(loads()).toBe(0)
})
