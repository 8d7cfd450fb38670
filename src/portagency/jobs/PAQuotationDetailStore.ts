import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { getLanguage } from '@/core/language/language'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { follower } from '@/kit/form/follower'
import { asRead } from '@/kit/sending/asRead'
import { isOpen } from '../callStage'
import { contactIn } from '../contactIn'
import { CostSheet } from '../costs/CostSheet'
import { findRow } from '../findRow'
import { PortAgencyApi } from '../PortAgencyApi'
import type {
  AccountDetails,
  AccountForm,
  AccountRecord,
  AgencyContact,
  CallRecord,
  UsualCosts,
} from '../records'
import type { JobParams } from '../routes'
import { accountSaid, callSaid } from '../said'
import { standingOf } from '../standing'
import { withRate } from './withRate'

/** A call, what it usually costs, and what the agency has offered for it. */
interface Asked {
  call: CallRecord
  usual?: UsualCosts
  account?: AccountRecord
  /** Who signs the first offer. */
  contact?: AgencyContact
}

/** What the agency has offered, and whether it can still do so, its list says. */
async function loadAsked({ rfqId, ...job }: JobParams): Promise<Result<Asked>> {
  const carryOn = carryingOn()
  const answer = await PortAgencyApi.paReqDetails(rfqId)
  if (!isDone(answer) || !answer.data) return { ...answer, data: undefined }
  const { data } = answer
  const [usual, row] = await carryOn(() => Promise.all([PortAgencyApi.paServiceList(rfqId), findRow(data)]))
  const asked = { ...data, ...job }
  const call = { ...asked, ...standingOf(asked, row.data) }
  const { quotationId } = call
  const [account, contact] = await carryOn(() =>
    Promise.all([
      quotationId ? PortAgencyApi.paQuotationDetails(quotationId) : undefined,
      quotationId ? undefined : PortAgencyApi.userInfo(),
    ]),
  )
  const failed = [usual, row, account].find((one) => one && !isDone(one))
  if (failed) return { ...failed, data: undefined }
  const costs = await carryOn(() => withRate(usual.data ?? {}))
  const offered = account?.data
  const details = offered && (await carryOn(() => withRate(offered.details, true)))
  const offer = details && { ...offered, details }
  return { ...answer, data: { call, usual: costs, account: offer, contact: contact?.data } }
}

const saidOf = ({ status, details }: CallRecord, account?: AccountDetails) => [
  ...[status, callSaid(details), accountSaid(account)],
]

const USUAL_PREFUND = '60'

/** What an agency estimates for a port call, while it is typed. */
export class PAQuotationDetailStore implements Lasting {
  readonly page = new Loaded(loadAsked, (asked) => this.fill(asked))
  /** The call is the owner's, and a colleague may have sent another estimate. */
  readonly read = asRead(
    this.page,
    // Usual costs are known by their names alone: what was typed for one does not come back in another language.
    ({ call, account }) => [getLanguage(), saidOf(call, account?.details)],
    {
      sent: ({ call }) => saidOf(call, this.form.details),
      tells: ({ call, account }) => saidOf(call, account?.details),
      own: ({ account }) => accountSaid(account?.details),
    },
  )
  readonly sheet = new CostSheet(false)
  readonly contact = new Contact()
  /** In percent. */
  prefund = USUAL_PREFUND
  remarks = ''
  readonly check = new Check(() => this.findFault())
  private follow = follower<PAQuotationDetailStore>(this)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** It comes again when the call has changed, or a colleague has estimated it. */
  private fill({ call, usual, account, contact }: Asked) {
    const { prefund = '', remarks = '' }: Partial<AccountDetails> = account?.details ?? {
      prefund: USUAL_PREFUND,
    }
    this.sheet.fill(call.details.purposes, account?.details, usual)
    this.follow({ prefund: prefund.replace('%', ''), remarks })
    const signed = account?.details ?? contact
    // Who signs is asked for apart from the call, and may not come each time.
    if (this.contact.isTyped || (this.contact.contactEmail && !signed)) return
    this.contact.fillFromUser()
    const given = signed ?? {}
    // Without an address, nobody could answer.
    this.contact.fill({ ...given, contactEmail: given.contactEmail || undefined })
  }

  get written() {
    const { page, sheet, contact, prefund, remarks } = this
    const own = { prefund, remarks }
    return page.data && { asked: page.data, sheet: sheet.written, contact: contact.written, own }
  }

  takeBack({ asked, sheet, contact, own }: NonNullable<PAQuotationDetailStore['written']>) {
    this.fill(asked)
    this.sheet.takeBack(sheet)
    this.contact.takeBack(contact)
    Object.assign(this, own)
    if (this.page.data) this.fill(this.page.data)
  }

  /** Once the owner has accepted it, nothing changes any more. */
  get isOpen() {
    const { call } = this.page.data ?? {}
    return call !== undefined && isOpen(call)
  }

  get isRevision() {
    return Boolean(this.page.data?.call.quotationId)
  }

  setPrefund(percent: string) {
    this.prefund = percent
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  get form(): AccountForm {
    const { rfqId = '', supplyId = '', quotationId } = this.page.data?.call ?? {}
    const prefund = this.prefund && `${this.prefund}%`
    return {
      rfqId,
      supplyId,
      quotationId,
      details: { ...this.sheet.details, ...contactIn(this.contact), prefund, remarks: this.remarks },
    }
  }

  private findFault(): Fault | undefined {
    const { contact } = this
    const percent = MyParseFloat(this.prefund)
    // Left empty, all of it is paid in advance.
    if (this.prefund && (percent <= 0 || percent > 100))
      return { at: 'prefund', message: translate('PA_prefund_range') }
    return (
      this.sheet.findFault() ??
      (contact.contactName ? undefined : missing('contactName', 'lang_contact_person')) ??
      (contact.contactEmail ? undefined : missing('contactEmail', 'lang_Email_box')) ??
      contact.emailFault() ??
      contact.numberFault()
    )
  }
}
