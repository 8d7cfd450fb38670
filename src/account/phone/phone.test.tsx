/*
 * Drives the countdown button and the code boxes through presses and typed text, with fake timers
 * in place of real waiting. The expected captions and calls follow from the whole seconds that
 * `pass` lets go by.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { CountDownButton } from './CountDownButton'
import { VerificationCodeBoxes } from './VerificationCodeBoxes'

beforeEach(() => void jest.useFakeTimers())
afterEach(() => void jest.useRealTimers())

/**
 * The async `act` lets React apply the state that the timers set before the next line looks at the
 * screen.
 */
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000))
const press = (text: string) => fireEvent.press(screen.getByText(text))

test('the button rests after what was sent, and not after what failed', async () => {
  // Read at each press, so the first attempt reports a failure and the second a success.
  let isSent = false
  const onClick = jest.fn((start: (isSent: boolean) => void) => start(isSent))
  const timerEnd = jest.fn()
  await render(
    <CountDownButton enable timerCount={5} timerTitle="Send" onClick={onClick} timerEnd={timerEnd} />,
  )
  await press('Send')
  isSent = true
  await press('Send')
  await pass(1)
  // The button rests now, so this press must not reach `onClick`, whose count stays at 2.
  await press('Send (4s)')
  expect(onClick).toHaveBeenCalledTimes(2)
  // Six seconds in all, since the countdown ends 100 ms after the fifth: that tick still shows 0,
  // and the sixth calls `timerEnd`.
  await pass(5)
  expect(timerEnd).toHaveBeenCalledTimes(1)
  await press('Send')
  expect(onClick).toHaveBeenCalledTimes(3)
})

test('a press while it counts starts the whole time anew', async () => {
  await render(
    <CountDownButton
      enable
      enableWhenCountdown
      timerCount={5}
      timerTitle="Send"
      onClick={(start) => start(true)}
    />,
  )
  await press('Send')
  await pass(3)
  await press('Send (2s)')
  await pass(1)
  // Without a new start the fourth second would show 1.
  expect(screen.getByText('Send (4s)')).toBeTruthy()
})

test('six characters are handed over once, and the boxes are empty for the next code', async () => {
  const callbakc = jest.fn()
  await render(<VerificationCodeBoxes callbakc={callbakc} />)
  const input = screen.getByLabelText('Verification code')
  // "12345" arrives while the boxes are still full, so it neither changes them nor calls back.
  for (const text of ['12', '123456', '12345']) await fireEvent.changeText(input, text)
  expect(callbakc.mock.calls).toEqual([['123456']])
  // One second is just the delay after which the boxes clear themselves.
  await pass(1)
  await fireEvent.changeText(input, '654321')
  expect(callbakc).toHaveBeenLastCalledWith('654321')
})
