import type { Result } from '@/core/request/ErrorCode'
import * as calls from '@/core/request/serverApi'
import { CharteringFleetApi } from '@/vessels'
import { getDailyHire } from '../common/terms'
import { turnOf } from '../deal/turns'
import type { CargoEnquiry } from '../records'
import { CargoApi } from './CargoApi'
import { OfferApi } from './OfferApi'
import { readOfferRecord, united, type WrittenOffer } from './readRecords'

const answer = (data: object): Promise<Result<never>> =>
  Promise.resolve({ errorCode: 0, data: data as never })

afterEach(() => jest.restoreAllMocks())

test('rows of lists are known by their own id, and owners of vessels in both spellings', async () => {
  const rows = { id: '7', enquiryId: '5', offerStatus: 'ACCEPTED' }
  jest
    .spyOn(calls, 'serverApi')
    .mockImplementation(() => answer({ offerList: [rows], content: [{ id: '5' }] }))
  const page = { pageNo: 1, pageSize: 10 }
  const orders = await OfferApi.getMyOrderList({ tag: 'OPEN', page })
  expect(orders.data?.offerList?.[0]).toMatchObject({ offerId: '7', enquiryId: '5', offerStatus: 'ACCEPTED' })
  const { data } = await CargoApi.getEnquiryList({ page })
  expect(data?.content[0]).toMatchObject({ enquiryId: '5' })

  const vessel = { vesselId: '9', shipownerId: '3', shipownerName: 'Amber Quay' }
  jest.spyOn(calls, 'serverApi').mockImplementation(() => answer({ vesselList: [vessel] }))
  const matches = await CargoApi.matchByEnquiryId('5')
  expect(matches.data?.vesselList?.[0]).toMatchObject({ shipOwnerId: '3', shipOwnerName: 'Amber Quay' })
})

/** What the operations answer that read a deal, by the ends of their paths. */
const server = (answers: Record<string, unknown>) =>
  jest.spyOn(calls, 'serverApi').mockImplementation(async ({ path }) => {
    const name = Object.keys(answers).find((end) => path?.includes(end))
    return { errorCode: 0, data: name ? answers[name] : {} } as Result<never>
  })

const mine = (cargo: object) => ({ enquiryList: [{ id: '5', ...cargo }] })
const offers = (...rows: object[]) => ({ offerList: rows })

// Only lists say how a deal stands. Without its row, what was sent for it tells.
test.each([
  ['by its row', true, { 'orders/mine': offers({ id: '7', offerStatus: 'ACCEPTED' }) }, 'ACCEPTED'],
  [
    'by a new offer’s other code',
    true,
    { 'orders/mine': offers({ id: '7', offerStatus: 'NEW_OFFER_UNKNOWN' }) },
    'NEW_OFFER',
  ],
  ['by the recap', true, { 'deals/offer': { recapTime: 1 } }, 'ON_SUB'],
  ['by the lift', false, { 'deals/offer': { recapTime: 1, liftSubTime: 2 } }, 'FIXED'],
  ['by the enquiry', true, { 'offer-status': 'ACCEPTED' }, 'ACCEPTED'],
  [
    'among the offers',
    false,
    { '5/offers': offers({ id: '7' }), 'cargoes/mine': mine({ cargoStatus: 'OPEN' }) },
    'NEW_OFFER',
  ],
  [
    'once it was withdrawn',
    false,
    { '5/offers': offers(), 'cargoes/mine': mine({ cargoStatus: 'OPEN' }) },
    'CANCELED',
  ],
  [
    'as it says itself',
    false,
    { '5/offers': offers({ id: '7', offerStatus: 'INVITE' }), 'cargoes/mine': mine({ cargoStatus: 'OPEN' }) },
    'INVITE',
  ],
  ['once its owner has none for it', true, { 'offer-status': 'UNKNOWN' }, 'CANCELED'],
  ['by the other code there', true, { 'offer-status': 'NEW_OFFER_UNKNOWN' }, 'NEW_OFFER'],
  ['nowhere, where nobody says it', false, {}, undefined],
  ['after another one', false, { 'cargoes/mine': mine({ cargoStatus: 'ON_SUB', offerId: '8' }) }, 'INVALID'],
])('a deal stands %s', async (_, isOrder, answers, status) => {
  server(answers)
  const { data } = await OfferApi.getDeal({ offerId: '7', enquiryId: '5', isOrder })
  expect(data).toMatchObject({ offerId: '7', enquiryId: '5', charteringType: 'TC' })
  expect(data?.offerStatus).toBe(status)
})

