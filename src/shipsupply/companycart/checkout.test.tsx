import '../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { createFields } from '@/components/forms/FormWidgets'
import { cartApi } from '@/core/api/cart'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { linesFor } from '../cart/orderedLines'
import { SupplyRfqFormStore } from '../requests/SupplyRfqFormStore'
import '../routes'
import { CartDelivery } from './CartDelivery'
import { CompanyCart } from './CompanyCart'
import CompanyCartScreen from './CompanyCartScreen'
import PaymentDeliveryScreen from './PaymentDeliveryScreen'
import SupplierMyCartScreen from './SupplierMyCartScreen'

const COURSE = '1875000000000000001'

async function add(id = '') {
  const { data } = await CompanyProductApi.getDetail(id)
  if (data) await CompanyCart.add(data)
}

const screens = {
  Home: undefined,
  login: undefined,
  PaymentDelivery: undefined,
  ShoppingCartScreen: CompanyCartScreen,
}

beforeAll(startSignOn)
afterEach(resetRecords)

test('a guest who signs in orders what was ticked, and not what else the user has in the cart', async () => {
  await signInAs('buyer')
  await add(goods[0]?.id)
  await UserStore.logout()
  await add(COURSE)
  await renderScreens(screens)
  await open('ShoppingCartScreen')
  await press('Checkout (1)')
  await act(() => signInAs('buyer'))
  await waitFor(() => expect(CompanyCart.count).toBe(2))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('PaymentDelivery'))
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ productIds: [COURSE], hasGoods: false })
})

test('a guest does not order unseen what the user had of the same', async () => {
  await signInAs('buyer')
  await add(COURSE)
  await UserStore.logout()
  await add(COURSE)
  await renderScreens(screens)
  await open('ShoppingCartScreen')
  await press('Checkout (1)')
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByText(/has changed meanwhile/)
  expect(route()).toBe('ShoppingCartScreen')
  expect(CompanyCart.count).toBe(2)
})

test('what another phone has ordered meanwhile is not ordered again', async () => {
  await signInAs('buyer')
  await add(COURSE)
  await renderScreens(screens)
  await open('ShoppingCartScreen')
  await screen.findByText('Checkout (1)')
  await quiet()
  await CompanyProductApi.newPayment({ productIds: [COURSE], paymentMethod: 'CASH' })
  await press('Checkout (1)')
  await screen.findByText(/cart is empty/i)
  expect(route()).toBe('ShoppingCartScreen')
})

test('what the shop also sells is asked for there, and then leaves the cart', async () => {
  await signInAs('buyer')
  const [good] = goods
  await add(good?.id)
  await add(COURSE)
  await renderScreens({ SupplierMyCartScreen, SupplySubmitRFQScreen: undefined })
  // Without the course, which the shop has not.
  await screen.findByText('USD 2.40')
  await press('Send for Match (1)')
  await waitFor(() => expect(route()).toBe('SupplySubmitRFQScreen'))
  const groups = linesFor('request', NavigationService.getCurrentRoute()?.params)
  expect(groups).toMatchObject([{ sectionId: good?.store.id, data: [{ id: good?.id, qty: 1 }] }])
  const form = new SupplyRfqFormStore(groups)
  form.plan.setDeliverTo('Onshore_Address')
  form.plan.setAddress('18 Jalan Samulun')
  await form.onSubmit()
  expect(CompanyCart.groups.flatMap(({ carts }) => carts)).toMatchObject([{ productId: COURSE }])
})

test('a guest asks the shop for what was ticked, as the server knows it, and keeps the pieces of before', async () => {
  const [good] = goods
  await signInAs('buyer')
  await add(good?.id)
  await UserStore.logout()
  await add(good?.id)
  await renderScreens({
    ...screens,
    SupplierMyCartScreen,
    SupplySubmitRFQScreen: undefined,
  })
  await open('SupplierMyCartScreen')
  await press('Send for Match (1)')
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('SupplySubmitRFQScreen'))
  const groups = linesFor('request', NavigationService.getCurrentRoute()?.params)
  expect(groups).toMatchObject([
    { sectionId: good?.store.id, data: [{ id: good?.id, qty: 1, priceId: good?.prices[0]?.id }] },
  ])
  await CompanyCart.takeOut(groups.flatMap(({ data }) => data))
  expect(CompanyCart.count).toBe(1)
})

test('a guest who asks the shop for a course reads that it has none', async () => {
  await UserStore.logout()
  await add(COURSE)
  await renderScreens({ ...screens, SupplierMyCartScreen })
  await open('SupplierMyCartScreen')
  await press('Send for Match (1)')
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByText(/The shop does not sell/)
})

