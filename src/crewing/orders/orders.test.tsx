/*
 * Runs the screen of crewing orders within a set of named routes and checks its tabs, its cards
 * and where a press leads. Both tests start signed in as a buyer with fresh records.
 */
import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { showMoved } from '@/rfq'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import CrewingMyOrderScreen from './CrewingMyOrderScreen'

beforeAll(startSignOn)
// The records are reset before each test, since the counts in the tab names, such as "All 4",
// depend on them.
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens({
    Home: undefined,
    CrewingMyOrderScreen: CrewingMyOrderScreen as ComponentType<never>,
    CrewManningOrderDetail: undefined,
    MyOrderDetails: undefined,
  })
})

test('whole crews stand under what became of them', async () => {
  await open('CrewingMyOrderScreen')
  await screen.findByRole('tab', { name: 'All 4' })
  await fireEvent.press(screen.getByRole('tab', { name: 'Pending for Confirmation 1' }))
  await press(/Dry Bulk/)
  await waitFor(() => expect(route()).toBe('CrewManningOrderDetail'))
})

test('the training orders follow one that has moved on', async () => {
  await open('CrewingMyOrderScreen', { training: true })
  await screen.findByRole('tab', { name: 'New', selected: true })
  // The code FIN is turned into a tab on the way. Wrapping the call in act lets the state changes
  // it sets off settle before the tab is looked for.
  await act(async () => showMoved('FIN'))
  await screen.findByRole('tab', { name: 'Training Completed', selected: true })
  await press(/731000000007/)
  await waitFor(() => expect(route()).toBe('MyOrderDetails'))
})
