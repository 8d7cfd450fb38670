import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

/** Confirms that a picture is in the phone's album. */
export const SavePrompt = {
  showPrompt: () => Toast.success(translate('lang_Saved_to_system_album'), 3),
}
