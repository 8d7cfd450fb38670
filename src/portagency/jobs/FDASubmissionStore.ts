import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'
import { after, carryingOn } from '@/core/request/quietly'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { follower } from '@/kit/form/follower'
import { asRead } from '@/kit/sending/asRead'
import { type Stage, stageOf } from '../callStage'
import { CostSheet } from '../costs/CostSheet'
import { type CallAccount, loadAccountToAct } from '../loadAccount'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountDetails, AccountForm, UsualCosts } from '../records'
import { accountSaid } from '../said'
import { withRate } from './withRate'

const MOST_FILES = 10

interface Job extends CallAccount {
  /** In what is paid at the port, also where the account so far is in dollars. */
  port: UsualCosts
}

const usualCosts = (rfqId: string) =>
  after(
    () => PortAgencyApi.paServiceList(rfqId),
    ({ data }) => data && withRate(data),
  )

async function loadJob(quotationId: string, rfqId?: string): Promise<Result<Job>> {
  const carryOn = carryingOn()
  const answer = await loadAccountToAct(quotationId, rfqId)
  if (!answer.data) return { ...answer, data: undefined }
  const { call, account } = answer.data
  const details = await carryOn(() => withRate(account.details, true))
  const isInDollars = details.selectedCurrency === 'USD'
  const usual = isInDollars ? await carryOn(() => usualCosts(call.rfqId)) : undefined
  const { selectedCurrency, exchangeRate } = usual ?? details
  const port = { selectedCurrency, exchangeRate }
  return { ...answer, data: { call, account: { ...account, details }, port } }
}

/** What the agency has said with its estimate holds for the final account too. */
function estimatedIn({ prefund, remarks, ...details }: Partial<AccountDetails> = {}) {
  const { contactName, contactEmail, contactNo, contactNoCountry, contactNoCode2d, contactCountryId } =
    details
  return {
    prefund,
    remarks,
    contactName,
    contactEmail,
    contactNo,
    contactNoCountry,
    contactNoCode2d,
    contactCountryId,
  }
}

/** What a port call has cost, while the agency types it. */
export class FDASubmissionStore implements Lasting {
  readonly page = new Loaded(loadJob, (job) => this.fill(job))
  /** The owner asks for another one, or takes it. A colleague may have sent it, and it may have come back since. */
  readonly read = asRead(this.page, ({ account }) => [stageOf(account), accountSaid(account.details)], {
    sent: () => ['final' satisfies Stage, accountSaid(this.form.details)],
    own: ({ account }) => accountSaid(account.details),
  })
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
  private follow = follower<FDASubmissionStore>(this)

  constructor() {
    makeAutoObservable(this, { files: false }, { autoBind: true })
  }

  /** It comes again when a colleague has sent another one meanwhile. */
  private fill({ call, account: { details }, port }: Job) {
    const { ata, atd, paConfirmDeliveryRemark: remarks = '', documents = [] } = details
    this.sheet.fill(call.details.purposes, details, port, call.details.bunkeringOperationsJobInfo)
    const dateOf = (time?: number) => (time ? new Date(time) : undefined)
    this.follow({ ata: dateOf(ata), atd: dateOf(atd), remarks })
    this.files.follow(
      documents.map(({ fileName: name, fileType: type = '', filePath, fileSize: size }) => ({
        name,
        type,
        size,
        uri: filePath,
        remoteUri: filePath,
        isUploading: false,
      })),
    )
  }

  get written() {
    const { page, sheet, files, ata, atd, remarks } = this
    const own = { ata, atd, remarks }
    return page.data && { job: page.data, sheet: sheet.written, files: files.written, own }
  }

  takeBack({ job, sheet, files, own }: NonNullable<FDASubmissionStore['written']>) {
    this.fill(job)
    this.sheet.takeBack(sheet)
    this.files.takeBack(files)
    Object.assign(this, own)
    if (this.page.data) this.fill(this.page.data)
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
      rfqId,
      supplyId,
      quotationId,
      details: {
        ...estimatedIn(account?.details),
        ...this.sheet.details,
        ata: this.ata?.getTime(),
        atd: this.atd?.getTime(),
        paConfirmDeliveryRemark: this.remarks,
        documents: this.files.documents.map(({ name, type, remoteUri: filePath = '', size }) => ({
          fileName: name,
          fileType: type,
          filePath,
          fileSize: size,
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
