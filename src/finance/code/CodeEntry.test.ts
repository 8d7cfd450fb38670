import { FinanceApi } from '../FinanceApi'
import { CodeEntry } from './CodeEntry'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

test('once a new code was sent, it is the one that confirms', async () => {
  const challenge = { user: '', email: '', reference: 'first', timing: 600 }
  const verifyAction = jest.fn(async () => ({ errorCode: 1 }))
  const entry = new CodeEntry({
    parameters: challenge,
    verifyAction,
    thing: 'withdrawal',
    find: async () => {},
  })
  const sendOTP = jest.spyOn(FinanceApi, 'sendOTP')
  sendOTP.mockResolvedValueOnce({ errorCode: 0, data: { ...challenge, reference: 'second' } })
  sendOTP.mockResolvedValueOnce({ errorCode: 500 })
  await entry.confirm('1')
  await entry.sendCode()
  await entry.sendCode()
  await entry.confirm('2')
  expect(verifyAction.mock.calls).toMatchObject([
    [{ otpCode: '1', otpRef: 'first' }, false],
    [{ otpCode: '2', otpRef: 'second' }, false],
  ])
})
