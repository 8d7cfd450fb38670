import { Toast } from '@/core/feedback/Toast'
import type { Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { sendStep } from './sent'

interface Sent {
  /** The text for whoever has asked for it. */
  said?: string
  isNewest?: () => boolean
}

/**
 * What a user does to a cart that the server keeps. It goes out one after the other: an earlier quantity never comes after a
 * later one, and a lost answer is asked for before the next leaves.
 */
export class CartChanges {
  private last: Promise<unknown> = Promise.resolve()
  /** The newest change of each line that is being sent: an earlier one may have had the same quantity. */
  private readonly wanted = new Map<string, { qty: number }>()

  constructor(
    private readonly name: string,
    private readonly reload: () => Promise<unknown>,
  ) {}

  /** Answers whether the server has taken it. */
  async send(what: string, call: () => Promise<Result>, { said = '', isNewest = () => true }: Sent = {}) {
    const { userId } = currentUser.userInformation
    // What a guest has pressed goes along with the sign-in; what a user has, never to the next one.
    const isOwn = () => !userId || userId === currentUser.userInformation.userId
    const sent = this.last.then(
      async () => isOwn() && isNewest() && (await sendStep(call, { thing: `${this.name} ${what}` })),
    )
    this.last = sent
    const answer = await sent
    if (answer === false) return false
    if (answer && said) Toast.success(translate(said), 1)
    // Also after a refusal: the other phone may have changed it.
    await this.reload()
    return answer !== undefined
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
