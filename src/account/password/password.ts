import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { operation, showRefusal, wrongCode } from '../operation'
import { thisSession } from '../session/session'
import { passwordCheck } from './passwordCheck'

/** What a one-time code has proved, with the new password once that is typed. */
export interface ResetForm {
  areaCode?: string
  phone?: string | number
  verifyCode?: string
  password?: string
}

export const passwordOperations = {
  /** Has a link to a new password sent. */
  async findPassword(email: string) {
    const answer = await operation(REVIZERodirad.findPassword({ email }), true)
    if (isDone(answer)) {
      Toast.success(translate('mobile_user_password_reset_link'), Toast.LONG)
      return true
    }
    // Here the message can be a list.
    const message = JSON.stringify(answer.errorMessage ?? '')
    if (answer.errorCode === ErrorCode.NETWORK_UNAVAILABLE) Toast.fail(answer.errorMessage)
    else if (message.includes('common.user.exits.wait.active'))
      Toast.fail(translate('lang_user_exits_wait_active'))
    else if (message === '"user not exists"') Toast.fail(translate('reset_psd_user_does_not_exist'))
    else Toast.fail(translate('lang_DATA_ERROR'))
  },

  changePassword: (form: { oldPassword: string; newPassword: string }) =>
    operation(REVIZERodirad.changePassword(form), true),
  skipUpdatePassword: (form: object = {}) => operation(REVIZERodirad.skipResetPassword(form), true),

  async isPassword(password: string) {
    const answer = await REVIZERodirad.authPwd({ password })
    return isDone(answer) && answer.data === 1
  },

  /** The callback gets 1 when it is the signed-in user's password. */
  async authPwd(form: { password: string }, callback: (result?: number) => void) {
    const lasts = thisSession()
    const answer = await operation(REVIZERodirad.authPwd(form), true)
    // It says nothing of whoever has signed in since.
    if (!lasts()) return
    if (!isDone(answer)) return showRefusal(answer.errorMessage)
    if (answer.data === 1) passwordCheck.passed()
    callback(answer.data)
  },

  /** The callback gets 1 when the new password holds. */
  async resetPwdBysms(form: ResetForm, callback: (result?: number) => void) {
    const answer = await operation(REVIZERodirad.resetPwdBysms(form), true)
    if (isDone(answer)) callback(answer.data)
    else showRefusal(answer.errorMessage, { ...wrongCode, '': 'lang_DATA_ERROR' })
  },
}
