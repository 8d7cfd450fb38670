import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { asRead } from '@/rfq'
import { CostSheet } from '../costs/CostSheet'
import { type CallAccount, loadAccount } from '../loadAccount'
import type { AccountForm } from '../records'

const MOST_FILES = 10

/** What a port call has cost, while the agency types it. */
export class FinalAccount {
  readonly page = new Loaded(loadAccount, (job) => this.fill(job))
  /** The owner asks for another one, or takes it. A colleague may have sent it. */
  readonly read = asRead(this.page, ({ account }) => [account.status, account.operationStatus])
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
  })
  readonly check = new Check(() => this.findFault())
  private isFilled = false

  constructor() {
    makeAutoObservable(this, { files: false }, { autoBind: true })
  }

  private fill({ call, account: { details } }: CallAccount) {
    // What was typed stays when the record comes again.
    if (this.isFilled) return
    this.isFilled = true
    this.sheet.fill(call.details.purposes, details)
    this.ata = details.ata ? new Date(details.ata) : undefined
    this.atd = details.atd ? new Date(details.atd) : undefined
    this.remarks = details.paConfirmDeliveryRemark ?? ''
    this.files.documents = (details.documents ?? []).map(
      ({ fileName: name, fileType: type = '', filePath, fileSize: size }) => ({
        ...{ name, type, size, uri: filePath, remoteUri: filePath, isUploading: false },
      }),
    )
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
