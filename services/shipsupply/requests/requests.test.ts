import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { paths } from '@/shipsupply/endpoints'
import type { SupplyEnquiry } from '@/shipsupply/requests/records'
import { callerFor, hire, signedIn } from '../../../tests/marketCalls'
import { conversations } from '../../chat/conversations'
import { companyNamed, userNamed } from '../../market/parties'
import { DAY, HOUR, writeTime } from '../../market/times'
import { resetRecords } from '../../records/lists'
import { goods } from '../catalogue/goods'

type Caller = ReturnType<typeof callerFor>

beforeEach(resetRecords)

const sold = (company: string, count: number) =>
  goods
    .filter(({ store, prices }) => store.company.id === companyNamed(company) && prices[0]?.specs.length)
    .slice(0, count)
    .map(({ id, name, prices: [price], store }, index) => ({
      no: index + 1,
      id,
      productId: id,
      name,
      priceId: price?.id,
      qty: 3,
      quantity: 3,
      companyId: store.company.id,
      storeId: store.id,
      mallStoreId: store.id,
    }))

const form = (more: object) => ({
  productList: [],
  documents: [],
  channel: 'MALL',
  deliverTo: 'Onboard_Ship',
  remarks: 'By launch',
  deliveryPort: 'Singapore',
  deliveryPortId: '193815923449200000',
  currency: 'USD',
  deliveryType: 'Onboard_Ship',
  boardShip: {
    vesselName: 'Lantern Grace',
    shipLocation: 'Anchorage',
    eta: Date.now() + DAY,
    etd: Date.now() + 2 * DAY,
    contactPerson: 'Mara',
    contactEmail: 'mara@ship.example',
    contactNo: '81234567',
    contactNoCountry: '65',
  },
  ...more,
})

const quote = (seller: Caller, rfqId: string, unitPrice: number, holds = DAY) =>
  seller.post(`${addressOf(shared.createQuotation)}?role=SS&rfqId=${rfqId}`, {
    productList: [{ unitPrice, qtnRemarks: 'Same maker' }],
    subtotal: unitPrice * 3,
    totalQuotationAmount: unitPrice * 3,
    remarks: 'Holds for one truck',
    ovDateWithTz: writeTime(Date.now() + holds),
  })

const read = async (caller: Caller, enquiryId: string): Promise<SupplyEnquiry> =>
  (await caller.post(addressOf(paths.matchEnquiryDetail), { enquiryId })).data

const send = async (buyer: Caller, more: object) =>
  (await buyer.post(addressOf(paths.loginStartOrder), form(more))).data.map(({ id }: { id: string }) => id)

const accept = (caller: Caller, enquiryId: string, more: object = {}) =>
  caller.post(addressOf(paths.acceptQuotation), { enquiryId, deviceId: 'some-phone', ...more })

test('each store reads what is asked of it, and the buyer accepts the prices that he has read', async () => {
  const [buyer, supplier, fairlead] = [signedIn('buyer'), signedIn('supplier'), hire('Fairlead')]
  const productList = [...sold('Tide', 1), ...sold('Fairlead', 1)]
  const own = await supplier.post(addressOf(paths.loginStartOrder), form({ productList }))
  expect(own.errorMessage).toMatch(/your own/)
  const [id] = await send(buyer, { productList })
  const shown = JSON.stringify(await supplier.get(`${addressOf(shared.RFQ)}?rfqId=${id}`))
  for (const said of ['Pork', 'Lantern Grace', 'At the anchorage', 'mara@ship.example', 'By launch'])
    expect(shown).toContain(said)
  expect((await fairlead.get(`${addressOf(shared.RFQ)}?rfqId=${id}`)).errorCode).not.toBe(0)

  const paper = { ossQuotationUrl: expect.any(String), productList: [{ storePrice: expect.any(Number) }] }
  expect(await read(buyer, id)).not.toMatchObject({ ossQuotationUrl: paper.ossQuotationUrl })
  expect(await read(buyer, id)).not.toMatchObject({ productList: paper.productList })
  await quote(supplier, id, 20)
  expect(await read(buyer, id)).toMatchObject(paper)
  expect(await read(buyer, id)).toMatchObject({
    status: 'Received_Quotation',
    grandTotalAmount: 60,
    sellerRemark: 'Holds for one truck',
    productList: [{ price: 20, sellerRemark: 'Same maker' }],
  })
  const messages = [...conversations.values()].flatMap((chat) => chat.messages)
  expect(messages.some(({ ext }) => JSON.stringify(ext).includes(id))).toBe(true)
  await quote(supplier, id, 25)
  expect((await accept(buyer, id)).errorMessage).toMatch(/changed this offer/)
  await read(buyer, id)
  const { data: orderId } = await accept(buyer, id)
  expect(await read(buyer, id)).toMatchObject({ status: 'Quotation_Accepted', grandTotalAmount: 75 })
  // A second press changes nothing.
  expect((await accept(buyer, id)).data).toBe(orderId)
})

