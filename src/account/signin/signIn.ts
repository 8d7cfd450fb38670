import { getClient, getPlatform } from '@/common/device'
import { configErrorMessage, isEmail } from '@/common/texts'
import type { MachineVerification } from '@/core/api/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import type { SignOnReply } from '@/core/session/Sso'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { APP, showLoading } from '../operation'
import { admit, hasUserToken, readyForNext, session, thisSession } from '../session/session'
import { passesVerification, verification } from '../verification/verification'

interface SignInForm {
  identifier: string
  password?: string
}

const WAITS_FOR_ACTIVATION = 'common.user.exits.wait.active'

const refusals: Record<string, string | undefined> = {
  'User does not exist': 'lang_user_does_not_exist',
  'Incorrect username or password': 'lang_incorrect_username_or_password',
  [WAITS_FOR_ACTIVATION]: 'lang_user_exits_wait_active',
  'User not registered': 'login_mobile_number_or_email_is_not_registered',
  'The verification code has expired': 'login_incorrect_otp',
  'Too many attempts, please try again later': 'login_too_many_attempts',
}

/** The mainland sign-on takes a password or a one-time code. */
export const domesticForm = (form: SignInForm & { verifyCode?: string }) => ({
  password: '',
  verifyCode: '',
  ...form,
  app: APP,
  platform: getPlatform(),
  client: getClient(),
  loginMode: form.verifyCode ? 'OTP_LOGIN' : 'PWD_LOGIN',
  localIp: '',
})

/** Answers at once: the sign-on client reports later how it went. */
function start<Form extends SignInForm>(form: Form, send: (form: Form & MachineVerification) => void) {
  // The keyboard's last key sends too, while the button rests.
  if (accountState.isRequest || !passesVerification()) return
  // Two accounts would mix in one session.
  const ready = readyForNext()
  const lasts = thisSession()
  accountState.set({ isRequest: true, tempUser: { identifier: form.identifier } })
  showLoading()
  const request = { ...form, ...accountState.machineVerificationData }
  void ready.then(() => lasts() && send(request))
}

export const signIn = {
  login: (form: Required<SignInForm>) => start(form, REVIZERodirad.login),
  loginInChina: (form: ReturnType<typeof domesticForm>) => start(form, REVIZERodirad.loginInChina),

  async loginSuccess() {
    const lasts = thisSession()
    const answer = await REVIZERodirad.userInformation()
    if (!lasts()) return
    const { isAutoLogin } = accountState
    accountState.set({ isRequest: false, isAutoLogin: false })
    if (!isDone(answer) || !answer.data || !hasUserToken()) {
      const isDenied = answer.errorMessage === 'common.access.denied'
      void session.logout()
      Toast.fail(translate(isDenied ? 'business_rfq_err_msg_004' : 'lang_User_Toast_LoginFailed_label'))
    } else if (admit(answer.data)) {
      accountState.set({ tempUser: {} })
      if (!isAutoLogin) Toast.success(translate('lang_User_Toast_LoginSuccess_label'))
      else if (Toast.current?.loading) Toast.hide()
    }
  },

  loginFail(failure?: SignOnReply) {
    const { identifier = '' } = accountState.tempUser
    accountState.set({ isRequest: false, isAutoLogin: false })
    const text = configErrorMessage(failure)
    const isOffline = failure?.errorCode === ErrorCode.NETWORK_UNAVAILABLE
    const otherwise = isOffline ? 'lang_NETWORK_ERROR' : 'lang_User_Toast_LoginFailed_label'
    Toast.fail(translate(refusals[text] ?? otherwise))
    // The screen then offers to send the e-mail again.
    accountState.set({ email: text === WAITS_FOR_ACTIVATION && isEmail(identifier) ? identifier : '' })
    const mode = failure?.data?.sc
    if (mode) verification.setMachineVerification(String(mode))
  },
}