test('of an offer, a charterer reads the own terms: no other owner’s, and not what was asked for', async () => {
  const accepted = { offerId: '8', tcDailyHire: 12000, tcDailyHireUnit: 'USD_DAY', vesselName: 'Other' }
  server({
    '5/offers': offers({ id: '7' }),
    'cargoes/mine/5': { loadRate: '9000', cargoName: 'Wheat' },
    'offers/7': {
      dayilyHire: 15000,
      dayilyHireUnit: 'USD_DAY',
      loadRateType: 'loadLayTime',
      loadLayTime: '36',
    },
    'cargoes/mine': mine({ cargoStatus: 'OPEN', ...accepted }),
  })
  const { data = {} as never } = await OfferApi.getDeal({ offerId: '7', enquiryId: '5', isOrder: false })
  expect(getDailyHire(data)).toBe('15,000.00 USD/Day')
  expect(data).toMatchObject({ cargoName: 'Wheat', dailyHire: '15000' })
  expect([data.loadRate, data.vesselName]).toEqual([undefined, undefined])
})

test('an owner finds the charterer in chats also where the offers that were made do not name him', async () => {
  server({ 'quotations/5': {}, quotations: { content: [{ offerId: '7', offerStatus: 'ON_SUB' }], all: 1 } })
  const row = { offerStatus: 'ACCEPTED', enquiryUserId: '11' } as const
  const { data } = await OfferApi.getQuotation({ offerId: '7', enquiryId: '5', row })
  expect(data).toMatchObject({ offerStatus: 'ON_SUB', enquiryUserId: '11' })

  server({ 'match/vessel': [{ id: '5', offerUserId: '77' }] })
  expect((await CargoApi.matchByVesselId('9')).data).toMatchObject([{ enquiryUserId: '77' }])
})

test('an owner reads who asks, and whom to talk to, beside the offer, which names the own side', async () => {
  const asked = { anonymous: 1, ownUserId: 'desk', bizId: '5', businessType: 'Comm', capacity: '900' }
  const own = {
    anonymous: 0,
    ownUserId: 'own team',
    bizId: '7',
    businessType: 'No-Comm',
    loadRateType: 'RATE',
  }
  server({
    'orders/mine': offers({ id: '7', offerStatus: 'NEW_OFFER', enquiryUserId: '11', ...asked }),
    'cargoes/mine/5': { ...asked, email: 'a@b.example' },
    'deals/offer': own,
    'offers/7': own,
  })
  const { data } = await OfferApi.getDeal({ offerId: '7', enquiryId: '5', isOrder: true })
  expect(data).toMatchObject({ ...asked, enquiryUserId: '11', loadRateType: 'loadRate' })
})

test('a fixed deal keeps what both sides knew before, and its owner sends the final information once', async () => {
  server({
    'orders/mine': offers({ id: '7', offerStatus: 'FIXED' }),
    'cargoes/mine/5': { vesselType: 'TANKER', email: 'a@b.example' },
    'deals/enquiry': { vesselCapacity: '900', vesselCapacityUnit: 'CBM' },
    'quotations/5': {
      cargo: { duration: '3', capacity: '900' },
      offer: { duration: 12, capacity: '57300', finalAmountInfo: { amount: '5', attachmentList: [] } },
    },
  })
  const ids = { offerId: '7', enquiryId: '5' }
  const { data } = await OfferApi.getDeal({ ...ids, isOrder: true })
  expect(data).toMatchObject({
    vesselType: 'TANKER',
    email: 'a@b.example',
    capacity: '900',
    capacityUnit: 'CBM',
  })
  expect(data && turnOf(data, true).step).toBeUndefined()
  // What is asked for, and the vessel that is offered.
  const asked = { duration: '3', capacity: '900' }
  const vessel = { vesselYears: 12, vesselCapacity: '57300' }
  expect((await OfferApi.getQuotation(ids)).data).toMatchObject({ ...asked, ...vessel })
})

test('an offer without an end, for which some servers write 0, has none', () => {
  const offer = { id: '7', offerStatus: 'NEW_OFFER', expiredTime: 0 } as WrittenOffer
  // A bare 0 in its place would be the end of the page.
  expect(turnOf(readOfferRecord(offer), false).until).toBeUndefined()
})

test('an offer that was withdrawn is none that holds, whatever status it has kept', async () => {
  server({
    quotations: { content: [{ offerId: '7', enquiryId: '5', offerStatus: 'NEW_OFFER', deleted: 1 }] },
  })
  expect((await OfferApi.findQuotationFor('5')).data).toBeUndefined()
})

