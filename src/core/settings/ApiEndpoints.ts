export * from './deployment'
export * from './endpoints/account'
export * from './endpoints/cart'
export * from './endpoints/lists'
export * from './endpoints/offers'
export * from './endpoints/orders'
export * from './endpoints/places'
export * from './endpoints/reviews'
export * from './endpoints/rfq'
export {
  ENV,
  HIDE_UPDATE_DIALOG_FOR_ANDROID,
  IM_AppKey,
  IMAGE_AUTHORIZATION,
  MAP_ACCESS_TOKEN,
  USE_UPDATE,
} from './environment'
