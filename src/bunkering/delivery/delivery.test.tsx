import type { Terms } from '@services/bunkering/terms'
import { type Deal, deals } from '@services/market/deals'
import { isSide, userNamed } from '@services/market/parties'
import { quotationIdOf } from '@services/market/quotationIds'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { paths } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { BunkerApi } from '../BunkerApi'
import { paths as bunkeringPaths } from '../endpoints'
import '../routes'
import BunkeringOrderDeliveryRecordScreen from './BunkeringOrderDeliveryRecordScreen'
import BunkeringUpdateDeliveryOrderScreen from './BunkeringUpdateDeliveryOrderScreen'

jest.mock('expo-document-picker')

const quantity = (grade: string) => `${grade}, Actual Quantity`

beforeAll(startSignOn)
beforeEach(async () => {
  clearTrouble()
  resetRecords()
  await renderScreens({
    Home: undefined,
    BunkeringUpdateDeliveryOrderScreen,
    BunkeringOrderDeliveryRecordScreen,
    SendingEnquirySuccessScreen,
    BunkerOrderReviewScreen: undefined,
  })
})

/** Of the sample buyer and the sample supplier. */
const orderIn = (status: string) =>
  deals.find(
    (deal) =>
      deal.kind === 'bunkering.offer' &&
      deal.status === status &&
      isSide(deal, 'buyer', userNamed('buyer')) &&
      isSide(deal, 'seller', userNamed('supplier')),
  ) as Deal

async function attach(button: string, name: string) {
  const file = new File(Paths.cache, name)
  file.write(`the text of ${name}`)
  const asset = { uri: file.uri, name, mimeType: 'application/pdf', size: 20, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  await press(button)
  await press('Files')
  await screen.findByText(name)
}

test('a supplier records what came, with its papers, and corrects it; the buyer confirms it', async () => {
  const order = orderIn('A')
  const item = { quotationId: quotationIdOf(order) }
  await signInAs('supplier')
  await open('BunkeringUpdateDeliveryOrderScreen', { item, pageType: '0' })
  expect(await screen.findByText('Ship Owner Information')).toBeTruthy()
  await type(quantity('VLSFO'), '643.25')
  await press('Confirm Delivery')
  expect(await screen.findAllByText('Actual Quantity is required')).toBeTruthy()
  await type(quantity('LSMGO'), '41')
  await type('Extra Cost (USD)', '420')
  await press(/Invoice Date/)
  await press('OK')
  await attach('Upload Bunker Delivery Note', 'note.pdf')
  makeTrouble(paths.uploadImage, { delay: 300 })
  await attach('Upload Invoice', 'invoice.pdf')
  await press('Confirm Delivery')
  expect(await screen.findAllByText('Please wait until the document has been uploaded')).toBeTruthy()
  await waitFor(() =>
    expect(screen.queryByText('Please wait until the document has been uploaded')).toBeNull(),
  )

  makeTrouble(bunkeringPaths.updateOfferDetail, { status: 500, times: 1 })
  await press('Confirm Delivery')
  await screen.findByText(/may have arrived/)
  expect([route(), order.status]).toEqual(['BunkeringUpdateDeliveryOrderScreen', 'A'])
  await press('Confirm Delivery')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))

  await open('BunkeringUpdateDeliveryOrderScreen', { item, pageType: 1 })
  await press('Edit')
  expect((await screen.findByLabelText(quantity('VLSFO'))).props.value).toBe('643.25')
  await type(quantity('VLSFO'), '640')
  await press('Confirm Delivery')
  await waitFor(() => expect(screen.queryByLabelText(quantity('VLSFO'))).toBeNull())

  await signInAs('buyer')
  await open('BunkeringOrderDeliveryRecordScreen', { item, pageType: 0 })
  // 640 x 548 + 41 x 702 + 420
  expect(await screen.findByText('USD 379,922.00')).toBeTruthy()
  expect(screen.getByText('invoice.pdf')).toBeTruthy()
  const confirm = await screen.findByRole('button', { name: 'Confirm' })
  await fireEvent.press(confirm)
  await press('Write a Review')
  await waitFor(() => expect([route(), order.status]).toEqual(['BunkerOrderReviewScreen', 'Z']))
})

test.each([
  ['buyer', 'BunkeringOrderDeliveryRecordScreen', 0, 'Confirm'],
  ['supplier', 'BunkeringUpdateDeliveryOrderScreen', 1, 'Edit'],
] as const)('what has arrived under the other code for it still has its step for the %s', async (...row) => {
  const [account, page, pageType, button] = row
  const read = BunkerApi.getOfferDetail
  const spy = jest.spyOn(BunkerApi, 'getOfferDetail').mockImplementation(async (id) => {
    const { data, ...answer } = await read(id)
    return { ...answer, data: data && { ...data, status: 'I_P' } }
  })
  await signInAs(account)
  await open(page, { item: { quotationId: quotationIdOf(orderIn('V')) }, pageType })
  expect(await screen.findByRole('button', { name: button })).toBeTruthy()
  spy.mockRestore()
})

test('the date of the delivery note is asked for where the row says that the buyer pays by credit', async () => {
  const item = { quotationId: quotationIdOf(orderIn('A')), paymentType: 'CREDIT' }
  await signInAs('supplier')
  await open('BunkeringUpdateDeliveryOrderScreen', { item, pageType: 0 })
  expect(await screen.findByRole('button', { name: /BDN Date/ })).toBeTruthy()
})

test('what a colleague has recorded meanwhile is shown, and not written over', async () => {
  const order = orderIn('V')
  await signInAs('supplier')
  await open('BunkeringUpdateDeliveryOrderScreen', {
    item: { quotationId: quotationIdOf(order) },
    pageType: 0,
  })
  await type(quantity('VLSFO'), '640')
  const { productList = [], ...details } = order.details as Terms
  const corrected = productList.map((line) => ({ ...line, actualQty: 39 }))
  apply(order, 'deliver', { ...details, productList: corrected })
  await press('Confirm Delivery')
  await screen.findByText(/changed meanwhile/)
  const shown = ['VLSFO', 'LSMGO'].map((grade) => screen.getByLabelText(quantity(grade)).props.value)
  expect(shown).toEqual(['640', '39'])
})

test('a record that the end of the application has cut short goes on as it was', async () => {
  const screens = {
    Home: undefined,
    BunkeringUpdateDeliveryOrderScreen,
    BunkeringOrderDeliveryRecordScreen,
    SendingEnquirySuccessScreen,
    BunkerOrderReviewScreen: undefined,
  }
  const params = { item: { quotationId: quotationIdOf(orderIn('A')) }, pageType: 0 }
  await signInAs('supplier')
  await open('BunkeringUpdateDeliveryOrderScreen', params)
  await type(quantity('VLSFO'), '640.125')
  await type('Extra Cost (USD)', '410.25')
  await attach('Upload Bunker Delivery Note', 'note.pdf')
  await restart(screens)
  await open('BunkeringUpdateDeliveryOrderScreen', { ...params, pageType: 1 })
  await screen.findByText('note.pdf')
  const shown = [quantity('VLSFO'), 'Extra Cost (USD)'].map(
    (label) => screen.getByLabelText(label).props.value,
  )
  expect(shown).toEqual(['640.125', '410.25'])
})
