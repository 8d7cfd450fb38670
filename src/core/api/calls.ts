import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { serverApi } from '@/core/request/serverApi'
import { getIdentity } from '@/core/session/loginInformation'
import { BASE_URL, HRBMockURL, MALL_URL } from '@/core/settings/ApiEndpoints'

export const base = serverApi(BASE_URL)
/** The business service, to which most general operations go. */
export const business = serverApi(HRBMockURL)
export const mall = serverApi(MALL_URL)

/** Without the indicator; a failure is told all the same. */
export const unseen = { loading: false }
/** For calls that nobody waits for, and for callers that show the indicator and the outcome themselves. */
export const silent = { loading: false, errors: false }

/** Some services wrap their payload once more. */
export interface Nested<Data> {
  data: Data
}

export async function unwrapped<Data>(call: Promise<Result<Nested<Data>>>): Promise<Result<Data>> {
  const answer = await call
  return { ...answer, data: answer.data?.data }
}

export interface Page<Row> {
  content: Row[]
  total?: number
}

export const pathOf = (path: string, ...segments: (string | number)[]) =>
  [path, ...segments.map(encodeURIComponent)].join('/')

/** For services that are told who asks: without a session nothing is sent. */
export async function withUser<Data>(call: (userId: string) => Promise<Result<Data>>) {
  const identity = getIdentity()
  if (identity) return call(identity.sub)
  const expired: Result<Data> = { errorCode: ErrorCode.LOGIN_EXPIRED }
  return expired
}
