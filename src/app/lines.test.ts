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
  ['MS', { orderStatus: 'Unpaid', id: '5' }, 'TransactionRFQDetailScreen', { id: '5' }],
  ['PA', { status: 'V' }, 'orderManagement', { Role: 'PA' }],
  ['CH', { rfqNo: 'CH000007' }, 'quotationList', { RfqNo: 'CH000007' }],
])('a task of %s %p opens %s', (line, task, route, params) => {
  openTask(line, task)
  expect(open).toHaveBeenLastCalledWith([route, expect.objectContaining(params)])
})
