/*
 * Keeps the rows of the invitation form and sends them as one list. `invite` checks the rows
 * first, then sends the trimmed addresses without the blank ones, and clears the form only after
 * an answer, so a failed sending leaves the entries in place.
 */
import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { isEmail } from '@/common/texts'
import { Check, type Fault } from '@/components/forms/Check'
import { reviewsApi } from '@/core/api/reviews'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'

const MOST = 6

export interface Invitee {
  email: string
}

/** Whom the user's company asks for a review. */
export class Invitees {
  rows: Invitee[] = [{ email: '' }]
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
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
  invite = once(async () => {
    if (!this.check.passes()) return undefined
    const emailList = this.emails
    const answer = await sendWritten(() => reviewsApi.inviteByEmails({ emailList }), { answers: 'nothing' })
    if (!answer) return undefined
    this.clear()
    // The set counts an address entered twice once. With two different addresses and one in
    // `before`, 1 < 2 says that something was sent; with both in it, 2 < 2 says that nothing was.
    const before = answer.data ?? []
    return { before, isSent: before.length < new Set(emailList).size }
  })

  private findFault(): Fault | undefined {
    // Blank rows are no fault. The index goes out as text, so a wrong second row is reported at
    // '1'; -1 means that none is wrong.
    const wrong = this.rows.findIndex(({ email }) => email.trim() && !isEmail(email.trim()))
    const { email = '' } = this.rows[wrong] ?? {}
    return wrong < 0
      ? undefined
      : { at: String(wrong), message: labelled(translate('lang_review_validEmail'), email) }
  }
}
