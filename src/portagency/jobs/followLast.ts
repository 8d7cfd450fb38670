import { Toast } from '@/core/feedback/Toast'
import { readingOnly } from '@/core/request/quietly'
import { forgetSend, lastUnanswered } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'

/**
 * Before an account goes out while the answer to the last one is missing: what was put right in one that has come all the same is a
 * revision of it, and no second one. `isOne`: the page shows by now that this very one has come. Answers nothing where its
 * user has to look at the form first.
 */
export async function followLast({ arrival, shows, renew }: Read, thing: string) {
  const last = lastUnanswered(thing)
  const now = arrival?.()
  const isOther = last && last.record !== now?.record
  const hasCome = isOther && (await readingOnly(async () => now?.find?.(last)))
  if (!hasCome) return { isOne: false }
  // Put back to what stood there before, it is no longer the one that has come.
  if (now?.record === undefined) return { isOne: shows?.(last.record) }
  await renew()
  await forgetSend(thing)
  // What was put back looks untouched to the form, and follows the account that has come.
  if (arrival?.().record === now.record) return { isOne: false }
  Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
}
