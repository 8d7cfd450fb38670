import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { FinanceApi } from '../FinanceApi'
import { notePapers } from '../line/papersInReview'

const { PDF, DOC, DOCX, XLS, XLSX } = MIME_TYPES
const ONE_FILE = { documentTypes: [PDF, DOC, DOCX, XLS, XLSX], maxAllImages: 1, clearImagesAlways: true }

/** Applies for a credit line with the company's papers. */
export class BunkerPaymentApplyCreditStore implements Lasting {
  termsHasChecked = false
  readonly documentStores = [
    new DocumentsStore(ONE_FILE, 'CD_certificate_of_incorporation'),
    new DocumentsStore(ONE_FILE, 'CD_latest_audited_financial_statement'),
    new DocumentsStore(ONE_FILE, 'CD_most_recent_six_months_bank_statements'),
  ] as const

  constructor() {
    makeAutoObservable(this, { documentStores: false }, { autoBind: true })
  }

  get written() {
    return this.documentStores.map(({ written }) => written)
  }

  takeBack(written: BunkerPaymentApplyCreditStore['written']) {
    for (const [place, files] of written.entries()) this.documentStores[place]?.takeBack(files)
  }

  toggleTermsHasChecked() {
    this.termsHasChecked = !this.termsHasChecked
  }

  /** The first paper that is missing or still under way says so. */
  validate() {
    return this.documentStores.every((files) => files.checkFirstDocumentIsValid())
  }

  /** Answers whether the company has applied. */
  apply = once(async () => {
    if (!this.validate()) return false
    const [certificateUrl, financialUrl, otherUrl] = this.documentStores.map(
      ({ documents }) => documents[0]?.remoteUri,
    )
    const papers = { certificateUrl, financialUrl, otherUrl }
    const sent = { answers: 'nothing', doubt: 'lang_maybe_twice' } as const
    if (!(await sendWritten(() => FinanceApi.creditAccountApply(papers), sent))) return false
    void notePapers()
    Toast.success(translate('payment_credit_applied'), Toast.LONG)
    return true
  })
}
