import { makeAutoObservable } from 'mobx'
import { type DocumentOptions, DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { type Fault, missing } from '@/components/forms/Check'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { stepPapers } from '../common/documents'
import type { CharterOffer, LiftForm, RecapForm } from '../records'

const { XLS, XLSX, DOC, DOCX, PDF, JPG } = MIME_TYPES

/** Any picture counts as the last kind. */
const PAPERS: DocumentOptions = { documentTypes: [XLS, XLSX, DOC, DOCX, PDF, JPG], maxSize: 20 }
/** A new one takes its place. */
const ONE: DocumentOptions = { ...PAPERS, clearImagesAlways: true, maxImages: 1, maxAllImages: 1 }
const UP_TO_FIVE: DocumentOptions = {
  ...PAPERS,
  multipleDocuments: true,
  changeClearDocuments: true,
  maxImages: 5,
  maxAllImages: 5,
  maxDocuments: 5,
}

type Deal = Pick<CharterOffer, 'enquiryId' | 'offerId'>

const VALID_TILL = 'CH_upload_recap_valid_till'

/** What the owner sends once the terms are accepted. */
export class Recap {
  readonly recap = new DocumentsStore(ONE)
  /** The questionnaire about a tanker. */
  readonly q88 = new DocumentsStore(ONE)
  readonly others = new DocumentsStore(UP_TO_FIVE)
  /** Until then the subjects have to be lifted. */
  expireTime?: number = undefined

  constructor() {
    makeAutoObservable(this, { recap: false, q88: false, others: false }, { autoBind: true })
  }

  get written() {
    const { recap, q88, others, expireTime } = this
    return { recap: recap.written, q88: q88.written, others: others.written, expireTime }
  }

  takeBack({ recap, q88, others, expireTime }: Recap['written']) {
    this.recap.takeBack(recap)
    this.q88.takeBack(q88)
    this.others.takeBack(others)
    this.expireTime = expireTime
  }

  setExpireTime(time: number) {
    this.expireTime = time
  }

  findFault(): Fault | undefined {
    if (!this.expireTime) return missing(VALID_TILL, VALID_TILL)
    if (this.expireTime <= serverTime()) return { at: VALID_TILL, message: translate('CH_choose_later_time') }
    return fileFault('recap', this.recap) ?? fileFault('q88', this.q88) ?? fileFault('others', this.others)
  }

  formFor({ enquiryId, offerId }: Deal): RecapForm {
    return {
      enquiryId,
      offerId,
      expireTime: this.expireTime ?? 0,
      recapDocuments: stepPapers(this.recap),
      q88Documents: stepPapers(this.q88),
      otherDocuments: stepPapers(this.others),
    }
  }
}

/** What the charterer adds when the subjects are lifted. */
export class Lift {
  readonly files = new DocumentsStore(UP_TO_FIVE)
  remarks = ''

  constructor() {
    makeAutoObservable(this, { files: false }, { autoBind: true })
  }

  get written() {
    return { files: this.files.written, remarks: this.remarks }
  }

  takeBack({ files, remarks }: Lift['written']) {
    this.files.takeBack(files)
    this.remarks = remarks
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  findFault = () => fileFault('files', this.files)

  formFor({ enquiryId, offerId }: Deal): LiftForm {
    return { enquiryId, offerId, remarks: this.remarks.trim(), documents: stepPapers(this.files) }
  }
}
