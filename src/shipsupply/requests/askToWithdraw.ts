import { openDialog } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'

export const askToWithdraw = (withdraw: () => unknown) =>
  openDialog({
    message: translate('SS_enquiry_withdraw_sure'),
    buttons: [
      { text: translate('SS_Cancel'), kind: 'cancel' },
      { text: translate('SS_Confirm'), kind: 'destructive', onPress: withdraw },
    ],
  })
