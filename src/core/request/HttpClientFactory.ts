import type { AxiosInstance, AxiosRequestConfig } from 'axios'
import { clock } from '@/common/clock'
import { axios } from './axios'
import { ErrorCode, type Result, whoSays } from './ErrorCode'
import { failure } from './failure'
import { parseReply } from './parseReply'

const REPEAT_MS = 500

interface CallConfig extends AxiosRequestConfig {
  /** Lets the same call go out again at once, as searches do while the user types. */
  multipleCalls?: boolean
}

let recentCalls: { key: string; time: number }[] = []

function isRepeated(baseURL: string, path: string, { params, multipleCalls }: CallConfig) {
  const key = `${baseURL} ${path} ${JSON.stringify(params ?? null)}`
  const now = clock()
  recentCalls = recentCalls.filter(({ time }) => now - time <= REPEAT_MS)
  if (!multipleCalls && recentCalls.some((call) => call.key === key)) return true
  recentCalls.push({ key, time: now })
  return false
}

/** The server's own words, or what the status says. */
function readable(status: number, body?: { message?: string; Message?: string }) {
  if (status === 500) return '500 Internal Server Error'
  if (status === 404) return '404 Not Found'
  return body?.message || body?.Message || `Error ${status}`
}

/** Plain HTTP clients, for services without the result envelope: the whole reply is the data. */
export const HttpClientFactory = {
  create(baseURL: string, timeout: number) {
    let client: AxiosInstance | undefined
    const send = async <Data>(
      method: 'GET' | 'POST',
      path: string,
      config: CallConfig = {},
    ): Promise<Result<Data>> => {
      if (isRepeated(baseURL, path, config)) return { errorCode: ErrorCode.REPEATED }
      client ??= axios.create({ baseURL, timeout, transformResponse: parseReply, validateStatus: () => true })
      try {
        const { status, data } = await client.request({ ...config, method, url: path })
        if (status >= 200 && status < 300) return { errorCode: ErrorCode.SUCCESS, data, from: 'server' }
        return { errorCode: status, errorMessage: readable(status, data), from: whoSays(status) }
      } catch (error) {
        return failure(error)
      }
    }
    return {
      get: <Data>(path: string, config?: CallConfig) => send<Data>('GET', path, config),
      post: <Data>(path: string, data?: unknown, config?: CallConfig) =>
        send<Data>('POST', path, { ...config, data }),
    }
  },
}
