/*
 * Builds the single stack of screens from the routes table and ties it to NavigationService, which
 * lets code outside React navigate. Actions pass through the application's own router function
 * first, each screen is wrapped in screenBoundary, and each change of state is handed to
 * UsageReporter. The browser's back button follows the same stack through openScreens.
 */
import {
  type NavigationAction,
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { controlsTheme } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import {
  createGetStateForAction,
  NAVIGATE_SINGLE,
  PUSH_ROUTES_FROM_TOP,
  type StateFunction,
} from '@/core/navigation/router'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { followBrowserBack } from '@/platform/browserPage'
import { pageOptions } from '@/platform/pages'
import { routes } from './routes'
import { screenBoundary } from './ScreenBoundary'

const Stack = createNativeStackNavigator()

/**
 * Only actions that open something are listed. A GO_BACK that finds nothing to go back to is
 * unhandled too, and must not bring up ComingSoonScreen.
 */
const OPENING = ['NAVIGATE', 'PUSH', 'REPLACE', NAVIGATE_SINGLE, PUSH_ROUTES_FROM_TOP]

/** What a link names, and this version does not have: a screen says so. */
function onUnhandledAction({ type }: NavigationAction) {
  if (OPENING.includes(type)) NavigationService.navigate('ComingSoonScreen')
}

/**
 * Kept outside the component so that it stays the same function: React would call a new ref
 * function at every render, first the old one with null and then the new one with the navigator.
 */
const setNavigator = (navigator: NavigationContainerRef<ParamListBase> | null) =>
  NavigationService.setNavigator(navigator)

const openScreens = {
  // The tabs at the bottom do not count as open: three route keys give 2, one gives 0, and no keys
  // at all also give 0 instead of -1.
  count: () => Math.max(0, NavigationService.getRouteKeys().length - 1),
  goBack: NavigationService.goBack,
  onChange: NavigationService.onChange,
}

/** One stack: the tabs at the bottom, and every other screen above them. */
export function AppNavigator() {
  // What followBrowserBack returns becomes the cleanup of the effect, run when the navigator is
  // unmounted.
  useEffect(() => followBrowserBack(openScreens), [])

  // onStateChange is not called for the first state, so onReady reports that one. The empty
  // initialParams give a screen an object to read from when it is opened without parameters.
  return (
    <NavigationContainer
      ref={setNavigator}
      theme={controlsTheme}
      documentTitle={{ enabled: false }}
      onReady={UsageReporter.onNavigationStateChange}
      onStateChange={UsageReporter.onNavigationStateChange}
      onUnhandledAction={onUnhandledAction}
    >
      <Stack.Navigator
        initialRouteName="Home"
        screenOptions={{ ...pageOptions, headerShown: false }}
        screenLayout={screenBoundary}
        UNSTABLE_router={(router) => ({
          getStateForAction: createGetStateForAction(router.getStateForAction as StateFunction),
        })}
      >
        {Object.entries(routes).map(([name, Screen]) => (
          <Stack.Screen key={name} name={name} component={Screen} initialParams={{}} getId={routeIds[name]} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}
