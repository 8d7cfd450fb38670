/*
 * Checks that two port searches agree on a port, and that the fleet's IMO numbers are well formed
 * and unique.
 */
import { send } from '@/core/api/calls'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { paths } from '@/core/settings/ApiEndpoints'
import { imoNumber, vessels } from './records/vessels'

test('a port is found by its Chinese name, with one id whether the service sends it as text or number', async () => {
  const body = { name: '上海', page: { size: 10, current: 1 } }
  const { data } = await send<{ list: { id: string }[] }>(paths.getCommonSearchPorts, body)
  expect(data?.list).toMatchObject([{ name: 'Shanghai', portCode: 'CNSHA', countryCode3d: 'CHN' }])
  // toBe does not convert, so the ids must agree in type as well as in digits.
  expect((await REVIZERodirad.searchPortRFQ('CNSHA')).data?.[0]?.id).toBe(data?.list[0]?.id)
})

test('IMO numbers carry their check digit and are told apart', () => {
  // 63 + 0 + 35 + 16 + 21 + 4 = 139, which ends in 9.
  expect(imoNumber(907472)).toBe('9074729')
  expect(new Set(vessels.map(({ imo }) => imo)).size).toBe(vessels.length)
})
