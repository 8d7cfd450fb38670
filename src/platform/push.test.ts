import * as Notifications from 'expo-notifications'
import { push } from './push'

jest.unmock('./push')
jest.mock('expo-notifications')
const phone = jest.mocked(Notifications)

const tap = (data: object, payload?: object) =>
  ({
    notification: { request: { content: { data }, trigger: payload && { type: 'push', payload } } },
  }) as unknown as Notifications.NotificationResponse

test('the tap that started the application opens once, with all its fields', () => {
  let last: Notifications.NotificationResponse | null = tap({ type: '1' }, { conversationId: '7', type: '0' })
  phone.getLastNotificationResponse.mockImplementation(() => last)
  phone.clearLastNotificationResponse.mockImplementation(() => {
    last = null
  })
  phone.addNotificationResponseReceivedListener.mockReturnValue({ remove: () => {} })
  const opened = jest.fn()
  push.onOpened(opened)()
  push.onOpened(opened)
  expect(opened.mock.calls).toEqual([[{ conversationId: '7', type: '1' }]])

  phone.addNotificationResponseReceivedListener.mock.lastCall?.[0](tap({ bizId: '5' }))
  expect(opened).toHaveBeenLastCalledWith({ bizId: '5' })
})

test('a phone that cannot be registered says why', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const error = new Error('SERVICE_NOT_AVAILABLE')
  phone.requestPermissionsAsync.mockResolvedValue({ granted: true } as never)
  phone.getDevicePushTokenAsync.mockRejectedValue(error)
  expect(await push.register()).toBeUndefined()
  expect(warn).toHaveBeenCalledWith(expect.any(String), error)
})
