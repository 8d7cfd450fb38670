import { getCurrency } from '@/core/currency/currency'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { SingleAlert } from '@/core/feedback/alerts'
import { LogoToast } from '@/core/feedback/LogoToast'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import { getToken } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import { CLIENT } from '@/core/settings/environment'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { ErrorCode, type Result } from './ErrorCode'
import { Endpoint, type Method, type Parameters, type RestClient } from './RestClient'

const ERROR_TOAST_SECONDS = 0.5

/** Some services name their error text differently. */
interface Misnamed {
  errMsg?: string
}

const isExpired = (status?: number) => status === 401 || status === 403

/** What the builders share: the setters, and the call with the current language and currency. */
abstract class Builder<Data> {
  protected action = ''
  protected parameters?: Parameters
  protected data?: unknown
  protected isShowError = true
  protected isShowLoading = true

  constructor(
    private client: RestClient,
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

  abstract request(): Promise<Result<Data>>

  protected send() {
    const language = getLanguage()
    const currency = getCurrency()
    return this.client.callWithStatus(Endpoint(this.method, this.action), this.parameters, this.data, {
      language,
      currency,
    })
  }

  protected fail(errorCode: number, errorMessage?: string, data?: Data): Result<Data> {
    if (this.isShowError) Toast.fail(errorMessage, ERROR_TOAST_SECONDS)
    return { errorCode, errorMessage, data }
  }

  protected unavailable() {
    return this.fail(ErrorCode.NETWORK_UNAVAILABLE, translate('lang_NETWORK_UNAVAILABLE'))
  }
}

/** A call to a service that answers with the envelope `errorCode`, `errorMessage`, `data`. */
export class ApiRequest<Data = unknown> extends Builder<Data> {
  async request(): Promise<Result<Data>> {
    if (this.isShowLoading) Toast.loading(translate('lang_loading_s'), TIMEOUT / 1000)
    const token = getToken()
    try {
      const reachable = await AppStatusStore.getServerReachable()
      const answer = reachable ? await this.send() : undefined
      if (this.isShowLoading) Toast.hide()
      if (!answer) return this.unavailable()
      if (isExpired(answer.status)) return sessionExpired(token)
      if (!answer.isOk)
        return this.fail(answer.status, translate('lang_NETWORK_UNKNOWN_ERROR'), answer.data?.data)
      if (!answer.data || typeof answer.data !== 'object') throw new Error('reply without a body')
      const { data, errorCode, errMsg, errorMessage = errMsg } = answer.data as Result<Data> & Misnamed
      if (errorCode !== ErrorCode.SUCCESS) return this.fail(errorCode, errorMessage, data)
      return { data, errorCode, errorMessage }
    } catch (error) {
      if (this.isShowLoading) Toast.hide()
      if (isExpired((error as { status?: number }).status)) return sessionExpired(token)
      return this.fail(ErrorCode.NETWORK_UNKNOWN_ERROR, translate('lang_NETWORK_UNKNOWN_ERROR'))
    }
  }
}

/** The same call under the name that some API objects use. */
export const RequestBuilder = ApiRequest

/** A call to a service without the envelope: the whole reply is the data, and only the caller shows errors. */
export class RawApiRequest<Data = unknown> extends Builder<Data> {
  async request(): Promise<Result<Data>> {
    if (this.isShowLoading) LogoToast.showLoading(TIMEOUT)
    try {
      const reachable = await AppStatusStore.getServerReachable()
      if (!reachable) return this.unavailable()
      const { isOk, data, status, statusText } = await this.send()
      if (this.isShowLoading) Toast.hide()
      return isOk
        ? { errorCode: ErrorCode.SUCCESS, data: data as Data }
        : { errorCode: status, errorMessage: statusText }
    } catch (error) {
      return { errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR, errorMessage: (error as Error).message }
    } finally {
      if (this.isShowLoading) LogoToast.hidden()
    }
  }
}

/** Calls that expire together show one alert; its button leads back to the home tab. */
function sessionExpired<Data>(token: string | null): Result<Data> {
  const errorMessage = translate('lang_login_status_expired')
  const result = { errorCode: ErrorCode.LOGIN_EXPIRED, errorMessage }
  // A late answer says nothing of a session that began after its call.
  if (token !== getToken()) return result
  if (currentUser.isLogin) void currentUser.service?.logout()
  TokenManager.terminate()
  SingleAlert.show({ msg: errorMessage, onOkPress: () => EventBus.publish(EVENT_LOGIN_EXPIRED) })
  return result
}