test('a quantity that was left half typed does not hold up the next checkout', async () => {
  await signInAs('buyer')
  await add(COURSE)
  await renderScreens(screens)
  await open('ShoppingCartScreen')
  await fireEvent.changeText(await screen.findByLabelText('Quantity'), '')
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('Home'))
  await open('ShoppingCartScreen')
  await press('Checkout (1)')
  await waitFor(() => expect(route()).toBe('PaymentDelivery'))
})

test('what the user may not order stays in the cart, and the platform counts its own', async () => {
  await signInAs('buyer')
  const line = (id: string, more = {}) => ({
    id,
    productId: id,
    name: id,
    qty: 2,
    isProduct: 0,
    companyId: '3',
    priceForShow: '5',
    subTotal: '10',
    ...more,
  })
  const data = [
    { id: '3', storeName: 'Tide Store', carts: [line('rope')] },
    { id: '4', name: 'Fairlead', noPermission: true, carts: [line('paint')] },
    { id: '5', name: 'Marketplace', isByHrb: 1, storeId: '9', carts: [line('lamp', { isByHrb: 1 })] },
  ]
  jest.spyOn(cartApi, 'getShoppingCartList').mockResolvedValue({ errorCode: ErrorCode.SUCCESS, data })
  await renderScreens(screens)
  await open('ShoppingCartScreen')
  await screen.findByText('Tide Store')
  expect(CompanyCart.count).toBe(4)
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Fairlead' }))
  await press('Checkout (2)')
  await waitFor(() => expect(route()).toBe('PaymentDelivery'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ productIds: ['rope', 'lamp'] })
  jest.restoreAllMocks()
})

test('an order of goods says where they are brought, and to whom', async () => {
  await signInAs('buyer')
  const [good] = goods
  await add(good?.id)
  const delivery = new CartDelivery({ productIds: [good?.id ?? ''], hasGoods: true })
  createFields(delivery.form, delivery.fields)
  const filled = {
    vesselName: 'Calm Meridian',
    vesselId: '7',
    imo: '9301234',
    mmsi: '563001000',
    optPortName: 'Singapore',
    portId: '193815923449200000',
    deliveryType: 'ONSHORE',
    eta: '2036-01-04T08:00:00Z',
    etd: '2036-01-04T08:00:00Z',
    contactNo: '81234567',
    countryCode: '+65',
    countryCode2D: 'SG',
    consigneeCountryName: 'Singapore',
    consigneeCountryCode: 'SG',
    consigneeCity: 'Singapore',
    consigneePostCode: '629126',
    consigneeAddress: '18 Jalan Samulun',
    paymentMethod: 'cash',
    paymentMethodLabel: 'Cash',
  }
  for (const [name, value] of Object.entries(filled)) delivery.form.set(name, value)
  // The ship has to stay for a while.
  expect(await delivery.send()).toBeUndefined()
  delivery.form.set('etd', '2036-01-04T19:00:00Z')
  expect(await delivery.send()).toHaveLength(1)
  expect(dealsOf('shipsupply.companyorder')[0]?.details).toMatchObject({
    vesselName: 'Calm Meridian',
    portName: 'Singapore',
    consigneePhoneNumber: '81234567',
    consigneeAddress: '18 Jalan Samulun',
    eta: Date.UTC(2036, 0, 4, 8),
    etd: Date.UTC(2036, 0, 4, 19),
  })
})

test('where an order is brought, and how it is paid, outlives the application', async () => {
  const screens = {
    Home: undefined,
    PaymentDelivery: PaymentDeliveryScreen,
    PaymentMethodView: undefined,
    ShoppingCartSuccess: undefined,
  }
  const show = () => open('PaymentDelivery', { productIds: [COURSE], hasGoods: false })
  await signInAs('buyer')
  await add(COURSE)
  await renderScreens(screens)
  await show()
  await press(/Payment/)
  const { params } = NavigationService.getCurrentRoute() ?? {}
  await act(async () => {
    ;(params as { naviCbfun(chosen: object): void }).naviCbfun({ code: 'cash', label: 'Cash' })
    NavigationService.goBack()
  })
  await type('Remarks', 'Two places')
  await restart(screens)
  await show()
  await press('Submit Order')
  await waitFor(() => expect(route()).toBe('ShoppingCartSuccess'))
  expect(dealsOf('shipsupply.companyorder')[0]?.details).toMatchObject({
    paymentMethod: 'CASH',
    remark: 'Two places',
  })
})

test('an order of which the server says nothing more is placed all the same', async () => {
  await signInAs('buyer')
  jest.spyOn(CompanyProductApi, 'newPayment').mockResolvedValueOnce({ errorCode: ErrorCode.SUCCESS })
  const delivery = new CartDelivery({ productIds: [COURSE], hasGoods: false })
  for (const field of ['paymentMethod', 'paymentMethodLabel']) delivery.form.set(field, 'CASH')
  expect(await delivery.send()).toEqual([])
})
