/*
 * Submits one form in a fixed order: the typed texts are checked, then the verification must
 * succeed, and only then is the number sent for binding. `once` wraps the whole sequence, and
 * success ends it with a toast and the way back.
 */
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { isRight } from '../operation'
import { UserStore } from '../UserStore'
import { verified } from '../verification/openVerification'
import { CodeRequest } from './CodeRequest'

/** Binds a mainland mobile number to the account, once its code has proved it. */
export class ChangePhoneStore {
  readonly request = new CodeRequest('BIND_ACC')

  submit = once(async (navigation: ScreenNavigation) => {
    // Read before the first await, so the number and code that were checked are the ones sent,
    // even if the fields change while the verification is open.
    const { problem, phone, code } = this.request
    // The problem comes first: with an incomplete form `verified` is not called at all.
    if (!isRight(problem) || !(await verified())) return
    await UserStore.bindPhone({ areaCode: '86', phone, verifyCode: code }, () => {
      Toast.success(translate('lang_User_Toast_success_label'))
      navigation.goBack()
    })
  })
}
