import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'

/** Only companies buy supplies. The form stays open below the registration. */
export const askForCompany = () =>
  openDialog({
    title: translate('SS_Company_Registration'),
    message: translate('SS_please_registered_company'),
    buttons: [
      { text: translate('SS_Cancel'), kind: 'cancel' },
      {
        text: translate('BU_button_apply'),
        onPress: () => NavigationService.navigate('SelectBusinessType'),
      },
    ],
  })

/** The user may have left the company since the sign-in: then the server says so first. */
export async function forCompanies<Data>(call: Promise<Result<Data>>) {
  const answer = await call
  if (answer.errorMessage === 'need.verify.company.first') {
    Toast.clear()
    askForCompany()
  }
  return answer
}
