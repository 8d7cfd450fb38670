import { comparer, makeAutoObservable, observable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { asRead } from '@/rfq'
import { CostSheet } from '../costs/CostSheet'
import { type CallAccount, loadAccount } from '../loadAccount'
import type { AccountDetails, AccountForm } from '../records'

const MOST_FILES = 10

/** What a port call has cost, while the agency types it. */
export class FinalAccount {
  readonly page = new Loaded(loadAccount, (job) => this.fill(job))
  /** The owner asks for another one, or takes it. A colleague may have sent it, and it may have come back since. */
  readonly read = asRead(this.page, ({ account }) => [account.status, account.updateTime])
  readonly sheet = new CostSheet(true)
  ata?: Date = undefined
  atd?: Date = undefined
  remarks = ''
  readonly files = new DocumentsStore({
    documentTypes: Object.values(MIME_TYPES),
    multipleDocuments: true,
    changeClearDocuments: true,
    maxImages: MOST_FILES,
    maxAllImages: MOST_FILES,
    maxSize: 5,
  })
  readonly check = new Check(() => this.findFault())
  /** As the account came last. */
  private came: Partial<AccountDetails> = { paConfirmDeliveryRemark: '', documents: [] }

  constructor() {
    makeAutoObservable<this, 'came'>(this, { files: false, came: observable.ref }, { autoBind: true })
  }

  /** A colleague may have sent another one meanwhile: what was typed stays, and all else follows it. */
  private fill({ call, account: { details } }: CallAccount) {
    const { ata, atd, paConfirmDeliveryRemark = '', documents = [] } = details
    const papers = documents.map(({ fileName, fileType = '', filePath, fileSize }) => ({
      ...{ fileName, fileType, filePath, fileSize },
    }))
    const typed = this.form.details
    const follows = (key: keyof AccountDetails) => comparer.structural(typed[key], this.came[key])
    this.sheet.fill(call.details.purposes, details)
    if (follows('ata')) this.ata = ata ? new Date(ata) : undefined
    if (follows('atd')) this.atd = atd ? new Date(atd) : undefined
    if (follows('paConfirmDeliveryRemark')) this.remarks = paConfirmDeliveryRemark
    if (follows('documents'))
      this.files.documents = papers.map(({ fileName: name, fileType: type, filePath, fileSize: size }) => ({
        ...{ name, type, size, uri: filePath, remoteUri: filePath, isUploading: false },
      }))
    this.came = { ata, atd, paConfirmDeliveryRemark, documents: papers }
  }

  /** The owner has a final account already, and gets another one. */
  get isRevision() {
    return this.page.data?.account.status === 'V'
  }

  setAta(time: Date) {
    this.ata = time
  }

  setAtd(time: Date) {
    this.atd = time
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  get form(): AccountForm {
    const { account } = this.page.data ?? {}
    const { id: quotationId, rfqId = '', supplyId = '' } = account ?? {}
    return {
      ...{ rfqId, supplyId, quotationId },
      details: {
        ...account?.details,
        ...this.sheet.details,
        ...{ ata: this.ata?.getTime(), atd: this.atd?.getTime(), paConfirmDeliveryRemark: this.remarks },
        documents: this.files.documents.map(({ name, type, remoteUri: filePath = '', size }) => ({
          ...{ fileName: name, fileType: type, filePath, fileSize: size },
        })),
      },
    }
  }

  private findFault(): Fault | undefined {
    if (this.ata && this.atd && this.atd < this.ata)
      return { at: 'times', message: translate('PA_left_before_arrival') }
    return this.sheet.findFault() ?? fileFault('files', this.files)
  }
}
