import { CodeEntry } from './CodeEntry'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

test('once a new code was sent, it is the one that confirms', async () => {
  const challenge = { user: '', email: '', reference: 'first', timing: 600 }
  const verifyAction = jest.fn(async () => ({ errorCode: 1 }))
  const sendCode = jest.fn()
  const entry = new CodeEntry({
    parameters: challenge,
    thing: 'withdrawal',
    countsOnce: true,
    verifyAction,
    sendCode,
    findOut: async () => {},
  })
  sendCode.mockResolvedValueOnce({ errorCode: 0, data: { ...challenge, reference: 'second' } })
  sendCode.mockResolvedValueOnce({ errorCode: 500 })
  await entry.confirm('1')
  await entry.sendCode()
  await entry.sendCode()
  await entry.confirm('2')
  expect(verifyAction.mock.calls).toMatchObject([
    [{ otpCode: '1', otpRef: 'first' }, false],
    [{ otpCode: '2', otpRef: 'second' }, false],
  ])
})
