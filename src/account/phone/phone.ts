import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { isDone, isLost } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { operation, showRefusal, wrongCode } from '../operation'
import { session, thisSession } from '../session/session'
import { passesVerification, renewVerification } from '../verification/verification'

export interface CodeForm {
  areaCode: string
  /** A mainland mobile number. */
  phone: string
  app: string
  platform: string
  /** What the code is for. */
  smsServiceType: 'LOGIN' | 'RESET_PWD' | 'BIND_ACC'
  countryCode: string
}

interface BindForm {
  areaCode: string
  phone: string
  verifyCode: string
}

const WRONG_CODE = 601004
const NUMBER_TAKEN = 602001

/** The first of these that the server's message holds tells what to say. */
const refusalsOfCode = [
  ['user not exists', 'mobile_user_user_does_not_exist'],
  ['Failed to send the verification code', 'change_failed_to_send_the_verification_code'],
  ['User not registered', 'login_mobile_number_is_not_registered'],
] as const

/** The number whose binding was not answered. Its code counts once: the next refusal does not say that it failed. */
let unanswered = ''

const isOwnNumber = async (phone: string) =>
  (await operation(REVIZERodirad.getBindPhone())).data?.phone === phone

export const phoneOperations = {
  /** Has a one-time code sent by SMS. */
  async getCodeForBindPhone(form: CodeForm, callback?: (data: unknown) => void) {
    if (!passesVerification()) return
    const { errorCode, errorMessage, ...answer } = await operation(
      REVIZERodirad.getCodeForBindPhone({ ...form, ...accountState.machineVerificationData }),
    )
    if (isDone({ errorCode })) return callback?.(answer.data)
    renewVerification()
    const text = JSON.stringify(errorMessage ?? '')
    const known = refusalsOfCode.find(([phrase]) => text.includes(phrase))
    if (errorCode === WRONG_CODE) Toast.fail(translate('change_info_correct_verification_code'))
    else if (known) Toast.fail(translate(known[1]))
    else showRefusal(errorMessage)
  },

  async bindPhone(form: BindForm, callback?: (data: number) => void) {
    if (!passesVerification()) return
    const lasts = thisSession()
    const answer = await operation(REVIZERodirad.bindPhone(form))
    if (isLost(answer)) unanswered = form.phone
    const isBound = isDone(answer)
      ? answer.data === 1
      : unanswered === form.phone && (await isOwnNumber(form.phone))
    if (isBound) {
      if (lasts()) phoneOperations.takeMainlandPhone(form.phone)
      return callback?.(1)
    }
    if (answer.errorCode === NUMBER_TAKEN)
      Toast.fail(translate('change_info_mobile_number_has_been_registered'))
    else showRefusal(answer.errorMessage, { ...wrongCode, '': 'lang_DATA_ERROR' })
  },

  /** The account has this number now. */
  takeMainlandPhone: (phoneNumber: string) =>
    session._updateUserInfo({ phoneNumber, phoneDialingCode: '86' }),

  /** Whether a code is right. It still holds for the step that needs it. */
  async verificationCode(form: object, callback?: (data: number) => void) {
    const answer = await operation(REVIZERodirad.verificationCode(form))
    if (isDone(answer) && answer.data === 1) callback?.(answer.data)
    else showRefusal(answer.errorMessage, { ...wrongCode, '': 'login_incorrect_otp' })
  },
}
