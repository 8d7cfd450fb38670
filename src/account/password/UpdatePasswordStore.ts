import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { isRight, showRefusal } from '../operation'
import { UserStore } from '../UserStore'
import { NewPassword } from './NewPassword'

const refusals = { 'Incorrect username or password': 'change_info_password_incorrect', '': 'lang_DATA_ERROR' }

/** Replaces a password that the operator no longer accepts, or puts that off until the next sign-in. */
export class UpdatePasswordStore {
  oldPassword = ''
  readonly typed = new NewPassword()
  /** An answer was lost: the new password may hold already. */
  private isUnanswered = false

  constructor() {
    makeAutoObservable<this, 'isUnanswered'>(this, { isUnanswered: false }, { autoBind: true })
  }

  setOldPassword(text: string) {
    this.oldPassword = text
  }

  submit = once(async (navigation: ScreenNavigation) => {
    const { oldPassword, typed } = this
    if (!isRight(oldPassword ? typed.problem : 'reset_password_pls_enter_a_password', Toast.show)) return
    const newPassword = typed.password
    const answer = await UserStore.changePassword({ oldPassword, newPassword })
    this.isUnanswered ||= isLost(answer)
    const holds = !isDone(answer) && this.isUnanswered && (await UserStore.isPassword(newPassword))
    if (leaveAfter(holds ? { errorCode: ErrorCode.SUCCESS } : answer, navigation))
      Toast.success(translate('lang_Password_has_been_successfully_updated'))
  })

  putOff = once(async (navigation: ScreenNavigation) =>
    leaveAfter(await UserStore.skipUpdatePassword(), navigation),
  )
}

function leaveAfter(answer: Result, navigation: ScreenNavigation) {
  if (isDone(answer)) navigation.goBack()
  else showRefusal(answer.errorMessage, refusals)
  return isDone(answer)
}
