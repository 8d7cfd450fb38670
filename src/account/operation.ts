import { Toast } from '@/core/feedback/Toast'
import { isLost, type Result } from '@/core/request/ErrorCode'
import { TIMEOUT } from '@/core/settings/ApiEndpoints'
import type { SendOptions } from '@/core/user/sends'
import { sendEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { accountState } from './accountState'

/** The product, as the account services know it. */
export const APP = 'HRB'

export const showLoading = () => Toast.loading(translate('lang_User_Loading_label'), TIMEOUT / 1000)

/** Waits for a server's answer, while the buttons that ask for one rest. */
export async function operation<Data>(answer: Promise<Result<Data>>, loading = false) {
  accountState.set({ isRequest: true })
  if (loading) showLoading()
  const result = await answer
  accountState.set({ isRequest: false })
  if (loading) Toast.hide()
  return result
}

/**
 * For what the server takes once, and refuses the second time: when the answer was lost, the next press asks for it
 * before anything goes out again.
 */
export async function sendOnce<Data>(
  thing: string,
  call: () => Promise<Result<Data>>,
  options?: SendOptions,
) {
  const answer = await operation(sendEntered(call, thing, options))
  return isLost(answer) ? { ...answer, errorMessage: translate('lang_maybe_sent') } : answer
}

/** Tells what is wrong with a form, given as a translation key. Answers whether nothing is. */
export function isRight(problem: string | undefined, tell: (message: string) => void = Toast.fail) {
  if (problem) tell(translate(problem))
  return !problem
}

/** Says why the server refused: in our words where it has some, else in its own. `words['']` serves when it said nothing. */
export function showRefusal(message = '', words: Record<string, string> = {}, duration?: number) {
  const key = words[message] ?? (message ? undefined : 'lang_DATA_ERROR')
  Toast.fail(key ? translate(key) : message, duration)
}

/** The server's two words for a one-time code that does not hold. */
export const wrongCode = {
  'The verification code has expired': 'login_incorrect_otp',
  'Verification codes do not match': 'login_incorrect_otp',
}
