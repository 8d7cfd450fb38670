import { readingOnly } from '@/core/request/quietly'
import { forgetSend, isUnanswered } from '@/core/user/sends'
import type { Read } from '@/kit/sending/asRead'

/** The account that a form has sent last. Its answer may have been lost. */
export class LastAccount {
  private sent?: ReturnType<NonNullable<Read['arrival']>>

  /**
   * Before the next one: what was put right in an account that has come all the same is a revision of it, and no second one.
   * Answers whether the page shows by now that this very one has come.
   */
  async follow({ arrival, renew }: Read, thing: string) {
    const { find, ...sent } = this.sent ?? {}
    const now = arrival?.()
    const isOther = isUnanswered(thing) && sent.record !== now?.record
    if (isOther && (await readingOnly(async () => find?.({ ...sent, time: 0 })))) {
      if (now?.record === undefined) return true
      await renew()
      await forgetSend(thing)
    }
    this.sent = arrival?.()
    return false
  }
}
