import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm } from '../AccountForm'
import { BindPhoneType, EditType } from '../constants'
import { usePasswordCheck } from '../password/usePasswordCheck'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { openVerification } from '../verification/openVerification'
import { useOwnVerification } from '../verification/useOwnVerification'
import { isVerificationDue } from '../verification/verification'
import { CodeRequest } from './CodeRequest'
import { PhoneAndCode } from './PhoneAndCode'

export interface ChangePhoneParams {
  /** What the screen is opened for, a `BindPhoneType`. */
  type?: number
}

const titles: Record<number, string | undefined> = {
  [BindPhoneType.VERIFY_PHONE_NUMBER]: 'login_verify_phone_number',
  [BindPhoneType.CHANGE_MOBILE_NUMBER]: 'login_change_mobile_number',
}

export const getTitle = (type = 0) => translate(titles[type] ?? 'login_link_mobile_number')

/** Binds a mainland mobile number to the account, once its code has proved it. */
export default observer(function ChangePhoneNumberScreen({
  navigation,
  route,
}: ScreenProps<ChangePhoneParams | undefined>) {
  const isChecked = usePasswordCheck(navigation, EditType.EDIT_TYPE_PHONE)
  const { phoneNumber } = UserStore.userInformation
  const type = route.params?.type ?? (phoneNumber ? BindPhoneType.CHANGE_MOBILE_NUMBER : undefined)
  const [request] = useState(() => new CodeRequest('BIND_ACC'))
  useOwnVerification()

  const bind = async () => {
    const { problem, phone, code } = request
    if (problem) return Toast.fail(translate(problem))
    if (isVerificationDue() && !(await openVerification())) return
    await UserStore.bindPhone({ areaCode: '86', phone, verifyCode: code }, () => {
      UserStore._updateUserInfo({ phoneNumber: phone, phoneDialingCode: '86' })
      Toast.success(translate('lang_User_Toast_success_label'))
      navigation.goBack()
    })
  }
  if (!isChecked) return null
  return (
    <AccountForm title={getTitle(type)} navigation={navigation}>
      <PhoneAndCode request={request} onDone={() => void bind()} />
      <SubmitButton title={translate('lang_submit')} onPress={() => void bind()} />
    </AccountForm>
  )
})
