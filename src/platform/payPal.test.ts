import { openAuthSessionAsync } from 'expo-web-browser'
import { openPayPal } from './payPal'

jest.mock('expo-web-browser')

test.each([
  ['https://pay.test/checkoutnow?token=7F', '&'],
  ['https://pay.test/orders/7F', '?'],
])('%s stays whole before the way back', async (page, sign) => {
  jest.mocked(openAuthSessionAsync).mockResolvedValue({ type: 'success', url: '' })
  await openPayPal(page, 'app://back')
  const address = `${page}${sign}return=${encodeURIComponent('app://back')}`
  expect(openAuthSessionAsync).toHaveBeenLastCalledWith(address, 'app://back')
})
