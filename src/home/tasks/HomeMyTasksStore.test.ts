import { waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { currentUser } from '@/core/user/currentUser'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { HomeMyTasksStore } from './HomeMyTasksStore'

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