test('a deal is found also where the server answers only ten at once', async () => {
  const rows = Array.from({ length: 12 }, (_, index) => ({ id: String(index) }))
  jest.spyOn(calls, 'serverApi').mockImplementation((_, query) => {
    const { pageNo = 1 } = (query as { page?: { pageNo: number } }).page ?? {}
    const page = rows.slice(pageNo * 10 - 10, pageNo * 10)
    return answer({ all: 12, enquiryList: page, content: page })
  })
  expect((await OfferApi.findQuotation('11')).data).toMatchObject({ offerId: '11' })
  expect((await CargoApi.findMyCargo('11')).data).toMatchObject({ enquiryId: '11' })
  expect((await CargoApi.findMyCargo('12')).data).toBeUndefined()
})

test('a deal is asked for by its number, and the whole list is read only where that finds nothing', async () => {
  const rows = [{ id: '12' }, { id: '11', enquiryNo: 'CH11' }]
  const asked = jest.spyOn(calls, 'serverApi').mockImplementation((_, query) => {
    const { keyword } = query as { keyword?: string }
    return answer({ all: 2, enquiryList: rows.filter(({ enquiryNo }) => !keyword || enquiryNo === keyword) })
  })
  const keywords = () => asked.mock.calls.map(([, query]) => (query as { keyword?: string }).keyword)
  expect((await CargoApi.findMyCargo('11', 'CH11')).data).toMatchObject({ enquiryId: '11' })
  expect(keywords()).toEqual(['CH11'])
  expect((await CargoApi.findMyCargo('11', 'CH7')).data).toMatchObject({ enquiryId: '11' })
  expect(keywords()).toEqual(['CH11', 'CH7', undefined])
})

test('an own offer is looked for by the number that its row has', async () => {
  const asked = jest
    .spyOn(calls, 'serverApi')
    .mockImplementation(() => answer({ all: 300, content: [{ offerId: '11', enquiryId: '7' }] }))
  await OfferApi.getQuotation({ offerId: '11', row: { enquiryNo: 'CH11' } })
  expect(asked.mock.calls.map(([, query]) => query)).toContainEqual(
    expect.objectContaining({ keyword: 'CH11' }),
  )
})

test('a server that does not count its rows is asked once', async () => {
  const asked = jest
    .spyOn(calls, 'serverApi')
    .mockImplementation(() => answer({ enquiryList: [{ id: '1' }] }))
  expect((await CargoApi.findMyCargo('2')).data).toBeUndefined()
  expect(asked).toHaveBeenCalledTimes(1)
})

test('times and places that come as texts are read as numbers', async () => {
  const time = Date.UTC(2036, 4, 4)
  const times = { laycanFrom: String(time), laycanTo: '2036-05-04T00:00:00' }
  server({ enquiries: times, fleet: { content: [{ openDate: String(time), lon: '103.8', lat: '' }] } })
  const { data } = await CargoApi.getEnquiryById('5')
  expect(data).toMatchObject({ laycanFrom: time, laycanTo: time })
  const fleet = await CharteringFleetApi.getMyFleet()
  expect(fleet.data?.content).toMatchObject([{ openDate: time, lon: 103.8, lat: undefined }])
})

test('what two answers say of one port belongs together', () => {
  const named = {
    loadingPort: { portName: 'Santos', countryCode2d: 'BR' },
    deliveryPort: { portName: 'Old' },
  }
  const known = { loadingPort: { portName: 'Santos', portId: '1' }, deliveryPort: { portName: 'New' } }
  expect(united<CargoEnquiry>(named, known)).toEqual({
    loadingPort: { portName: 'Santos', countryCode2d: 'BR', portId: '1' },
    deliveryPort: { portName: 'New' },
  })
})

test('an unknown status reads as itself, and a final amount counts once files could come with it', () => {
  const says = (offer: object) => turnOf({ offerId: '7', enquiryId: '5', ...offer }, true).says
  expect(says({ offerStatus: 'ON_HOLD' })).toBe('ON_HOLD')
  const fixed = (finalAmountInfo: object) =>
    says(readOfferRecord({ id: '7', offerStatus: 'FIXED', finalAmountInfo } as WrittenOffer))
  expect([fixed({}), fixed({ attachmentList: [] })]).toEqual([
    expect.stringMatching(/send the final information/),
    'The deal is complete.',
  ])
})
