import {
  CommonActions,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native'
import { routeIds } from '@/core/navigation/openScreens'
import { createGetStateForAction, type StateFunction } from '@/core/navigation/router'
import './routes'

const router = StackRouter({})
const next = createGetStateForAction(router.getStateForAction as StateFunction)

const store = (rfqId: string) => ({ DetailsStore: { rfqId } })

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
  ['SupplierOffersScreen', { item: { id: '7' } }, { item: { id: '7' }, status: 'Q' }, { item: { id: '8' } }],
])(
  '%s: one that is open gets its new parameters, another one a screen of its own',
  (name, first, again, other) => {
    const options = { routeNames: ['Home', name], routeParamList: {}, routeGetIdList: routeIds }
    let state = router.getInitialState(options) as StackNavigationState<ParamListBase>
    const open = (params?: object) => {
      state = next(state, CommonActions.navigate(name, params), options) as typeof state
      return state.routes.slice(1).map((route) => route.params)
    }
    expect(open(first)).toEqual([first])
    expect(open(again)).toEqual([again])
    expect(open(other)).toEqual([again, other])
    // As a money action returns to its payment: whichever is in front.
    expect(open()).toEqual([again, other])
  },
)
