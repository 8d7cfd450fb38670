import {
  CommonActions,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native'
import { routeIds } from '@/core/navigation/openScreens'
import { createGetStateForAction, type StateFunction } from '@/core/navigation/router'
import { RoleType } from '@/core/roles/roles'
import './routes'

const router = StackRouter({})
const next = createGetStateForAction(router.getStateForAction as StateFunction)

/** Answers what opens the route, and then tells with which parameters it is open. */
function opener(name: string) {
  const options = { routeNames: ['Home', name], routeParamList: {}, routeGetIdList: routeIds }
  let state = router.getInitialState(options) as StackNavigationState<ParamListBase>
  return (params?: object) => {
    state = next(state, CommonActions.navigate(name, params), options) as typeof state
    return state.routes.slice(1).map((route) => route.params)
  }
}

const store = (rfqId: string) => ({ DetailsStore: { rfqId } })
const quotation = (quotationId: string) => ({
  PARAMS_DATA: { roleType: RoleType.Buyer, rfqId: '7', quotationId },
  PARAMS_TAB_SELECTED: 'Quotation',
})
const sold = (rfqId: string, PARAMS_TAB_SELECTED: string, quotationId?: string) => ({
  PARAMS_DATA: { roleType: RoleType.Seller, rfqId, quotationId },
  PARAMS_TAB_SELECTED,
})

test.each<[string, first: object, again: object, other: object]>([
  [
    'ChatScreen',
    { conversationId: 'teo', title: 'first' },
    { conversationId: 'teo', title: 'again' },
    { conversationId: 'joost' },
  ],
  // What was written about one of them must not accuse the other.
  [
    'ChatReportScreen',
    { accusedAccount: 'teo', isGroup: false },
    { accusedAccount: 'teo', isGroup: false },
    { accusedAccount: 'joost', isGroup: false },
  ],
  ['BuildRFQScreen', { Role: 'SS' }, { Role: 'SS' }, { Role: 'SS', rfqId: '7', rfqEditType: 'edit' }],
  ['quotationEdit', store('7'), store('7'), store('8')],
  ['orderManagementDetails', quotation('1'), quotation('1'), quotation('2')],
  ['orderManagementDetails', sold('7', 'RFQ'), sold('7', 'Quotation', '1'), sold('8', 'RFQ')],
  [
    'orderManagementDetails',
    sold('', 'Quotation', '1'),
    sold('', 'Timeline', '1'),
    sold('', 'Quotation', '2'),
  ],
  ['MakeOfferScreen', { enquiryId: '7', offerId: '1' }, { enquiryId: '7' }, { enquiryId: '8' }],
  ['EditingProfileScreen', { editType: 'name' }, { editType: 'name' }, { editType: 'phone' }],
  // Links bring numbers, too.
  ['PDADetailsScreen', { quotationId: '7' }, { quotationId: 7 }, { quotationId: '8' }],
  ['NotificationDetailScreen', { Data: { id: '7' } }, { Data: { id: '7' } }, { Data: { id: '8' } }],
  ['SupplierOffersScreen', { item: { id: '7' } }, { item: { id: '7' }, status: 'Q' }, { item: { id: '8' } }],
])(
  '%s: one that is open gets its new parameters, another one a screen of its own',
  (name, first, again, other) => {
    const open = opener(name)
    expect(open(first)).toEqual([first])
    expect(open(again)).toEqual([again])
    expect(open(other)).toEqual([again, other])
    // As a money action returns to its payment: whichever is in front.
    expect(open()).toEqual([again, other])
  },
)

test.each([
  ['EmergencyOrderDetails', { rfqId: '7', type: 3 }, 'OrderDetails', { rfqId: '7' }],
  ['CharteringUploadRecapScreen', { offerId: '7' }, 'CharteringShipownerOfferTermsScreen', { offerId: '7' }],
])('%s is the same page under its other names, with what is written there', (name, params, other, given) => {
  const options = { routeNames: ['Home', name, other], routeParamList: {}, routeGetIdList: routeIds }
  let state = router.getInitialState(options) as StackNavigationState<ParamListBase>
  const go = (action: NavigationAction) => {
    state = next(state, action, options) as typeof state
    return state.routes.at(-1)
  }
  const first = go(CommonActions.navigate(name, params))
  for (const open of [CommonActions.navigate, StackActions.push, StackActions.popTo])
    expect(go(open(other, given))).toEqual(first)
  expect(state.routes).toHaveLength(2)
})

test.each([
  ['AddSaleScreen', { id: '7' }],
  ['VesselSaleForm', { id: '7' }],
  ['AddNewsScreen', { newsId: '7' }],
  ['EditServiceScreen', { productId: '7' }],
  ['AddressEditor', { addressId: '7' }],
  ['PostJobScreen', { data: { id: '7' } }],
  ['SendingBunkeringEnquiryScreen', { isEditing: true, enquiryId: '7' }],
  ['PDARequestScreen', { rfqId: '7' }],
  ['PanamaForm', { rfqId: '7' }],
])('%s: what is new is not written over the record whose form is open', (name, record) => {
  const open = opener(name)
  open(record)
  expect(open()).toEqual([record, undefined])
  expect(open()).toEqual([record, undefined])
})
