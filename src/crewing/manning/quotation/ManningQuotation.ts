import { comparer, makeAutoObservable, observable } from 'mobx'
import { CrewingStatus } from '@/chat'
import { MyParseFloat } from '@/common/numbers'
import { deepCopy } from '@/common/records'
import { rowsAgain } from '@/common/rowsAgain'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { isUnanswered } from '@/core/user/sends'
import { type Lasting, noteEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendWritten } from '@/kit/sending/sent'
import { CrewManningApi } from '../CrewManningApi'
import { Crew } from '../crew/Crew'
import { isCardOut, postCard } from '../dealchat/postCard'
import type { ManningEnquiry, ManningTerms, ServiceFee } from '../records'
import { termsIn } from '../termsIn'

const MOST_FEES = 6

/** An owner only confirms, or lets it run out. A colleague may have quoted. */
const matters = (enquiry: ManningEnquiry) => [
  enquiry.status === CrewingStatus.QUOTATION_CONFIRMED,
  enquiry.status !== CrewingStatus.PENDING_QUOTE,
  termsIn(enquiry),
]

/** Until then, its crew is what the owner asks for. */
const isQuoted = ({ status, monthlyFee = '' }: ManningEnquiry) =>
  status !== CrewingStatus.PENDING_QUOTE && monthlyFee !== ''

/** What an agency asks for a crew, while it is typed. */
export class ManningQuotation implements Lasting {
  readonly enquiry = new Loaded(CrewManningApi.queryManningEnquiryById, (enquiry) => this.fill(enquiry))
  readonly read = asRead(this.enquiry, matters, {
    sent: (enquiry) => matters({ ...enquiry, ...this.terms, status: CrewingStatus.PENDING_CONFIRM }),
    own: (enquiry) => isQuoted(enquiry) && termsIn(enquiry),
  })
  readonly crew = new Crew()
  monthlyFee = ''
  fees: ServiceFee[] = []
  readonly check = new Check(() => this.findFault())
  /** The fees as they came last, or were sent. */
  private came = { monthlyFee: '', fees: [] as readonly ServiceFee[] }
  /** The owner has had a quotation before. */
  private isUpdate = false
  /** The enquiry had run out before it was quoted. */
  private wasExpired = false

  constructor() {
    makeAutoObservable<this, 'came' | 'isUpdate' | 'wasExpired'>(
      this,
      { came: observable.ref, isUpdate: false, wasExpired: false },
      { autoBind: true },
    )
  }

  /** A colleague may have quoted meanwhile: what was typed stays, and all else follows. */
  fill({ enquiryDetailList, monthlyFee, otherServiceFeeList: fees = [] }: ManningEnquiry) {
    const { came } = this
    const fee = MyParseFloat(monthlyFee) ? String(monthlyFee).replaceAll(',', '') : ''
    this.crew.follow(enquiryDetailList)
    if (this.monthlyFee === came.monthlyFee) this.monthlyFee = fee
    const isSame = (one: ServiceFee, other: ServiceFee) => one.serviceFeeName === other.serviceFeeName
    this.fees = rowsAgain(deepCopy(fees), this.fees, came.fees, isSame)
    this.came = { monthlyFee: fee, fees }
  }

  get written() {
    const { crew, monthlyFee, fees, came } = this
    return { crew: crew.written, own: { monthlyFee, fees, came } }
  }

  takeBack({ crew, own }: ManningQuotation['written']) {
    this.crew.takeBack(crew)
    Object.assign(this, own)
    if (this.enquiry.data) this.fill(this.enquiry.data)
  }

  setMonthlyFee(fee: string) {
    this.monthlyFee = fee
  }

  get canAddFee() {
    return this.fees.length < MOST_FEES
  }

  addFee() {
    this.fees.push({ serviceFeeName: '', serviceFeeSalary: '' })
  }

  setFee(fee: ServiceFee, change: Partial<ServiceFee>) {
    Object.assign(fee, change)
  }

  removeFee(fee: ServiceFee) {
    this.fees = this.fees.filter((other) => other !== fee)
  }

  /** A line that was added and left empty is none. */
  private get filledFees() {
    return this.fees.filter(
      ({ serviceFeeName, serviceFeeSalary }) => serviceFeeName.trim() || serviceFeeSalary,
    )
  }

  get terms(): ManningTerms {
    const { crew, filledFees: otherServiceFeeList, monthlyFee } = this
    return { enquiryDetailList: crew.rows, otherServiceFeeList, monthlyFee }
  }

  /** The owner gets it as a card in their chat. */
  async submit() {
    const { enquiry, check, read } = this
    const before = enquiry.data
    if (!before || !check.passes()) return
    const form = formInFront()
    // Servers may take it up again with the quotation.
    this.wasExpired ||= before.status === CrewingStatus.EXPIRED
    // One whose answer or card was lost may have made it a quotation, of which the owner has not heard.
    if (!isUnanswered(form.thing))
      this.isUpdate = before.status === CrewingStatus.PENDING_CONFIRM && (await isCardOut(before)) !== false
    // What is typed while it is on its way has not been sent.
    let sent = { terms: this.terms, fees: this.fees }
    const call = () => {
      sent = deepCopy({ terms: this.terms, fees: this.fees })
      return CrewManningApi.saveManningQuotation({ ...sent.terms, enquiryId: before.id })
    }
    if (!(await sendWritten(call, { answers: read, form }))) return
    // The chat may not open: whoever hears nothing would send it again.
    Toast.success(translate('lang_Product_Edit_Success_Toast_label'))
    this.noteSent(sent.terms, sent.fees)
    if (!comparer.structural(sent, { terms: this.terms, fees: this.fees })) noteEntered(form.key)
    await enquiry.reload()
    // Whoever has let the enquiry run out hears of it in words, if at all.
    if (this.wasExpired || enquiry.data?.status === CrewingStatus.EXPIRED) return
    const step = { id: before.id, status: CrewingStatus.PENDING_CONFIRM }
    await postCard(step, { ownerId: before.createdBy, isUpdate: this.isUpdate })
  }

  /** From here on, only newer changes are unsent. */
  private noteSent({ enquiryDetailList, monthlyFee }: ManningTerms, fees: readonly ServiceFee[]) {
    this.crew.noteSent(enquiryDetailList)
    this.came = { monthlyFee: String(monthlyFee), fees }
  }

  private findFault(): Fault | undefined {
    if (this.crew.rows.some(({ salary }) => salary === ''))
      return missing('crew', 'Crew_Manning_Monthly_Salary')
    if (!this.monthlyFee)
      return { at: 'monthlyFee', message: translate('Crew_Manning_Please_input_Manning_Fee') }
    if (this.filledFees.some(({ serviceFeeName }) => !serviceFeeName.trim()))
      return missing('fees', 'lang_name')
    if (this.filledFees.some(({ serviceFeeSalary }) => !serviceFeeSalary))
      return missing('fees', 'lang_Amount')
  }
}
