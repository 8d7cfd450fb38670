import type { Result } from '@/core/request/ErrorCode'
import * as calls from '@/core/request/serverApi'
import { CargoApi } from './CargoApi'
import { OfferApi } from './OfferApi'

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
  expect(data?.content[0]).toMatchObject({ enquiryId: '5', cargoStatus: 'OPEN' })

  const vessel = { vesselId: '9', shipownerId: '3', shipownerName: 'Amber Quay' }
  jest.spyOn(calls, 'serverApi').mockImplementation(() => answer({ vesselList: [vessel] }))
  const matches = await CargoApi.matchByEnquiryId('5')
  expect(matches.data?.vesselList?.[0]).toMatchObject({ shipOwnerId: '3', shipOwnerName: 'Amber Quay' })
})

test('an offer that says nothing of its enquiry is read with it, so that each side finds its own step', async () => {
  const offer = { id: '7', enquiryId: '5', freight: '38.50', recapTime: 1 }
  const enquiry = { id: '5', enquiryUserId: '12', cargoName: 'Wheat', loadRate: '900' }
  jest
    .spyOn(calls, 'serverApi')
    .mockImplementation(({ path }) => answer(path?.startsWith('offers') ? offer : enquiry))
  const { data } = await OfferApi.getOfferById('7')
  expect(data).toMatchObject({ offerId: '7', enquiryUserId: '12', cargoName: 'Wheat', offerStatus: 'ON_SUB' })
  expect(data?.loadRate).toBeUndefined()
})
