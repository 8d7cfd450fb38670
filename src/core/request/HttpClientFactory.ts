import axios, { type AxiosError, type AxiosInstance, type AxiosRequestConfig } from 'axios'
import { parseReply } from './parseReply'

const REPEAT_MS = 500

interface CallConfig extends AxiosRequestConfig {
  /** Lets the same call go out again at once, as searches do while the user types. */
  multipleCalls?: boolean
}

let recentCalls: { key: string; time: number }[] = []

function refuseRepeat({ baseURL, url, params, multipleCalls }: CallConfig) {
  const key = `${baseURL} ${url} ${JSON.stringify(params ?? null)}`
  const now = Date.now()
  recentCalls = recentCalls.filter(({ time }) => now - time <= REPEAT_MS)
  if (!multipleCalls && recentCalls.some((call) => call.key === key)) throw new Error('repeated call')
  recentCalls.push({ key, time: now })
}

const messageOf = (body: unknown) => {
  const reply = body as { message?: string; Message?: string } | undefined
  return reply?.message || reply?.Message
}

const textOf = (body: unknown) => (typeof body === 'string' ? body : JSON.stringify(body))

function readable(error?: AxiosError) {
  if (!error) return 'error without message'
  const status = error.response?.status
  const body = error.response?.data
  if (status === 500) return '500 Internal Server Error'
  if (status === 404) return '404 Not Found'
  if (status) return `${messageOf(body) ?? `Error ${status}`}${body ? `\n${textOf(body)}` : ''}`
  return error.message
}

function createClient(baseURL: string, timeout: number) {
  const client = axios.create({ baseURL, timeout, transformResponse: parseReply })
  client.interceptors.request.use((config) => {
    refuseRepeat(config)
    return config
  })
  client.interceptors.response.use(undefined, (error) => Promise.reject(new Error(readable(error))))
  return client
}

/** Plain HTTP clients, for services with replies of their own. They reject with a readable text. */
export const HttpClientFactory = {
  create(baseURL: string, timeout: number) {
    let client: AxiosInstance | undefined
    const http = () => {
      client ??= createClient(baseURL, timeout)
      return client
    }
    return {
      get: <Data>(path: string, config?: CallConfig) => http().get<Data>(path, config),
      post: <Data>(path: string, body?: unknown, config?: CallConfig) =>
        http().post<Data>(path, body, config),
    }
  },
}
