import { builtAddresses, LOCAL_SERVER } from './environment'

function asBuilt<Addresses extends Record<string, string>>(onOneServer: Addresses) {
  const chosen = Object.entries(onOneServer).map(([name, address]) => [name, builtAddresses[name] || address])
  return Object.fromEntries(chosen) as Addresses
}

/** The operator's own addresses in this build's environment. */
const operator = asBuilt({
  /** The main API; ends in "/" and holds "api/". */
  BASE_URL: `${LOCAL_SERVER}/api/`,
  /** The business service, which most general operations use. */
  HRBMockURL: `${LOCAL_SERVER}/hrb/`,
  /** Notification paths follow directly. */
  IMMockURL: `${LOCAL_SERVER}/notification/`,
  IM_HTTP_URL: `${LOCAL_SERVER}/im-http/`,
  MALL_URL: `${LOCAL_SERVER}/mall/`,
  CHARTERING_URL: `${LOCAL_SERVER}/chartering/`,
  MAP_URL: `${LOCAL_SERVER}/map/`,
  VESSEL_URL: `${LOCAL_SERVER}/vessels/`,
  PortCalls_URL: `${LOCAL_SERVER}/portcalls/`,
  HRB_URL: `${LOCAL_SERVER}/data/`,
  OSS_TOKEN_URL: LOCAL_SERVER,
  /** Where stored files are public; ends in "/". */
  FILE_BUCKET_URL: `${LOCAL_SERVER}/files/`,
  /** The encoded address of a file follows directly. */
  ATTACHMENT_PREVIEW_URL: `${LOCAL_SERVER}/preview?url=`,
  VERIFICATION_URL: `${LOCAL_SERVER}/verification/`,
  /** The main web site; paths that follow begin with "/". */
  SOURCE_URL: LOCAL_SERVER,
  TERMS_URL: `${LOCAL_SERVER}/`,
  CORPORATE_URL: `${LOCAL_SERVER}/corporate/`,
  /** What a company needs for a credit line. */
  CREDIT_REQUIREMENTS_URL: `${LOCAL_SERVER}/hrbh5/credit-requirements`,
  /** Links under it open a screen of the application. */
  appDomainPrefix: 'https://app.harborly.example/',
})

/** Services of others: they get no token. */
const outside = asBuilt({
  MAP_STYLE_URL: `${LOCAL_SERVER}/map/style.json`,
  IP_LOOKUP_URL: `${LOCAL_SERVER}/lookup/ip`,
  CITY_LOOKUP_URL: `${LOCAL_SERVER}/lookup/city`,
  /** The page on which a user pays an order of the payment provider, whose id follows directly. */
  PAYPAL_URL: `${LOCAL_SERVER}/paypal/`,
  /** The operator's news site, which takes the forms of service providers; paths that follow begin with "/". */
  NEWS_SITE_URL: `${LOCAL_SERVER}/news-site`,
})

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
  OSS_TOKEN_URL,
  FILE_BUCKET_URL,
  ATTACHMENT_PREVIEW_URL,
  VERIFICATION_URL,
  SOURCE_URL,
  TERMS_URL,
  CORPORATE_URL,
  CREDIT_REQUIREMENTS_URL,
  appDomainPrefix,
} = operator
export const { MAP_STYLE_URL, IP_LOOKUP_URL, CITY_LOOKUP_URL, PAYPAL_URL, NEWS_SITE_URL } = outside

/** Hosts, with their port, that may be trusted with the session and with what a web page asks for. */
export const OPERATOR_HOSTS = [
  ...new Set(Object.values(operator).flatMap((address) => address.split('/')[2] ?? [])),
]

/** Milliseconds that a request may take. */
export const TIMEOUT = 20_000

export const CUSTOMER_CARE_EMAIL = 'care@harborly.example'
export const CUSTOMER_CARE_PHONE = '+65 6000 0000'
/** Its number in messengers. */
export const CUSTOMER_CARE_MESSENGER = '+65 8000 0000'

/** How companies reach those who decide on credit lines; the number is also the name of their chat accounts elsewhere. */
export const CREDIT_EMAIL = 'credit@harborly.example'
export const CREDIT_PHONE = '+65 6000 0007'

/** The chartering team's office, and its number in messengers. */
export const CHARTERING_PHONE = '+65 6000 0011'
export const CHARTERING_MESSENGER = '+65 8000 0011'

/** Who checks the papers of seafarers. */
export const CREWING_EMAIL = 'crewing@harborly.example'

export const UPLOAD_FOLDER_HRB = 'hrb'
export const UPLOAD_FOLDER_IM = 'im'

/** The object storage, for uploads that go straight into the bucket. */
export const AliOSS = {
  bucketName: 'harborly',
  folder: `${UPLOAD_FOLDER_IM}/`,
  endpoint: FILE_BUCKET_URL,
  config: { timeout: 60_000 },
  getFileUrl: (name: string) => FILE_BUCKET_URL + AliOSS.folder + name,
  getFileUrlForPath: (path: string) => FILE_BUCKET_URL + path.replace(/^\//, ''),
}

/** The paths that operations have in this stage, where they are others than those of the tables. */
export const ownPaths: Record<string, string | null | undefined> = {}
