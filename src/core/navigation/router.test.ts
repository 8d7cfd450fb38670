import {
  CommonActions,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native'
import {
  createGetStateForAction,
  NAVIGATE_SINGLE,
  POP_N,
  PUSH_ROUTES_FROM_TOP,
  type StateFunction,
} from './router'

const router = StackRouter({})
const next = createGetStateForAction(router.getStateForAction as StateFunction)
const options = {
  routeNames: ['Home', 'List', 'Form', 'Detail', 'Done'],
  routeParamList: { Done: { from: 'start' } },
  routeGetIdList: {},
}

const single = (payload: object) => ({ type: NAVIGATE_SINGLE, payload })
const fromTop = (...myRoutes: unknown[]) => ({ type: PUSH_ROUTES_FROM_TOP, payload: { myRoutes } })

const answer = () => {}

function after(action: NavigationAction) {
  let state = router.getInitialState(options) as StackNavigationState<ParamListBase>
  for (const name of ['List', 'Form', 'Detail'])
    state = next(state, CommonActions.navigate(name, { id: 1 }), options) as typeof state
  return next(state, action, options)
}

test.each<[string, NavigationAction, string[], object]>([
  [
    'takes the place of another route, and what lay on that goes',
    single({ routeName: 'Done', replacedRouteName: 'Form' }),
    ['Home', 'List', 'Done'],
    { from: 'start' },
  ],
  [
    'opens once, with the new parameters',
    single({ routeName: 'List', params: { id: 2 } }),
    ['Home', 'List'],
    { id: 2 },
  ],
  [
    'opens on top when neither is there',
    single({ routeName: 'Done', replacedRouteName: 'Nowhere' }),
    ['Home', 'List', 'Form', 'Detail', 'Done'],
    { from: 'start' },
  ],
  ['goes back by a number', { type: POP_N, payload: { n: 2 } }, ['Home', 'List'], { id: 1 }],
  [
    'builds the stack anew',
    fromTop('Form', { routeName: 'Done', params: { id: 3 } }),
    ['Home', 'Form', 'Done'],
    { from: 'start', id: 3 },
  ],
  [
    'returns to an open screen, which keeps its parameters',
    CommonActions.navigate('List'),
    ['Home', 'List'],
    { id: 1 },
  ],
  [
    'opens a picker for each screen that asks, and leaves the one below to its own',
    CommonActions.navigate('Form', { naviCbfun: answer }),
    ['Home', 'List', 'Form', 'Detail', 'Form'],
    { naviCbfun: answer },
  ],
])('%s', (_, action, names, params) => {
  const state = after(action)
  expect(state?.routes.map(({ name }) => name)).toEqual(names)
  expect(state?.index).toBe(names.length - 1)
  expect(state?.routes.at(-1)?.params).toEqual(params)
})

test('a route without a screen is left to the navigator', () => {
  expect(after(single({ routeName: 'Nowhere' }))).toBeNull()
  expect(after(fromTop('Form', 'Nowhere'))).toBeNull()
})

test.each<[string, NavigationAction, string[]]>([
  ['Form', StackActions.replace('Done'), ['Home', 'List', 'Done', 'Detail']],
  ['Form', CommonActions.goBack(), ['Home', 'List', 'Detail']],
  ['Detail', CommonActions.goBack(), ['Home', 'List', 'Form']],
  ['closed', StackActions.replace('Done'), ['Home', 'List', 'Form', 'Detail']],
  ['closed', CommonActions.goBack(), ['Home', 'List', 'Form', 'Detail']],
  ['closed', CommonActions.navigate('Done'), ['Home', 'List', 'Form', 'Detail']],
  ['closed', StackActions.push('Done'), ['Home', 'List', 'Form', 'Detail']],
])('a late answer in the screen "%s" leaves the one in front alone: %j', (name, action, names) => {
  const open = after(CommonActions.setParams({})) as StackNavigationState<ParamListBase>
  const source = open.routes.find((route) => route.name === name)?.key ?? 'closed'
  expect(next(open, { ...action, source }, options)?.routes.map((route) => route.name)).toEqual(names)
})
