// For screens and stores. Core imports the modules themselves, since some of these build on core.
export { copyText as copyToClipboard } from '@/platform/clipboard'
export { base64Decode, base64Encode } from './base64'
export * from './calendar'
export {
  getBottomMargin,
  getLineWidthOrHeight,
  getNavBarHeight,
  getScreenHeight,
  getScreenWidth,
  getStatusBarHeight,
  isAndroid as isAndroidPlatform,
  isIOS as isIOSPlatform,
} from './device'
export { isEmptyArray, isEmptyString, isNotEmptyArray, isNotEmptyString } from './emptiness'
export * from './orderWords'
export * from './phone'
export { obj_sort } from './records'
export { renderSeparator } from './renderSeparator'
export { getRSAString } from './rsa'
export { isValidFixedTelephone, trimSpace } from './texts'
export * from './webPages'
