import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { press, route } from '../../../tests/steps'
import { CrewingApi } from '../CrewingApi'
import { paths } from '../endpoints'
import CrewingHomeScreen from './CrewingHomeScreen'
import { CrewingHomeStore } from './CrewingHomeStore'

beforeAll(startSignOn)
beforeEach(() => {
  resetRecords()
  UserStore.resetData()
})

test('what fails is left out, and the rest leads on', async () => {
  makeTrouble(paths.getCrewCenter, { status: 500, times: 1 })
  await renderScreens({
    CrewingHomeScreen: CrewingHomeScreen as ComponentType<never>,
    CrewManningScreen: undefined,
  })
  await screen.findByRole('header', { name: 'Training Courses' })
  await screen.findByRole('header', { name: 'Crew CV' })
  await waitFor(() => expect(screen.queryByRole('header', { name: 'Training Centres' })).toBeNull())
  await press('Container')
  await waitFor(() => expect(route()).toBe('CrewManningScreen'))
})

test('a late answer for another rank is not mixed into the profiles', async () => {
  await signInAs('buyer')
  const store = new CrewingHomeStore()
  store.load()
  await waitFor(() => expect(store.ranks.length).toBeGreaterThan(1))
  makeTrouble('rank=MASTER', { delay: 200, times: 1 })
  const asked = jest.spyOn(CrewingApi, 'getRecommendedCvs')
  store.setRank('MASTER')
  store.setRank('CHIEF_COOK')
  await act(() => Promise.all(asked.mock.results.map(({ value }) => value)))
  const ranks = store.recommended.list.map(({ crewUserJobPreference: wish }) => wish?.firstPrefRank)
  expect(ranks).toEqual(Array(4).fill('Chief Cook'))
})
