import { openDialog } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'

/** Asks before a step that nobody can take back. `question` is the key of its text. */
export const isSure = (question: string) =>
  new Promise<boolean>((resolve) =>
    openDialog({
      title: translate(question),
      buttons: [
        { text: translate('lang_Cancel'), kind: 'cancel', onPress: () => resolve(false) },
        { text: translate('lang_Confirm'), onPress: () => resolve(true) },
      ],
    }),
  )
