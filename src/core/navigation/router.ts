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

const toRoute = (record: string | RouteRecord) => {
  const { routeName, params, key } =
    typeof record === 'string' ? ({ routeName: record } as RouteRecord) : record
  return { key: key ?? `id-${Date.now()}-${made++}`, name: routeName, params }
}

function navigateSingle(state: State, { routeName, params, replacedRouteName }: NavigateSingle): State {
  const opened = state.routes.findIndex((route) => route.name === routeName)
  const replaced = state.routes.findIndex((route) => route.name === replacedRouteName)
  const found = opened >= 0 && replaced >= 0 ? Math.min(opened, replaced) : Math.max(opened, replaced)
  const index = found < 0 ? state.index + 1 : found
  return { ...state, routes: [...state.routes.slice(0, index), toRoute({ routeName, params })], index }
}

function pushRoutesFromTop(state: State, records: (string | RouteRecord)[]): State {
  return { ...state, routes: [...state.routes.slice(0, 1), ...records.map(toRoute)], index: records.length }
}

/** Adds the three actions that the platform's stack lacks to its own state function. */
export function createGetStateForAction(base: StateFunction): StateFunction {
  return (state, action, options) => {
    const payload = action.payload as Record<string, unknown> | undefined
    switch (action.type) {
      case NAVIGATE_SINGLE:
        return navigateSingle(state, payload as unknown as NavigateSingle)
      case PUSH_ROUTES_FROM_TOP:
        return pushRoutesFromTop(state, payload?.myRoutes as (string | RouteRecord)[])
      case POP_N: {
        const index = state.index - Number(payload?.n)
        if (index < 0) return base(state, action, options)
        return { ...state, routes: state.routes.slice(0, index + 1), index }
      }
      case 'NAVIGATE':
        // Going to a screen that is open already returns to it, instead of opening it twice.
        return base(state, { ...action, payload: { ...payload, pop: payload?.pop ?? true } }, options)
      default:
        return base(state, action, options)
    }
  }
}
