import { waitFor } from '@testing-library/react-native'
import { AlertConfirmStatus } from '@/common/access'
import { alerts } from '@/core/feedback/alerts'
import * as deployment from '@/core/settings/deployment'
import { push } from '@/platform/push'
import * as system from '@/platform/system'
import { initNotification, mayRegister } from './notifications'

test('the phone asks for notifications once the user has agreed to the privacy policy, not before', async () => {
  const ask = jest.spyOn(push, 'register')
  void initNotification()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(ask).not.toHaveBeenCalled()
  AlertConfirmStatus.setPolicy(true)
  await waitFor(() => expect(ask).toHaveBeenCalled())
})

test('in the Chinese edition, whoever does not want notifications on Android is never asked again', async () => {
  jest.replaceProperty(system, 'isAndroid', true)
  jest.replaceProperty(deployment, 'isChineseEdition', true)
  const isGranted = jest.spyOn(push, 'isGranted').mockResolvedValue(false)
  const first = mayRegister()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  // A sign-out meanwhile is no answer.
  alerts.closeAll()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [question] = alerts.open
  const [cancel] = question?.buttons ?? []
  if (question && cancel) alerts.press(question, cancel)
  expect(await first).toBe(false)
  expect(await mayRegister()).toBe(false)
  expect(alerts.open).toEqual([])
  isGranted.mockResolvedValue(true)
  expect(await mayRegister()).toBe(true)
})
