import { getPlatform } from '@/common/device'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { isDone, isLost } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { refusalsOfCompany } from '../company/company'
import { APP, operation, showRefusal, wrongCode } from '../operation'
import { isSignInAwaited } from '../session/screens'
import { withoutSecrets } from '../session/secrets'
import { domesticForm, signIn } from '../signin/signIn'

export interface RegistrationForm {
  email: string
  password: string
  phoneNumber?: string
  [field: string]: unknown
}

const SUCCESS_MESSAGE_MS = 2000

const EXISTS = 'common.user.exits'
const COMPANY_EXISTS = 'common_company_name_exist_already'

const refusals = {
  [EXISTS]: 'lang_user_exits',
  'common.user.exits.wait.active': 'lang_user_exits_wait_active',
  '': 'lang_User_Toast_RegisterFail_label',
  ...wrongCode,
  ...refusalsOfCompany,
  'common.content.check.user.name.nopass': 'register_user_name_nopass',
  'common.content.check.nopass': 'Account_name_is_not_accepted',
}

/** Whose registration has gone out, without an answer: that the account exists can then mean that it was taken. */
let unanswered = ''

/** Most often it is that of a colleague, who can ask to join it only once there is an account. */
const tellHowToJoin = () =>
  alerts.show({
    title: translate('lang_company_name_exist_already'),
    message: translate('account_company_taken'),
    buttons: [{ text: translate('lang_OK') }],
  })

/** Answers whether there is an account. With `signsIn`, the sign-in that follows shows whose it is. */
async function send(form: RegistrationForm, words: Record<string, string>, signsIn = false) {
  const answer = await operation(REVIZERodirad.register({ ...form, platform: getPlatform(), app: APP }), true)
  const isTaken = signsIn && unanswered === form.email && answer.errorMessage === EXISTS
  unanswered = isLost(answer) ? form.email : ''
  if (!isTaken && !(isDone(answer) && answer.data)) {
    if (answer.errorMessage === COMPANY_EXISTS) tellHowToJoin()
    else showRefusal(answer.errorMessage, words, Toast.LONG)
    return false
  }
  UsageReporter.onAppRegisterInRegisterScreen()
  accountState.set({ tempUser: withoutSecrets(form) })
  return true
}

export const registration = {
  /** The new user confirms the e-mail address before the first sign-in. */
  async register(form: RegistrationForm) {
    if (!(await send(form, refusals))) return
    // Whoever has gone on to something else meanwhile stays there.
    if (!NavigationService.isInRouteStack('RegisterScreen'))
      Toast.success(translate('lang_User_Toast_RegisterSuccess_lable'), Toast.LONG)
    // The form that asked for the sign-in stays below.
    else if (isSignInAwaited())
      NavigationService.navigateSingle({ routeName: 'RegisterSuccessScreen', replacedRouteName: 'login' })
    else NavigationService.pushRoutesFromTop(['RegisterSuccessScreen'])
  },

  async registerAndLogin(form: RegistrationForm) {
    if (await send(form, refusals, true)) signIn.login({ identifier: form.email, password: form.password })
  },

  async registerAndLoginInChina(form: RegistrationForm) {
    const words = {
      ...refusals,
      [EXISTS]: 'the_email_address_is_already_registered',
      'Mobile phone already bound': 'register_number_hass_been_registered',
    }
    if (!(await send(form, words, true))) return
    setTimeout(
      () => Toast.show(translate('lang_User_Toast_RegisterSuccess_lable'), Toast.SHORT),
      SUCCESS_MESSAGE_MS,
    )
    signIn.loginInChina(domesticForm({ identifier: String(form.phoneNumber), password: form.password }))
    accountState.set({ isAutoLogin: accountState.isRequest })
  },
}
