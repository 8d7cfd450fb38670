/*
 * Checks that asking for a country's ports resolves to an answer in good and bad cases alike, so
 * callers can test an error code instead of catching.
 */
import { makeTrouble } from '@services/trouble'
import { ErrorCode } from '@/core/request/ErrorCode'
import { PortCostApi } from './PortCostApi'

test('the calculators answer what lies in the reply', async () => {
  expect((await PortCostApi.portListInCountry('SG')).data).toContainEqual({ port: 'Singapore' })
})

test.each([
  ['a refusal', 'XX', {}, 400, /Data error/],
  ['no network', 'SG', { cut: true }, ErrorCode.NETWORK_UNKNOWN_ERROR, /No network/],
  ['a server error', 'SG', { status: 500 }, 500, /./],
  ['something unexpected', 'SG', { garbled: true }, ErrorCode.NETWORK_UNKNOWN_ERROR, /Data error/],
])('%s is an answer too', async (_, country, trouble, errorCode, errorMessage) => {
  // The refusal row needs no arranged trouble: the country 'XX' alone brings the 400.
  if (errorCode !== 400) makeTrouble('/ports/', trouble)
  const answer = await PortCostApi.portListInCountry(country)
  expect(answer).toMatchObject({ errorCode, errorMessage: expect.stringMatching(errorMessage) })
})
