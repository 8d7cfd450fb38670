import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { NAVIGATE_SINGLE, type NavigateSingle, PUSH_ROUTES_FROM_TOP, type RouteRecord } from './router'

type Navigator = Pick<NavigationContainerRef<ParamListBase>, 'dispatch' | 'getRootState' | 'isReady'>

/** What a screen is given to move on with. */
export interface ScreenNavigation {
  navigate(routeName: string, params?: object): void
  push(routeName: string, params?: object): void
  replace(routeName: string, params?: object): void
  goBack(): void
  pop(count?: number): void
  popToTop(): void
  setParams(params: object): void
  dispatch(action: NavigationAction): void
  addListener(event: 'focus' | 'blur', listener: () => void): () => void
  isFocused(): boolean
  /** Of the navigator that the screen belongs to. */
  getState(): { routes: { key: string; name: string }[] }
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

  navigate: (routeName: string, params?: object) => dispatch(CommonActions.navigate(routeName, params)),
  push: (routeName: string, params?: object) => dispatch(StackActions.push(routeName, params)),
  goBack: () => dispatch(CommonActions.goBack()),
  popToTop: () => dispatch(StackActions.popToTop()),

  /** Opens a route so that the stack holds one copy of it, in place of another route when that is named. */
  navigateSingle: ({ routeName, replacedRouteName, params }: NavigateSingle) =>
    dispatch({ type: NAVIGATE_SINGLE, payload: { routeName, replacedRouteName, params } }),

  /** Opens a route in place of the open one with this key. */
  replaceRoute: (key: string, routeName: string, params?: object) =>
    dispatch({ ...StackActions.replace(routeName, params), source: key, target: rootState()?.key }),

  /** Keeps the first screen and puts these on top of it. */
  pushRoutesFromTop: (myRoutes: (string | RouteRecord)[]) =>
    dispatch({ type: PUSH_ROUTES_FROM_TOP, payload: { myRoutes } }),

  /** Goes back to the last of these routes that is open in the navigator around the given screen. */
  goBackForRouteNames(names: string[], navigation?: ScreenNavigation) {
    const open = navigation?.getState().routes ?? []
    const found = names.filter((name) => open.some((route) => route.name === name))
    for (const name of found) navigation?.navigate(name)
    return found.length > 0
  },

  goBackForDefaultNavigationRouteNames: (names: string[]) =>
    NavigationService.goBackForRouteNames(names, screen),

  /** Whether the application has a screen under this name, open or not. */
  knows: (routeName: string) => rootState()?.routeNames.includes(routeName) ?? false,

  isInRouteStackTop: (routeName: string) => routes().at(-1)?.name === routeName,

  isInRouteStack(names: string | string[]) {
    const wanted = Array.isArray(names) ? names : [names]
    return routes().some((route) => wanted.includes(route.name))
  },

  getCurrentRoute(): RouteRecord | undefined {
    const top = routes().at(-1)
    return top && { key: top.key, routeName: top.name, params: top.params }
  },

  getCurrentRouteName: () => NavigationService.getCurrentRoute()?.routeName,
}
