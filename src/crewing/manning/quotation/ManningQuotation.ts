import { makeAutoObservable } from 'mobx'
import { CrewingStatus } from '@/chat'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { asRead, sendWritten } from '@/rfq'
import { CrewManningApi } from '../CrewManningApi'
import { Crew } from '../crew/Crew'
import { postCard } from '../dealchat/postCard'
import type { ManningEnquiry, ManningTerms, ServiceFee } from '../records'

const MOST_FEES = 6

/** What an agency asks for a crew, while it is typed. */
export class ManningQuotation {
  readonly enquiry = new Loaded(CrewManningApi.queryManningEnquiryById, (enquiry) => this.fill(enquiry))
  /** An owner only confirms, or lets it run out. */
  private readonly read = asRead(this.enquiry, ({ status }) => status === CrewingStatus.QUOTATION_CONFIRMED)
  readonly crew = new Crew()
  monthlyFee = ''
  fees: ServiceFee[] = []
  readonly check = new Check(() => this.findFault())
  /** What was typed stays when the enquiry comes again. */
  private isFilled = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  fill({ enquiryDetailList, monthlyFee, otherServiceFeeList = [] }: ManningEnquiry) {
    if (this.isFilled) return
    this.isFilled = true
    this.crew.take(enquiryDetailList)
    this.monthlyFee = Number(monthlyFee) ? String(monthlyFee) : ''
    this.fees = otherServiceFeeList.map((fee) => ({ ...fee }))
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
    const { crew, enquiry, check, read } = this
    const before = enquiry.data
    if (!before || !check.passes()) return
    const call = () => CrewManningApi.saveManningQuotation({ ...this.terms, enquiryId: before.id })
    if (!(await sendWritten(call, { answers: read }))) return
    // From here on, only newer changes are unsent.
    crew.take(crew.rows)
    await enquiry.reload()
    // Whoever has let the enquiry run out hears of it in words, if at all.
    if (before.status === CrewingStatus.EXPIRED) return
    const isUpdate = before.status === CrewingStatus.PENDING_CONFIRM
    await postCard(before.id, { ownerId: before.createdBy, isUpdate })
  }

  private findFault(): Fault | undefined {
    if (this.crew.rows.some(({ salary }) => salary === ''))
      return missing('crew', 'Crew_Manning_Monthly_Salary')
    if (!this.monthlyFee)
      return { at: 'monthlyFee', message: translate('Crew_Manning_Please_input_Manning_Fee') }
    if (this.filledFees.some(({ serviceFeeSalary }) => !serviceFeeSalary))
      return missing('fees', 'lang_Amount')
  }
}
