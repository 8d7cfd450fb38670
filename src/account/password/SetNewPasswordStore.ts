import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { isRight } from '../operation'
import { openSignIn } from '../signin/openSignIn'
import { UserStore } from '../UserStore'
import { NewPassword } from './NewPassword'
import type { ResetForm } from './password'

/** Sets a new password on the strength of a one-time code, and leads back to the sign-in. */
export class SetNewPasswordStore {
  readonly typed = new NewPassword()

  constructor(private proof?: ResetForm) {}

  submit = once(async (navigation: ScreenNavigation) => {
    const { typed, proof } = this
    if (!isRight(typed.problem, Toast.show)) return
    await UserStore.resetPwdBysms({ ...proof, password: typed.password }, (result) => {
      if (result !== 1) return Toast.fail()
      if (navigation.isFocused()) openSignIn('login', { email: String(proof?.phone ?? '') })
      Toast.success(translate('lang_Password_has_been_successfully_updated'))
    })
  })
}
