import { isPlainRecord } from '@/common/emptiness'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'

const NAMES = ['list', 'companyList', 'content']

/**
 * The whole reply of a service that answers a list: bare or under one of these names, with the usual envelope, beside its
 * fields or without it.
 * What holds none has not come, unless the service says that there is nothing.
 */
export async function readList<Row>(call: Promise<Result<unknown>>): Promise<Result<Row[]>> {
  const { data: reply, ...answer } = await call
  if (!isDone(answer)) return answer
  const envelope = isPlainRecord(reply) && 'errorCode' in reply ? (reply as unknown as Result) : undefined
  if (envelope && !isDone(envelope)) return { ...answer, ...envelope, data: undefined }
  const places = isPlainRecord(reply) ? [reply.data, reply] : [reply]
  const list = places
    .flatMap((place) => (isPlainRecord(place) ? NAMES.map((name) => place[name]) : [place]))
    .find(Array.isArray)
  if (list) return { ...answer, data: list }
  return envelope && envelope.data === undefined ? { ...answer, data: [] } : failure()
}
