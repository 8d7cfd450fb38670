import { Toast } from '@/core/feedback/Toast'
import { isAnyHalfWritten } from '@/core/navigation/unsent'
import { getIdentity, getToken, isUser } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import { type Operation, type Server, servers } from '@/core/settings/operations'
import { ApiRequest, RawApiRequest } from './ApiRequest'
import { isSessionOver, type Result } from './ErrorCode'
import { failure } from './failure'
import { isQuietNow } from './quietly'
import { type Parameters, RestClient } from './RestClient'

export interface Call {
  /** The query. */
  parameters?: Parameters
  /** Show the loading indicator, and errors as toasts; both unless switched off. */
  loading?: boolean
  errors?: boolean
  /** Starts without a press, and no open page waits for it: nothing shows, and a refusal alone does not end the session. */
  unasked?: boolean
  /** For services without the result envelope: the whole reply is the data. */
  raw?: boolean
  /** Milliseconds that it may take. */
  timeout?: number
}

/** Of servers that have less time than `TIMEOUT` to answer. */
const timeouts: { [Name in Server]?: number } = { vessels: 8000 }

const clients = new Map<string, RestClient>()

function clientOf(server: Server, timeout: number) {
  const name = `${server} ${timeout}`
  const client = clients.get(name) ?? new RestClient({ baseURL: servers[server], timeout })
  clients.set(name, client)
  return client
}

/**
 * Where nobody has pressed anything: that would close a form that is half written, whose user signs in above it to send it, and
 * a guest would be asked to sign in again and again.
 */
const mayEndSession = () => isUser(getIdentity()) && !isAnyHalfWritten()

/** Calls an operation, with a body where it takes one. */
export async function serverApi<Data>(
  { server, method, path }: Operation,
  data?: unknown,
  call: Call = {},
): Promise<Result<Data>> {
  const shows = !isQuietNow()
  // Whoever can do without it asks `isThere` first.
  if (path === null) {
    const answer = failure()
    if (shows && !call.unasked && (call.errors ?? true)) Toast.fail(answer.errorMessage)
    return answer
  }
  const Builder = call.raw ? RawApiRequest : ApiRequest
  const client = clientOf(server, call.timeout ?? timeouts[server] ?? TIMEOUT)
  const token = getToken()
  const answer = await new Builder<Data>(client, method)
    .setAction(path)
    .setParameters(call.parameters)
    .setData(data)
    .setShowLoading(shows && (call.loading ?? true))
    .setShowError(shows && (call.errors ?? true))
    .setUnasked(call.unasked || (!shows && !mayEndSession()))
    .request()
  // The session may have been ended elsewhere, which nothing else notices while all calls run by themselves.
  if (call.unasked && isSessionOver(answer)) void TokenManager.doubt(token, mayEndSession)
  return answer
}
