import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EditType } from '../constants'
import { isRight } from '../operation'
import { UserStore } from '../UserStore'

const changes: Record<string, RouteFor | undefined> = {
  [EditType.EDIT_TYPE_EMAIL]: 'ChangeEmailScreen',
  [EditType.EDIT_TYPE_PHONE]: 'ChangePhoneNumberScreen',
}

/** Once the password is right, it leads on to a change of how the account is reached, or back to what has asked for it. */
export class AccountVerificationStore {
  password = ''

  constructor(private editType = '') {
    makeAutoObservable<this, 'editType'>(this, { editType: false }, { autoBind: true })
  }

  setPassword(text: string) {
    this.password = text
  }

  verify = once(async (navigation: ScreenNavigation, onPassed?: () => void) => {
    const { password, editType } = this
    if (!isRight(password ? undefined : 'reset_password_pls_enter_a_password', Toast.show)) return
    await UserStore.authPwd({ password }, (result) => {
      if (!navigation.isFocused()) return
      if (result !== 1) return Toast.fail(translate('change_info_password_incorrect'))
      if (onPassed) {
        navigation.goBack()
        return onPassed()
      }
      navigation.replace('MyProfileScreen')
      const change = changes[editType]
      if (change) NavigationService.navigate(change)
    })
  })
}
