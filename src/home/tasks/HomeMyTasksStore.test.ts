import { findDeal } from '@services/market/deals'
import { waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { HomeMyTasksStore } from './HomeMyTasksStore'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => {
  jest.spyOn(console, 'log').mockImplementation()
  startSignOn()
})

test('the next start shows the tasks of its own user, and nobody else gets them', async () => {
  await signInAs('buyer')
  await HomeMyTasksStore.getMyTasksInfo()
  expect(HomeMyTasksStore.tabs.map(({ type }) => type)).toContain('BU')

  const { userInformation } = currentUser
  HomeMyTasksStore.clearData()
  currentUser.signIn({ ...userInformation, userId: 'another' })
  await HomeMyTasksStore.restore()
  expect(HomeMyTasksStore.tabs).toEqual([])
  currentUser.signIn(userInformation)
  await HomeMyTasksStore.restore()
  expect(HomeMyTasksStore.tabs).not.toEqual([])
})

test('an answer that comes after the sign-out is dropped', async () => {
  await signInAs('buyer')
  const answer = HomeMyTasksStore.getMyTasksInfo()
  UserStore.resetData()
  await answer
  await waitFor(() => expect(HomeMyTasksStore.tabs).toEqual([]))
})

test('what a guest has sent waits among the tasks of whoever signs in there', async () => {
  await loadDeviceId()
  await signInAs('buyer')
  await HomeMyTasksStore.getMyTasksInfo()
  const id = HomeMyTasksStore.tabs.find(({ type }) => type === 'PA')?.arr[0]?.rfqId
  const call = findDeal(id)
  if (call) call.buyer = { deviceId: getUniqueID() }
  await UserStore.logout()
  await signInAs('buyer')
  await HomeMyTasksStore.getMyTasksInfo()
  const waiting = HomeMyTasksStore.tabs.flatMap(({ arr }) => arr.map(({ rfqId }) => rfqId))
  expect(waiting).toContain(id)
})
