/*
 * Keeps two separate lists for review invitations: rows of typed addresses, and partners with name
 * and company. Each has its own sending method, which empties its list once the server has
 * answered. Both learn who had been invited before; inviteByEmails returns that to its caller,
 * while invite tells the user itself. Only the tab and the rows are part of what written gives out
 * and takeBack restores.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { once } from '@/common/once'
import { isEmail } from '@/common/texts'
import { Check, type Fault } from '@/components/forms/Check'
import { type BusinessPartner, reviewsApi } from '@/core/api/reviews'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { inARow } from '@/i18n/inARow'
import { labelled, phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'

const MOST = 6

export interface Invitee {
  email: string
}

/** Whom the user's company asks for a review: by addresses that are typed, or partners of whom more is known. */
export class Invitees implements Lasting {
  /** Of the page around. */
  tab = 0
  rows: Invitee[] = [{ email: '' }]
  /**
   * Shallow: adding and removing partners is observed, but the partners themselves stay plain
   * objects.
   */
  readonly inviteList: BusinessPartner[] = []
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable(this, { inviteList: observable.shallow }, { autoBind: true })
  }

  get written() {
    const { tab, rows } = this
    return { tab, rows }
  }

  takeBack(written: Invitees['written']) {
    Object.assign(this, written)
  }

  selectTab(tab: number) {
    this.tab = tab
  }

  get isFull() {
    return this.rows.length >= MOST
  }

  private get emails() {
    return this.rows.map(({ email }) => email.trim()).filter(Boolean)
  }

  get isEmpty() {
    return this.emails.length === 0
  }

  add() {
    if (!this.isFull) this.rows.push({ email: '' })
  }

  /**
   * The row must be one of rows: for a stranger indexOf gives -1, and splice would take the last
   * row.
   */
  remove(row: Invitee) {
    this.rows.splice(this.rows.indexOf(row), 1)
  }

  change(row: Invitee, email: string) {
    row.email = email
  }

  clear() {
    this.rows = [{ email: '' }]
  }

  /** Answers who had been invited before, and got no second letter; nothing when it was not sent. */
  inviteByEmails = once(async () => {
    if (!this.check.passes()) return undefined
    const emailList = this.emails
    const invite = () => reviewsApi.inviteByEmails({ emailList })
    const answer = await sendWritten(invite, { answers: 'nothing', doubt: 'lang_maybe_twice' })
    if (!answer) return undefined
    this.clear()
    const before = answer.data ?? []
    // Counts different addresses: for a, a and b the set has 2, so one invited before still means
    // a letter was sent, and two mean none was.
    return { before, isSent: before.length < new Set(emailList).size }
  })

  /** Opens the form for one more partner. */
  writePartner() {
    // The form's company and number are renamed to the partner's companyName and contactNumber;
    // name and email pass through unchanged.
    NavigationService.navigate('AddBusinessPartner', {
      naviCbfun: ({ company: companyName, number: contactNumber, ...partner }) =>
        this.addPartner({ ...partner, companyName, contactNumber }),
    })
  }

  addPartner(given: Partial<BusinessPartner>) {
    const { companyId = '' } = currentUser.userInformation
    const partner = { companyId, name: '', email: '', companyName: '', contactNumber: '', ...given }
    const email = partner.email.toLowerCase()
    const isListed = this.inviteList.some((listed) => listed.email.toLowerCase() === email)
    if (!partner.name) Toast.info(translate('lang_Review_Toast_message1_label'))
    else if (!email) Toast.info(translate('lang_Review_Toast_message2_label'))
    else if (isListed) Toast.info(translate('lang_Review_Toast_message3_label'))
    else this.inviteList.push(partner)
  }

  /** Invites all partners at once. */
  invite = once(async () => {
    const partners = this.inviteList.slice()
    if (!partners.length) return
    const send = () => reviewsApi.inviteForReview(partners)
    const sent = { thing: 'partners', answers: 'nothing', doubt: 'lang_maybe_twice' } as const
    const answer = await sendWritten(send, sent)
    if (!answer) return
    // Code after an await no longer runs inside a MobX action, so the change is wrapped in one.
    runInAction(() => this.inviteList.splice(0))
    const { data: before = [] } = answer
    if (before.length > 0) {
      Toast.info(phrase(translate('minisite_invited_before'), inARow(before)), Toast.LONG)
      return
    }
    Toast.success(translate('lang_Review_Toast_success_label'), Toast.LONG)
    this.selectTab(0)
  })

  private findFault(): Fault | undefined {
    // Empty rows are no fault. With rows '' and 'ana', wrong is 1 and the fault is placed at '1';
    // with no wrong row it is -1, and the fallback {} keeps the destructuring from throwing.
    const wrong = this.rows.findIndex(({ email }) => email.trim() && !isEmail(email.trim()))
    const { email = '' } = this.rows[wrong] ?? {}
    return wrong < 0
      ? undefined
      : { at: String(wrong), message: labelled(translate('lang_review_validEmail'), email) }
  }
}
