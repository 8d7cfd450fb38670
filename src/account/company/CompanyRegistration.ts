import { makeAutoObservable, observable } from 'mobx'
import { once } from '@/common/once'
import { Check, missing } from '@/components/forms/Check'
import type { Country } from '@/components/select/countries'
import { BusinessType, GetSubCategory, Role } from '@/core/roles/roles'
import type { Lasting } from '@/core/user/useWritten'
import { UserStore } from '../UserStore'

const { ShipOwner, CargoOwner, Supplier, ManningAgency } = BusinessType
export const companyTypes = [ShipOwner, CargoOwner, Supplier, ManningAgency]

export const businessLines = [
  { role: Role.Chartering, title: 'HM_chartering' },
  { role: Role.ShipSupply, title: 'HM_ship_supply' },
  { role: Role.Bunkering, title: 'HM_bunkering' },
  { role: Role.MarlineService, title: 'HM_marine_services' },
  { role: Role.PortAgency, title: 'HM_port_agency' },
  { role: Role.Crewing, title: 'HM_crewing' },
  { role: Role.SaleNPurchase, title: 'HM_ship_sales' },
]

/** A company that a user registers. Its kind and its lines of business decide what the user may do. */
export class CompanyRegistration implements Lasting {
  type?: (typeof companyTypes)[number]
  name = UserStore.userInformation.companyName
  country?: Country
  /** Owners buy in all lines, and cannot send a request in one that is not ticked. Others say what they sell. */
  private ticks = { bought: businessLines.map(({ role }): string => role), sold: [] as string[] }
  readonly check = new Check(() => this.lack)

  constructor() {
    makeAutoObservable(this, { type: observable.ref, country: observable.ref }, { autoBind: true })
  }

  get written() {
    const { type, name, country, ticks } = this
    return { code: type?.code, name, country, ticks }
  }

  takeBack({ code, ...written }: CompanyRegistration['written']) {
    Object.assign(this, written, { type: companyTypes.find((type) => type.code === code) })
  }

  get isComplete() {
    return this.lack === undefined
  }

  private get side() {
    return this.type === ShipOwner || this.type === CargoOwner ? 'bought' : 'sold'
  }

  get lines() {
    return this.ticks[this.side]
  }

  private get lack() {
    if (!this.type) return missing('type', 'account_business_type')
    if (!this.name.trim()) return missing('name', 'lang_CompanyName')
    if (!this.country) return missing('country', 'lang_Country')
    if (!this.lines.length)
      return missing('lines', 'ME_mybusiness_account_AccountConfig_BusinessCoverage_title')
    return undefined
  }

  set(change: Partial<Pick<CompanyRegistration, 'type' | 'name' | 'country'>>) {
    Object.assign(this, change)
  }

  toggle(line: string) {
    this.ticks[this.side] = this.lines.includes(line)
      ? this.lines.filter((other) => other !== line)
      : [...this.lines, line]
  }

  /** Answers whether the company is registered. */
  send = once(async () => {
    const isRegistered = await UserStore.createCompany({
      bizType: this.type?.code,
      name: this.name.trim(),
      countryCode: this.country?.iso,
      categories: this.lines.map((line) => GetSubCategory(line, line)),
    })
    if (isRegistered) await UserStore.getUserInformation()
    return isRegistered
  })
}
