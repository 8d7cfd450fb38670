import '../../../tests/measuredLists'
import { dealsOf, findDeal } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { companyNamed, userNamed } from '@services/market/parties'
import { received } from '@services/market/reviews'
import { direct } from '@services/market/steps'
import { Method, pay } from '@services/money/paying'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import type { CompanyOrderDetails } from '@services/shipsupply/companyorders/steps'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { cartApi } from '@/core/api/cart'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { forgetSend, thingInFront } from '@/core/user/sends'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, type } from '../../../tests/steps'
import { CompanyOrderApi } from '../api/CompanyOrderApi'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { paths } from '../endpoints'
import '../routes'
import DeliveryFormScreen from './DeliveryFormScreen'
import { HandOverForm } from './HandOverForm'
import { OrderOffer } from './OrderOffer'

beforeAll(startSignOn)
beforeEach(resetRecords)

const statusOf = (id: string) => findDeal(id)?.status
const handOverOf = (id: string) => findDeal<CompanyOrderDetails>(id)?.details.handOver

test('an order goes its whole way, with freight from the platform', async () => {
  await signInAs('buyer')
  const product = goods.find(({ store, prices }) => store.company.name.startsWith('Tide') && prices[0]?.price)
  const productId = product?.id ?? ''
  await cartApi.addToCart({ productId, qty: 3, userId: currentUser.userInformation.userId })
  const placed = await CompanyProductApi.newPayment({ productIds: [productId], paymentMethod: 'DIRECT' })
  const id = placed.data?.[0]?.id ?? ''
  expect(id).toHaveLength(12)

  await signInAs('supplier')
  const offer = new OrderOffer()
  await offer.order.load(id, false)
  const [line] = offer.lines
  if (line) offer.setLine(line, { price: '12.35' })
  const [first] = offer.packages.entries
  if (!first) throw new Error('There is no package')
  offer.packages.set(first, { packageMethod: 'Cartons', weight: '13', length: '50', width: '40' })
  offer.setAddress({ address: '5 Quay Street', city: 'Singapore', postCode: '049315' })
  await offer.askFreight()
  expect(offer.check.faultAt('package 0')).toBeTruthy()
  offer.packages.set(first, { height: '25' })
  await offer.askFreight()
  const { freight = 0 } = offer
  expect(freight).toBeGreaterThan(0)
  // The application may end while its user counts the packages.
  const again = new OrderOffer()
  await again.order.load(id, false)
  again.takeBack(offer.written)
  expect([again.written, again.productTotal]).toEqual([offer.written, offer.productTotal])
  // With another package the freight is another one.
  offer.packages.add()
  expect(offer.freight).toBeUndefined()
  offer.packages.remove(offer.packages.entries[1] ?? first)
  offer.addCost()
  offer.costs[0] && offer.setCost(offer.costs[0], { costType: 'Certificates', amount: '20.1' })
  expect(await offer.submit()).toBe(false)
  offer.agree()
  expect(await offer.submit()).toBe(true)

  await signInAs('buyer')
  const { data } = await CompanyOrderApi.getTransactionOrderDetail(id, true)
  expect(data).toMatchObject({ status: 'PD', productTotal: 37.05, freight, isHrbDelivery: 1 })
  expect(data?.amount).toBeCloseTo(37.05 + freight + 20.1)
  expect(isDone(await CompanyOrderApi.doConfirmOrder(id))).toBe(true)
})

test.each([
  ['noon', 12, 5],
  ['midnight', 0, 0],
])('a pickup at %s is at that hour of the chosen day', async (_, hour, minute) => {
  await signInAs('supplier')
  const order = dealsOf<CompanyOrderDetails>('shipsupply.companyorder').find(
    ({ status, seller }) => status === 'PAING' && seller?.companyId === companyNamed('Tide'),
  )
  if (!order) throw new Error('There is no paid order')
  order.details.logisticsId = '1740000000000000001'
  const form = new HandOverForm()
  await form.order.load(order.id, false)
  form.setDay(new Date(2031, 0, 31, 10, 30))
  form.setReady(new Date(2026, 5, 1, hour, minute))
  form.setClose(new Date(2026, 5, 1, hour, minute))
  expect(await form.submit()).toBe(false)
  form.setClose(new Date(2026, 5, 1, hour + 2, minute))
  expect(await form.submit()).toBe(true)
  expect(handOverOf(order.id)?.readyByTime).toBe(new Date(2031, 0, 31, hour, minute).getTime())
  expect(statusOf(order.id)).toBe('PAD')
})

