import dayjs from 'dayjs'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { serverTime } from '@/core/session/serverTime'
import { fileFault } from '@/kit/files/files'
import { Contact } from '@/kit/form/Contact'
import { formInFront, sendForm } from '@/kit/sending/sent'
import type { InsuranceType } from '../records'
import { chooseDraft } from './chooseDraft'
import { type Draft, readDrafts, replaceDraft, saveDraft } from './drafts'
import { labelOf, type PaperName, type Values } from './fields'
import { type FormPart, forms } from './forms'
import { sendEnquiry } from './senders'
import { sentPage } from './sentPage'

export const STEPS = ['basic', 'insured', 'contact'] as const
type Step = (typeof STEPS)[number]

/** Of each paper. */
export const MOST_FILES = 5

const newPapers = () =>
  new DocumentsStore({
    documentTypes: Object.values(MIME_TYPES),
    multipleDocuments: true,
    changeClearDocuments: true,
    maxImages: MOST_FILES,
    maxAllImages: MOST_FILES,
    limitText: 'Insurance_at_most_5_files',
  })

/** Nothing can be insured from a day on that is over. */
function withoutPast(values: Values): Values {
  const today = dayjs(serverTime()).startOf('day').valueOf()
  const kept = { ...values }
  for (const name of ['insuranceInception', 'estimatedDateOfDeparture'] as const)
    if ((kept[name] ?? today) < today) delete kept[name]
  return kept
}

/** What a user asks the insurance desk for, in three steps. */
export class InsuranceStore {
  step: Step = 'basic'
  values: Values = { currency: 'USD' }
  readonly papers = new Map<PaperName, DocumentsStore>()
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())
  /** As it was put aside before. */
  private earlier?: Draft
  private begun = Date.now()
  private isRestored = false

  constructor(readonly type: InsuranceType) {
    for (const { papers = [] } of this.form.insured)
      for (const name of papers) this.papers.set(name, newPapers())
    makeAutoObservable<this, 'earlier' | 'begun' | 'isRestored'>(
      this,
      { values: observable.shallow, papers: false, earlier: false, begun: false, isRestored: false },
      { autoBind: true },
    )
    this.contact.fillFromUser()
  }

  get form() {
    return forms[this.type]
  }

  /** The cards of this step; the last one has the contact alone. */
  get parts(): readonly FormPart[] {
    return this.step === 'contact' ? [] : this.form[this.step]
  }

  get isFirst() {
    return this.step === 'basic'
  }

  /** Nothing is missing in this step. */
  get isComplete() {
    return !this.findMissing()
  }

  private findMissing(): Fault | undefined {
    const { contactName, contactNo, contactEmail } = this.contact
    if (this.step === 'contact') {
      if (!contactName) return missing('contactName', 'lang_contact_person')
      if (!contactNo) return missing('contactNo', 'lang_contact_no')
      if (!contactEmail) return missing('contactEmail', 'lang_Email_box')
    }
    const parts = this.step === 'contact' ? this.form.insured : this.parts
    const fields = parts.flatMap((part) => part.fields ?? [])
    const open = fields.find(({ name, required }) => required && isEmpty(this.values[name]))
    return open && missing(open.name, labelOf(open.name))
  }

  set<Name extends keyof Values>(name: Name, value: Values[Name]) {
    this.values[name] = value
  }

  next() {
    this.leaveOutPast()
    if (this.isComplete) this.step = STEPS[STEPS.indexOf(this.step) + 1] ?? this.step
    else this.check.passes()
  }

  back() {
    this.step = STEPS[STEPS.indexOf(this.step) - 1] ?? this.step
  }

  /** A day may end while the form is open. */
  private leaveOutPast() {
    this.values = withoutPast(this.values)
  }

  /** Begins with what was put aside. A form that has waited for its owner goes on as it was. */
  async restore() {
    if (this.isRestored) return
    this.isRestored = true
    const kept = (await readDrafts())[this.type]
    if (!kept) return
    const draft = await chooseDraft(kept)
    if (draft !== kept) await saveDraft(this.type, draft)
    runInAction(() => {
      this.earlier = draft
      this.begun = draft.begun
      this.values = withoutPast(draft.values)
      this.contact.fillGiven(draft.contact)
      // An upload that was under way has ended with the application, and can be tried again.
      for (const [name, papers] of this.papers)
        papers.documents = (draft.papers[name] ?? []).map((file) => ({ ...file, isUploading: false }))
    })
  }

  putAside() {
    const papers = Object.fromEntries([...this.papers].map(([name, { documents }]) => [name, documents]))
    const { begun, values, contact } = this
    return replaceDraft(this.type, begun, { begun, values, contact: contact.record, papers })
  }

  /** The phone may have put it aside by itself: what was there before takes its place again. */
  leaveUnsaved() {
    return replaceDraft(this.type, this.begun, this.earlier)
  }

  private findFault() {
    const wrong = this.findMissing() ?? this.contact.numberFault() ?? this.contact.emailFault()
    if (wrong) return wrong
    for (const [name, papers] of this.papers) {
      const fault = fileFault(name, papers)
      if (fault) return fault
    }
  }

  submit = once(async () => {
    this.leaveOutPast()
    if (!this.check.passes()) {
      // All but the contact is one step back. Told there, the fault comes into sight.
      if (this.check.told && !(this.check.told.at in this.contact)) {
        this.back()
        await new Promise(requestAnimationFrame)
        this.check.passes()
      }
      return
    }
    const form = formInFront()
    // The application may end before the answer comes.
    await this.putAside()
    const sent = { adds: true, doubt: 'Insurance_maybe_twice', form } as const
    if (await sendForm(() => sendEnquiry(this), sentPage, sent)) await replaceDraft(this.type, this.begun)
  })
}
