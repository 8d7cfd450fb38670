import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'

/** What a page says, for use elsewhere. */
export async function copyValue(text: string) {
  await copyText(text)
  Toast.success(translate('lang_Copied_successfully'))
}
