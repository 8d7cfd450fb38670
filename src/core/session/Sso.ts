import { CLIENT } from '@/common/device'
import { axios } from '@/core/request/axios'
import { ErrorCode } from '@/core/request/ErrorCode'
import { parseReply } from '@/core/request/parseReply'
import { apiConfig, apiConfigInit, envEndpoint, type SignOnEndpoint } from './apiConfig'
import { Global } from './Global'
import { getIdentity, getToken } from './loginInformation'
import { hearServerTime } from './serverTime'

const TIMEOUT = 20_000

export interface SignOnReply {
  errorCode?: number
  errorMessage?: string
  data?: Record<string, unknown>
}

/** Tells the account store how a sign-in ended. */
export const SIGN_IN_FAILED = 'Sso.User.Login.Failed'

interface SignOnCall {
  body?: unknown
  client?: string
  /** Asked when the answer is there: a token that nobody waits for any more is not taken. */
  isWanted?: () => boolean
}

/** Calls the sign-on service. A token that comes with an answer goes to the token keeper. */
export async function callSignOn(
  endpoint: SignOnEndpoint,
  { body, client = CLIENT, isWanted = () => true }: SignOnCall = {},
) {
  const { method, uri } = envEndpoint({ ...endpoint })
  const token = getToken()
  const answer = await axios.request<SignOnReply>({
    method,
    url: uri.replace('{client}', encodeURIComponent(client)),
    data: body,
    timeout: TIMEOUT,
    transformResponse: parseReply,
    validateStatus: () => true,
    headers: token ? { Authorization: token } : {},
  })
  hearServerTime(answer.headers.date)
  const issued = answer.headers.authorization
  if (issued && isWanted()) Global.fireEvent('Client.New.Guest', issued)
  return { status: answer.status, data: answer.data }
}

/** Makes the present token worthless at the server too. Nobody waits for it. */
export const endToken = () => void callSignOn(apiConfig.logout).catch(() => {})

let signIns = 0

/** Whoever has left the sign-in is not signed in by an answer that comes later. */
export const dropSignIn = () => void signIns++

/** A sign-in answers nothing itself: success and failure arrive as events. The latest one counts. */
export async function signIn(endpoint: SignOnEndpoint, body: unknown, client?: string) {
  const mine = ++signIns
  const isWanted = () => mine === signIns
  try {
    const { status, data } = await callSignOn(endpoint, { body, client, isWanted })
    if (!isWanted()) return
    const isSignedIn = status === 200 && data?.errorCode === 0 && getIdentity()?.isGuest === false
    if (!isSignedIn) Global.fireEvent(SIGN_IN_FAILED, data)
  } catch {
    if (isWanted()) Global.fireEvent(SIGN_IN_FAILED, { errorCode: ErrorCode.NETWORK_UNAVAILABLE })
  }
}

export const Sso = {
  setting({ baseURL }: { baseURL: string }) {
    apiConfigInit.baseURL = baseURL
  },

  login(
    identifier: string,
    password: string,
    productionID: string,
    platform: string,
    sessionId: string,
    sig: string,
    token: string,
    scene: string,
    _unused: string,
    client: string,
  ) {
    const verification = { sessionId, sig, token, scene }
    void signIn(apiConfig.login, { identifier, password, productionID, platform, ...verification }, client)
  },
}
