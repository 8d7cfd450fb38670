import { waitFor } from '@testing-library/react-native'
import { AlertConfirmStatus } from '@/common/access'
import { push } from '@/platform/push'
import { initNotification } from './notifications'

test('the phone asks for notifications once the user has agreed to the privacy policy, not before', async () => {
  const ask = jest.spyOn(push, 'register')
  void initNotification()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(ask).not.toHaveBeenCalled()
  AlertConfirmStatus.setPolicy(true)
  await waitFor(() => expect(ask).toHaveBeenCalled())
})
