/*
 * Checks which screen a task or a deal of each line leads to. connectLines registers the lines
 * once, and openTask then has to pick the route and the parameters from the line's code and the
 * fields of the task.
 */
import { recommendedWith } from '@/components/display/recommendations'
import { NavigationService } from '@/core/navigation/NavigationService'
import { openTask } from '@/home'
import type { LineTask } from '@/rfq'
import { connectLines } from './lines'

/**
 * Replaced by a function that does nothing, so no navigator is needed and only the requested route
 * is recorded.
 */
const open = jest.spyOn(NavigationService, 'open').mockImplementation()

beforeAll(connectLines)

/**
 * The two ids differ on purpose: a screen opened with '7' would have been given the request
 * instead of the quotation.
 */
const quotation = { subCategory: 'SSSSO', orderStatus: 'Unpaid', status: 'A', id: '5', rfqId: '7' }

// The ids in a task are all different, so each row shows which one is passed on. A charter task
// 'VC' gives its id '7' as enquiryId, while 'VC Offered' takes enquiryId '7' and offerId '8' and
// leaves its own id '9' aside. The spread arrays only group the values of a row.
test.each([
  ['SS', { id: '6', orderStatus: 'Unpaid', quotationId: '5' }, 'OrderDetailScreen', { orderId: '6' }],
  ['SS', { id: '7', orderStatus: 'Received_Quotation', quotationId: '5' }, 'RFQDetailsScreen', { id: '7' }],
  ['PA', { status: 'O', rfqId: '7', quotationId: '5', supplyId: '8' }, 'SOOfferListScreen', { rfqId: '7' }],
  [
    ...['PA', { status: 'V', rfqId: '7', quotationId: '5', supplyId: '8' }, 'PDADetailsScreen'],
    { rfqId: '7', quotationId: '5' },
  ],
  ['BU', { subType: 'OPEN', id: '7', quotationId: '5' }, 'SupplierOffersScreen', { item: { id: '7' } }],
  [
    ...['BU', { subType: 'DELIVERED', id: '7', quotationId: '5' }, 'BunkeringOrderDeliveryRecordScreen'],
    { item: { quotationId: '5' } },
  ],
  [
    ...['BU', { subType: 'UNPAID', id: '7', quotationId: '5' }, 'SupplierOfferTermsScreen'],
    { offerDetailsParams: { offerStatus: 'PayNow', offerDetails: { quotationId: '5' } } },
  ],
  ['MS', { rfqId: '7', type: 1 }, 'OrderDetails', { rfqId: '7' }],
  ['MS', { id: '7', type: 2 }, 'MarineOrderDetailScreen', { rfqId: '7' }],
  ['CH', { subType: 'VC', id: '7' }, 'CharteringShipownerOffersScreen', { enquiryId: '7' }],
  [
    ...['CH', { subType: 'VC Offered', enquiryId: '7', offerId: '8', id: '9' }, 'MakeOfferScreen'],
    { enquiryId: '7', offerId: '8' },
  ],
  // Requests that all lines share are paid by the id of the quotation.
  ['SS', quotation, 'TransactionRFQDetailScreen', { id: '5' }],
  ['PA', quotation, 'TransactionRFQDetailScreen', { id: '5' }],
  ['MS', quotation, 'TransactionRFQDetailScreen', { id: '5' }],
  ['PA', { ...quotation, status: 'V' }, 'orderManagement', { Role: 'PA' }],
] as [string, object, string, object][])('a task of %s %p opens %s', (line, task, route, params) => {
  openTask(line, task as LineTask)
  // The spy is shared by all rows, so only the last call counts. Further parameters are allowed
  // beside the ones named.
  expect(open).toHaveBeenLastCalledWith([route, expect.objectContaining(params)])
})

test('a deal leads on to other lines', () => {
  // The order of the titles is part of what is checked.
  expect(recommendedWith('SP').map(({ title }) => title)).toEqual([
    ...['Insurance', 'Crewing', 'Marine Services', 'Port Agency'],
  ])
})
