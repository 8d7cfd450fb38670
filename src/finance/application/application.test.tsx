/*
 * Walks a signed-in buyer through the temporary increase and the fixed limit request, against the
 * test services. The first test follows a refusal and then a success to the end, the second stops
 * where the code is asked for. Screens given as `undefined` are there to be arrived at; the tests
 * look just at the route.
 */
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import ApplyTemporaryIncrement from './ApplyTemporaryIncrement'
import CreditApplicationScreen from './CreditApplicationScreen'

// Trouble made without `times` would otherwise last into the next test.
afterEach(clearTrouble)

test('more credit is asked for once the terms are ticked; after a refusal the page stays', async () => {
  startSignOn()
  resetRecords()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, ApplyTemporaryIncrement })
  await open('ApplyTemporaryIncrement')
  await type('Temporary Credit (USD)', '6000000')
  // The amount alone is not enough: `isValid` is still false until the box is ticked.
  expect(screen.getByRole('button', { name: 'Apply' })).toBeDisabled()
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Apply')
  await screen.findByText(/The highest limit/)
  // A refused request returns before `goBack`, so the route is unchanged.
  expect(route()).toBe('ApplyTemporaryIncrement')
  // The box is not ticked again: the refusal leaves the tick, and the button stays open for the
  // second amount.
  await type('Temporary Credit (USD)', '5000')
  await press('Apply')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(await screen.findByText('Apply Success')).toBeTruthy()
})

test('a higher limit is asked for while the present one cannot be read', async () => {
  startSignOn()
  await signInAs('buyer')
  // The credit cannot be read, neither on opening nor later in this test.
  makeTrouble(paths.getMyCredit, { status: 500 })
  await renderScreens({
    Home: undefined,
    CreditApplicationScreen: CreditApplicationScreen as ComponentType<never>,
    verifyOTPCodeScreen: undefined,
  })
  await open('CreditApplicationScreen')
  // Closes the message about the failed read, which would otherwise stand before the form.
  await press('OK')
  // Comes from the blank account, and shows that the form is drawn without an answer.
  await screen.findByText('USD 0.00')
  await type('Requested Credit Limit (USD)', '2500000')
  await press('Apply')
  await waitFor(() => expect(route()).toBe('verifyOTPCodeScreen'))
})
