import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { OverlayHost } from '../overlay/overlays'
import { FeedbackLayer } from './FeedbackLayer'

const pass = (time: number) => act(async () => jest.advanceTimersByTime(time))

beforeEach(async () => {
  jest.useFakeTimers()
  await render(
    <>
      <OverlayHost />
      <FeedbackLayer />
    </>,
  )
})
afterEach(() => jest.useRealTimers())

test('a toast replaces the one on screen and has its own time', async () => {
  await act(async () => Toast.loading('Loading', 3))
  await pass(2900)
  await act(async () => Toast.show('Sent', 2))
  expect(screen.queryByText('Loading')).toBeNull()
  await pass(1900)
  expect(screen.getByText('Sent')).toBeTruthy()
  await pass(400)
  expect(screen.queryByText('Sent')).toBeNull()
})

test('of several single alerts one opens, and only its button makes room for the next', async () => {
  const onOkPress = jest.fn()
  for (const msg of ['first', 'second', 'third']) SingleAlert.show({ msg, onOkPress })
  await pass(500)
  expect(screen.getByText('first')).toBeTruthy()
  SingleAlert.show({ msg: 'fourth' })
  await pass(500)
  expect(screen.queryByText(/second|third|fourth/)).toBeNull()

  await fireEvent.press(screen.getByText('OK'))
  expect(onOkPress).toHaveBeenCalledTimes(1)
  SingleAlert.show({ msg: 'fifth' })
  await pass(500)
  expect(screen.getByText('fifth')).toBeTruthy()
})
