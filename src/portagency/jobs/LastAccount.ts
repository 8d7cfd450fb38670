import { Toast } from '@/core/feedback/Toast'
import { readingOnly } from '@/core/request/quietly'
import { forgetSend, isUnanswered } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'

/** The account that a form has sent last. Its answer may have been lost. */
export class LastAccount {
  private sent?: ReturnType<NonNullable<Read['arrival']>>

  /**
   * Before the next one: what was put right in an account that has come all the same is a revision of it, and no second one.
   * `isOne`: the page shows by now that this very one has come. Answers nothing where its user has to look at the form first.
   */
  async follow({ arrival, shows, renew }: Read, thing: string) {
    const { find, ...sent } = this.sent ?? {}
    const now = arrival?.()
    const isOther = isUnanswered(thing) && sent.record !== now?.record
    const hasCome = isOther && (await readingOnly(async () => find?.({ ...sent, time: 0 })))
    // Put back to what stood there before, it is no longer the one that has come.
    if (hasCome && now?.record === undefined) return { isOne: shows?.(sent.record) }
    if (hasCome) {
      await renew()
      await forgetSend(thing)
    }
    this.sent = arrival?.()
    // What was put back looks untouched to the form, and follows the account that has come.
    if (!hasCome || this.sent?.record === now?.record) return { isOne: false }
    Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
  }
}
