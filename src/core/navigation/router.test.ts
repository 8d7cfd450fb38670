import {
  CommonActions,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native'
import { noteEntered, noteSent } from '@/core/user/useWritten'
import { dice } from '../../../tests/dice'
import {
  createGetStateForAction,
  NAVIGATE_SINGLE,
  POP_N,
  PUSH_ROUTES_FROM_TOP,
  type StateFunction,
} from './router'
import { forms, isHalfWritten } from './unsent'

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

describe('what is half written', () => {
  type Open = StackNavigationState<ParamListBase>
  const write = (key = '') => {
    forms.add(key)
    noteEntered(key)
  }
  const whole = () => after(CommonActions.setParams({})) as Open
  const names = (state: Open) => state.routes.map((route) => route.name)
  const go = (state: Open, action: NavigationAction) => next(state, action, options) as Open

  afterEach(() => {
    for (const key of forms) noteSent(key)
    forms.clear()
  })

  test.each<[string, NavigationAction, string[]]>([
    ['a screen that is open below', CommonActions.navigate('List'), ['Home', 'Form', 'List']],
    ['the stack anew', fromTop('List', 'Done'), ['Home', 'Form', 'List', 'Done']],
    ['one of its kind', single({ routeName: 'List' }), ['Home', 'Form', 'List']],
    ['the way back of a page that closes', StackActions.popTo('List'), ['Home', 'Form', 'List']],
    ['the way back to the first screen', StackActions.popToTop(), ['Home', 'List', 'Form']],
    ['the first screen', CommonActions.navigate('Home'), ['Home']],
  ])('stays below what opens: %s', (_, action, left) => {
    const state = whole()
    write(state.routes[2]?.key)
    expect(names(go(state, { ...action, source: state.routes[3]?.key }))).toEqual(left)
  })

  test('keeps what waits for it, and closes when it goes back by itself', () => {
    const state = whole()
    write(state.routes[3]?.key)
    expect(names(go(state, CommonActions.navigate('List')))).toEqual(['Home', 'Form', 'Detail', 'List'])
    expect(names(go(state, { ...StackActions.popTo('List'), source: state.routes[3]?.key }))).toEqual([
      'Home',
      'List',
    ])
  })

  test('is closed by nothing but the way back, wherever its user goes', () => {
    const random = dice(7)
    const pick = <One>(of: readonly One[]) => of[random(of.length)] as One
    const others = ['List', 'Form', 'Detail', 'Done']
    let state = router.getInitialState(options) as Open
    for (let step = 0; step < 3000; step++) {
      const before = state.routes.filter(({ key }) => isHalfWritten(key)).map(({ key }) => key)
      const top = state.routes.at(-1)?.key
      const isBack = state.index > 0 && random(10) < 3
      const to = pick(others)
      const action = isBack
        ? CommonActions.goBack()
        : pick([
            CommonActions.navigate(to),
            CommonActions.navigate(to, { id: step }),
            fromTop(to),
            single({ routeName: to }),
          ])
      state = go(state, action)
      const keys = state.routes.map(({ key }) => key)
      expect(keys).toEqual(expect.arrayContaining(before.filter((key) => !isBack || key !== top)))
      expect([new Set(keys).size, state.routes[0]?.name]).toEqual([keys.length, 'Home'])
      if (isBack && top) noteSent(top)
      if (state.index > 0 && random(10) < 2) write(keys.at(-1))
    }
    expect(state.routes.length).toBeLessThan(12)
  })
})
