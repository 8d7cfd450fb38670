/*
 * Holds the enquiry for a yacht while it is filled in, finds its first fault and sends it. The
 * setters change the state, `check` asks `findFault` about it, and `submit` goes on only when that
 * passes and the terms are agreed to. `written` and `takeBack` are a pair: what one gives out, the
 * other puts back.
 */
import { makeAutoObservable, observable } from 'mobx'
import type { TermsStore } from '@/account'
import { isOver } from '@/common/dates'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { sendForm } from '@/kit/sending/sent'
import { YachtApi } from './YachtApi'
import { type CharterTime, destinations, durations, numbers } from './yachts'

/** What is chosen from a wheel, in the order of the form. */
export const CHOICES = {
  duration: { label: 'CH_Yacht_details_Duration', units: durations },
  destination: { label: 'CH_Yacht_details_Destination', units: destinations },
  numberOfPax: { label: 'CH_Yacht_details_Number_of_Pax', units: numbers },
  numberOfCabins: { label: 'CH_Yacht_details_Number_of_Cabins', units: numbers },
} as const
export type YachtChoice = keyof typeof CHOICES
/**
 * This order is that of the rows on the screen and also that in which missing choices are
 * reported.
 */
export const choices = Object.keys(CHOICES) as YachtChoice[]

/** The yacht that a user looks for. */
export class YachtCharteringStore implements Lasting {
  charterDate?: Date = undefined
  charterTime: CharterTime = 'AM'
  readonly chosen: Record<YachtChoice, string> = {
    duration: '',
    destination: '',
    numberOfPax: '',
    numberOfCabins: '',
  }
  remarks = ''
  readonly contact = new Contact()
  readonly check = new Check(() => this.findFault())

  constructor() {
    // The date is replaced as a whole, so only the reference is observed. `autoBind` lets the
    // screen pass methods such as `store.setCharterDate` on without losing `this`.
    makeAutoObservable(this, { charterDate: observable.ref }, { autoBind: true })
    this.contact.fillFromUser()
  }

  get written() {
    const { contact, charterDate, charterTime, chosen, remarks } = this
    return { contact: contact.written, own: { charterDate, charterTime, chosen, remarks } }
  }

  /**
   * The keys of `own` have to be names of fields here, since they are assigned straight onto the
   * store.
   */
  takeBack({ contact, own }: YachtCharteringStore['written']) {
    this.contact.takeBack(contact)
    Object.assign(this, own)
  }

  setCharterDate(date: Date) {
    this.charterDate = date
  }

  setCharterTime(time: CharterTime) {
    this.charterTime = time
  }

  choose(choice: YachtChoice, value: string) {
    this.chosen[choice] = value
  }

  setRemarks(text: string) {
    this.remarks = text
  }

  /**
   * Answers one fault at a time, in the order of the form: the date, the wheels, then the contact.
   * The formats of e-mail and number are looked at only once both are filled in.
   */
  private findFault(): Fault | undefined {
    const { charterDate, chosen, contact } = this
    if (!charterDate) return missing('charterDate', 'CH_Yacht_details_Charter_Date')
    if (isOver(charterDate)) return { at: 'charterDate', message: translate('lang_date_is_over') }
    const open = choices.find((choice) => !chosen[choice])
    if (open) return missing(open, CHOICES[open].label)
    if (!contact.contactEmail) return missing('contactEmail', 'lang_Email_box')
    if (!contact.contactNo) return missing('contactNo', 'company_profile_contact_number')
    return contact.emailFault() ?? contact.numberFault()
  }

  async submit(terms: TermsStore) {
    // The terms come up only after the form has passes its check. The date is surely set by then;
    // testing it again tells TypeScript so.
    if (!this.check.passes() || !hasAgreed(terms) || !this.charterDate) return
    // The company name is no part of `YachtEnquiryForm`, so it is taken out before the rest is
    // spread into the enquiry.
    const { companyName, ...contact } = this.contact.record
    const { charterDate, charterTime, chosen, remarks } = this
    const enquiry = { ...contact, ...chosen, charterDate: charterDate.getTime(), charterTime, remarks }
    await sendForm(
      () => YachtApi.sendEnquiry(enquiry),
      () => ({
        title: translate('lang_sent_successfully'),
        subtitle: translate('enquiry_submit_success'),
        buttonText: translate('CH_Chartering'),
        onButtonPress: (navigation) => navigation.navigate('CharteringNavigator'),
      }),
      { adds: true, doubt: 'lang_maybe_twice' },
    )
  }
}
