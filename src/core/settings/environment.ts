/** What a build is told when it is made. Secrets come from here too, never from the repository. */
const built = {
  ENV: process.env.EXPO_PUBLIC_ENV,
  CLIENT: process.env.EXPO_PUBLIC_CLIENT,
  SERVER: process.env.EXPO_PUBLIC_SERVER,
  USE_UPDATE: process.env.EXPO_PUBLIC_USE_UPDATE,
  HIDE_UPDATE_DIALOG: process.env.EXPO_PUBLIC_HIDE_UPDATE_DIALOG,
}

export const IMAGE_AUTHORIZATION = process.env.EXPO_PUBLIC_IMAGE_AUTHORIZATION || ''
export const IM_AppKey = process.env.EXPO_PUBLIC_IM_APP_KEY || ''
export const MAP_ACCESS_TOKEN = process.env.EXPO_PUBLIC_MAP_ACCESS_TOKEN || ''

/** The addresses that a build names one by one; what it leaves out lies on its one server. */
export const builtAddresses: Record<string, string | undefined> = {
  BASE_URL: process.env.EXPO_PUBLIC_BASE_URL,
  HRBMockURL: process.env.EXPO_PUBLIC_BUSINESS_URL,
  IMMockURL: process.env.EXPO_PUBLIC_NOTIFICATION_URL,
  IM_HTTP_URL: process.env.EXPO_PUBLIC_CHAT_URL,
  MALL_URL: process.env.EXPO_PUBLIC_MALL_URL,
  CHARTERING_URL: process.env.EXPO_PUBLIC_CHARTERING_URL,
  MAP_URL: process.env.EXPO_PUBLIC_MAP_URL,
  VESSEL_URL: process.env.EXPO_PUBLIC_VESSEL_URL,
  PortCalls_URL: process.env.EXPO_PUBLIC_PORT_CALLS_URL,
  HRB_URL: process.env.EXPO_PUBLIC_DATA_URL,
  OSS_TOKEN_URL: process.env.EXPO_PUBLIC_OSS_TOKEN_URL,
  FILE_BUCKET_URL: process.env.EXPO_PUBLIC_FILE_BUCKET_URL,
  ATTACHMENT_PREVIEW_URL: process.env.EXPO_PUBLIC_ATTACHMENT_PREVIEW_URL,
  VERIFICATION_URL: process.env.EXPO_PUBLIC_VERIFICATION_URL,
  SOURCE_URL: process.env.EXPO_PUBLIC_SOURCE_URL,
  TERMS_URL: process.env.EXPO_PUBLIC_TERMS_URL,
  CORPORATE_URL: process.env.EXPO_PUBLIC_CORPORATE_URL,
  CREDIT_REQUIREMENTS_URL: process.env.EXPO_PUBLIC_CREDIT_REQUIREMENTS_URL,
  appDomainPrefix: process.env.EXPO_PUBLIC_APP_LINK_URL,
  MAP_STYLE_URL: process.env.EXPO_PUBLIC_MAP_STYLE_URL,
  IP_LOOKUP_URL: process.env.EXPO_PUBLIC_IP_LOOKUP_URL,
  CITY_LOOKUP_URL: process.env.EXPO_PUBLIC_CITY_LOOKUP_URL,
  PAYPAL_URL: process.env.EXPO_PUBLIC_PAYPAL_URL,
  NEWS_SITE_URL: process.env.EXPO_PUBLIC_NEWS_SITE_URL,
}

const DEFAULT_ENV = 'dev'

export const ENV = built.ENV || DEFAULT_ENV

/** The client channel, which every request names. */
export const CLIENT = built.CLIENT || 'HRB-APP'

/** Where the services listen. Only the default environment may fall back on this computer. */
export const LOCAL_SERVER = built.SERVER || (ENV === DEFAULT_ENV ? 'http://localhost:4000' : '')

/** Services that take the environment by name know production as "prod". */
export const environmentName = ENV === 'pro' || ENV === 'proch' ? 'prod' : ENV

/** Over-the-air updates, and whether Android installs them without asking, as iOS does. */
export const USE_UPDATE = built.USE_UPDATE === 'true'
export const HIDE_UPDATE_DIALOG_FOR_ANDROID = built.HIDE_UPDATE_DIALOG === 'true'
