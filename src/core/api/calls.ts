import { EventBus } from '@/core/events/Emitter'
import { EVENT_ADD_TO_CART } from '@/core/events/names'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { serverApi } from '@/core/request/serverApi'
import { getIdentity } from '@/core/session/loginInformation'
import { BASE_URL, HRBMockURL, MALL_URL } from '@/core/settings/ApiEndpoints'

export const base = serverApi(BASE_URL)
/** The business service, to which most general operations go. */
export const business = serverApi(HRBMockURL)
export const mall = serverApi(MALL_URL)

/** For calls that run unseen, and for callers that show the indicator and the outcome themselves. */
export const silent = { loading: false, errors: false }

/** Some services wrap their payload once more. */
export interface Nested<Data> {
  data: Data
}

export interface Page<Row> {
  content: Row[]
  total?: number
}

export const pathOf = (path: string, ...segments: (string | number)[]) =>
  [path, ...segments.map(encodeURIComponent)].join('/')

export const dataOf = async <Data>(answer: Promise<Result<Data>>) => (await answer).data

/** For callers that take the resolution itself as consent: a refusal rejects with the server's text. */
export async function consent(answer: Promise<Result>) {
  const { errorCode, errorMessage } = await answer
  if (errorCode !== ErrorCode.SUCCESS) throw new Error(errorMessage)
}

/** Screens that show the cart read it again. */
export async function changesCart<Data>(answer: Promise<Result<Data>>) {
  const result = await answer
  if (result.errorCode === ErrorCode.SUCCESS) EventBus.publish(EVENT_ADD_TO_CART)
  return result
}

/** Rejects, when the caller is asynchronous, where there is no session at all. */
export function sessionUserId() {
  const identity = getIdentity()
  if (!identity) throw new Error('no session')
  return identity.sub
}
