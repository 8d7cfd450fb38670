import { isEmail } from '@/common/texts'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { APP, operation, sendOnce, showRefusal } from '../operation'

const UNKNOWN_ADDRESS = 2002

const outcomes: Record<number, string | undefined> = {
  [ErrorCode.SUCCESS]: 'lang_email_send_ok',
  2001: 'lang_email_send_ok',
  2003: 'lang_email_activated',
  1001: 'lang_email_resent_email_error',
}

/** The account's e-mail address: changing it, and proving it with the e-mail that the server sends. */
export const emailOperations = {
  async changeEmail(form: { email: string }, callback?: (data: unknown) => void) {
    const find = async () => {
      const { data } = await REVIZERodirad.userInformation()
      return data && data.userEmail === form.email
    }
    const answer = await sendOnce('email', () => REVIZERodirad.changeEmail(form), { find })
    if (answer.errorCode === ErrorCode.REPEATED) return
    if (isDone(answer)) callback?.(answer.data)
    else showRefusal(answer.errMsg || answer.errorMessage, { 'Email exist': 'change_email_exis' })
  },

  async verifyEmail(address: string) {
    const answer = await operation(REVIZERodirad.resendEmail(address))
    if (!isDone(answer))
      showRefusal(answer.errorMessage, { 'common.center.sent.cemail': 'change_common_center_sent_cemail' })
    return isDone(answer)
  },

  async resendVerificationEmail(address: string) {
    emailOperations.setIsShowDialog(false)
    const { errorCode, errorMessage } = await operation(
      REVIZERodirad.resendByEmail({ app: APP, email: address }),
    )
    if (errorCode === UNKNOWN_ADDRESS) return emailOperations.closeRegisterDialog(true)
    const key = outcomes[errorCode]
    const message = key ? translate(key) : errorMessage
    if (message) Toast.show(message, Toast.LONG)
  },

  /** For an account that waits for its address to be confirmed. */
  setIsShowDialog(isShowSentEmail: boolean) {
    accountState.set({ isShowSentEmail })
  },

  /** The address of the account that waits; it is typed in the dialog. */
  setEmail(email: string) {
    accountState.set({ email, errorMsgShow: false })
  },

  /** Ends the dialog. An address that the server does not know brings it back, marked as wrong. */
  closeRegisterDialog(isUnknown = false) {
    accountState.set({ isShowSentEmail: isUnknown, errorMsgShow: isUnknown })
  },

  /** Checks the address typed into the dialog, and sends the e-mail unless told otherwise. */
  setValicationEmail(isSending = true) {
    const address = accountState.email.trim()
    if (!isEmail(address)) accountState.set({ errorMsgShow: true })
    else if (isSending) void emailOperations.resendVerificationEmail(address)
  },

  /** The sign-in screen's field was left. */
  valiicationEmail(identifier: string) {
    if (identifier && !isEmail(identifier)) Toast.fail(translate('login_inputValidEmail'))
  },
}