test('a guest’s list goes to all suppliers, and the first offer is accepted once the guest has an account', async () => {
  const [guest, supplier, fairlead] = [callerFor(), signedIn('supplier'), hire('Fairlead')]
  const guestInfo = {
    deviceId: 'some-phone',
    guestEmail: userNamed('both').email.toUpperCase(),
    guestName: 'Mara',
    guestContactNoCountry: '65',
    guestContactCountryCode2d: 'SG',
    guestContactCountryCode3d: 'SGP',
    guestCountryId: '192953746743673984',
  }
  const list = { name: 'Stores.xlsx', ossUrl: 'https://files/1', type: 'XLSX' }
  const asked = form({ guestInfo, documents: [list], channel: 'MATCH' })
  await guest.post(addressOf(paths.guestStartOrder), asked)
  const listed = { status: 'RFQ', keyword: '', page: { pageNo: 1, pageSize: 10 }, deviceId: 'some-phone' }
  const [{ id }] = (await guest.post(addressOf(paths.matchEnquiryList), listed)).data.content
  for (const seller of [supplier, fairlead])
    expect(JSON.stringify(await seller.get(`${addressOf(shared.RFQ)}?rfqId=${id}`))).toContain('Stores.xlsx')

  await quote(supplier, id, 30)
  // Nobody who was asked reads what another offers, or comes too late.
  expect(await read(fairlead, id)).toBeFalsy()
  expect((await quote(fairlead, id, 20)).errorCode).not.toBe(0)
  expect(await read(guest, id)).toMatchObject({ grandTotalAmount: 90 })

  // Somebody else signs in on the phone first.
  const stranger = signedIn('buyer')
  await stranger.post(addressOf(shared.generalizeOrder), { deviceId: 'some-phone' })
  expect((await accept(stranger, id)).errorCode).not.toBe(0)
  expect((await stranger.post(addressOf(paths.withdrawEnquiry), { enquiryId: id })).errorCode).not.toBe(0)
  const owner = signedIn('both')
  await owner.post(addressOf(shared.generalizeOrder), { deviceId: 'some-phone' })
  expect((await accept(owner, id)).errorCode).toBe(0)
  expect(await read(owner, id)).toMatchObject({ status: 'Quotation_Accepted', grandTotalAmount: 90 })
  // It is an order now, and no match that would still have to be confirmed.
  const matches = await owner.post(addressOf(paths.matchEnquiryList), { ...listed, status: 'ALL' })
  expect(JSON.stringify(matches)).not.toContain(id)
})

test('whoever has withdrawn a request gets no more offers', async () => {
  const [buyer, supplier] = [signedIn('buyer'), signedIn('supplier')]
  const [id] = await send(buyer, { productList: sold('Tide', 1) })
  expect(
    (await signedIn('both').post(addressOf(paths.withdrawEnquiry), { enquiryId: id })).errorCode,
  ).not.toBe(0)
  await buyer.post(addressOf(paths.withdrawEnquiry), { enquiryId: id })
  expect((await quote(supplier, id, 20)).errorMessage).toMatch(/cancelled/)
  expect((await read(buyer, id)).status).toBe('Cancelled')
})

test('an offer that has run out is not accepted', async () => {
  const [buyer, supplier] = [signedIn('buyer'), signedIn('supplier')]
  const [id] = await send(buyer, { productList: sold('Tide', 1) })
  await quote(supplier, id, 20, HOUR)
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR)
  expect((await accept(buyer, id)).errorCode).not.toBe(0)
  clock.mockRestore()
})
