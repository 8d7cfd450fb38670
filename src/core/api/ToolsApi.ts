import axios, { AxiosError, type AxiosRequestConfig } from 'axios'
import { Toast } from '@/core/feedback/Toast'
import { parseReply } from '@/core/request/parseReply'
import { getToken } from '@/core/session/loginInformation'
import paths, { BASE_URL, OSS_TOKEN_URL, TIMEOUT } from '@/core/settings/ApiEndpoints'
import { CLIENT } from '@/core/settings/environment'
import { translate } from '@/i18n/translate'

export const Code = {
  UNKNOWN: 10001,
  NETWORK_UNAVAILABLE: 10002,
  TIMEOUT: 10003,
  CANCELED: 10004,
  DATA_ERROR: 10005,
  REQUEST_FAIL: 10006,
} as const

/** How a call of the tools service fails; `httpCode` repeats `code` when no answer came. */
export class ToolsFailure extends Error {
  constructor(
    readonly code: number,
    textKey: string,
    readonly data: unknown,
    readonly httpCode = code,
  ) {
    super(translate(textKey))
  }
}

/** The tools service has no result envelope: `code` is 200, as a number or as text, when all went well. */
export interface ToolsReply<Data = unknown> {
  code: number | string
  data: Data
}

type Options = Pick<AxiosRequestConfig, 'timeout' | 'signal' | 'onUploadProgress'>

interface Call<Reply> extends Options {
  data?: unknown
  /** Takes the reply apart; what it throws is a failure of the call. */
  read?: (body: unknown) => Reply
}

const KINDS: Record<string, [code: number, textKey: string]> = {
  [AxiosError.ERR_NETWORK]: [Code.NETWORK_UNAVAILABLE, 'lang_NETWORK_UNAVAILABLE'],
  [AxiosError.ECONNABORTED]: [Code.TIMEOUT, 'lang_TIMEOUT'],
  [AxiosError.ETIMEDOUT]: [Code.TIMEOUT, 'lang_TIMEOUT'],
  [AxiosError.ERR_CANCELED]: [Code.CANCELED, 'lang_request_canceled'],
}

function failureOf(error: AxiosError) {
  const [code, textKey] = KINDS[error.code ?? ''] ?? [Code.UNKNOWN, 'lang_UNKNOWN']
  if (code === Code.TIMEOUT) Toast.hide()
  return new ToolsFailure(code, textKey, error, error.response?.status)
}

function record<Reply>(body: unknown) {
  if (typeof body !== 'object' || body === null) throw new Error('not a record')
  return body as Reply
}

async function send<Reply>(
  method: 'GET' | 'POST',
  url: string,
  { read = record<Reply>, ...options }: Call<Reply>,
) {
  const token = getToken()
  const headers = token ? { Authorization: token } : {}
  const { data, status } = await axios
    .request({ method, url, headers, transformResponse: parseReply, ...options })
    .catch((error) => Promise.reject(failureOf(error)))
  try {
    return read(data)
  } catch (error) {
    throw new ToolsFailure(Code.DATA_ERROR, 'lang_DATA_ERROR', error, status)
  }
}

const CREDENTIALS_TIMEOUT = 3000

export interface StoreCredentials {
  securityToken: string
  accessKeyId: string
  accessKeySecret: string
}

interface Option {
  id: string
}

interface CrewLine {
  nationality: { value: string }
  rank: Option
  quantity: number
}

export interface ToolsCountry {
  country: string
  countryFullName: string
}

export interface ToolsCurrency {
  currency: string
  /** To the US dollar. */
  rate: number
}

export interface CountryCurrency {
  countryCode: string
  countryName: string
  defaultCurrency: string
  rate: number
}

/** The calculators' service, and uploads. It answers with the whole reply, rejects with a `ToolsFailure`, and shows nothing. */
export class ToolsApi {
  constructor(private baseURL = BASE_URL) {}

  getCodes = () => this.get(paths.codes)

  calculateFullCrew = (vesselType: Option, wageScale: Option, nationality: Option) =>
    this.post(paths.calculateFullCrew, {
      nationality: nationality.id,
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
    })

  calculateMixedCrew = (vesselType: Option, wageScale: Option, crew: CrewLine[]) =>
    this.post(paths.calculateMixedCrew, {
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
      crews: crew.map(({ nationality, rank, quantity }) => ({
        nationality: nationality.value,
        rank_id: rank.id,
        quantity,
      })),
    })

  allCountry = () => this.get<ToolsCountry[]>(paths.country)
  portListInCountry = (countryCode: string) => this.get<{ port: string }[]>(paths.portList, countryCode)
  field = <Field>(country: string, port: string) => this.get<Field[]>(paths.field, country, port)
  calculate = <Item>(body: unknown) => this.post<Item[]>(paths.calculate, body)
  allCurrencies = () => this.get<ToolsCurrency[]>(paths.allCurrencies)
  getCurrencyByCountryCode = (countryCode: string) =>
    this.get<CountryCurrency>(paths.getCurrencyByCountryCode, countryCode)
  searchVessel = <Vessel>(body: unknown) =>
    this.post<Vessel[]>(paths.searchVessel, body) as Promise<ToolsReply<Vessel[]> & { totalRecord: number }>
  sendEnquiry = (body: unknown) => this.post(paths.enquiry, body)

  /** Short-lived keys for one upload straight into the object store. */
  getAliAcount = () =>
    send<StoreCredentials>('GET', `${OSS_TOKEN_URL}/oss/token/crew`, { timeout: CREDENTIALS_TIMEOUT })

  /** Sends a form to the upload service, which answers with the address of the stored file. */
  postImage = (path: string, form: FormData, options: Options = {}) =>
    send('POST', this.address(path), { timeout: TIMEOUT, ...options, data: form, read: storedAddress })

  private get = <Data>(path: string, ...segments: string[]) =>
    send<ToolsReply<Data>>('GET', this.address([path, ...segments.map(encodeURIComponent)].join('/')), {
      timeout: TIMEOUT,
    })

  private post = <Data>(path: string, data: unknown) =>
    send<ToolsReply<Data>>('POST', this.address(path), { timeout: TIMEOUT, data })

  private address(path: string) {
    const url = /^https?:/.test(path) ? path : this.baseURL + path
    return `${url}${url.includes('?') ? '&' : '?'}client=${encodeURIComponent(CLIENT)}`
  }
}

/** A page of a proxy or an error record is no address, whatever its status says. */
export function storedAddress(body: unknown) {
  if (typeof body !== 'string' || !/^[^\s<>{]+$/.test(body)) throw new Error(translate('lang_DATA_ERROR'))
  return body
}
