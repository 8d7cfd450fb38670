import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { makeTrouble } from '@services/trouble'
import { UserStore } from '@/account'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { CompanyCart } from './CompanyCart'

const pieces = () =>
  CompanyCart.groups.flatMap(({ carts }) => carts.map(({ productId, qty }) => [productId, qty]))

test('what a guest has collected comes along once, also when the answer gets lost, and leaves with its order', async () => {
  startSignOn()
  const [one, other] = await Promise.all(
    goods.slice(0, 2).map(async ({ id }) => (await CompanyProductApi.getDetail(id)).data),
  )
  if (!one || !other) throw new Error('There is nothing to buy')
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
  resetRecords()
})
