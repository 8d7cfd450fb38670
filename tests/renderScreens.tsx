import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { render } from '@testing-library/react-native'
import { type ComponentType, Suspense } from 'react'
import { FeedbackLayer } from '@/components/feedback/FeedbackLayer'
import { OverlayHost } from '@/components/overlay/overlays'
import { NavigationService } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import { createGetStateForAction, type StateFunction } from '@/core/navigation/router'
import { getFunctionMap, setPermissions } from '@/core/roles/permissions'
import { setTrades } from '@/rfq/trade/trades'

// The lines of business load only for a test that trades, or asks for a permission.
const linesOf = () => require('./lines') as typeof import('./lines')
setPermissions(() => {
  linesOf().connectLines()
  return getFunctionMap()
})
setTrades((code) => linesOf().lines.find((line) => line.code === code)?.trade)

const Stack = createNativeStackNavigator()

const Empty = () => null

/** Draws a stack of screens as the application does, with overlays and messages. Names without one are empty. */
export const renderScreens = (screens: Record<string, ComponentType<never> | undefined>) =>
  render(
    <>
      <OverlayHost>
        <NavigationContainer ref={(navigator) => NavigationService.setNavigator(navigator)}>
          <Stack.Navigator
            screenOptions={{ headerShown: false }}
            screenLayout={({ children }) => <Suspense>{children}</Suspense>}
            UNSTABLE_router={(router) => ({
              getStateForAction: createGetStateForAction(router.getStateForAction as StateFunction),
            })}
          >
            {Object.entries(screens).map(([name, Screen = Empty]) => (
              <Stack.Screen
                key={name}
                name={name}
                component={Screen as ComponentType}
                getId={routeIds[name]}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </OverlayHost>
      <FeedbackLayer />
    </>,
  )
