import { serviceByCode } from '@services/marineservices/catalogue/services'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { reaction } from 'mobx'
import { UserStore } from '@/account'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { paths } from '../endpoints'
import { MarineServiceApi } from '../MarineServiceApi'
import { isExtra } from '../prices'
import { whatIsAsked } from '../request/askFor'
import { MarineServiceProductSpecStore } from '../service/MarineServiceProductSpecStore'
import { singapore } from '../service/servicePort'
import { ServiceCart } from './ServiceCart'

beforeAll(startSignOn)
beforeEach(() => ServiceCart.load())
afterEach(async () => {
  clearTrouble()
  await UserStore.logout()
  resetRecords()
})

/** What is pressed on the page of a service: "Drive belt×3" by the piece. */
async function choose(code: string, quantity: number, ...names: string[]) {
  const port = singapore()
  const { data } = await MarineServiceApi.getMaineServicesDetails(serviceByCode(code)?.id ?? '', port.portId)
  const store = new MarineServiceProductSpecStore(
    () => data,
    () => port,
  )
  for (const [name = '', pieces] of names.map((text) => text.split('×')))
    for (const category of data?.specifications ?? []) {
      const item = category.fields.find(({ fieldValue }) => fieldValue === name)
      if (item && isExtra(category)) store.onWholesaleQtyChange(item, Number(pieces ?? 1))
      else if (item) store.onSpecItemClick(category, item.id)
    }
  store.onQuantityChange(quantity)
  const params = store.servicesParams()
  if (!params) throw new Error(`Nothing is offered under ${code}`)
  return params
}

const shown = () =>
  ServiceCart.lines.map(({ serviceCode, quantity, totalPrice }) => [serviceCode, quantity, totalPrice])

test('a line costs what the page of its service says, and several cost less', async () => {
  await signInAs('buyer')
  // Worked out by hand, from the price list of Singapore.
  const cases = [
    [await choose('4-HC', 2, '150–230 m', 'Bilge keels'), (6800 + 480) * 2],
    // Spare parts belong to one visit.
    [await choose('4-RR', 5, 'Night and Sunday', 'Drive belt×3'), 630 + 3 * 95],
    [await choose('4-LH', 3, 'Outer anchorage', 'Night', 'Pallet'), (290 + 35) * 3],
    [await choose('4-BS', 1), 390],
  ] as const
  for (const [params, price] of cases) {
    expect(params.totalPrice).toBe(price)
    await ServiceCart.add(params)
  }
  expect(shown()).toEqual([
    ['4-HC', 2, 14_560],
    ['4-RR', 1, 915],
    ['4-LH', 3, 975],
    ['4-BS', 1, 390],
  ])
  // 2 % off 16,840.
  expect(ServiceCart.total).toBe(16_503.2)

  // The same choice joins its line, another one of the same service stands beside it.
  await ServiceCart.add(await choose('4-BS', 998))
  await ServiceCart.add(await choose('4-HC', 1))
  expect(shown().slice(3)).toEqual([
    ['4-BS', 999, 390 * 999],
    ['4-HC', 1, 4200],
  ])
  await ServiceCart.add(await choose('4-RR', 1, 'Night and Sunday', 'Drive belt×2'))
  expect(shown()[1]).toEqual(['4-RR', 1, 630 + 5 * 95])
  const [hull] = ServiceCart.lines
  if (hull) await ServiceCart.setQty(hull, 1)
  expect(shown()[0]).toEqual(['4-HC', 1, 7280])

  await ServiceCart.order()
  const asked = whatIsAsked()
  expect(asked).toMatchObject({ isRfq: false, totalPrice: ServiceCart.total })
  expect(asked?.services.map(({ quantity }) => quantity)).toEqual([1, undefined, 3, 999, 1])
  await asked?.onSent?.()
  expect(shown()).toEqual([])
})

test('what cannot be had any more as it was chosen is asked for, and the rest of the cart stays', async () => {
  await signInAs('buyer')
  const hull = await choose('4-HC', 1, '150–230 m', 'Bilge keels')
  const [chosen] = hull.services
  if (!chosen) throw new Error('Nobody cleans hulls')
  // Its supplier has entered the length anew.
  const specs = chosen.specs?.map((spec) => ({
    ...spec,
    fields: spec.fields.map((field) => (spec.includeAdditional ? field : { ...field, fieldId: '1' })),
  }))
  await ServiceCart.add({ ...hull, services: [{ ...chosen, specs }] })
  await ServiceCart.add(await choose('4-BS', 1))
  expect(shown()).toEqual([
    ['4-HC', 1, undefined],
    ['4-BS', 1, 390],
  ])

  // Nor does the server know any of them.
  makeTrouble(paths.getMaineServicesDetails, { status: 400 })
  await ServiceCart.load()
  expect(shown()).toEqual([
    ['4-HC', 1, undefined],
    ['4-BS', 1, undefined],
  ])
  const [line] = ServiceCart.lines
  if (line) await ServiceCart.remove(line)
  expect(ServiceCart.count).toBe(1)
})

