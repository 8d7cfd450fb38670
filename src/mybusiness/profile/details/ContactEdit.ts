import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { type Country, countryOfNumber } from '@/components/select/countries'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import type { CompanyDetails, ContactPerson } from '../../MiniSiteApi'
import { readOwnCompany, savingSection } from '../../ownCompany'
import type { WrittenContact } from '../sections'

const asWritten = ({
  name: contactName,
  mobile: phoneNumber,
  ...contact
}: ContactPerson): WrittenContact => ({
  contactName,
  department: contact.department,
  designation: contact.designation,
  email: contact.email,
  phoneCountryCode: contact.phoneCountryCode,
  phoneDialingCode: contact.phoneDialingCode,
  phoneNumber,
})

const WRITTEN = [
  ...(['name', 'department', 'designation', 'email'] as const),
  ...(['mobile', 'phoneCountryCode', 'phoneDialingCode'] as const),
]

const REQUIRED = [
  ['name', 'review_inputContact'],
  ['mobile', 'SS_ShoppingCartDelivery_Toast_message9_label'],
  ['email', 'review_inputEmail'],
] as const

/** One of the company's contacts. They have no ids: its place in the list tells which. */
export class ContactEdit implements Lasting {
  readonly page = new Loaded(async () => {
    const { data, ...answer } = await readOwnCompany()
    // Without the contact there is nothing to change.
    return { ...answer, data: data?.contact?.[this.index] && data }
  })
  readonly check = new Check(() => this.findFault())
  changes: Partial<ContactPerson> = {}
  readonly read = asRead(this.page, (company) => this.saidOf(company), {
    sent: (company) => this.saidOf(company, this.changes),
    // Another one may stand in its place by now: what was typed is not for him.
    own: (company) => valuesOf(company.contact?.[this.index], ['name', 'email']),
  })

  constructor(private index: number) {
    makeAutoObservable<this, 'index'>(this, { index: false }, { autoBind: true })
  }

  get contact(): Partial<ContactPerson> {
    return { ...this.page.data?.contact?.[this.index], ...this.changes }
  }

  get phoneCountry() {
    const { phoneDialingCode: phonecode = '', phoneCountryCode } = this.contact
    return { ...countryOfNumber(phonecode, phoneCountryCode), phonecode }
  }

  get written() {
    return { changes: this.changes }
  }

  takeBack({ changes }: ContactEdit['written']) {
    this.changes = changes
  }

  private saidOf({ contact }: CompanyDetails, changes?: Partial<ContactPerson>) {
    return valuesOf({ ...contact?.[this.index], ...changes }, WRITTEN)
  }

  change(changes: Partial<ContactPerson>) {
    Object.assign(this.changes, changes)
  }

  setPhoneCountry({ iso3, phonecode }: Country) {
    this.change({ phoneCountryCode: iso3, phoneDialingCode: phonecode })
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    if (!this.check.passes()) return false
    const { index, changes } = this
    const save = savingSection(this.page, 'contacts', ({ contact = [] }) =>
      contact.map((person, place) => asWritten(place === index ? { ...person, ...changes } : person)),
    )
    if (!(await sendWritten(save, { answers: this.read }))) return false
    Toast.success(translate('lang_UpdateInformation_Toast_message2_label'))
    return true
  })

  private findFault(): Fault | undefined {
    const fault = REQUIRED.find(([field]) => !this.contact[field]?.trim())
    return fault && { at: fault[0], message: translate(fault[1]) }
  }
}