/** A form for the supplier's first order with this status, filled. */
async function filled<Form extends OrderOffer | HandOverForm>(form: Form, status: string) {
  await signInAs('supplier')
  const order = dealsOf<CompanyOrderDetails>('shipsupply.companyorder').find(
    (deal) => deal.status === status && deal.seller?.companyId === companyNamed('Tide'),
  )
  if (!order) throw new Error('There is no such order')
  await form.order.load(order.id, false)
  return order
}

test.each([
  [
    'prices',
    'price',
    paths.editTransactionInfo,
    async () => {
      const offer = new OrderOffer()
      const order = await filled(offer, 'NW')
      offer.setByPlatform(false)
      for (const line of offer.lines) offer.setLine(line, { price: '7.77' })
      offer.agree()
      return { form: offer, order }
    },
  ],
  [
    'a waybill',
    'deliver',
    paths.submitDeliveryInfo,
    async () => {
      const form = new HandOverForm()
      const order = await filled(form, 'PAING')
      form.setDay(new Date(2036, 0, 31))
      form.setWayBillNumber('TA-1')
      return { form, order }
    },
  ],
])('%s: what got lost has not arrived because a colleague has sent others', async (_, step, path, fill) => {
  memory.isThere = false
  const { form, order } = await fill()
  makeTrouble(path, { cut: true, times: 1 })
  expect(await form.submit()).toBe(false)
  expect(direct(order, step, exampleFor(order, step))).toBeUndefined()
  const again = form.submit()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  alerts.closeAll()
  expect(await again).toBe(false)
  await forgetSend(thingInFront())
})

test('prices that the end of the application has cut short go out for as many as the order says by now', async () => {
  const screens = { Home: undefined, DeliveryForm: DeliveryFormScreen }
  const order = await filled(new OrderOffer(), 'NW')
  const show = () => open('DeliveryForm', { id: order.id })
  await renderScreens(screens)
  await show()
  for (const box of await screen.findAllByLabelText(/^Unit Price/)) await fireEvent.changeText(box, '12.35')
  await fireEvent.press(screen.getByRole('radio', { name: 'Arrange delivery by myself' }))
  await press('Add Cost')
  await type('Cost Name 1', 'Certificates')
  await type('Amount 1', '20.1')
  for (const line of order.details.lines) line.qty += 30
  await restart(screens)
  await show()
  await waitFor(() => expect(Toast.current?.message).toMatch(/has changed meanwhile/))
  await fireEvent.press(screen.getByRole('checkbox', { name: /^I have read/ }))
  const wanted = order.details.lines.map(({ qty }) => ({ qty, price: 12.35 }))
  await press('Submit')
  await waitFor(() => expect(order.status).toBe('PD'))
  expect(order.details).toMatchObject({
    lines: wanted,
    additionals: [{ costType: 'Certificates', amount: 20.1 }],
  })
})

test('who pays from an account here pays once', () => {
  const [buyer, id] = [userNamed('buyer'), '741000000003']
  pay(buyer, id, Method.cash)
  expect(statusOf(id)).toBe('PAING')
  expect(() => pay(buyer, id, Method.cash)).toThrow()
})

test('what is finished is reviewed once, by its buyer', async () => {
  await signInAs('buyer')
  const id = '741000000005'
  const { data } = await CompanyOrderApi.getTransactionOrderDetail(id, true)
  if (!data) throw new Error('There is no such order')
  await CompanyOrderApi.rejectTransaction(data, 'FIN')
  const review = {
    orderId: id,
    orderNo: '',
    category: 'SS',
    review: 'Well packed',
    anonymous: true,
    pictures: [],
    priceRating: 4,
    qualityRating: 5,
    serviceRating: 5,
  }
  expect(isDone(await REVIZERodirad.addOrderReview(review))).toBe(true)
  expect(received(findDeal(id)?.seller?.companyId, 'SS')).toHaveLength(1)
  expect(isDone(await REVIZERodirad.addOrderReview(review))).toBe(false)
})
