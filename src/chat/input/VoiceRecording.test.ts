import { alerts } from '@/core/feedback/alerts'
import { recorder } from '@/platform/recorder'
import { VoiceRecording } from './VoiceRecording'

/** A microphone that opens and closes when the test says so. */
const microphone = { permission: 'granted', answer: true, isOpen: false, length: 0, opens: Promise.resolve() }
Object.assign(recorder, {
  permission: async () => microphone.permission,
  ask: async () => microphone.answer,
  async start() {
    await microphone.opens
    microphone.isOpen = true
  },
  async stop() {
    microphone.isOpen = false
    return { uri: 'file:///voice.m4a', duration: microphone.length }
  },
})

const send = jest.fn()
const heard: boolean[] = []
const voice = new VoiceRecording(send, () => heard.push(microphone.isOpen))
const settle = () => new Promise((resolve) => setTimeout(resolve, 5))

beforeEach(() => {
  send.mockClear()
  Object.assign(microphone, { permission: 'granted', answer: true, length: 1000, opens: Promise.resolve() })
})

test.each([
  ['a second is enough', 1000, false, 1],
  ['a tap is no message', 999, false, 0],
  ['released above the button it is dropped', 30_000, true, 0],
])('%s', async (_, length, isAbove, messages) => {
  microphone.length = length
  await voice.start()
  // What plays has stopped by then.
  expect([heard.pop(), voice.isRecording]).toEqual([false, true])
  await voice.end(isAbove)
  expect(send).toHaveBeenCalledTimes(messages)
  expect([voice.duration, microphone.isOpen]).toEqual([0, false])
})

test('a finger that leaves while the microphone opens does not leave it open', async () => {
  let open = () => {}
  microphone.opens = new Promise((resolve) => {
    open = resolve
  })
  const started = voice.start()
  await settle()
  await voice.end(false)
  open()
  await started
  expect([voice.isRecording, microphone.isOpen, send.mock.calls.length]).toEqual([false, false, 0])
})

test.each([
  ['ask', true, 0],
  ['ask', false, 1],
  ['refused', false, 1],
])('a press without permission (%s, answered %s) records nothing', async (permission, answer, told) => {
  jest.useFakeTimers()
  const before = alerts.open.length
  Object.assign(microphone, { permission, answer })
  const start = jest.spyOn(recorder, 'start')
  await voice.start()
  jest.runOnlyPendingTimers()
  jest.useRealTimers()
  expect(start).not.toHaveBeenCalled()
  expect(alerts.open.length - before).toBe(told)

  microphone.permission = 'granted'
  await voice.start()
  await voice.end(false)
  expect(send).toHaveBeenCalledTimes(1)
  start.mockRestore()
})
