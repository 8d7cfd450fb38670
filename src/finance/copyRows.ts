import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { copyText } from '@/platform/clipboard'

/** Puts labels and values on the clipboard, for the user's own bank. */
export async function copyRows(rows: readonly DetailRow[]) {
  await copyText(
    rows.map(({ leftText, rightText }) => `${leftText}:\n${rightText || EMPTY_PLACEHOLDER}`).join('\n\n'),
  )
  Toast.info(translate('CD_copied_to_clipboard'))
}