test('services in several currencies are asked for, and not added up', async () => {
  await signInAs('buyer')
  const hull = await choose('4-HC', 1)
  await ServiceCart.add(hull)
  await ServiceCart.add(await choose('4-BS', 1))
  expect(ServiceCart.isRfq).toBe(false)
  const { getMaineServicesDetails } = MarineServiceApi
  const inEuros = jest
    .spyOn(MarineServiceApi, 'getMaineServicesDetails')
    .mockImplementation(async (id, portId) => {
      const { data, ...answer } = await getMaineServicesDetails(id, portId)
      const isHull = id === hull.services[0]?.serviceId
      return { ...answer, data: data && { ...data, currency: isHull ? 'EUR' : 'USD' } }
    })
  await ServiceCart.load()
  expect([ServiceCart.isRfq, ServiceCart.total]).toEqual([true, 0])
  inEuros.mockRestore()
})

test('a guest asks for what has got a price since', async () => {
  await ServiceCart.add(await choose('5-PB', 2))
  const service = serviceByCode('5-PB')
  if (!service) throw new Error('Nobody repairs propellers')
  service.quote = false
  try {
    await ServiceCart.load()
    expect(shown()).toEqual([['5-PB', 2, undefined]])
  } finally {
    service.quote = true
    await ServiceCart.empty()
  }
})

test('of quick presses the last one counts, also when it only takes back the one before', async () => {
  await signInAs('buyer')
  await ServiceCart.add(await choose('4-BS', 2))
  const [line] = ServiceCart.lines
  if (!line) throw new Error('The cart is empty')
  const pause = () => new Promise((resolve) => setTimeout(resolve, 20))
  makeTrouble(paths.getMarineServiceCartList, { delay: 100 })
  const presses = [ServiceCart.setQty(line, 1)]
  await pause()
  makeTrouble(paths.updateMarineServiceCart, { delay: 200, times: 1 })
  presses.push(ServiceCart.setQty(line, 2))
  await pause()
  presses.push(ServiceCart.setQty(line, 1))
  await Promise.all(presses)
  expect(shown()).toEqual([['4-BS', 1, 390]])

  const removal = ServiceCart.remove(line)
  await pause()
  await Promise.all([removal, ServiceCart.setQty(line, 3)])
  expect(shown()).toEqual([['4-BS', 3, 1170]])
})

test('a line that comes back after a lost answer can be taken out again', async () => {
  await signInAs('buyer')
  const takeOut = async () => ServiceCart.lines[0] && ServiceCart.remove(ServiceCart.lines[0])
  await ServiceCart.add(await choose('4-BS', 2))
  makeTrouble(paths.updateMarineServiceCart, { lost: true, times: 1 })
  makeTrouble(shared.whatBecameOf, { cut: true, times: 1 })
  await takeOut()
  await ServiceCart.add(await choose('4-BS', 2))
  expect(ServiceCart.count).toBe(1)
  await takeOut()
  expect(shown()).toEqual([])
})

test('after a lost answer the cart tells what became of it, and nobody is asked', async () => {
  memory.isThere = false
  await signInAs('buyer')
  const params = await choose('4-BS', 1)
  const setQty = async (quantity: number) =>
    ServiceCart.lines[0] && ServiceCart.setQty(ServiceCart.lines[0], quantity)
  await ServiceCart.load()
  makeTrouble(paths.addToMarineServiceCart, { lost: true, times: 1 })
  expect(await ServiceCart.add(params)).toBe(true)
  expect(await ServiceCart.add(params)).toBe(true)
  expect(shown()).toEqual([['4-BS', 2, 780]])
  // Of a quick double press, the first is cut off.
  makeTrouble(paths.addToMarineServiceCart, { cut: true, times: 1 })
  expect(await Promise.all([ServiceCart.add(params), ServiceCart.add(params)])).toEqual([false, true])
  makeTrouble(paths.updateMarineServiceCart, { lost: true, times: 1 })
  expect(await setQty(2)).toBe(true)
  makeTrouble(paths.updateMarineServiceCart, { cut: true, times: 1 })
  expect(await setQty(4)).toBe(false)
  expect(shown()).toEqual([['4-BS', 2, 780]])
  expect(await setQty(5)).toBe(true)
  expect(shown()).toEqual([['4-BS', 5, 1950]])
  // What the user's other phone has done meanwhile is not this change.
  const [line] = ServiceCart.lines
  if (line) await MarineServiceApi.updateMarineServiceCart({ ...line, quantity: 6 })
  makeTrouble(paths.updateMarineServiceCart, { cut: true, times: 1 })
  expect(await setQty(8)).toBe(false)
  expect(shown()).toEqual([['4-BS', 6, 2340]])
  expect(alerts.open).toEqual([])
})

