import { comparer, makeAutoObservable, observable, runInAction } from 'mobx'
import { isEmail, isPhoneNumber } from '@/common/texts'
import type { Fault } from '@/components/forms/Check'
import { CountryStore } from '@/components/select/CountryStore'
import { type Country, countryOfCode, countryOfNumber } from '@/components/select/countries'
import { homeCountry } from '@/components/select/homeCountry'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

export interface ContactRecord {
  companyName: string
  contactName: string
  contactEmail: string
  contactNo: string
  /** The dialling code, without "+". */
  contactNoCountry: string
  /** Two letters. */
  contactNoCode2d: string
}

export const contactFields = [
  ...(['companyName', 'contactName', 'contactEmail'] as const),
  ...(['contactNo', 'contactNoCountry', 'contactNoCode2d'] as const),
]

/** Only some forms have the country's id. */
type Filled = Partial<ContactRecord> & { contactCountryId?: string }

function ofUser(): ContactRecord {
  const { companyName, userName, userEmail, phoneNumber, ...user } = currentUser.userInformation
  return {
    companyName,
    contactName: userName,
    contactEmail: userEmail,
    contactNo: phoneNumber,
    contactNoCountry: user.phoneDialingCode,
    contactNoCode2d: user.phoneCountryCode || user.countryCode3d,
  }
}

/** How the other side reaches whoever sends a form. */
export class Contact {
  companyName = ''
  contactName = ''
  contactEmail = ''
  contactNo = ''
  /** Of the dialling code. */
  country: Partial<Country> = homeCountry()
  private filled = this.record

  constructor() {
    makeAutoObservable<this, 'filled'>(
      this,
      { country: observable.ref, filled: observable.ref },
      { autoBind: true },
    )
  }

  /** Its user has changed something since it was filled. */
  get isTyped() {
    return !comparer.structural(this.record, this.filled)
  }

  /** By phone or by e-mail. */
  get isReachable() {
    return Boolean(this.contactNo || this.contactEmail)
  }

  get record(): ContactRecord {
    const { contactEmail, contactNo, country } = this
    const { phonecode: contactNoCountry = '', iso: contactNoCode2d = '' } = country
    const [companyName, contactName] = [this.companyName.trim(), this.contactName.trim()]
    return { companyName, contactName, contactEmail, contactNo, contactNoCountry, contactNoCode2d }
  }

  /** For a form that outlives the application: also what it was filled with. */
  get written() {
    const { companyName, contactName, contactEmail, contactNo, country, filled } = this
    return { companyName, contactName, contactEmail, contactNo, country, filled }
  }

  takeBack(written: Contact['written']) {
    Object.assign(this, written)
  }

  /** Takes what a sent form has, or one that the phone kept. What is not given stays. */
  fill(record: Filled) {
    const { contactNoCountry, contactNoCode2d, contactCountryId } = record
    this.companyName = record.companyName ?? this.companyName
    this.contactName = record.contactName ?? this.contactName
    this.contactEmail = record.contactEmail ?? this.contactEmail
    this.contactNo = record.contactNo ?? this.contactNo
    const country = countryOfCode(contactNoCode2d)
    if (contactNoCountry)
      this.country = { ...countryOfNumber(contactNoCountry, contactNoCode2d), phonecode: contactNoCountry }
    else if (country) this.country = country
    if (contactCountryId) this.country = { ...this.country, id: contactCountryId }
    this.filled = this.record
  }

  /** From a record in which blanks say nothing, and neither does the country of a number that is not there. */
  fillGiven({ contactNoCountry, contactNoCode2d, contactCountryId, ...record }: Filled) {
    const { companyName, contactName, contactEmail, contactNo } = record
    this.fill({
      companyName: companyName || undefined,
      contactName: contactName || undefined,
      contactEmail: contactEmail || undefined,
      contactNo: contactNo || undefined,
      ...(contactNo && { contactNoCountry, contactNoCode2d, contactCountryId }),
    })
  }

  fillFromUser() {
    if (currentUser.isLogin) this.fill(ofUser())
  }

  /** For a guest who has signed in: what was typed stays. */
  completeFromUser() {
    const { companyName, contactName, contactEmail, ...number } = ofUser()
    this.fill({
      companyName: this.companyName || companyName,
      contactName: this.contactName || contactName,
      contactEmail: this.contactEmail || contactEmail,
      ...(!this.contactNo && number.contactNo && number),
    })
  }

  /** For a new user, who gets a company later: a name that was taken out is not filled in again. */
  fillNewNames() {
    const user = ofUser()
    for (const name of ['companyName', 'contactName'] as const) {
      if (this[name] || this.filled[name]) continue
      this[name] = user[name].trim()
      this.filled = { ...this.filled, [name]: this[name] }
    }
  }

  /** A name never begins with a blank, so that blanks alone are none. */
  onCompanyNameChange(text: string) {
    this.companyName = text.trimStart()
  }

  onContactNameChange(text: string) {
    this.contactName = text.trimStart()
  }

  /** Keyboards that complete an address put a blank behind it. */
  onContactEmailChange(text: string) {
    this.contactEmail = text.trim()
  }

  onContactNoChange(text: string) {
    this.contactNo = text
  }

  onCountrySelect(country: Partial<Country>) {
    this.country = country
  }

  /** Before a form goes out that has the country's id. */
  async completeCountry() {
    const { country } = this
    const complete = await CountryStore.withId(country)
    runInAction(() => {
      if (this.country === country) this.country = complete
    })
  }

  reachFault(): Fault | undefined {
    if (!this.isReachable) return { at: 'contactNo', message: translate('lang_leave_a_contact') }
  }

  /** Of a number that is given. */
  numberFault(): Fault | undefined {
    if (this.contactNo && !isPhoneNumber(this.contactNo))
      return { at: 'contactNo', message: translate('SS_contact_no_range') }
  }

  /** Of an address that is given. */
  emailFault(textKey = 'lang_review_validEmail'): Fault | undefined {
    if (this.contactEmail && !isEmail(this.contactEmail))
      return { at: 'contactEmail', message: translate(textKey) }
  }
}
