import { type Said, saysTheSame } from '@/common/said'
import type { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { askForLast, forgetSend, isUnanswered, type LastSent } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { sumOfSaid } from './asRead'
import { sendStep } from './sent'

interface Sent {
  /** The text for whoever has asked for it. */
  said?: string
  isNewest?: () => boolean
  /** Sent twice, it counts twice. All else says what holds from now on. */
  adds?: boolean
  /** Nothing is left of it then. */
  removes?: boolean
}

/**
 * What a user does to a cart that the server keeps. It goes out one after the other: an earlier quantity never comes after a
 * later one. When an answer gets lost, the cart tells what became of it.
 */
export class CartChanges<Data> {
  private last: Promise<unknown> = Promise.resolve()
  /** The newest change of each line that is being sent: an earlier one may have had the same quantity. */
  private readonly wanted = new Map<string, { qty: number }>()

  /** Until the cart shows what became of the newest change of each line. */
  private readonly shown = new Map<string, Promise<boolean>>()

  constructor(
    private readonly name: string,
    private readonly cart: Pick<Loaded<[], Data>, 'data' | 'status'>,
    private readonly reload: () => Promise<unknown>,
    /** How much there is of what a change is about. */
    private readonly amountIn: (cart: Data, what: string) => Said,
  ) {}

  /** Nothing where the cart could not be read. */
  private amountOf(what: string) {
    const { data, status } = this.cart
    return data === undefined || status === 'failed' ? undefined : this.amountIn(data, what)
  }

  /** Answers whether the server has taken it. */
  send(
    what: string,
    call: () => Promise<Result>,
    { said = '', isNewest = () => true, adds, removes }: Sent = {},
  ) {
    const { userId } = currentUser.userInformation
    const thing = `${this.name} ${what}`
    // What a guest has pressed goes along with the sign-in; what a user has, never to the next one.
    const isOwn = () => !userId || userId === currentUser.userInformation.userId
    const earlier = this.shown.get(what)
    let before: Said
    const sent = this.last.then(async () => {
      await earlier
      if (!isOwn() || !isNewest()) return false
      if (!adds) await this.replace(thing)
      // Without what was there, nobody could tell afterwards.
      else if (this.amountOf(what) === undefined) await this.reload()
      before = this.amountOf(what)
      return sendStep(call, { thing })
    })
    this.last = sent
    const shown = sent.then(async (answer) => {
      if (answer === false) return false
      if (answer && said) Toast.success(translate(said), 1)
      // Also after a refusal: the other phone may have changed it. It tells, too, what became of a change whose answer got lost.
      await this.reload()
      const now = this.amountOf(what)
      if (answer || !isUnanswered(thing) || !before || !now) return answer !== undefined
      await forgetSend(thing)
      const hasArrived = removes ? saysTheSame(now, []) : !saysTheSame(before, now)
      if (!hasArrived) Toast.fail(translate('lang_not_carried_out'), Toast.LONG)
      else if (said) Toast.success(translate(said), 1)
      return hasArrived
    })
    this.shown.set(what, shown)
    return shown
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
    const isTaken = await this.send(id, call, { isNewest })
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
 * that got lost, the cart tells by the `amounts` there, which are others than before. While it cannot be read, nothing goes
 * out. Answers whether the cart has it.
 */
export async function handOver(thing: string, call: () => Promise<Result>, amounts: () => Promise<Said>) {
  const read = async () => {
    const said = await amounts()
    return said === undefined ? undefined : String(sumOfSaid(said))
  }
  let isKnown = false
  const find = async ({ note }: LastSent) => {
    const now = await read()
    isKnown = now !== undefined
    return isKnown && now !== note
  }
  const last = await askForLast({ thing, find }, false)
  if (last?.became === 'arrived') return true
  if (last?.became === 'unknown' && !isKnown) return false
  await forgetSend(thing)
  const note = await read()
  return note !== undefined && Boolean(await sendStep(call, { thing, find, note }))
}
