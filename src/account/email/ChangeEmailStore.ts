import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { isRight } from '../operation'
import { UserStore } from '../UserStore'
import { emailProblem } from './emailProblem'

/** Gives the account another e-mail address, which its owner then has to confirm. */
export class ChangeEmailStore {
  email = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  setEmail(text: string) {
    this.email = text
  }

  submit = once(async (navigation: ScreenNavigation) => {
    const { email } = this
    if (!isRight(emailProblem(email))) return
    await UserStore.changeEmail({ email }, () => {
      void UserStore.getUserInformation()
      Toast.success(translate('lang_email_sent_to_your_mailbox'), Toast.LONG)
      navigation.goBack()
    })
  })
}
