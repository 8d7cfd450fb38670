import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import type { RouteArguments, RouteFor, RouteLink, RouteName, RouteToOpen } from './AppRoutes'
import { NAVIGATE_SINGLE, PUSH_ROUTES_FROM_TOP, type RouteRecord } from './router'
import { routeOf } from './secondNames'

type Navigator = Pick<
  NavigationContainerRef<ParamListBase>,
  'addListener' | 'dispatch' | 'getRootState' | 'isReady'
>

/** What a screen is given to move on with. */
export interface ScreenNavigation {
  navigate<Name extends RouteName>(routeName: Name, ...params: RouteArguments<Name>): void
  push<Name extends RouteName>(routeName: Name, ...params: RouteArguments<Name>): void
  replace<Name extends RouteName>(routeName: Name, ...params: RouteArguments<Name>): void
  /** Goes back to a screen that is open; any other one takes the place of this screen. */
  popTo<Name extends RouteName>(routeName: Name, ...params: RouteArguments<Name>): void
  /** Closes this screen, also when another one lies above it. Once it has gone, it closes nothing. */
  goBack(): void
  pop(count?: number): void
  popToTop(): void
  setParams(params: object): void
  dispatch(action: NavigationAction): void
  addListener(event: 'focus' | 'blur', listener: () => void): () => void
  isFocused(): boolean
  /** Of the navigator that the screen belongs to. */
  getState(): { routes: { key: string; name: string; params?: object }[] }
}

export interface ScreenProps<Params = undefined> {
  navigation: ScreenNavigation
  route: { params: Params }
}

let navigator: Navigator | null = null
let screen: ScreenNavigation | undefined

const dispatch = (action: NavigationAction) => {
  if (navigator?.isReady()) navigator.dispatch(action)
}

const rootState = () => (navigator?.isReady() ? navigator.getRootState() : undefined)
const routes = () => rootState()?.routes ?? []

/** Navigation for whatever is not a screen. Does nothing while no navigator is on screen. */
export const NavigationService = {
  setNavigator(root: Navigator | null) {
    navigator = root
  },

  setNavigation(current?: ScreenNavigation) {
    screen = current
  },

  /** Tells of each change of the open screens, until the answer is called. */
  onChange: (listener: () => void) => navigator?.addListener('state', listener) ?? (() => {}),

  navigate: <Name extends RouteName>(routeName: Name, ...[params]: RouteArguments<Name>) =>
    dispatch(CommonActions.navigate(routeName, params)),
  push: <Name extends RouteName>(routeName: Name, ...[params]: RouteArguments<Name>) =>
    dispatch(StackActions.push(routeName, params)),
  open: ([routeName, params]: RouteLink) => dispatch(CommonActions.navigate(routeName, params)),
  /** The same above all that is open, also where the route is open below. */
  openAbove: ([routeName, params]: RouteLink) => dispatch(StackActions.push(routeName, params)),
  /** For names that only the running application can check. */
  openByName: (routeName: string, params?: object) =>
    dispatch(CommonActions.navigate(...routeOf(routeName, params))),
  goBack: () => dispatch(CommonActions.goBack()),
  popToTop: () => dispatch(StackActions.popToTop()),

  /** Opens a route so that the stack holds one copy of it, in place of another route when that is named. */
  navigateSingle: ({
    routeName,
    replacedRouteName,
    params,
  }: RouteToOpen & { replacedRouteName?: RouteName }) =>
    dispatch({ type: NAVIGATE_SINGLE, payload: { routeName, replacedRouteName, params } }),

  /** Opens a route in place of the open one with this key. */
  replaceRoute: (key: string, ...[routeName, params]: RouteLink) =>
    dispatch({ ...StackActions.replace(routeName, params), source: key, target: rootState()?.key }),

  /** The way back from the open screen leads to this one. */
  openBelow(...[name, params]: RouteLink) {
    const state = rootState()
    const top = state?.routes.at(-1)
    if (!state || !top || state.routes.at(-2)?.name === name) return
    const all = [...state.routes.slice(0, -1), { key: `${name} below ${top.key}`, name, params }, top]
    dispatch({
      ...CommonActions.reset({ ...state, routes: all, index: all.length - 1 }),
      target: state.key,
    })
  },

  /** Keeps the first screen and puts these on top of it. */
  pushRoutesFromTop: (myRoutes: (RouteFor | RouteToOpen)[]) =>
    dispatch({ type: PUSH_ROUTES_FROM_TOP, payload: { myRoutes } }),

  /** Closes every open screen but the first and these. */
  closeAllBut(isKept: (route: { key: string; name: string; params?: object }) => boolean) {
    const state = rootState()
    const kept = state?.routes.filter((route, index) => index === 0 || isKept(route)) ?? []
    if (!state || kept.length === state.routes.length) return
    dispatch({
      ...CommonActions.reset({ ...state, routes: kept, index: kept.length - 1 }),
      target: state.key,
    })
  },

  /** Goes back to the last of these routes that is open in the navigator around the given screen. */
  goBackForRouteNames(names: RouteName[], navigation?: ScreenNavigation) {
    const open = navigation?.getState().routes ?? []
    const found = names.filter((name) => open.some((route) => route.name === name))
    for (const name of found) navigation?.dispatch(CommonActions.navigate(name))
    return found.length > 0
  },

  goBackForDefaultNavigationRouteNames: (names: RouteName[]) =>
    NavigationService.goBackForRouteNames(names, screen),

  /** Whether the application has a screen under this name, open or not. */
  knows: (routeName: string): routeName is RouteName => rootState()?.routeNames.includes(routeName) ?? false,

  /** Names each open screen, the lowest first; two of one route have two keys. */
  getRouteKeys: () => routes().map(({ key }) => key),

  isInRouteStackTop: (routeName: RouteName) => routes().at(-1)?.name === routeName,

  isInRouteStack(names: RouteName | readonly RouteName[]) {
    const wanted: readonly string[] = typeof names === 'string' ? [names] : names
    return routes().some((route) => wanted.includes(route.name))
  },

  getCurrentRoute(): (RouteRecord & { routeName: RouteName }) | undefined {
    const top = routes().at(-1)
    return top && { key: top.key, routeName: top.name as RouteName, params: top.params }
  },

  getCurrentRouteName: () => NavigationService.getCurrentRoute()?.routeName,
}
