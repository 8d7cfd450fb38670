import { userNamed } from '@services/market/parties'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { goods } from '@services/shipsupply/catalogue/goods'
import { clearTrouble, makeTrouble, type Trouble } from '@services/trouble'
import { UserStore } from '@/account'
import { loadDeviceId } from '@/core/settings/deviceId'
import { addressOf } from '@/core/settings/operations'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { callerFor } from '../../../tests/marketCalls'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { paths } from '../endpoints'
import { SupplyCart } from './SupplyCart'

jest.mock('expo-crypto', () => ({ ...jest.requireActual('expo-crypto'), randomUUID: () => 'this phone' }))

const SCHEDULES = Number(process.env.SCHEDULES ?? 6)
const STEPS = 9

const PORTS = (['SGSIN', 'CNSHA'] as const).map((code) => ({ ...portAt(code), portName: code }))
const PRODUCTS = goods.slice(0, 6).flatMap(({ id: productId, store, prices }) => {
  const price = prices.find(({ activeStatus }) => activeStatus === '1')
  return price ? [{ productId, storeId: store.id, priceId: price.id }] : []
})
const TROUBLES: (Trouble | undefined)[] = [undefined, { lost: true }, { cut: true }, { delay: 20 }]

/** The same numbers for a seed, so that a schedule can be played again. */
function randomFrom(seed: number) {
  let state = seed * 7919 + 1
  return (below: number) => {
    state = (state * 48_271) % 2_147_483_647
    return state % below
  }
}

/** Pieces of each price. */
class Expected {
  private pieces = new Map<string, number>()

  add(priceId: string, qty: number) {
    this.pieces.set(priceId, (this.pieces.get(priceId) ?? 0) + qty)
  }

  set(priceId: string, qty: number) {
    this.pieces.set(priceId, qty)
  }

  join(other: Expected) {
    for (const [priceId, qty] of other.pieces) this.add(priceId, qty)
    other.pieces.clear()
  }

  get all() {
    return [...this.pieces]
      .filter(([, qty]) => qty > 0)
      .map(([priceId, qty]) => `${priceId} ${qty}`)
      .sort()
  }
}

/** A guest and, on another phone, the user who then signs in here: each presses what comes to mind, and answers get lost. */
async function play(seed: number) {
  // Half of the servers know no keys: the cart alone tells then.
  memory.isThere = seed % 2 === 0
  const random = randomFrom(seed)
  const [guests, users] = [new Expected(), new Expected()]
  const otherPhone = callerFor(userNamed('supplier'))
  const signsInAt = random(STEPS)
  for (let step = 0; step < STEPS; step++) {
    if (step === signsInAt) {
      await signInAs('supplier')
      users.join(guests)
    }
    const here = step < signsInAt ? guests : users
    const other = PRODUCTS[random(PRODUCTS.length)]
    if (other && random(2)) {
      await otherPhone.post(addressOf(paths.supplyAddToCart), { ...other, qty: 3, cartType: 'SS' })
      users.add(other.priceId, 3)
    }
    const trouble = TROUBLES[random(TROUBLES.length)]
    if (trouble) makeTrouble('mall/', { ...trouble, times: 1 })
    const presses = PRODUCTS.map(async (product) => {
      const { priceId } = product
      const line = SupplyCart.storeGroups.flatMap(({ data }) => data).find((one) => one.priceId === priceId)
      const [action, qty] = [random(5), 1 + random(9)]
      if (action === 0) {
        const [one, other] = await Promise.all([
          SupplyCart.add({ ...product, qty }),
          SupplyCart.add({ ...product, qty }),
        ])
        here.add(priceId, qty * (Number(one) + Number(other)))
      } else if (action === 1 && line) {
        const quick = SupplyCart.setQty(line, line.qty + 1)
        const before = line.qty
        const isTaken = await SupplyCart.setQty(line, before + 2)
        if (isTaken) here.set(priceId, before + 2)
        else if (await quick) here.set(priceId, before + 1)
      } else if (action === 2 && line) {
        if (await SupplyCart.remove([line])) here.set(priceId, 0)
      }
    })
    if (random(3) === 0)
      presses.push(deliveryPort.choose(PORTS[random(2)] ?? deliveryPort.port).then(() => undefined))
    await Promise.all(presses)
    clearTrouble()
    await SupplyCart.load()
    const shown = SupplyCart.storeGroups.flatMap(({ data }) => data)
    expect(shown.map((line) => `${line.priceId} ${line.qty}`).sort()).toEqual(here.all)
    expect(SupplyCart.count).toBe(shown.length)
  }
}

beforeEach(async () => {
  startSignOn()
  await loadDeviceId()
  await deliveryPort.choose(PORTS[0] ?? deliveryPort.port)
  await SupplyCart.load()
})

afterEach(async () => {
  clearTrouble()
  // What is still under way belongs to this user.
  await new Promise((resolve) => setTimeout(resolve, 30))
  await UserStore.logout()
  resetRecords()
})

test.each(Array.from({ length: SCHEDULES }, (_, seed) => seed))(
  'schedule %i: no line is lost or doubled, whatever becomes of the answers',
  play,
)
