import { registerRootComponent } from 'expo'
import { App } from './src/app/App'
import { initApplication } from './src/app/startUp'

initApplication()
registerRootComponent(App)
