import type { MiddlewareHandler } from 'hono'
import { onReset } from './records/lists'
import { signedIn } from './session'

/** What became of each thing that was sent, by its sender and its key. */
const answers = new Map<string, Promise<Response>>()
onReset(() => answers.clear())

/** Some services have a `code` in place of the `errorCode`. */
async function isTaken(answer: Response) {
  if (!answer.ok) return false
  const { errorCode, code } = await answer.clone().json()
  return errorCode === 0 || code === '200'
}

/** A phone whose answer got lost sends the same once more, under the same key, and learns what became of the first. */
export const onlyOnce: MiddlewareHandler = async (c, next) => {
  const key = c.req.header('idempotency-key')
  if (!key) return next()
  const id = [signedIn(c)?.id, c.req.url, key].join(' ')
  const first = answers.get(id)
  if (first) return (await first).clone()
  const answer = next().then(() => c.res.clone())
  answers.set(id, answer)
  // What was refused may be tried again.
  if (!(await isTaken(await answer))) answers.delete(id)
}
