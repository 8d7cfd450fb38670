import { base64Decode } from '@/common/base64'
import { clock } from '@/common/clock'
import { once } from '@/common/once'
import { announceExpiry, offerSignIn } from './announceExpiry'
import { apiConfig } from './apiConfig'
import { Global } from './Global'
import {
  getIdentity,
  getToken,
  type Identity,
  identityOf,
  isUser,
  loginInformation,
} from './loginInformation'
import { callSignOn } from './Sso'
import { serverTime } from './serverTime'

const TICK_MS = 10_000
const REFRESH_BEFORE_MS = 30 * 60 * 1000
const EXPIRED_BEFORE_MS = 30_000
/** Some servers go on refusing a token that holds. How seldom the sign-on service is asked about it. */
const DOUBT_MS = 30 * 60 * 1000
const NEVER = Number.NEGATIVE_INFINITY

type TokenForm = 'HEADER_TOKEN' | 'URL_TOKEN'

const expiresWithin = (margin: number) => {
  const exp = getIdentity()?.exp
  return exp !== undefined && exp * 1000 - margin < serverTime()
}

/** Keeps the session's token: takes new ones, has them renewed in time, and ends a session that the server refuses. */
class Keeper {
  private timer?: ReturnType<typeof setInterval>
  private doubtedAt = NEVER

  init() {
    if (!this.timer) {
      Global.on('Client.New.Guest', (token: string) => this.acceptToken(token))
      Global.on('Url.New.Guest', (token: string) => this.acceptToken(token, 'URL_TOKEN'))
      Global.on('Sso.User.Logout.Request', () => {
        const token = getToken()
        this.terminate()
        Global.fireEvent('Sso.User.Logout', token)
      })
    }
    this.initToken()
    this.timer ??= setInterval(() => void this.refresh(), TICK_MS)
  }

  /** The server says whether a token still holds: the phone's clock may be wrong. */
  initToken() {
    if (expiresWithin(EXPIRED_BEFORE_MS)) void this.refresh()
  }

  setToken(token: string | null, identity: Identity | null) {
    if (!token || !identity) return
    loginInformation.setItem('identity', identity)
    loginInformation.setItem('token', token)
  }

  terminate() {
    this.doubtedAt = NEVER
    loginInformation.removeItem('token')
    loginInformation.removeItem('identity')
  }

  /** A call with this token was refused. A late answer says nothing of a session that began after its call. */
  expire(token: string | null) {
    if (token !== getToken()) return
    const isGuest = !isUser(getIdentity())
    Global.fireEvent('Sso.User.Logout.Request')
    Global.fireEvent('Sso.Token.Timeout')
    if (isGuest) offerSignIn()
    else announceExpiry()
  }

  acceptToken(text: string, form: TokenForm = 'HEADER_TOKEN') {
    if (text === getToken()) return
    let previous = getIdentity()
    const token = form === 'URL_TOKEN' ? base64Decode(text) : text
    const identity = identityOf(token)
    // A guest token never replaces a signed-in session.
    if (isUser(previous) && identity?.isGuest) return
    if (isUser(previous) && identity && identity.sub !== previous?.sub) {
      Global.fireEvent('Sso.User.Logout.Request')
      previous = null
    }
    this.setToken(token, identity)
    Global.fireEvent('Sso.Token.Refresh')
    if (isUser(identity) && (!previous || previous.isGuest)) Global.fireEvent('Sso.User.Login')
    if (form === 'URL_TOKEN' && identity) Global.fireEvent('Sso.User.OTLogin')
  }

  async refresh() {
    if (expiresWithin(REFRESH_BEFORE_MS)) await this.renew()
  }

  /**
   * Some server has refused this token, however long it was to last: the sign-on service says whether it still holds. `mayEnd`
   * is asked again after that, when its user may have begun to write.
   */
  async doubt(token: string | null, mayEnd: () => boolean) {
    if (token !== getToken() || !mayEnd() || clock() < this.doubtedAt + DOUBT_MS) return
    this.doubtedAt = clock()
    if (!(await this.renew(mayEnd))) this.doubtedAt = NEVER
  }

  /**
   * One at a time: the server may end the old token with the renewal, and refuse whoever asks with it again. Answers whether the
   * session holds, as far as the server has said so.
   */
  private renew = once(async (mayEnd: () => boolean = () => true) => {
    const token = getToken()
    const { sub } = getIdentity() ?? {}
    const isGuest = !isUser(getIdentity())
    // A session that ended while it was being renewed stays ended.
    const isWanted = () => getIdentity()?.sub === sub
    try {
      const { status, data } = await callSignOn(apiConfig.refreshToken, isWanted)
      if (status === 401 || status === 403) {
        if (!mayEnd()) return false
        // A guest has no session to miss.
        if (!isGuest) this.expire(token)
        else if (token === getToken()) this.terminate()
        return false
      }
      if (status === 200 && !data?.errorMessage) Global.fireEvent('Sso.Token.Refresh.Failed', data)
      return status === 200
    } catch {
      // The next tick tries again.
      return false
    }
  })
}

export const TokenManager = new Keeper()
