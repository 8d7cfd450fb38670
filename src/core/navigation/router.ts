import type {
  NavigationAction,
  ParamListBase,
  PartialState,
  RouterConfigOptions,
  StackNavigationState,
} from '@react-navigation/native'
import { pageOf } from './openScreens'
import { isHalfWritten } from './unsent'
import { isLeftByUser } from './wayBack'

type State = StackNavigationState<ParamListBase>
export type StateFunction = (
  state: State,
  action: NavigationAction,
  options: RouterConfigOptions,
) => State | PartialState<State> | null

export interface RouteRecord {
  routeName: string
  params?: object
  key?: string
}

export const NAVIGATE_SINGLE = 'NAVIGATE_SINGLE'
export const POP_N = 'POP_N'
export const PUSH_ROUTES_FROM_TOP = 'PUSH_ROUTES_FROM_TOP'

export interface NavigateSingle {
  routeName: string
  params?: object
  replacedRouteName?: string
}

let made = 0

/** Keeps the first routes of the stack and puts these on top; null when one of them has no screen. */
function putOnTop(
  state: State,
  kept: number,
  records: (string | RouteRecord)[],
  { routeNames, routeParamList }: RouterConfigOptions,
): State | null {
  const opened = records.map((record) => {
    const { routeName, params, key }: RouteRecord =
      typeof record === 'string' ? { routeName: record } : record
    return {
      key: key ?? `id-${Date.now()}-${made++}`,
      name: routeName,
      params: { ...routeParamList[routeName], ...params },
    }
  })
  if (!opened.every(({ name }) => routeNames.includes(name))) return null
  const routes = [...state.routes.slice(0, kept), ...opened]
  return { ...state, routes, index: routes.length - 1 }
}

/** Where a route goes that the stack may hold once: to its own old place, or to that of the one it replaces. */
function singlePlace({ routes, index }: State, { routeName, replacedRouteName }: NavigateSingle) {
  const place = routes.findIndex(({ name }) => name === routeName || name === replacedRouteName)
  return place < 0 ? index + 1 : place
}

interface Nested {
  routes: readonly { key?: string; state?: Nested }[]
}

const holds = ({ routes }: Nested, key: string): boolean =>
  routes.some((route) => route.key === key || (route.state && holds(route.state, key)))

/** A screen may get its answer when the user has left it. It then neither closes nor opens anything. */
const hasGone = (state: State, { source, target }: NavigationAction) =>
  source !== undefined && !target && !holds(state as Nested, source)

/**
 * When the user has gone on from a screen, it closes or replaces itself, and not the screen in front, as the platform's
 * stack would have it.
 */
const ofItsScreen = (state: State, action: NavigationAction) =>
  !action.target && state.routes.some(({ key }) => key === action.source)
    ? { ...action, target: state.key }
    : action

/** A picker answers the screen that has opened it. Another screen gets one of its own. */
const isPicker = (params: unknown) => Object.values(params ?? {}).some((value) => typeof value === 'function')

/** A page that is open under another of its names is the same page, and keeps what it was opened with. */
function underOpenName(state: State, action: NavigationAction): NavigationAction {
  const { name = '', params } = (action.payload ?? {}) as { name?: string; params?: object }
  const open = state.routes.findLast((route) => pageOf(route) === pageOf({ name, params }))
  if (!open || open.name === name) return action
  return { ...action, payload: { ...action.payload, name: open.name, params: { ...open.params, ...params } } }
}

/**
 * What is half written stays open below what opens, and so does all that has led to it, which may wait for its answer. The
 * way back to the first screen ends there, too. Whoever opens that one by its name closes all.
 */
function aboveWritten(state: State, next: State | PartialState<State> | null, action: NavigationAction) {
  const open = (next?.routes ?? []) as State['routes']
  if (open.length < 2 && action.type !== 'POP_TO_TOP') return next
  const isOpen = (key: string) => open.some((route) => route.key === key)
  // The arrow of a form may lead elsewhere than back, and `popTo` closes the screen that says so.
  const left = isLeftByUser(action)
    ? state.routes.at(-1)?.key
    : action.type.startsWith('POP_TO') && action.source
  const closes = (key: string) => key === left
  const last = state.routes.findLastIndex(({ key }) => isHalfWritten(key) && !isOpen(key) && !closes(key))
  if (last < 0) return next
  const isNew = ({ key }: State['routes'][number]) => !state.routes.some((route) => route.key === key)
  const opened = open.some(isNew) ? open.filter(isNew) : open.slice(1).slice(-1)
  const isAgain = (route: State['routes'][number]) =>
    opened.some(
      (one) => one.key === route.key || (!isHalfWritten(route.key) && pageOf(one) === pageOf(route)),
    )
  const below = state.routes.slice(0, last + 1).filter((route) => !closes(route.key) && !isAgain(route))
  const routes = [...below, ...opened]
  return { ...next, routes, index: routes.length - 1 } as State
}

/** The platform's own state function, with the three actions that it lacks, and with care for what is written. */
export function createGetStateForAction(base: StateFunction): StateFunction {
  return (state, given, options) => {
    if (hasGone(state, given)) return state
    const action = underOpenName(state, given)
    const above = (next: ReturnType<StateFunction>) => aboveWritten(state, next, action)
    const payload = action.payload as Record<string, unknown> | undefined
    switch (action.type) {
      case NAVIGATE_SINGLE: {
        const single = payload as unknown as NavigateSingle
        return above(putOnTop(state, singlePlace(state, single), [single], options))
      }
      case PUSH_ROUTES_FROM_TOP:
        return above(putOnTop(state, 1, payload?.myRoutes as (string | RouteRecord)[], options))
      case POP_N: {
        const index = state.index - Number(payload?.n)
        if (index < 0) return base(state, action, options)
        return { ...state, routes: state.routes.slice(0, index + 1), index }
      }
      case 'NAVIGATE': {
        // Going to a screen that is open already returns to it, and without new parameters it keeps its own.
        const { pop = !isPicker(payload?.params), merge = payload?.params === undefined } = payload ?? {}
        return above(base(state, { ...action, payload: { ...payload, pop, merge } }, options))
      }
      case 'POP_TO':
      case 'POP_TO_TOP':
        return above(base(state, action, options))
      case 'GO_BACK':
      case 'POP':
      case 'REPLACE':
        return base(state, ofItsScreen(state, action), options)
      default:
        return base(state, action, options)
    }
  }
}
