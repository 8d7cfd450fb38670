import { accountOfUser } from '@services/chat/accounts'
import { accounts, findUser, type User } from '@services/records/users'
import { reaction } from 'mobx'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { forgetUserData } from '@/core/user/userData'
import { chatNetwork } from '../../tests/chatLine'
import { virtualTime } from '../../tests/virtualTime'
import { ChatListStore } from './ChatListStore'
import { chatSocket } from './client/ChatSocket'
import { IMBrokerApi } from './IMBrokerApi'

const TEN_MINUTES = 10 * 60_000
const ask = jest.spyOn(IMBrokerApi, 'getEasemobIMUserInfo')

beforeAll(() => {
  virtualTime.start()
  jest.spyOn(console, 'warn').mockImplementation()
  const nothing = async () => ({ errorCode: 1 })
  for (const name of ['getIMUserMessagesAccount', 'getConversations', 'getIMUserInfos'] as const)
    jest.spyOn(IMBrokerApi, name).mockImplementation(nothing)
})

afterEach(() => {
  forgetUserData()
  ask.mockReset()
})

test('a guest whom the broker refuses is not signed in again and again', async () => {
  ask.mockResolvedValue({ errorCode: -90_003 })
  await ChatListStore.loginEasemobIM()
  await virtualTime.pass(TEN_MINUTES)
  expect(ask).toHaveBeenCalledTimes(1)
})

test.each([
  ['the network', () => [false, true].forEach(AppStatusStore.setServerReachable)],
  ['the user', () => [true, false].forEach(AppStatusStore.setBackground)],
])('a broker in trouble is asked ever more seldom, and often again when %s is back', async (_, comeBack) => {
  ask.mockResolvedValue({ errorCode: 500 })
  await ChatListStore.loginEasemobIM()
  await virtualTime.pass(TEN_MINUTES)
  expect(ask.mock.calls.length).toBeLessThanOrEqual(10)
  const before = ask.mock.calls.length
  comeBack()
  await virtualTime.pass(20_000)
  expect(ask).toHaveBeenCalledTimes(before + 3)
})

test('whom the chat server refuses waits, whatever wakes the chat, and gets in when it is let in', async () => {
  const account = accountOfUser(findUser(accounts.buyer) as User)
  const opened = jest.spyOn(chatNetwork.lines, 'add')
  ask.mockResolvedValue({ errorCode: 0, data: { ...account, imPassword: 'of another server' } })
  await ChatListStore.loginEasemobIM()
  for (let second = 0; second < 600; second++) {
    await virtualTime.pass(1000)
    chatSocket.wake()
  }
  // Once more, as the password may have been a new one.
  expect(ask).toHaveBeenCalledTimes(2)
  expect(opened.mock.calls.length).toBeLessThanOrEqual(10)

  Object.assign(account, { imPassword: 'of another server' })
  await virtualTime.pass(TEN_MINUTES)
  expect(chatSocket.state).toBe('connected')
})

test('a server that lets everybody in and ends each connection is not called without a pause', async () => {
  ask.mockResolvedValue({ errorCode: 0, data: accountOfUser(findUser(accounts.buyer) as User) })
  const opened = jest.spyOn(chatNetwork.lines, 'add').mockClear()
  const stop = reaction(
    () => chatSocket.state === 'connected',
    (isConnected) => isConnected && chatNetwork.cut(),
  )
  await ChatListStore.loginEasemobIM()
  await virtualTime.pass(60_000)
  expect(opened.mock.calls.length).toBeLessThanOrEqual(12)
  stop()
  await virtualTime.pass(60_000)
  expect(chatSocket.state).toBe('connected')
})
