import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { connectLines } from '../../../tests/lines'
import { targetOf } from './notificationTargets'

const open = jest.spyOn(NavigationService, 'open')
const popToTop = jest.spyOn(NavigationService, 'popToTop')
beforeAll(connectLines)
afterEach(() => open.mockClear())

const extras = { categoryCode: 'BU', rfqNo: 'BU7', rfqId: '7', quotationId: '9', orderId: '5' }

test.each<[string, object, string, object]>([
  ['RFQ_Interested', {}, 'quotationList', { RfqNo: 'BU7', QuotationCount: 0 }],
  ['Timeline_New_Attachmen', {}, 'orderManagementDetails', { PARAMS_TAB_SELECTED: 'Timeline' }],
  ['Order_Updated', {}, 'MyOrderDetails', { id: '5', roleType: '1' }],
  [
    'Ship_Supply_start_order',
    { application: 'ERP', orderType: 'order' },
    'OrderDetailScreen',
    { orderId: '5' },
  ],
])('%s leads to what it tells of, on the side of the user', (bizType, more, route, params) => {
  currentUser.signIn({ bizType: 'supplier', categories: ['BUBUS'] })
  targetOf({ bizType, extras: { ...extras, ...more } })?.open()
  expect(open).toHaveBeenCalledWith([route, expect.objectContaining(params)])
})

test('a user without a business sees an order as its buyer', () => {
  currentUser.signOut()
  targetOf({ bizType: 'Order_Confirmed', extras })?.open()
  expect(open).toHaveBeenCalledWith(['MyOrderDetails', expect.objectContaining({ roleType: '0' })])
})

test('a closed quotation leads home, and what leads nowhere has no button', () => {
  targetOf({ bizType: 'Quotation_Closed', extras })?.open()
  expect(popToTop).toHaveBeenCalled()
  const nowhere = [
    { bizType: 'Order_Updated' },
    { bizType: 'Something_New', extras },
    { bizType: 'Ship_Supply_start_order', extras },
  ]
  expect(nowhere.map(targetOf)).toEqual([undefined, undefined, undefined])
})
