import { send, silent, withIds } from '@/core/api/calls'
import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { HttpClientFactory } from '@/core/request/HttpClientFactory'
import type { Operation } from '@/core/settings/operations'
import { translate } from '@/i18n/translate'

// How the tools ask the service that reckons for them. Their calls lie beside them.

/** For what answers neither the usual envelope nor a `code`. */
export const http = HttpClientFactory.create('', 20_000)

const REPEAT_MS = 600

/** The client refuses an address that was called a moment ago, though other ports or amounts may be asked about now. */
export async function persistently<Data>(call: () => Promise<Result<Data>>): Promise<Result<Data>> {
  const answer = await call()
  if (answer.errorCode !== ErrorCode.REPEATED) return answer
  await new Promise((resolve) => setTimeout(resolve, REPEAT_MS))
  return persistently(call)
}

/**
 * The service says with a `code` of 200, as a number or as text, that all went well. A refusal may have data too,
 * which say what is missing.
 */
async function opened<Data>(answer: Promise<Result<{ code: number | string; data?: Data }>>) {
  const { data: reply, ...outcome } = await answer
  const result: Result<Data> = { ...outcome, data: reply?.data }
  if (!isDone(outcome) || Number(reply?.code) === 200) return result
  return {
    ...result,
    errorCode: Number(reply?.code) || ErrorCode.NETWORK_UNKNOWN_ERROR,
    errorMessage: translate('lang_DATA_ERROR'),
  }
}

export const raw = { raw: true, ...silent }
export const ask = <Data>(what: Operation<'GET'>, ...segments: string[]) =>
  opened<Data>(send(withIds(what, ...segments), raw))
export const tell = <Data>(what: Operation<'POST'>, body: object) => opened<Data>(send(what, body, raw))
