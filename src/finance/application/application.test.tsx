import { resetRecords } from '@services/records/lists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import ApplyTemporaryIncrement from './ApplyTemporaryIncrement'

test('more credit is asked for once the terms are ticked; after a refusal the page stays', async () => {
  startSignOn()
  resetRecords()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, ApplyTemporaryIncrement })
  await open('ApplyTemporaryIncrement')
  await type('Temporary Credit (USD)', '6000000')
  expect(screen.getByRole('button', { name: 'Apply' })).toBeDisabled()
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Apply')
  await screen.findByText(/The highest limit/)
  expect(route()).toBe('ApplyTemporaryIncrement')
  await type('Temporary Credit (USD)', '5000')
  await press('Apply')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(await screen.findByText('Apply Success')).toBeTruthy()
})
