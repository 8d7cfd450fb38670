import { makeAutoObservable, observable } from 'mobx'
import { isChinaChannel } from '@/common/device'
import { once } from '@/common/once'
import { isEmail } from '@/common/texts'
import type { Country } from '@/components/select/countries'
import { Toast } from '@/core/feedback/Toast'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { CodeRequest } from '../phone/CodeRequest'
import { TermsStore } from '../terms/TermsStore'
import { UserStore } from '../UserStore'
import { verified } from '../verification/openVerification'

/** Whoever has sent a request as a guest: the account takes it over. */
export interface GuestRecord {
  userId?: string
  email?: string
  companyName?: string
  contactName?: string
  contactNumber?: string | number
  /** The dialling code without "+". */
  contactNoCountry?: string | number
  contactCountryId?: string
}

const SHORTEST_PASSWORD = 8

/** What is missing or wrong, as translation keys. */
const problems = {
  email(text: string) {
    if (!text.trim()) return 'register_pleaseInputYourEmail'
    return isEmail(text) ? undefined : 'lang_review_validEmail'
  },
  password(text: string) {
    if (!text.trim()) return 'register_input_password'
    return text.length < SHORTEST_PASSWORD ? 'input_error_new_password_8to16' : undefined
  },
  companyName: (text: string) => (text.trim() ? undefined : 'SP_please_enter_company_name'),
}

type RequiredField = keyof typeof problems

/** A new account. On the mainland a mobile number belongs to it, which a one-time code proves. */
export class RegistrationStore {
  email: string
  password = ''
  companyName: string
  contactName: string
  phoneNumber: string
  country: Partial<Country>
  readonly terms = new TermsStore()
  readonly mainlandPhone = new CodeRequest('BIND_ACC')

  constructor(readonly guest?: GuestRecord) {
    const { email = '', companyName = '', contactName = '', contactNumber = '' } = guest ?? {}
    this.email = email
    this.companyName = companyName
    this.contactName = contactName
    this.phoneNumber = String(contactNumber)
    this.country = { id: guest?.contactCountryId, phonecode: String(guest?.contactNoCountry ?? '') }
    if (isChinaChannel()) this.mainlandPhone.setPhone(this.phoneNumber)
    makeAutoObservable(this, { guest: false, country: observable.ref }, { autoBind: true })
  }

  set(field: RequiredField | 'contactName' | 'phoneNumber', text: string) {
    this[field] = text
  }

  setCountry(country: Country) {
    this.country = country
  }

  /** Tells what is wrong with a field that has just been left. */
  check(field: RequiredField) {
    const problem = problems[field](this[field].trim())
    if (problem) Toast.fail(translate(problem))
  }

  private get problem() {
    const { email, password, companyName } = this
    const problem = problems.email(email) ?? problems.password(password) ?? problems.companyName(companyName)
    return problem ?? (isChinaChannel() ? this.mainlandPhone.problem : undefined)
  }

  private get contact() {
    const { phone, code } = this.mainlandPhone
    if (isChinaChannel())
      return { phoneNumber: phone, verifyCode: code, phoneDialingCode: '86', phoneCountryCode: 'CHN' }
    const { phonecode = '', iso3 = '' } = this.country
    return { phoneNumber: this.phoneNumber, phoneDialingCode: phonecode, phoneCountryCode: iso3 }
  }

  signUp = once(async () => {
    if (this.problem) return Toast.fail(translate(this.problem))
    if (!this.terms.agree) return this.terms.setVisible(true)
    // The sign-in that follows needs the human check, and a code whose answer was lost has used it up.
    if ((isChinaChannel() || this.guest) && !(await verified())) return
    UsageReporter.onClickRegisterBtInRegisterScreen()
    const { email, password, guest } = this
    const form = {
      email,
      password,
      companyName: this.companyName.trim(),
      contactName: this.contactName.trim(),
      ...this.contact,
      ...(guest && { source: 'GUEST', userId: guest.userId }),
    }
    if (isChinaChannel()) await UserStore.registerAndLoginInChina(form)
    else await (guest ? UserStore.registerAndLogin(form) : UserStore.register(form))
  })
}
