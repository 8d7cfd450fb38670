import type { AxiosInstance } from 'axios'
import { getToken } from '@/core/session/loginInformation'
import { hearServerTime } from '@/core/session/serverTime'
import { axios } from './axios'
import { ErrorCode, type Result, whoSays } from './ErrorCode'
import { failure } from './failure'
import { parseReply } from './parseReply'

export const Request = { GET: 'GET', POST: 'POST', PUT: 'PUT', DELETE: 'DELETE' } as const
export type Method = keyof typeof Request

export interface EndpointRecord {
  method: Method
  path: string
}

export const Endpoint = (method: Method, path: string): EndpointRecord => ({ method, path })

export type Parameters = Record<string, unknown>

const DEFAULT_TIMEOUT = 20_000

const isOk = (status: number) => status >= 200 && status < 300

/** The HTTP client of one service base. */
export class RestClient {
  private client?: AxiosInstance

  constructor(private base: { baseURL: string; timeout?: number }) {}

  /** Milliseconds that a call may take. */
  get timeout() {
    return this.base.timeout ?? DEFAULT_TIMEOUT
  }

  /** Made for the first call: the start makes many clients, and calls nobody. */
  private get http() {
    this.client ??= axios.create({
      timeout: DEFAULT_TIMEOUT,
      ...this.base,
      transformResponse: parseReply,
      validateStatus: () => true,
    })
    return this.client
  }

  async callWithStatus(
    endpoint: EndpointRecord,
    parameters?: Parameters,
    body?: unknown,
    extra: Record<string, string | undefined> = {},
  ) {
    const { status, statusText, data } = await this.send(endpoint, parameters, body, extra)
    return { isOk: isOk(status), status, statusText, data }
  }

  /**
   * For services with an envelope of their own: the whole reply is the data, and nothing shows. Never rejects. It can go out
   * with the token of a session that has just ended.
   */
  async call<Data>(
    endpoint: EndpointRecord,
    parameters?: Parameters,
    body?: unknown,
    token?: string,
  ): Promise<Result<Data>> {
    try {
      const { status, data } = await this.send(endpoint, parameters, body, {}, token)
      if (isOk(status)) return { errorCode: ErrorCode.SUCCESS, data, from: 'server' }
      return { ...failure(), errorCode: status, from: whoSays(status) }
    } catch (error) {
      return failure(error)
    }
  }

  private async send(
    endpoint: EndpointRecord,
    parameters: Parameters = {},
    body: unknown,
    headers: object,
    token = getToken(),
  ) {
    const query = { ...parameters }
    const url = endpoint.path.replace(/\{(\w+)\}/g, (_, name: string) => {
      const value = query[name]
      delete query[name]
      return encodeURIComponent(String(value ?? ''))
    })
    // A bare text is JSON too, but would go out as a form.
    const isText = typeof body === 'string'
    const answer = await this.http.request({
      method: endpoint.method,
      url,
      params: query,
      data: isText ? JSON.stringify(body) : body,
      headers: {
        ...headers,
        ...(isText && { 'Content-Type': 'application/json' }),
        ...(token && { Authorization: token }),
      },
    })
    // What was read may come from a cache, with the time of then.
    if (endpoint.method !== 'GET') hearServerTime(answer.headers?.date)
    return answer
  }
}
