import { functionAccess } from '@/common/access'
import { openDialog } from '@/components/overlay/Dialog'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { session } from '../session/session'
import { lacksCompany } from '../session/userChecks'
import { companyToJoin } from './companyToJoin'

/** Only companies trade. What is open stays below the registration. Who has asked to join one reads that it takes its time. */
export async function askForCompany() {
  const name = await companyToJoin()
  openDialog({
    title: translate(name ? 'account_join_company' : 'SS_Company_Registration'),
    message: name
      ? `${translate('account_join_submitted').replace('{}', name)}\n${translate('account_join_review')}`
      : translate('SS_please_registered_company'),
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      {
        text: translate(name ? 'register_label_asnew' : 'BU_button_apply'),
        onPress: () => NavigationService.navigate('SelectBusinessType'),
      },
    ],
  })
}

/** Whether a signed-in user has to register a company first. Who is still on the same page then reads so. */
export async function needsCompany() {
  const page = NavigationService.getCurrentRoute()?.key
  const isNeeded = await lacksCompany()
  if (isNeeded && page === NavigationService.getCurrentRoute()?.key) void askForCompany()
  return isNeeded
}

/** Whether the user's company may do it, also since a moment ago. Who is still on the same page then reads why not. */
export async function companyMay(action: string) {
  const page = NavigationService.getCurrentRoute()?.key
  if (await needsCompany()) return false
  if (!functionAccess(action)) await session.getUserInformation()
  return functionAccess(action, page === NavigationService.getCurrentRoute()?.key)
}
