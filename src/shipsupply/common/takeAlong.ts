import { FileUtils } from '@/common/files/FileUtils'
import { openChoice } from '@/components/overlay/openChoice'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

interface OnPaper {
  pdfUrl?: string
  /** Sends it to the user's own address, and answers what to say then, or nothing when it was not taken. */
  mail?(): Promise<string | undefined>
}

/** A record on paper: to open, to keep, or by mail. */
export async function takeAlong({ pdfUrl, mail }: OnPaper) {
  const ways = [translate('SS_save_as_pdf'), ...(mail ? [translate('SS_save_as_email')] : [])]
  const way = await openChoice({ options: [...ways, translate('SS_Cancel')], cancel: ways.length })
  if (way === 0) return FileUtils.previewFile({ documentUrl: pdfUrl, type: 'application/pdf' })
  const said = way === 1 && (await mail?.())
  if (said) Toast.success(said)
}
