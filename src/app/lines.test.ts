import { recommendedWith } from '@/components/display/recommendations'
import { NavigationService } from '@/core/navigation/NavigationService'
import { openTask } from '@/home'
import { connectLines } from './lines'

const open = jest.spyOn(NavigationService, 'open').mockImplementation()

beforeAll(connectLines)

test.each([
  ['SS', { id: '5', orderStatus: 'Unpaid' }, 'TransactionRFQDetailScreen', { id: '5' }],
  ['BU', { subType: 'OPEN' }, 'SupplierOffersScreen', { status: 'open' }],
  [
    'BU',
    { subType: 'UNPAID', quotationId: '5' },
    'SupplierOfferTermsScreen',
    { offerDetailsParams: { offerStatus: 'PayNow', offerDetails: { quotationId: '5' } } },
  ],
  ['PA', { status: 'A', id: '5' }, 'TransactionRFQDetailScreen', { id: '5' }],
  ['PA', { status: 'V', supplyId: '5', quotationId: '5' }, 'SOConfirmFDAScreen', { quotationId: '5' }],
  ['MS', { orderStatus: 'Unpaid', id: '5' }, 'TransactionRFQDetailScreen', { id: '5' }],
  ['PA', { status: 'V' }, 'orderManagement', { Role: 'PA' }],
  ['CH', { subType: 'VC', enquiryId: '7' }, 'CharteringShipownerOffersScreen', { enquiryId: '7' }],
  ['CH', { subType: 'VC Offered', enquiryId: '7', offerId: '8' }, 'MakeOfferScreen', { offerId: '8' }],
])('a task of %s %p opens %s', (line, task, route, params) => {
  openTask(line, task)
  expect(open).toHaveBeenLastCalledWith([route, expect.objectContaining(params)])
})

test('a deal leads on to other lines', () => {
  expect(recommendedWith('SP').map(({ title }) => title)).toEqual([
    ...['Insurance', 'Crewing', 'Marine Services', 'Port Agency'],
  ])
})
