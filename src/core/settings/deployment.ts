import { deployment } from '../../../settings'

const { addresses, outside, keys, store, updates } = deployment

/** Some paths that follow begin with "/". */
const withoutSlash = (address: string) => address.replace(/\/$/, '')

export const {
  BASE_URL,
  HRBMockURL,
  IMMockURL,
  IM_HTTP_URL,
  MALL_URL,
  CHARTERING_URL,
  MAP_URL,
  VESSEL_URL,
  PortCalls_URL,
  HRB_URL,
  PORT_LAYER_URL,
  FILE_BUCKET_URL,
  ATTACHMENT_PREVIEW_URL,
  VERIFICATION_URL,
  TERMS_URL,
  CORPORATE_URL,
  CREDIT_REQUIREMENTS_URL,
} = addresses
export const OSS_TOKEN_URL = withoutSlash(addresses.OSS_TOKEN_URL)
export const SOURCE_URL = withoutSlash(addresses.SOURCE_URL)
export const CTM_PICTURES_URL = withoutSlash(addresses.CTM_PICTURES_URL)
export const { MAPBOX_URL, MAPBOX_HOST, IP_LOOKUP_URL, CITY_LOOKUP_URL, PAYPAL_URL } = outside
export const NEWS_SITE_URL = withoutSlash(outside.NEWS_SITE_URL)
export const { appDomainPrefix } = store

export const hostOf = (address = '') => (/^https?:\/\//i.test(address) ? address.split('/')[2] : undefined)

/** Hosts, with their port, that may be trusted with the session. */
const OPERATOR_HOSTS = [...Object.values(addresses), appDomainPrefix].flatMap(
  (address) => hostOf(address) ?? [],
)

export const isOfOperator = (address?: string) => OPERATOR_HOSTS.includes(hostOf(address) ?? '')

/** As the server reads it: "/a/../files", "/%66iles", "//FILES" and "/files;v=1" are one path. It ends in "/". */
function pathOf(address: string) {
  const [written = ''] = address.replace(/[\t\r\n]/g, '').split(/[?#]/)
  const folders: string[] = []
  for (const folder of written.split(/[/\\]/).slice(3)) {
    const [name = ''] = folder.split(';')
    if (/^(\.|%2e){2}$/i.test(name)) folders.pop()
    else if (!/^(\.|%2e)$/i.test(name)) folders.push(name)
  }
  return decodeURIComponent(`/${folders.join('/')}/`)
    .replace(/[/\\]+/g, '/')
    .toLowerCase()
}

/** The operator's own web pages, and whatever lies below them. */
const PAGES = [
  SOURCE_URL,
  TERMS_URL,
  CORPORATE_URL,
  CREDIT_REQUIREMENTS_URL,
  VERIFICATION_URL,
  appDomainPrefix,
]
/** What lies here is no page, or that of anybody: each user can put one into the bucket, to which several of these lead. */
const OTHERS = [
  ...Object.values(addresses),
  ...Object.values(outside),
  deployment.AliOSS.endpoint,
  `${SOURCE_URL}/api/`,
]

/** The longest come first, and a page before what has the same address. */
const PLACES = [PAGES, OTHERS]
  .flatMap((places) =>
    places.map((place) => ({ host: hostOf(place), path: pathOf(place), isPage: places === PAGES })),
  )
  .sort((one, other) => other.path.length - one.path.length)

/** Whether a web page is the operator's own, and may steer the application. */
export function isPageOfOperator(address = '') {
  const host = hostOf(address)
  if (!host) return false
  try {
    const path = pathOf(address)
    // Servers disagree about dots that were encoded, and no page of ours has them.
    if (/\/\.\.?\//.test(path)) return false
    return PLACES.find((place) => place.host === host && path.startsWith(place.path))?.isPage ?? false
  } catch {
    return false
  }
}

/** Whether a picture that a stranger names may load unasked: any other host would learn who reads it, and when. */
export const isKnownPicture = (address: string) =>
  !/^http/i.test(address) || isOfOperator(address) || deployment.pictureHosts.includes(hostOf(address) ?? '')

/** Milliseconds that a request may take. */
export const TIMEOUT = 20_000

/** `channels` has the client channel of each system. */
export const { ENV, channels, payee, endorsement, fallbackCompanyId } = deployment

/** What the map data call this stage: the Chinese edition has data of its own. */
export const environmentName = ENV === 'pro' ? 'prod' : ENV
/** What the upload service calls it, which both editions share. */
export const uploadEnvironment = ENV.replace(/ch$/, '').replace(/^pro$/, 'prod')

/** The edition for mainland China, where people sign in with their mobile number. */
export const isChineseEdition = ENV.endsWith('ch')

/** Operations that have another path on this stage; with `null`, its servers lack them. */
export const ownPaths: Readonly<Record<string, string | null | undefined>> = deployment.paths

export const { MAP_ACCESS_TOKEN, IMAGE_AUTHORIZATION } = keys
export const IM_AppKey = keys.IM_AppKey ?? ''

/** Over-the-air updates, and whether Android installs them without asking, as iOS does. */
export const USE_UPDATE = updates !== null
export const HIDE_UPDATE_DIALOG_FOR_ANDROID = updates?.asksOnAndroid === false

export const { contacts } = deployment
export const {
  careEmail: CUSTOMER_CARE_EMAIL,
  carePhone: CUSTOMER_CARE_PHONE,
  careMessenger: CUSTOMER_CARE_MESSENGER,
  supplyEmail: SUPPLY_EMAIL,
  creditEmail: CREDIT_EMAIL,
  creditPhone: CREDIT_PHONE,
  charteringPhone: CHARTERING_PHONE,
  charteringMessenger: CHARTERING_MESSENGER,
} = contacts

export const { UPLOAD_FOLDER_HRB, UPLOAD_FOLDER_IM } = deployment.AliOSS

/** The object storage, for uploads that go straight into the bucket. */
export const AliOSS = {
  ...deployment.AliOSS,
  folder: `${UPLOAD_FOLDER_IM}/`,
  config: { timeout: 60_000 },
  getFileUrl: (name: string) => FILE_BUCKET_URL + AliOSS.folder + name,
  /** A path with a slash at its beginning is another key than one without. */
  getFileUrlForPath: (path: string) => FILE_BUCKET_URL + path,
}
