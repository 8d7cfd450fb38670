import { makeAutoObservable, observable } from 'mobx'
import { once } from '@/common/once'
import type { Country } from '@/components/select/countries'
import { BusinessType, GetSubCategory, Role } from '@/core/roles/roles'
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
export class CompanyRegistration {
  type?: (typeof companyTypes)[number]
  name = UserStore.userInformation.companyName
  country?: Country
  lines: string[] = []

  constructor() {
    makeAutoObservable(this, { type: observable.ref, country: observable.ref }, { autoBind: true })
  }

  get isComplete() {
    return Boolean(this.type && this.name.trim() && this.country && this.lines.length)
  }

  set(change: Partial<Pick<CompanyRegistration, 'type' | 'name' | 'country'>>) {
    Object.assign(this, change)
  }

  toggle(line: string) {
    this.lines = this.lines.includes(line)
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
