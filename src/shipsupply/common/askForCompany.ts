import { openDialog } from '@/components/overlay/Dialog'
import { NavigationService } from '@/core/navigation/NavigationService'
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
