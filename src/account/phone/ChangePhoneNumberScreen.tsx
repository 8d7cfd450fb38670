/*
 * Shows the form on which a signed-in user types a mobile number and its one-time code, and picks
 * the title from the reason for opening. The store made here owns both texts; the fields write
 * into its request, and the button and the keyboard's last key run the same submit. Nothing is
 * drawn until the password check has passed.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AccountForm } from '../AccountForm'
import { BindPhoneType, EditType } from '../constants'
import { usePasswordCheck } from '../password/usePasswordCheck'
import { SubmitButton } from '../SubmitButton'
import { UserStore } from '../UserStore'
import { useOwnVerification } from '../verification/useOwnVerification'
import { ChangePhoneStore } from './ChangePhoneStore'
import { PhoneAndCode } from './PhoneAndCode'

export interface ChangePhoneParams {
  /** What the screen is opened for, a `BindPhoneType`. */
  type?: number
}

const titles: Record<number, string | undefined> = {
  [BindPhoneType.VERIFY_PHONE_NUMBER]: 'login_verify_phone_number',
  [BindPhoneType.CHANGE_MOBILE_NUMBER]: 'login_change_mobile_number',
}

/**
 * A type without an entry gets the linking title, and so does a missing one unless 0 has an entry.
 */
export const getTitle = (type = 0) => translate(titles[type] ?? 'login_link_mobile_number')

export default observer(function ChangePhoneNumberScreen({
  navigation,
  route,
}: ScreenProps<ChangePhoneParams | undefined>) {
  const isChecked = usePasswordCheck(navigation, EditType.EDIT_TYPE_PHONE)
  const { phoneNumber } = UserStore.userInformation
  // A type in the route wins, even 0, because `??` skips only null and undefined. Without one, an
  // account that has a number is changing it; an account without one leaves this undefined, and
  // `getTitle` then takes 0.
  const type = route.params?.type ?? (phoneNumber ? BindPhoneType.CHANGE_MOBILE_NUMBER : undefined)
  // The initializer runs once for each mounted screen, so what was typed survives later renders.
  const [store] = useState(() => new ChangePhoneStore())
  const submit = () => void store.submit(navigation)
  useOwnVerification()
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (!isChecked) return null
  return (
    <AccountForm title={getTitle(type)} navigation={navigation}>
      <PhoneAndCode request={store.request} onDone={submit} />
      <SubmitButton title={translate('lang_submit')} onPress={submit} />
    </AccountForm>
  )
})
