import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { App } from './src/app/App'
import { initApplication } from './src/app/startUp'

initApplication()
AppRegistry.registerComponent('QVXHarborly', () => App)
// The name that generated phone projects start, and the browser page.
registerRootComponent(App)

// Only the build for the browser tests brings this along.
if (process.env.EXPO_PUBLIC_E2E) require('./e2e/inside')
