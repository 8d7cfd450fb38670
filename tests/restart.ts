import { screen } from '@testing-library/react-native'
import { readQuestions } from '@/core/user/sends'
import { readWrittenForms } from '@/core/user/writtenForms'
import { keyValueStore } from '@/platform/keyValueStore'
import { renderScreens } from './renderScreens'

/** The system ends the application, which finds at its next start what the phone keeps. */
export async function restart(screens: Parameters<typeof renderScreens>[0]) {
  // Whoever takes out another application has stopped typing.
  await new Promise((resolve) => setTimeout(resolve, 700))
  // Nothing is written down any more while the screens go.
  const save = jest.spyOn(keyValueStore, 'set').mockResolvedValue()
  await screen.unmount()
  await readWrittenForms()
  await readQuestions()
  save.mockRestore()
  await renderScreens(screens)
}
