import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { alerts, SingleAlert } from '@/core/feedback/alerts'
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
afterEach(async () => {
  await act(async () => Toast.hide())
  await pass(10_000)
  jest.useRealTimers()
})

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

test('a refusal can be read, whatever other calls do meanwhile', async () => {
  const refusal = 'The supplier has withdrawn the offer.'
  await act(async () => {
    Toast.fail(refusal, 0.5)
    Toast.hide()
  })
  await act(async () => Toast.loading('Loading'))
  await pass(2500)
  expect(screen.getByText(refusal)).toBeTruthy()
  await pass(2500)
  expect(screen.queryByText(refusal)).toBeNull()
})

test('a toast without a text draws nothing', async () => {
  const before = screen.toJSON()
  await act(async () => Toast.show(''))
  expect(screen.toJSON()).toEqual(before)
})

test('an alert can be answered while something loads', async () => {
  await act(async () => Toast.loading('Loading', 0))
  expect(screen.getByText('Loading')).toBeTruthy()
  await act(async () => alerts.show({ title: 'Expired', message: '', buttons: [{ text: 'OK' }] }))
  expect(screen.queryByText('Loading', { includeHiddenElements: true })).toBeNull()
  await fireEvent.press(screen.getByText('OK'))
  expect(screen.getByText('Loading')).toBeTruthy()
})

test('what an alert says is not said again by a toast', async () => {
  await act(async () => {
    alerts.show({ title: '', message: 'Session expired', buttons: [{ text: 'OK' }] })
    Toast.fail('Session expired')
  })
  expect(screen.getAllByText('Session expired')).toHaveLength(1)
  await fireEvent.press(screen.getByText('OK'))
  await pass(300)
  expect(screen.queryByText('Session expired')).toBeNull()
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
