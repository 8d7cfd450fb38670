/*
 * Checks that Back on a failed screen draws it again where there is no screen underneath.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { screenBoundary } from './ScreenBoundary'

let fails = true

function Fragile() {
  if (fails) throw new Error('no data')
  return <Text>Ships</Text>
}

test('the first screen, which nothing lies under, comes back after a failure', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  await render(screenBoundary({ children: <Fragile /> }))
  // Changed before the press, since the retry renders Fragile at once. A value that stayed true
  // would only bring the failure back.
  fails = false
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  expect(screen.getByText('Ships')).toBeTruthy()
})