test.each([
  ['the answer gets', { lost: true }],
  ['the call is', { cut: true }],
])(
  'what a guest has collected comes along once, also where %s cut off and nobody is there to ask',
  async (_, trouble) => {
    memory.isThere = false
    // The same is there already.
    await signInAs('buyer')
    await ServiceCart.add(await choose('5-PB', 1))
    await UserStore.logout()
    await ServiceCart.add(await choose('5-PB', 2))
    const add = MarineServiceApi.addToMarineServiceCart
    const adding = jest.spyOn(MarineServiceApi, 'addToMarineServiceCart').mockImplementationOnce((line) => {
      makeTrouble(paths.addToMarineServiceCart, { ...trouble, times: 1 })
      // Nor can the cart be read then.
      makeTrouble(paths.getMarineServiceCartList, { cut: true, times: 2 })
      return add(line)
    })
    await signInAs('buyer')
    for (const _ of [1, 2, 3]) await ServiceCart.load()
    expect(shown()).toEqual([['5-PB', 3, undefined]])
    expect(alerts.open).toEqual([])
    adding.mockRestore()
  },
)

test('a change of what a guest has collected, right after a sign-in that was cut off, takes nothing away', async () => {
  memory.isThere = false
  await signInAs('buyer')
  await ServiceCart.add(await choose('5-PB', 1))
  await UserStore.logout()
  await ServiceCart.add(await choose('5-PB', 2))
  makeTrouble(paths.addToMarineServiceCart, { cut: true, times: 1 })
  await signInAs('buyer')
  await waitFor(() => expect(shown()).toEqual([['5-PB', 1, undefined]]))
  const [line] = ServiceCart.lines
  if (line) await ServiceCart.setQty(line, 2)
  expect(shown()).toEqual([['5-PB', 4, undefined]])
})

test('what the server refuses of a guest’s services is told once, and keeps none of the others away', async () => {
  for (const code of ['5-PB', '5-UW', '5-ST']) await ServiceCart.add(await choose(code, 1))
  const refusal = { errorCode: 1001, errorMessage: 'Service no longer available', from: 'server' } as const
  const adding = jest.spyOn(MarineServiceApi, 'addToMarineServiceCart').mockResolvedValueOnce(refusal)
  const told: string[] = []
  const stopHearing = reaction(
    () => Toast.text,
    (text) => told.push(text),
  )
  await signInAs('buyer')
  for (const _ of [1, 2]) await ServiceCart.load()
  expect(shown().map(([code]) => code)).toEqual(['5-UW', '5-ST'])
  expect(adding).toHaveBeenCalledTimes(3)
  expect(told.filter((text) => text === refusal.errorMessage)).toHaveLength(1)
  stopHearing()
  adding.mockRestore()
  await UserStore.logout()
  await ServiceCart.load()
  expect(shown().map(([code]) => code)).toEqual(['5-PB'])
  await ServiceCart.empty()
})

test('what a guest asks for after a sign-in on the way leaves the cart, and what the user had of it stays', async () => {
  await signInAs('buyer')
  await ServiceCart.add(await choose('5-PB', 1))
  await UserStore.logout()
  await ServiceCart.add(await choose('5-PB', 2))
  await ServiceCart.add(await choose('5-UW', 1))
  await ServiceCart.order()
  makeTrouble(paths.addToMarineServiceCart, { delay: 50 })
  await signInAs('buyer')
  await whatIsAsked()?.onSent?.()
  expect(shown()).toEqual([['5-PB', 1, undefined]])

  // What the user's cart has not taken cannot leave it.
  await UserStore.logout()
  await ServiceCart.add(await choose('5-PB', 1))
  await ServiceCart.order()
  const refusal = { errorCode: 1001, errorMessage: 'Too many', from: 'server' } as const
  const adding = jest.spyOn(MarineServiceApi, 'addToMarineServiceCart').mockResolvedValueOnce(refusal)
  await signInAs('buyer')
  await whatIsAsked()?.onSent?.()
  expect(shown()).toEqual([['5-PB', 1, undefined]])
  adding.mockRestore()
  await ServiceCart.empty()
})

test('what a guest has collected goes along with the sign-in', async () => {
  await ServiceCart.add(await choose('5-PB', 2))
  await ServiceCart.add(await choose('5-PB', 1))
  expect(shown()).toEqual([['5-PB', 3, undefined]])
  expect(ServiceCart.isRfq).toBe(true)
  await signInAs('buyer')
  await ServiceCart.load()
  expect(shown()).toEqual([['5-PB', 3, undefined]])
  await UserStore.logout()
  await waitFor(() => expect(ServiceCart.cart.status).toBe('idle'))
  expect(shown()).toEqual([])
})
