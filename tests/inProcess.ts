import { services } from '@services/app'
import { CUT } from '@services/trouble'
import axios, { type AxiosAdapter, AxiosError, type AxiosProgressEvent, type AxiosResponse } from 'axios'
import { readFiles } from './phoneBodies'

/** Hands each request of the application to the local services, without a network in between. */
export const inProcess: AxiosAdapter = async (config) => {
  const fail = (code: string, response?: AxiosResponse) =>
    new AxiosError(`Request failed: ${response?.status ?? code}`, code, config, undefined, response)

  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<never>((_, reject) => {
    if (config.timeout) timer = setTimeout(() => reject(fail(AxiosError.ECONNABORTED)), config.timeout)
    config.signal?.addEventListener?.('abort', () => reject(fail(AxiosError.ERR_CANCELED)))
  })
  timeout.catch(() => {})
  const files = typeof config.data === 'object' && config.data ? await readFiles(config.data) : undefined
  const total = files?.body.byteLength ?? 0
  const report = (loaded: number) => config.onUploadProgress?.({ loaded, total } as AxiosProgressEvent)
  if (files) report(total / 2)

  const answer = services.request(axios.getUri(config), {
    method: config.method?.toUpperCase(),
    headers: { ...(config.headers.toJSON() as Record<string, string>), ...files?.headers },
    body: files?.body ?? config.data,
  })
  const reply = await Promise.race([answer, timeout]).finally(() => clearTimeout(timer))
  if (reply.headers.has(CUT)) throw fail(AxiosError.ERR_NETWORK)
  if (files) report(total)

  const response: AxiosResponse = {
    status: reply.status,
    statusText: reply.statusText,
    headers: Object.fromEntries(reply.headers.entries()),
    data: config.responseType === 'arraybuffer' ? await reply.arrayBuffer() : await reply.text(),
    config,
  }
  if (!config.validateStatus || config.validateStatus(reply.status)) return response
  throw fail(AxiosError.ERR_BAD_RESPONSE, response)
}
