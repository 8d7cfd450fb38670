import { openDialog } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'

/** Paying on delivery has to be approved first. */
export const agreesToWait = () =>
  new Promise<boolean>((resolve) => {
    openDialog({
      message: translate('SS_cod_tips'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel', onPress: () => resolve(false) },
        { text: translate('lang_Continue'), onPress: () => resolve(true) },
      ],
    })
  })
