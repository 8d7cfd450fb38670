import '../../../tests/measuredLists'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, route } from '../../../tests/steps'
import TaskListScreen from './TaskListScreen'

test('a task leads to its next step, also when the list has failed before', async () => {
  startSignOn()
  connectLines()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, TaskListScreen, BunkeringOrderDeliveryRecordScreen: undefined })
  makeTrouble('tasks', { status: 500, times: 1 })
  await open('TaskListScreen')
  await fireEvent.press(await screen.findByText('Refresh'))
  expect(await screen.findByText('Bunkering')).toBeTruthy()
  await fireEvent.press((await screen.findAllByText(/BU0000/))[0] as never)
  await waitFor(() => expect(route()).toBe('BunkeringOrderDeliveryRecordScreen'))
})
