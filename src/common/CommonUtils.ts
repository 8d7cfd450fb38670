// For screens and stores. Core imports the modules themselves, since some of these build on core.
export { SOURCE_URL } from '@/core/settings/ApiEndpoints'
export { getUniqueID } from '@/core/settings/deviceId'
export { hasTranslationValue, transLanguageFromArray, transLanguageFromKeywork } from '@/i18n/translate'
export { temporaryPath as getPathPrefix } from '@/platform/temporaryFile'
export * from './access'
export * from './addresses'
export * from './amounts'
export {
  getApplicationVersionName,
  getClient,
  getPlatform,
  isAndroid,
  isChinaChannel,
  isIOS,
  isIphone12,
  isIphoneX,
} from './device'
export { EMPTY_PLACEHOLDER, EraseObject, isEmpty, isEmptyNew } from './emptiness'
export * from './files'
export { MyParseFloat as parseCurrencyToNumber, MyParseFloat as parseNumber } from './NumberFormat'
export * from './pages'
export { arrToGeoJSON, deepCopy, deepCopyArray, firstValue, quickSort } from './records'
export {
  configErrorMessage,
  filterWrongMarkDownFormat,
  firstUpperCase,
  hasChina,
  hidInformation,
  isEmail,
  isPhoneNumber,
  Parse2TitleStr,
  replaceContent,
  replaceTimeWithTranslate,
  splitString,
} from './texts'
