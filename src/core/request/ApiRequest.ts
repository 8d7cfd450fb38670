import { CLIENT } from '@/common/device'
import { getCurrency } from '@/core/currency/currency'
import { LogoToast } from '@/core/feedback/LogoToast'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import { getToken } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { translate, translateServerKeyWithDot } from '@/i18n/translate'
import { ErrorCode, type Result, whoSays } from './ErrorCode'
import { failure } from './failure'
import { sendingNow } from './quietly'
import { Endpoint, type Method, type Parameters, type RestClient } from './RestClient'
import { sumOf } from './sendKey'

const ERROR_TOAST_SECONDS = 0.5

/** Services name their error text differently, and some tell it within the data. */
export interface Told {
  errorMessage?: string
  errMsg?: string
  message?: string
  data?: { errMsg?: string }
}

export const reasonIn = ({ errorMessage, errMsg, message, data }: Told) =>
  errorMessage || errMsg || message || data?.errMsg

const isExpired = (status?: number) => status === 401 || status === 403

/** What the builders share: the setters, and the call with the current language and currency. */
abstract class Builder<Data> {
  protected action = ''
  protected parameters?: Parameters
  protected data?: unknown
  protected isShowError = true
  protected isShowLoading = true
  private readonly sending = sendingNow()
  protected keepsSession = this.sending?.keepsForm ?? false
  protected key?: string

  constructor(
    protected client: RestClient,
    private method: Method,
  ) {}

  setAction(path: string) {
    this.action = `${path}${path.includes('?') ? '&' : '?'}client=${encodeURIComponent(CLIENT)}`
    return this
  }

  setParameters(parameters?: Parameters) {
    this.parameters = parameters
    return this
  }

  setData(data?: unknown) {
    this.data = data
    return this
  }

  setShowError(show: boolean) {
    this.isShowError = show
    return this
  }

  setShowLoading(show: boolean) {
    this.isShowLoading = show
    return this
  }

  /** Nobody has asked for this call: nothing shows, and the session goes on when it is refused. */
  setUnasked(unasked: boolean) {
    if (!unasked) return this
    this.keepsSession = true
    return this.setShowLoading(false).setShowError(false)
  }

  /** What has arrived before, and only its answer was lost, does not go out again. */
  async request(): Promise<Result<Data>> {
    const admitted = await this.sending?.admit(sumOf([this.action, this.parameters, this.data]))
    if (admitted && 'answer' in admitted) return admitted.answer as Result<Data>
    this.key = admitted?.key
    return this.call()
  }

  protected abstract call(): Promise<Result<Data>>

  protected send() {
    const language = getLanguage()
    const currency = getCurrency()
    return this.client.callWithStatus(Endpoint(this.method, this.action), this.parameters, this.data, {
      language,
      currency,
      'Idempotency-Key': this.key,
    })
  }

  protected fail(answer: Result<Data>) {
    if (this.isShowError) Toast.fail(translateServerKeyWithDot(answer.errorMessage), ERROR_TOAST_SECONDS)
    return answer
  }

  /** The server no longer takes the token that this call was made with. */
  protected expired(token: string | null): Result<Data> {
    if (!this.keepsSession) TokenManager.expire(token)
    return { errorCode: ErrorCode.LOGIN_EXPIRED, errorMessage: translate('lang_login_status_expired') }
  }

  protected unavailable() {
    const errorMessage = translate('lang_NETWORK_UNAVAILABLE')
    return this.fail({ errorCode: ErrorCode.NETWORK_UNAVAILABLE, errorMessage })
  }
}

/** A call to a service that answers with the envelope `errorCode`, `errorMessage`, `data`. */
export class ApiRequest<Data = unknown> extends Builder<Data> {
  protected async call(): Promise<Result<Data>> {
    if (this.isShowLoading) Toast.loading(translate('lang_loading_s'), this.client.timeout / 1000)
    let token = getToken()
    try {
      const reachable = await AppStatusStore.getServerReachable()
      token = getToken()
      const answer = reachable ? await this.send() : undefined
      if (this.isShowLoading) Toast.hide()
      if (!answer) return this.unavailable()
      if (isExpired(answer.status)) return this.expired(token)
      if (!answer.isOk)
        return this.fail({
          errorCode: answer.status,
          errorMessage: translate('lang_NETWORK_UNKNOWN_ERROR'),
          data: answer.data?.data,
          from: whoSays(answer.status),
        })
      // A page of a proxy, for one, is no envelope.
      if (answer.data?.errorCode === undefined) throw new Error('reply without an envelope')
      const { data, errorCode, errorMessage, errMsg } = answer.data as Result<Data>
      if (errorCode === ErrorCode.SUCCESS) return { data, errorCode, errorMessage, from: 'server' }
      return this.fail({ data, errorCode, errorMessage: reasonIn(answer.data), errMsg, from: 'server' })
    } catch (error) {
      if (this.isShowLoading) Toast.hide()
      if (isExpired((error as { status?: number }).status)) return this.expired(token)
      return this.fail({ ...failure(), errorMessage: translate('lang_NETWORK_UNKNOWN_ERROR') })
    }
  }
}

/** The same call under the name that some API objects use. */
export const RequestBuilder = ApiRequest

const isWord = (data: unknown) => typeof data !== 'object' && !/^\s*</.test(String(data))

/** A call to a service without the envelope: the whole reply is the data, and only the caller shows errors. */
export class RawApiRequest<Data = unknown> extends Builder<Data> {
  protected async call(): Promise<Result<Data>> {
    if (this.isShowLoading) LogoToast.showLoading(this.client.timeout)
    try {
      const reachable = await AppStatusStore.getServerReachable()
      if (!reachable) return this.unavailable()
      const { isOk, data, status, statusText } = await this.send()
      if (this.isShowLoading) Toast.hide()
      // Who has nothing to say need not say it, and what was sent may be confirmed in a word. A page of a proxy, for one, is
      // no record.
      if (isOk && (data === '' || data === null || (this.key && isWord(data))))
        return { errorCode: ErrorCode.SUCCESS, from: 'server' }
      if (isOk && typeof data !== 'object')
        return { ...failure(), errorMessage: translate('lang_DATA_ERROR') }
      if (isOk) return { errorCode: ErrorCode.SUCCESS, data: data as Data, from: 'server' }
      // HTTP/2 has no status texts.
      const errorMessage = statusText || translate('lang_NETWORK_UNKNOWN_ERROR')
      return { errorCode: status, errorMessage, from: whoSays(status) }
    } catch (error) {
      return failure(error)
    } finally {
      if (this.isShowLoading) LogoToast.hidden()
    }
  }
}
