import { isChinaChannel } from '@/common/device'
import { openChoice } from '@/components/overlay/openChoice'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'

const ways = [
  ['forgotPassword', 'reset_password_through_email'],
  ['ResetPasswordByPhoneScreen', 'reset_password_through_mobile_number'],
] as const

/** A forgotten password is reset by e-mail; on the mainland, where accounts have a mobile number, by either. */
export async function openPasswordReset() {
  UsageReporter.onClickForgetpasswordBtInLoginScreen()
  if (!isChinaChannel()) return NavigationService.navigate('forgotPassword')
  const options = [...ways.map(([, text]) => text), 'lang_Cancelled'].map(translate)
  const [routeName] = ways[(await openChoice({ options, cancel: ways.length })) ?? ways.length] ?? []
  if (routeName) NavigationService.navigate(routeName)
}
