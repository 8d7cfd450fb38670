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
])('%s leads to what it tells of', (bizType, more, route, params) => {
  currentUser.signIn({ bizType: 'supplier', categories: ['BUBUS'] })
  targetOf({ bizType, extras: { ...extras, ...more } })?.open()
  expect(open).toHaveBeenCalledWith([route, expect.objectContaining(params)])
})

test.each([
  ['shipowner', 'RFQ_New_Private', {}, '1'],
  ['supplier', 'Timeline_New_Comment', {}, '1'],
  ['supplier', 'Timeline_New_Comment', { roleType: '0' }, '0'],
  ['supplier', 'RFQ_New_Private', { roleType: '0' }, '0'],
] as const)('a %s reads %s %j on side %s', (kindOfCompany, bizType, more, roleType) => {
  currentUser.signIn({ bizType: kindOfCompany, categories: ['BUBUS'] })
  targetOf({ bizType, extras: { ...extras, ...more } })?.open()
  const data = { PARAMS_DATA: expect.objectContaining({ roleType }) }
  expect(open).toHaveBeenCalledWith(['orderManagementDetails', expect.objectContaining(data)])
})

test('a supplier that buys opens the quotation as the buyer', () => {
  currentUser.signIn({ bizType: 'supplier', categories: ['BUBUS'] })
  targetOf({ bizType: 'Quotation_Sent', extras })?.open()
  expect(open).toHaveBeenCalledWith([
    'quotation',
    { QuotationId: '9', Data: expect.objectContaining({ roleType: '0' }) },
  ])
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
