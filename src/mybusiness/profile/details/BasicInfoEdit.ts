import { makeAutoObservable } from 'mobx'
import { fileAt } from '@/common/files/fileAt'
import { once } from '@/common/once'
import { Check, missing } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { type Country, countryOfCode, countryOfName, countryOfNumber } from '@/components/select/countries'
import { Toast } from '@/core/feedback/Toast'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import type { CompanyDetails } from '../../MiniSiteApi'
import { readOwnCompany, savingSection } from '../../ownCompany'
import type { BasicInfo } from '../sections'

const infoOf = (company: CompanyDetails): Omit<BasicInfo, 'countryCode'> => ({
  bizType: currentUser.userInformation.bizType,
  name: company.companyName,
  logoUrl: company.logoUrl,
  generalContactCountryCode: company.generalContactCountryCode,
  generalContactDialingCode: company.generalContactDialingCode,
  generalContactPhoneNo: company.generalContactPhoneNo,
  countryName: company.countryName,
  state: company.state,
  city: company.city,
  address: company.address,
  postcode: company.postCode,
})

/** Servers spell some names in their own way. What is chosen here has a name that is known. */
const countryOf = (name?: string, company?: CompanyDetails) =>
  countryOfName(name) ?? countryOfCode(company?.countryCode)

const REQUIRED = [
  ['name', 'lang_CompanyName'],
  ['generalContactDialingCode', 'lang_PhoneNo'],
  ['countryName', 'lang_Country'],
  ['address', 'lang_AddressLine'],
] as const

/** What a company is registered with. Only what is changed here takes the place of what the server has. */
export class BasicInfoEdit implements Lasting {
  readonly page = new Loaded(readOwnCompany)
  readonly check = new Check(() => {
    const fault = REQUIRED.find(([field]) => !this.info[field]?.trim())
    return fault && missing(fault[0], fault[1])
  })
  changes: Partial<BasicInfo> = {}
  readonly read = asRead(this.page, (company) => this.said(infoOf(company)), {
    sent: (company) => this.said({ ...infoOf(company), ...this.changes }),
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get info(): Partial<BasicInfo> {
    return { ...(this.page.data && infoOf(this.page.data)), ...this.changes }
  }

  get countryCode() {
    return countryOf(this.info.countryName, this.page.data)?.iso
  }

  get phoneCountry() {
    const { generalContactDialingCode: phonecode = '', generalContactCountryCode } = this.info
    return { ...countryOfNumber(phonecode, generalContactCountryCode), phonecode }
  }

  get written() {
    return { changes: this.changes }
  }

  takeBack({ changes }: BasicInfoEdit['written']) {
    this.changes = changes
  }

  /** Others may change the rest. */
  private said({ logoUrl, ...info }: Partial<BasicInfo>) {
    return Object.entries({ ...info, logoUrl: fileAt(logoUrl) }).filter(([field]) => field in this.changes)
  }

  change(changes: Partial<BasicInfo>) {
    Object.assign(this.changes, changes)
  }

  setCountry(code: string) {
    this.change({ countryName: countryOfCode(code)?.name })
  }

  setPhoneCountry({ iso3, phonecode }: Country) {
    this.change({ generalContactCountryCode: iso3, generalContactDialingCode: phonecode })
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    if (!Object.keys(this.changes).length) {
      Toast.info(translate('lang_UpdateInformation_Toast_message1_label'))
      return false
    }
    if (!this.check.passes()) return false
    const save = savingSection(this.page, 'basicInfo', (company) => {
      const info = { ...infoOf(company), ...this.changes }
      const country = countryOf(info.countryName, company)
      return {
        ...info,
        // Whoever reads in Chinese does not write so for all others.
        countryName: countryOfName(info.countryName)?.name ?? info.countryName,
        countryCode: country?.iso3 ?? this.changes.generalContactCountryCode,
      }
    })
    if (!(await sendWritten(save, { answers: this.read }))) return false
    Toast.success(translate('lang_UpdateInformation_Toast_message2_label'))
    return true
  })
}
