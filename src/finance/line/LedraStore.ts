import { makeAutoObservable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { missing } from '@/components/forms/Check'
import { ask } from '@/components/overlay/Dialog'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { SharedForm } from '@/core/user/SharedForm'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { formInFront, sendStep, sendWritten } from '@/kit/sending/sent'
import { loadAloud } from '../accounts/PaymentStore'
import { type CreditAccount, FinanceApi } from '../FinanceApi'
import { type CreditEnquiryReply, type KnownCompany, LedraApi } from '../LedraApi'
import { type CreditApplicationState, screenOfState, stateIn } from './applicationStates'
import { EnquiryForm } from './EnquiryForm'
import { arePapersInReview, forgetPapers, notePapers } from './papersInReview'

const OPEN: CreditApplicationState = 'AC20'

async function readAccount(): Promise<Result<Partial<CreditAccount> & { isInReview?: boolean }>> {
  const answer = await FinanceApi.getMyCredit()
  if (!isDone(answer)) return answer
  const { data = {} } = answer
  return { ...answer, data: { ...data, isInReview: await arePapersInReview(data.creditRecordQueryId) } }
}

/** What a company says of itself, from screen to screen. */
export const enquiry = new SharedForm('credit line', () => new EnquiryForm())

const inFront = () => NavigationService.getRouteKeys().at(-1)

/** The company's credit line: its account, or the application that leads to one. */
class CreditLine {
  readonly account = new Loaded(readAccount, (record) => this.take(record))
  /** "Active", "NotOpen" or another state of the account. */
  status?: string = undefined
  /** In US dollars: of the account, or what an enquiry has promised. */
  creditLimit?: number = undefined
  /** There once the company has applied. */
  creditRecordQueryId?: string = undefined

  state?: CreditApplicationState = undefined
  companyApplyCreditQueryId?: string = undefined
  activated?: boolean = undefined
  /** Of the company that a user without one has found. */
  dicKey?: string = undefined
  termsHasChecked = false
  showTip = true
  isIndicativeCreditModalVisible = false

  /** Grows when everything is forgotten: an answer from before is nobody's. */
  private visit = 0
  private running: Promise<unknown> = Promise.resolve()
  /** The page to which `routeCredit` has led last. */
  private ledTo?: string = undefined

  constructor() {
    makeAutoObservable<this, 'running'>(this, { running: false }, { autoBind: true })
  }

  get form() {
    return enquiry.store
  }

  get creditData(): Partial<CreditAccount> {
    return this.account.data ?? {}
  }

  /** Its user has sent papers, and need not do it again. */
  get isInReview() {
    return Boolean(this.account.data?.isInReview)
  }

  get hasCreditAccount() {
    const { data } = this.account
    return data !== undefined && data.status !== 'NotOpen'
  }

  /** For `LoadState`. Whoever has applied, which the closed wallet forgets, is not asked to apply again. */
  get page() {
    const { account, creditData, hasCreditAccount, companyApplyCreditQueryId } = this
    const isForgotten = !hasCreditAccount && !companyApplyCreditQueryId && creditData.creditRecordQueryId
    if (!isForgotten) return account
    const { errorMessage, needsSignIn, reload } = account
    const isError = account.status === 'failed'
    return { isLoading: !isError, isError, isEmpty: false, errorMessage, needsSignIn, reload }
  }

  /** Tells nothing of a failure. Whoever asks while it loads waits for the same answer. */
  refresh() {
    if (this.account.status !== 'loading') this.running = this.account.load()
    return this.running
  }

  getCreditData() {
    return loadAloud(this.account, this.refresh)
  }

  /** The company is the user's own, and stands fast. */
  get disabledCompanyInput() {
    return this.form.isOfOwnCompany
  }

  /** Answers nothing where the search has failed. */
  async searchCompanyByName(name: string) {
    return name.trim() ? (await LedraApi.preAssessedCompany(name.trim())).data : []
  }

  onCompanyNameSelect({ dicKey, display }: KnownCompany) {
    this.dicKey = dicKey
    this.form.contact.onCompanyNameChange(display)
  }

  /** The way into the credit line, whoever offers it. */
  async routeCredit() {
    const { visit } = this
    const asking = inFront()
    await this.getCreditData()
    // Of two presses, the second leads to the same page.
    if (visit !== this.visit || ![asking, this.ledTo].includes(inFront())) return
    if (this.status !== 'NotOpen') NavigationService.navigate('MyWalletScreen')
    else NavigationService.navigate(this.creditRecordQueryId ? 'CreditActiveContactScreen' : 'LedraScreen')
    this.ledTo = inFront()
  }

  handleStateRoute() {
    const screen = screenOfState(this.state)
    if (screen) NavigationService.navigate(screen)
  }

  /** The quick enquiry. */
  getCreditLimit = once(async () => {
    const { contact, checkContact } = this.form
    if (!checkContact()) return
    await contact.completeCountry()
    await this.enquire(
      // A colleague may have opened the account meanwhile.
      () => NavigationService.navigate(this.state === OPEN ? 'MyWalletScreen' : 'CreditActiveContactScreen'),
    )
  })

  getCreditLimitByAdditionalInfo = once(async () => {
    await this.form.contact.completeCountry()
    // The figures belong to an application, which only an enquiry begins. Some records do not name it.
    if (!this.companyApplyCreditQueryId && !(await this.enquire())) return
    const { companyApplyCreditQueryId } = this
    const figures = { companyApplyCreditQueryId, ...this.form.getAdditionalInfo() }
    await this.step(
      'credit figures',
      () => LedraApi.getCreditLimitByAdditionalInfo(figures),
      () => (this.state ? this.handleStateRoute() : NavigationService.navigate('CreditActiveContactScreen')),
      this.takeReply,
      !this.form.hasPapers,
    )
  })

  /** Not every user's record has one: the page about the company takes it. */
  checkEmail() {
    const { contact } = this.form
    const fault = contact.contactEmail ? contact.emailFault() : missing('contactEmail', 'CD_email')
    if (!fault) return true
    this.closeIndicativeCreditModal()
    Toast.info(fault.message)
    NavigationService.navigate('CreditBasicInfoScreen')
    return false
  }

  /** Asks for the e-mail whose link opens the account. */
  activeLedra = once(async () => {
    if (!this.checkEmail()) return
    const { companyApplyCreditQueryId } = this
    const email = this.form.contact.contactEmail
    await this.step(
      'credit e-mail',
      () => LedraApi.activeLedra({ companyApplyCreditQueryId, email }),
      () => {
        this.closeIndicativeCreditModal()
        NavigationService.navigate('SendingEmailSuccessScreen', { email })
      },
    )
  })

  addDocumentAndActiveCredit = once(async () => {
    if (!this.form.checkDocuments()) return
    const { companyApplyCreditQueryId, form } = this
    const papers = { companyApplyCreditQueryId, companyApplyCreditDocuments: form.getDocuments() }
    await this.step(
      'credit papers',
      () => LedraApi.addCreditDocument(papers),
      () => NavigationService.navigate('CreditActiveContactScreen'),
      async () => {
        await notePapers()
        void this.refresh()
      },
      true,
    )
  })

  /** Drops the application, so that the next enquiry begins anew. */
  reAssessCredit = once(async () => {
    if (!(await ask({ title: translate('CD_reassess_question'), yes: translate('CD_reassess') }))) return
    const { companyApplyCreditQueryId: id } = this
    // Where no record names it, this phone alone knows of it.
    if (id && !(await sendStep(() => LedraApi.reAssessCredit(id), { thing: 'credit anew' }))) return
    await forgetPapers()
    // It tells of an application that is none any more.
    NavigationService.closeAllBut(({ name }) => name !== 'CreditActiveContactScreen')
    this.dropApplication()
    await this.getCreditData()
  })

  setCompanyApplyCreditQueryId(id?: string) {
    this.companyApplyCreditQueryId = id
  }

  toggleTermsHasChecked() {
    this.termsHasChecked = !this.termsHasChecked
  }

  closeTip() {
    this.showTip = false
  }

  openIndicativeCreditModal() {
    this.isIndicativeCreditModalVisible = true
  }

  closeIndicativeCreditModal() {
    this.isIndicativeCreditModalVisible = false
  }

  /** For another user, whose own load may fail: the last one's status would then lead the way. */
  forget() {
    this.clear()
    this.status = undefined
    this.creditRecordQueryId = undefined
  }

  /** `status` and `creditRecordQueryId` stay until the next load. */
  clear() {
    this.visit++
    this.account.clear()
    this.showTip = true
    if (!enquiry.form.isHalfWritten) this.form.clearContact()
    this.clearEditData()
  }

  /** Forgets the application, and keeps the account, the contact, and what was typed and has not gone out. */
  clearEditData() {
    this.dropApplication()
    this.dicKey = undefined
    this.activated = undefined
    this.termsHasChecked = false
    this.isIndicativeCreditModalVisible = false
    if (!enquiry.form.isHalfWritten) this.form.clearEditData()
  }

  private dropApplication() {
    this.companyApplyCreditQueryId = undefined
    this.state = undefined
    this.creditLimit = undefined
  }

  private take(record: Partial<CreditAccount>) {
    this.status = record.status
    this.creditRecordQueryId = record.creditRecordQueryId
    // Until there is an account, the record may not name the application yet that its user has just made.
    const applied: Partial<CreditLine> = this.hasCreditAccount ? {} : this
    this.companyApplyCreditQueryId = record.creditRecordQueryId || applied.companyApplyCreditQueryId
    this.creditLimit = record.creditLimit || applied.creditLimit
    this.state = stateIn(record) ?? applied.state
  }

  private async takeReply({ creditLimit, companyApplyCreditQueryId, ...reply }: CreditEnquiryReply = {}) {
    const { visit } = this
    if (!companyApplyCreditQueryId) await this.getCreditData()
    if (visit !== this.visit) return
    runInAction(() => {
      this.creditLimit = creditLimit ?? this.creditLimit
      this.companyApplyCreditQueryId = companyApplyCreditQueryId ?? this.companyApplyCreditQueryId
      this.state = stateIn(reply) ?? this.state
    })
  }

  private enquire(lead?: () => void) {
    const { hasFigures, hasPapers, getParams } = this.form
    const contact = getParams()
    // One that leads nowhere only comes before the figures.
    const isAll = lead !== undefined && !hasFigures && !hasPapers
    return this.step('credit enquiry', () => LedraApi.getCreditLimit(contact), lead, this.takeReply, isAll)
  }

  /**
   * Leads on only where the user still waits for the answer, also when a new sign-in lay between. Answers whether it was
   * taken. `isAll`: nothing else in the form is to follow.
   */
  private async step<Data>(
    thing: string,
    call: () => Promise<Result<Data>>,
    lead?: () => void,
    take?: (data?: Data) => Promise<void>,
    isAll = false,
  ) {
    const { userId } = currentUser.userInformation
    const asking = inFront()
    const form = formInFront()
    const answer = await sendWritten(call, {
      thing,
      answers: 'nothing',
      doubt: 'lang_maybe_twice',
      form: isAll ? form : { ...form, key: '' },
    })
    if (!answer || userId !== currentUser.userInformation.userId) return false
    await take?.(answer.data)
    if (inFront() === asking) lead?.()
    return true
  }
}

export const LedraStore = new CreditLine()

// The next user of the phone belongs to another company.
forgetAtSignOut(LedraStore.forget)
