import { observer } from 'mobx-react-lite'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { openDialog } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'

/** Takes a request back, once its buyer has confirmed that. */
export const WithdrawButton = observer(function WithdrawButton({ withdraw }: { withdraw(): unknown }) {
  const ask = () =>
    openDialog({
      message: translate('SS_enquiry_withdraw_sure'),
      buttons: [
        { text: translate('SS_Cancel'), kind: 'cancel' },
        { text: translate('SS_Confirm'), kind: 'destructive', onPress: withdraw },
      ],
    })
  return <TextButton buttonText={translate('lang_Withdraw')} color={AppColors.baseColor} onPress={ask} />
})
