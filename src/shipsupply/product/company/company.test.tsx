import '../../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import { goods } from '@services/shipsupply/catalogue/goods'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { connectLines } from '../../../../tests/lines'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route } from '../../../../tests/steps'
import { CompanyCart } from '../../companycart/CompanyCart'
import { paths } from '../../endpoints'
import ProductDetailNewScreen from './ProductDetailNewScreen'

const COURSE = '1875000000000000001'

beforeAll(startSignOn)
beforeAll(connectLines)
afterEach(resetRecords)

async function start(account: keyof typeof accounts, product_id = COURSE) {
  await signInAs(account)
  await renderScreens({
    Home: undefined,
    productDetailNew: ProductDetailNewScreen,
    ShoppingCartSuccess: undefined,
  })
  await open('productDetailNew', { product_id })
}

test('a supply that a company has entered itself goes into the cart and becomes an order', async () => {
  await start('buyer', goods[5]?.id)
  await press('Add to Cart')
  await waitFor(() => expect(CompanyCart.count).toBe(1))
  await press('Start Order')
  await waitFor(() => expect(route()).toBe('ShoppingCartSuccess'))
  expect(dealsOf('shipsupply.companyorder')[0]?.details).toMatchObject({
    lines: [{ productId: goods[5]?.id }],
  })
})

test('a course is ordered by whose company may, and by nobody else', async () => {
  await start('cargoOwner')
  await press('Start Order')
  expect(await screen.findByText(/customer support/)).toBeTruthy()
  expect(route()).toBe('productDetailNew')
  await screen.unmount()

  await start('buyer')
  await press('Start Order')
  await waitFor(() => expect(route()).toBe('ShoppingCartSuccess'))
})

test('an order whose answer was lost has left the cart: its buyer reads that it is placed, and can place another', async () => {
  await start('buyer')
  memory.isThere = false
  makeTrouble(paths.newPayment, { lost: true, times: 1 })
  const isPlaced = () => waitFor(() => expect(route()).toBe('ShoppingCartSuccess'))
  await press('Start Order')
  await isPlaced()
  await act(async () => NavigationService.goBack())
  await press('Start Order')
  await isPlaced()
  expect(dealsOf('shipsupply.companyorder').filter(({ isSample }) => !isSample)).toHaveLength(2)
})
