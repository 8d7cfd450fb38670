import type {
  NavigationAction,
  ParamListBase,
  PartialState,
  RouterConfigOptions,
  StackNavigationState,
} from '@react-navigation/native'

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

/** Adds the three actions that the platform's stack lacks to its own state function. */
export function createGetStateForAction(base: StateFunction): StateFunction {
  return (state, action, options) => {
    if (hasGone(state, action)) return state
    const payload = action.payload as Record<string, unknown> | undefined
    switch (action.type) {
      case NAVIGATE_SINGLE: {
        const single = payload as unknown as NavigateSingle
        return putOnTop(state, singlePlace(state, single), [single], options)
      }
      case PUSH_ROUTES_FROM_TOP:
        return putOnTop(state, 1, payload?.myRoutes as (string | RouteRecord)[], options)
      case POP_N: {
        const index = state.index - Number(payload?.n)
        if (index < 0) return base(state, action, options)
        return { ...state, routes: state.routes.slice(0, index + 1), index }
      }
      case 'NAVIGATE': {
        // Going to a screen that is open already returns to it, and without new parameters it keeps its own.
        const { pop = !isPicker(payload?.params), merge = payload?.params === undefined } = payload ?? {}
        return base(state, { ...action, payload: { ...payload, pop, merge } }, options)
      }
      case 'GO_BACK':
      case 'POP':
      case 'REPLACE':
        return base(state, ofItsScreen(state, action), options)
      default:
        return base(state, action, options)
    }
  }
}
