import { makeTrouble } from '@services/trouble'
import { alerts } from '@/core/feedback/alerts'
import { ChatListStore } from './ChatListStore'
import { paths } from './endpoints'
import { IMBrokerApi } from './IMBrokerApi'

test('a guest whom the chat refuses is not told so, and not signed in again and again', async () => {
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'nextTick', 'queueMicrotask', 'Date'] })
  makeTrouble(paths.imbrokerGetLoginUserInfo, { status: 403 })
  const ask = jest.spyOn(IMBrokerApi, 'getEasemobIMUserInfo')
  await ChatListStore.loginEasemobIM()
  jest.advanceTimersByTime(60_000)
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect([ask.mock.calls.length, alerts.open]).toEqual([1, []])
})
