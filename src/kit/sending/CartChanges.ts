import type { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { isDone, isLost, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { askForLast, forgetSend, isUnanswered, type LastSent, sendThing } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { formInFront, sendStep } from './sent'

interface Sent {
  /** The text for whoever has asked for it. */
  said?: string
  isNewest?: () => boolean
  /** So many more than before: sent twice, it counts twice. */
  adds?: number
  /** All else says how many there are from now on. */
  leaves?: number
}

/**
 * What a user does to a cart that the server keeps. It goes out one after the other: an earlier quantity never comes after a
 * later one. When an answer gets lost, the cart tells what became of it.
 */
export class CartChanges<Data> {
  private last: Promise<unknown> = Promise.resolve()
  /** The newest change of each line that is being sent: an earlier one may have had the same quantity. */
  private readonly wanted = new Map<string, { qty: number }>()

  constructor(
    private readonly name: string,
    private readonly cart: Pick<Loaded<[], Data>, 'data' | 'status'>,
    private readonly reload: () => Promise<unknown>,
    /** How many pieces there are of what a change is about. */
    private readonly piecesIn: (cart: Data, what: string) => number,
  ) {}

  /** Nothing where the cart could not be read. */
  private piecesOf(what: string) {
    const { data, status } = this.cart
    return data === undefined || status === 'failed' ? undefined : this.piecesIn(data, what)
  }

  /** Once the cart shows what became of all before. */
  private inTurn(change: () => Promise<boolean>) {
    const { userId } = currentUser.userInformation
    // What a guest has pressed goes along with the sign-in; what a user has, never to the next one.
    const isOwn = () => !userId || userId === currentUser.userInformation.userId
    const changed = this.last.then(() => isOwn() && change())
    this.last = changed
    return changed
  }

  /** Answers whether the server has taken it. */
  send(
    what: string,
    call: () => Promise<Result>,
    { said = '', isNewest = () => true, adds, leaves = 0 }: Sent = {},
  ) {
    const thing = `${this.name} ${what}`
    const form = formInFront()
    return this.inTurn(async () => {
      if (!isNewest()) return false
      if (!adds) await this.replace(thing)
      // Without what was there, nobody could tell afterwards.
      else if (this.piecesOf(what) === undefined) await this.reload()
      const before = this.piecesOf(what)
      const answer = await sendStep(call, { thing, form })
      if (answer && said) Toast.success(translate(said), 1)
      // Also after a refusal: the other phone may have changed it. It tells, too, what became of a change whose answer got lost.
      await this.reload()
      const now = this.piecesOf(what)
      if (answer || !isUnanswered(thing) || before === undefined || now === undefined)
        return answer !== undefined
      await forgetSend(thing)
      const hasArrived = adds ? now >= before + adds : now === leaves
      if (!hasArrived) Toast.fail(translate('lang_not_carried_out'), Toast.LONG)
      else if (said) Toast.success(translate(said), 1)
      return hasArrived
    })
  }

  /** What was ordered leaves the cart. Nobody has pressed that: nothing shows, and what gets lost goes out once more. */
  takeOut(calls: readonly (() => Promise<Result>)[]) {
    return this.inTurn(async () => {
      for (const call of calls) if (isLost(await call())) await call()
      await this.reload()
      return true
    })
  }

  /** Whatever became of the last one, the next takes its place. A server that knows takes the last no more once it is asked. */
  private async replace(thing: string) {
    if (await askForLast({ thing }, false)) await forgetSend(thing)
  }

  /** Of quick presses, those that wait for an earlier one are sent as one. Answers whether this one was taken. */
  async setQty({ id, qty: known }: { id: string; qty: number }, qty: number, call: () => Promise<Result>) {
    if (qty === (this.wanted.get(id)?.qty ?? known)) return true
    const change = { qty }
    this.wanted.set(id, change)
    const isNewest = () => this.wanted.get(id) === change
    const isTaken = await this.send(id, call, { isNewest, leaves: qty })
    if (isNewest()) this.wanted.delete(id)
    return isTaken
  }

  /** Once all that was pressed so far has been sent. */
  async settled() {
    await this.last
  }
}

/**
 * Puts into the user's cart what a guest has collected. Nobody has pressed anything, so that nobody is asked: after an answer
 * that got lost, the cart tells by its `pieces`, which are others than before. While it cannot be read, nothing goes out.
 * Answers whether the cart has it.
 */
export async function handOver(
  thing: string,
  call: () => Promise<Result>,
  pieces: () => Promise<number | undefined>,
) {
  /** Nothing where nobody can tell yet. */
  async function hasArrived() {
    let now: number | undefined
    const find = async ({ record: before }: LastSent) => {
      now = await pieces()
      return now !== undefined && now !== before
    }
    const last = await askForLast({ thing, find }, false)
    if (last?.became !== 'unknown') return last?.became === 'arrived'
    if (now === undefined) return undefined
    // Whatever the user changes in the cart from now on says nothing of it.
    await forgetSend(thing)
    return false
  }
  const wasThere = await hasArrived()
  if (wasThere !== false) return Boolean(wasThere)
  const record = await pieces()
  if (record === undefined) return false
  const answer = await sendThing(thing, call, { record })
  return isLost(answer) ? Boolean(await hasArrived()) : isDone(answer)
}
