import { registerRootComponent } from 'expo'
import { App } from './src/app/App'
import { initApplication } from './src/app/startUp'

initApplication()
registerRootComponent(App)

// Only the build for the browser tests brings this along.
if (process.env.EXPO_PUBLIC_E2E) require('./e2e/inside')
