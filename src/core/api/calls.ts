import { ErrorCode, isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { type Call, serverApi } from '@/core/request/serverApi'
import { getIdentity } from '@/core/session/loginInformation'
import type { Operation } from '@/core/settings/operations'
import { scriptErrors } from '@/platform/scriptErrors'

export { withIds, withText } from '@/core/settings/operations'

/** The options of a call are no body: whoever makes a POST of a GET is told of each place that still gives them first. */
type NoCall = { [Name in keyof Call]?: never }
type Body =
  (object & NoCall) | (Record<string, unknown> & NoCall) | readonly unknown[] | string | number | null

/** Sends what an operation takes, to the server that has it. */
export function send<Data>(to: Operation<'GET' | 'DELETE'>, call?: Call): Promise<Result<Data>>
export function send<Data>(to: Operation<'POST' | 'PUT'>, data?: Body, call?: Call): Promise<Result<Data>>
export function send<Data>(to: Operation, ...rest: [unknown?, Call?]) {
  const [data, call] = to.method === 'GET' || to.method === 'DELETE' ? [undefined, rest[0] as Call] : rest
  return serverApi<Data>(to, data, call)
}

/** Without the indicator; a failure is told all the same. */
export const unseen = { loading: false }
/** For callers that show the indicator and the outcome themselves. */
export const silent = { loading: false, errors: false }
/** For what starts without a press, and no open page waits for. */
export const unasked = { unasked: true }

/** Some services wrap their payload once more. */
export interface Nested<Data> {
  data: Data
}

/** For those of which nobody knows whether they do. */
export const listIn = <Row>(reply: Row[] | Partial<Nested<Row[]>>) =>
  Array.isArray(reply) ? reply : (reply.data ?? [])

/** For those that leave out an empty list. */
export async function wholeList<Row>(call: Promise<Result<Row[]>>): Promise<Result<Row[]>> {
  const answer = await call
  return isDone(answer) ? { ...answer, data: answer.data ?? [] } : answer
}

/** For those that leave out an empty record. */
export async function wholeRecord<Data extends object>(
  call: Promise<Result<Data>>,
): Promise<Result<Partial<Data>>> {
  const answer = await call
  return isDone(answer) ? { ...answer, data: answer.data ?? {} } : answer
}

/** For those without the envelope, whose whole answer is the list: anything else is none. */
export async function bareList<Row>(call: Promise<Result<Row[]>>): Promise<Result<Row[]>> {
  const answer = await call
  return isDone(answer) && !Array.isArray(answer.data) ? failure() : answer
}

export async function unwrapped<Data>(call: Promise<Result<Nested<Data>>>): Promise<Result<Data>> {
  const answer = await call
  return { ...answer, data: answer.data?.data }
}

/** The same answer, with its data as the pages read it. */
export async function readAs<From, Data>(
  call: Promise<Result<From>>,
  read: (data: From) => Data,
): Promise<Result<Data>> {
  const answer = await call
  try {
    return { ...answer, data: answer.data ? read(answer.data) : undefined }
  } catch (error) {
    scriptErrors.getHandler()(error, false)
    return failure()
  }
}

export interface Page<Row> {
  content: Row[]
  total?: number
}

/** For services that are told who asks: without a session nothing is sent. */
export async function withUser<Data>(call: (userId: string) => Promise<Result<Data>>) {
  const identity = getIdentity()
  if (identity) return call(identity.sub)
  const expired: Result<Data> = { errorCode: ErrorCode.LOGIN_EXPIRED }
  return expired
}
