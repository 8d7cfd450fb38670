import { CLIENT } from '@/common/device'
import { axios } from '@/core/request/axios'
import { ErrorCode } from '@/core/request/ErrorCode'
import { parseReply } from '@/core/request/parseReply'
import { apiConfig, apiConfigInit, envEndpoint, type SignOnEndpoint } from './apiConfig'
import { Global } from './Global'
import { getToken, identityOf, isUser } from './loginInformation'
import { hearServerTime } from './serverTime'

const TIMEOUT = 20_000

export interface SignOnReply {
  errorCode?: number
  errorMessage?: string
  data?: Record<string, unknown>
}

/** Tells the account store how a sign-in ended. */
export const SIGN_IN_FAILED = 'Sso.User.Login.Failed'

/** The answer of the sign-on service, and the token that came with it. */
async function ask(endpoint: SignOnEndpoint, body?: unknown, client = CLIENT, token = getToken()) {
  const { method, uri } = envEndpoint({ ...endpoint })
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
  const issued: string | undefined = answer.headers.authorization
  return { status: answer.status, data: answer.data, issued }
}

/** The token keeper has it from now on. */
const take = (token: string) => Global.fireEvent('Client.New.Guest', token)

/** Calls the sign-on service. A new token is taken, unless nobody waits for it any more. */
export async function callSignOn(endpoint: SignOnEndpoint, isWanted = () => true, token = getToken()) {
  const { issued, ...answer } = await ask(endpoint, undefined, undefined, token)
  if (issued && isWanted()) take(issued)
  return answer
}

/** Makes a token worthless at the server too. Answers whether the server has heard of it. */
export const endToken = (token = getToken()) =>
  callSignOn(apiConfig.logout, undefined, token).then(
    () => true,
    () => false,
  )

let signIns = 0

/** Whoever has left the sign-in is not signed in by an answer that comes later. */
export const dropSignIn = () => void signIns++

/** A sign-in answers nothing itself: success and failure arrive as events. The latest one counts. */
export async function signIn(endpoint: SignOnEndpoint, body: unknown, client?: string) {
  const mine = ++signIns
  const isWanted = () => mine === signIns
  try {
    const { data, issued } = await ask(endpoint, body, client)
    if (!isWanted()) return
    const isRefused = Number(data?.errorCode ?? 0) !== 0
    const isUsers = issued !== undefined && isUser(identityOf(issued))
    // A user's token is the success, and the answer need not say more. Beside a refusal it is none.
    if (issued && !(isUsers && isRefused)) take(issued)
    if (isRefused || !isUsers) Global.fireEvent(SIGN_IN_FAILED, data)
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
