import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import { ApiRequest, RawApiRequest } from './ApiRequest'
import type { Result } from './ErrorCode'
import { type Method, type Parameters, RestClient } from './RestClient'

interface Call {
  /** The query. */
  parameters?: Parameters
  /** Show the loading indicator, and errors as toasts; both unless switched off. */
  loading?: boolean
  errors?: boolean
  /** Work that nobody has asked for: a refused token neither ends the session nor shows an alert. */
  background?: boolean
  /** For services without the result envelope: the whole reply is the data. */
  raw?: boolean
}

/** The server calls of one service base, each one line in an API object. */
export function serverApi(baseURL: string, timeout = TIMEOUT) {
  const client = new RestClient({ baseURL, timeout })
  const send = <Data>(
    method: Method,
    path: string,
    data: unknown,
    call: Call = {},
  ): Promise<Result<Data>> => {
    const Builder = call.raw ? RawApiRequest : ApiRequest
    return new Builder<Data>(client, method)
      .setAction(path)
      .setParameters(call.parameters)
      .setData(data)
      .setShowLoading(call.loading ?? true)
      .setShowError(call.errors ?? true)
      .setBackground(call.background ?? false)
      .request()
  }
  return {
    get: <Data>(path: string, call?: Call) => send<Data>('GET', path, undefined, call),
    delete: <Data>(path: string, call?: Call) => send<Data>('DELETE', path, undefined, call),
    post: <Data>(path: string, data?: unknown, call?: Call) => send<Data>('POST', path, data, call),
    put: <Data>(path: string, data?: unknown, call?: Call) => send<Data>('PUT', path, data, call),
  }
}
