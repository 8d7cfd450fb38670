/*
 * Checks that guarded presses share one lock: while it is held, further actions are dropped,
 * whichever button they come from. Fake timers move the clock, so waits of one to three seconds
 * cost no real time.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ClickUtil } from '@/common/ClickUtil'
import { images } from '../look/images'
import { CircleImageButton } from './CircleImageButton'
import { GradientTypeButton } from './GradientTypeButton'

beforeEach(() => void jest.useFakeTimers())
afterEach(() => {
  // Pending timers finish before the real clock returns, so a lock held at the end of one test
  // does not reach into the next.
  jest.runAllTimers()
  jest.useRealTimers()
})

test('a press on one guarded button holds back the next on any of them', async () => {
  const call = jest.fn()
  const reload = jest.fn()
  await render(
    <>
      <CircleImageButton
        source={images.icon.tel}
        accessibilityLabel="Call"
        onPress={call}
        onPressWithSecond={3000}
      />
      <GradientTypeButton title="Reload" onPress={reload} />
    </>,
  )
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
  await press('Call')
  await press('Call')
  // Of the 3000 ms that the first button asked for, 2000 have now passed, so "Reload" is still
  // held back; 1000 more release it.
  jest.advanceTimersByTime(2000)
  await press('Reload')
  expect([call.mock.calls.length, reload.mock.calls.length]).toEqual([1, 0])
  jest.advanceTimersByTime(1000)
  await press('Reload')
  expect(reload).toHaveBeenCalledTimes(1)
})

test('an action that fails holds the lock too', () => {
  const fail = () => {
    throw new Error('no network')
  }
  expect(() => ClickUtil(fail)).toThrow('no network')
  expect(ClickUtil(() => 'done')).toBeUndefined()
  jest.advanceTimersByTime(1000)
  expect(ClickUtil(() => 'done')).toBe('done')
})
