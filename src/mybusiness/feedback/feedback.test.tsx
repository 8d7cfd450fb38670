import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, type } from '../../../tests/steps'
import { MyBusinessRouters } from '../routes'
import { samples } from '../routes.samples'

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({ Home: undefined, ...(MyBusinessRouters as Record<string, ComponentType<never>>) })
})

test('the user reads the answer to a feedback, and adds to it', async () => {
  await signInAs('buyer')
  await open('FeedbackListScreen')
  await screen.findByText('Answered')
  await press(/sort quotations/)
  await screen.findByText(/^Thank you\. The next version/)
  await press('Send Further Feedback')
  await type('Please tell us how we can do better', 'By delivery time too')
  await press('Submit')
  await screen.findByText('By delivery time too')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull())
  await act(async () => NavigationService.goBack())
  await screen.findByText('Answered')
})

test('nobody reads what another user has written', async () => {
  await signInAs('supplier')
  await open('FeedbackListScreen')
  await screen.findByText('You have not sent any feedback yet')
  await open('FeedbackDetailScreen', samples.FeedbackDetailScreen)
  await screen.findByText('There is no such record')
})
