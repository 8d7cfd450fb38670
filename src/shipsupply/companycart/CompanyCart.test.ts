import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { makeTrouble } from '@services/trouble'
import { UserStore } from '@/account'
import { cartApi } from '@/core/api/cart'
import { Toast } from '@/core/feedback/Toast'
import { RestClient } from '@/core/request/RestClient'
import { paths } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { CompanyCart } from './CompanyCart'
import { guestCart } from './guestCart'

const pieces = () =>
  CompanyCart.groups.flatMap(({ carts }) => carts.map(({ productId, qty }) => [productId, qty]))

beforeAll(startSignOn)
afterEach(async () => {
  await UserStore.logout()
  resetRecords()
})

async function product(place: number) {
  const { data } = await CompanyProductApi.getDetail(goods[place]?.id ?? '')
  if (!data) throw new Error('There is nothing to buy')
  return data
}

test('what a guest has collected comes along once, also when the answer gets lost, and leaves with its order', async () => {
  const [one, other] = [await product(0), await product(1)]
  await Promise.all([CompanyCart.add(one), CompanyCart.add(other), CompanyCart.add(one)])
  expect(pieces()).toEqual([
    [one.id, 2],
    [other.id, 1],
  ])
  const [, line] = CompanyCart.chosen
  if (line) await CompanyCart.setQty(line, 5)

  // Nor does this server know what became of it.
  memory.isThere = false
  makeTrouble('cart/add-all', { lost: true, times: 1 })
  await signInAs('supplier')
  await CompanyCart.load()
  expect(pieces().sort()).toEqual(
    [
      [one.id, 2],
      [other.id, 5],
    ].sort(),
  )
  expect(CompanyCart.count).toBe(7)
  await CompanyCart.load()
  expect(CompanyCart.count).toBe(7)

  const ordered = await CompanyProductApi.newPayment({ productIds: [other.id], paymentMethod: 'CASH' })
  expect(ordered.errorCode).toBe(0)
  await CompanyCart.load()
  expect(pieces()).toEqual([[one.id, 2]])

  await UserStore.logout()
  await CompanyCart.load()
  expect(CompanyCart.count).toBe(0)
})

test('what a guest has collected of a product that the user has already is not lost on the way', async () => {
  const one = await product(0)
  await signInAs('supplier')
  await CompanyCart.add(one)
  await UserStore.logout()
  await CompanyCart.add(one)
  memory.isThere = false
  makeTrouble('cart/add-all', { cut: true, times: 1 })
  await signInAs('supplier')
  await CompanyCart.load()
  await CompanyCart.load()
  expect(pieces()).toEqual([[one.id, 2]])
})

test('what the server refuses of a guest’s products is told once, and keeps none of the others away', async () => {
  const [one, other] = [await product(0), await product(1)]
  await CompanyCart.add(one)
  await CompanyCart.add(other)
  const refusal = { errorCode: 1001, errorMessage: 'No longer offered', from: 'server' } as const
  const adding = jest.spyOn(cartApi, 'addAllToCart').mockResolvedValueOnce(refusal)
  await signInAs('supplier')
  for (const _ of [1, 2]) await CompanyCart.load()
  expect(pieces()).toEqual([[other.id, 1]])
  expect(adding).toHaveBeenCalledTimes(2)
  expect(Toast.text).toBe(refusal.errorMessage)
  adding.mockRestore()
  await UserStore.logout()
  await CompanyCart.load()
  expect(pieces()).toEqual([[one.id, 1]])
  await guestCart.remove(one.id)
})

test.each([
  ['refuses', { errorCode: 500, errorMessage: 'Busy' }, 'failed'],
  ['wraps its list, with a company that has nothing in it', { errorCode: 0, data: [{ id: '3' }] }, 'idle'],
])('the cart can be shown where the server %s', async (_, data, status) => {
  await signInAs('buyer')
  await CompanyCart.load()
  const reply = { isOk: true, status: 200, statusText: '', data }
  const calling = jest.spyOn(RestClient.prototype, 'callWithStatus').mockResolvedValue(reply)
  await CompanyCart.load()
  calling.mockRestore()
  expect(CompanyCart.page.status).toBe(status)
  expect(CompanyCart.count).toBe(0)
})

test('what was added is seen in the cart after a lost answer, also when another reading overtakes that one', async () => {
  const one = await product(0)
  await signInAs('supplier')
  await CompanyCart.load()
  memory.isThere = false
  makeTrouble(paths.addToCart, { lost: true, times: 1 })
  const read = cartApi.getShoppingCartList
  const reading = jest.spyOn(cartApi, 'getShoppingCartList')
  reading.mockImplementationOnce(() => {
    void CompanyCart.page.reload()
    return read()
  })
  reading.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50))
    return read()
  })
  expect(await CompanyCart.add(one)).toBe(true)
  expect(pieces()).toEqual([[one.id, 1]])
})

test('whoever presses learns that the server refuses it', async () => {
  const one = await product(0)
  await signInAs('supplier')
  await CompanyCart.add(one)
  const [line] = CompanyCart.chosen
  makeTrouble(paths.addToCart, { status: 409 })
  makeTrouble(paths.getShoppingCartList, { status: 409 })
  for (const change of [() => CompanyCart.add(one), async () => line && CompanyCart.setQty(line, 3)]) {
    Toast.clear()
    expect(await change()).toBe(false)
    expect(Toast.text).toBe(translate('lang_NETWORK_UNKNOWN_ERROR'))
  }
})
