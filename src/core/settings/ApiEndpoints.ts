import { toolsPaths } from './endpoints/tools'
import { ENV } from './environment'

export * from './deployment'
export * from './endpoints/account'
export * from './endpoints/bunkering'
export * from './endpoints/chartering'
export * from './endpoints/chat'
export * from './endpoints/company'
export * from './endpoints/crewing'
export * from './endpoints/finance'
export * from './endpoints/home'
export * from './endpoints/insurance'
export * from './endpoints/portagency'
export * from './endpoints/rfq'
export * from './endpoints/shipsales'
export * from './endpoints/shipsupply'
export * from './endpoints/tools'
export {
  ENV,
  HIDE_UPDATE_DIALOG_FOR_ANDROID,
  IM_AppKey,
  IMAGE_AUTHORIZATION,
  MAP_ACCESS_TOKEN,
  USE_UPDATE,
} from './environment'

export default { ENV, ...toolsPaths }
