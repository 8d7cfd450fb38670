import '../../../tests/measuredLists'
import { jobs } from '@services/crewing/jobSamples'
import { userNamed } from '@services/market/parties'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import SelectionList from '@/components/select/SelectionList'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths } from '@/crewing/endpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import PostedJobsScreen from './PostedJobsScreen'
import PostJobScreen from './PostJobScreen'

beforeAll(startSignOn)

const mine = () => jobs.filter(({ userId }) => userId === userNamed('buyer').id)

const screens = {
  Home: undefined,
  PostedJobsScreen: PostedJobsScreen as ComponentType<never>,
  PostJobScreen: PostJobScreen as ComponentType<never>,
  SelectionList: SelectionList as ComponentType<never>,
}

beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens(screens)
  await open('PostedJobsScreen')
})

const tick = async (name: string) =>
  fireEvent.press((await screen.findAllByRole('checkbox', { name }))[0] as never)

test('several jobs are closed at once; one that was extended is not extended again', async () => {
  await screen.findByRole('checkbox', { name: 'Select All' })
  await press('Update Status')
  await press('OK')
  await tick('Select All')
  await press('Update Status')
  await press('Extend')
  // The first one has been extended before.
  await screen.findByText('A job can only be extended once')
  await press('OK')
  expect(mine().filter(({ extend }) => extend === 0)).toHaveLength(2)

  await press('Update Status')
  await press('Close')
  await waitFor(() => expect(mine().filter(({ isClosed }) => isClosed)).toHaveLength(6))
  await screen.findByText('No results found')
})

test('jobs stay ticked while their list renews itself, and one that is new there waits for its own tick', async () => {
  const boxes = (checked?: boolean) => screen.queryAllByRole('checkbox', { checked }).length
  await tick('Select All')
  const all = boxes()
  jobs.unshift({ ...(mine()[0] as (typeof jobs)[number]), id: '1' })
  await open('PostJobScreen')
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(boxes()).toBe(all + 1))
  expect(boxes(true)).toBe(all)
})

test('a changed job keeps what was not touched, and the list shows it', async () => {
  const [job] = mine()
  if (!job) throw new Error('no job')
  const [, other] = jobs
  const both = [job.preferredNationalityIds, other?.preferredNationalityIds].join()
  job.preferredNationalityIds = both
  await open('PostJobScreen', { data: { id: job.id } })
  await type('Maximum Proposed Salary', '90')
  await press('Post')
  await screen.findByText(/valid value for Maximum Proposed Salary/)
  await press('OK')
  await type('Maximum Proposed Salary', '99999')
  await press('Post')
  await waitFor(() => expect(route()).toBe('PostedJobsScreen'))
  expect(job).toMatchObject({
    preferredNationalityIds: both,
    proposedMaxSalary: 99999,
    rankValueId: job.rankValueId,
  })
  await screen.findByText(/99,999/)
})

test('a job is posted as it was written before the application ended', async () => {
  await open('PostJobScreen')
  for (const [row, choice] of [
    [/Rank/, 'Master'],
    [/Vessel Type/, 'General Cargo'],
  ] as const) {
    await press(row)
    await fireEvent.press(await screen.findByText(choice))
  }
  await press(/Joining Date/)
  await press('OK')
  await type('Proposed Salary (USD/month)', '9000')
  await tick('Salary is negotiable')
  await restart(screens)
  await open('PostJobScreen')
  await screen.findByText('Master')
  await press('Post')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(mine()[0]).toMatchObject({ joiningDate: expect.any(String), proposedSalary: 9000, negotiable: true })
})

test('after the end of the application, a change leaves alone what a colleague has changed meanwhile', async () => {
  const [job] = mine()
  if (!job) throw new Error('no job')
  await open('PostJobScreen', { data: { id: job.id } })
  await type('Maximum Proposed Salary', '99999')
  await restart(screens)
  Object.assign(job, { proposedSalary: 7777, negotiable: !job.negotiable })
  const { negotiable } = job
  await open('PostJobScreen', { data: { id: job.id } })
  await screen.findByDisplayValue('99,999')
  await press('Post')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(job).toMatchObject({ proposedMaxSalary: 99999, proposedSalary: 7777, negotiable })
})

test('a day that has passed while a job waited for its user is not posted', async () => {
  const [job] = mine()
  if (!job) throw new Error('no job')
  job.joiningDate = '2024-03-14'
  await open('PostJobScreen', { data: { id: job.id } })
  await type('Maximum Proposed Salary', '99999')
  await press('Post')
  expect(await screen.findAllByText(/This date has passed/)).toBeTruthy()
  expect(job.proposedMaxSalary).not.toBe(99999)
})

test('a change whose answer got lost is done at the next press, and not sent again', async () => {
  const [job] = mine()
  memory.isThere = false
  await open('PostJobScreen', { data: { id: job?.id } })
  await type('Maximum Proposed Salary', '99999')
  makeTrouble(paths.postJob, { lost: true, times: 1 })
  await press('Post')
  await screen.findByText(/may have arrived already/)
  await press('Post')
  await waitFor(() => expect(route()).toBe('PostedJobsScreen'))
})

test('whoever looks there before sending again finds the form as it was on the way back', async () => {
  const [job] = mine()
  memory.isThere = false
  await open('PostedJobsScreen')
  await open('PostJobScreen', { data: { id: job?.id } })
  await type('Maximum Proposed Salary', '99998')
  makeTrouble(paths.postJob, { cut: true, times: 1 })
  await press('Post')
  await screen.findByText(/may have arrived already/)
  await press('Post')
  await press('Look There')
  await waitFor(() => expect(route()).toBe('PostedJobsScreen'))
  await act(async () => NavigationService.goBack())
  expect(route()).toBe('PostJobScreen')
  expect(screen.getByDisplayValue('99998')).toBeTruthy()
})

test('a form that was sent is gone, also when its answer comes while another screen lies above', async () => {
  const [job] = mine()
  await open('PostJobScreen', { data: { id: job?.id } })
  await screen.findByLabelText('Maximum Proposed Salary')
  makeTrouble(paths.postJob, { delay: 300, times: 1 })
  await press('Post')
  await open('SelectionList', { data: [] })
  await waitFor(() => expect(NavigationService.getRouteKeys()).toHaveLength(3))
  expect(NavigationService.isInRouteStack('PostJobScreen')).toBe(false)
  expect(route()).toBe('SelectionList')
})
