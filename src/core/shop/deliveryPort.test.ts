import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { AlertConfirmStatus } from '@/common/access'
import { getCurrency, setCurrency } from '@/core/currency/currency'
import { syncCurrency } from '@/core/currency/syncCurrency'
import { setLanguage } from '@/core/language/language'
import * as calls from '@/core/request/serverApi'
import { paths } from '@/core/settings/ApiEndpoints'
import { keyValueStore } from '@/platform/keyValueStore'
import { deliveryPort } from './deliveryPort'

beforeAll(() => AlertConfirmStatus.setPolicy(true))

const busan = { ...portAt('KRPUS'), portName: 'Busan' }

test('the shop delivers to Singapore until it has noted another port, which the next start finds', async () => {
  await deliveryPort.open()
  expect(deliveryPort.port.portName).toBe('Singapore')
  makeTrouble('delivery-port', { status: 500 })
  expect(await deliveryPort.choose(busan)).toBe(false)
  expect(deliveryPort.port.portName).toBe('Singapore')

  clearTrouble()
  await syncCurrency('SGD')
  const early = deliveryPort.load()
  expect(await deliveryPort.choose(busan)).toBe(true)
  await early
  expect(deliveryPort.port).toMatchObject({ portId: busan.portId, portName: 'Busan' })

  setCurrency('USD')
  await deliveryPort.load()
  expect(getCurrency()).toBe('USD')
  await deliveryPort.open()
  expect(getCurrency()).toBe('SGD')
  expect(deliveryPort.port.portName).toBe('Busan')
})

test('an empty record leaves the port as it is', async () => {
  await deliveryPort.choose(busan)
  jest.spyOn(calls, 'serverApi').mockResolvedValueOnce({ errorCode: 0, data: {} })
  expect(await deliveryPort.load()).toBeUndefined()
  expect(deliveryPort.port.portName).toBe('Busan')
})

test('of two choices the last one holds, whichever answer comes first', async () => {
  makeTrouble('delivery-port', { delay: 100, times: 1 })
  const first = deliveryPort.choose(busan)
  const last = deliveryPort.choose({ ...portAt('NLRTM'), portName: 'Rotterdam' })
  expect(await Promise.all([first, last])).toEqual([true, true])
  expect(deliveryPort.port.portName).toBe('Rotterdam')
  await deliveryPort.load()
  expect(deliveryPort.port.portName).toBe('Rotterdam')
})

test('a Chinese user reads the port in Chinese, and orders name it in English', async () => {
  setLanguage('zh')
  await deliveryPort.choose({ ...portAt('NLRTM'), portName: 'Rotterdam' })
  const names = { portName: 'Rotterdam', display: '鹿特丹' }
  expect(deliveryPort.port).toMatchObject(names)
  // At the next start the shop names it in Chinese alone, also on a phone that has kept nothing.
  await deliveryPort.load()
  expect(deliveryPort.port).toMatchObject(names)
  await keyValueStore.set('deliveryPort', 'null')
  await deliveryPort.load()
  expect(deliveryPort.port).toMatchObject(names)
  setLanguage('en')
  expect(deliveryPort.port.display).toBe('Rotterdam')
  // What an English start has kept outlives one in Chinese on which the search for its name fails.
  await keyValueStore.set('deliveryPort', 'null')
  await deliveryPort.load()
  setLanguage('zh')
  makeTrouble(paths.getCommonSearchPorts, { status: 500 })
  await deliveryPort.load()
  expect(deliveryPort.port.portName).toBe('Rotterdam')

  // Where no start has found it, what goes out looks once more.
  await keyValueStore.set('deliveryPort', 'null')
  await deliveryPort.load()
  const { portId, portName } = deliveryPort.port
  expect(portName).toBe('鹿特丹')
  expect(await deliveryPort.inEnglish(portId, portName)).toBe('鹿特丹')
  clearTrouble()
  expect(await deliveryPort.inEnglish(portId, portName)).toBe('Rotterdam')
  expect(deliveryPort.port).toMatchObject(names)
  setLanguage('en')
})
