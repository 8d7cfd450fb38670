import { screen } from '@testing-library/react-native'
import { readKeptForms } from '@/core/user/keptForms'
import { renderScreens } from './renderScreens'

/** The system ends the application, which finds at its next start what the phone keeps. */
export async function restart(screens: Parameters<typeof renderScreens>[0]) {
  // Whoever takes out another application has stopped typing.
  await new Promise((resolve) => setTimeout(resolve, 700))
  await screen.unmount()
  await readKeptForms()
  await renderScreens(screens)
}
