// Second names of helpers, as screen designs use them. New code uses the first ones.
export { copyText as copyToClipboard } from '@/platform/clipboard'
export { temporaryPath as getPathPrefix } from '@/platform/temporaryFile'
export { isAndroid as isAndroidPlatform, isIOS as isIOSPlatform } from './device'
export { MyParseFloat as parseCurrencyToNumber, MyParseFloat as parseNumber } from './numbers'
