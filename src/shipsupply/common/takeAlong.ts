import { FileUtils } from '@/common/files/FileUtils'
import { openChoice } from '@/components/overlay/openChoice'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

interface OnPaper {
  /** Its address, or what finds it out. */
  pdf?: string | (() => Promise<string | undefined>)
  /** Sends it to the user's own address, and answers what to say then, or nothing when it was not taken. */
  mail?(): Promise<string | undefined>
}

/** A record on paper: to open, to keep, or by mail. What there is no way to is not offered. */
export async function takeAlong({ pdf, mail }: OnPaper) {
  const ways = [
    pdf && {
      title: 'SS_save_as_pdf',
      async go() {
        const documentUrl = typeof pdf === 'string' ? pdf : await pdf()
        if (documentUrl) await FileUtils.previewFile({ documentUrl, type: 'application/pdf' })
      },
    },
    mail && {
      title: 'SS_save_as_email',
      async go() {
        const said = await mail()
        if (said) Toast.success(said)
      },
    },
  ].filter((way) => typeof way === 'object')
  const options = [...ways.map(({ title }) => translate(title)), translate('SS_Cancel')]
  const chosen = await openChoice({ options, cancel: ways.length })
  await ways[chosen ?? -1]?.go()
}
