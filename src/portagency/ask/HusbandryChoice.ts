import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { PortAgencyApi } from '../PortAgencyApi'
import type { HusbandryService } from '../records'
import { isSame, nameOf, ownService } from './husbandry'

/** Which services an owner wants: those that agencies know, and others in the owner's own words. */
export class HusbandryChoice {
  keyword = ''
  chosen: readonly HusbandryService[]
  readonly offered = new Loaded(PortAgencyApi.getHusbandryServices)

  constructor(chosen: readonly HusbandryService[]) {
    this.chosen = chosen
    makeAutoObservable(this, { chosen: observable.ref }, { autoBind: true })
    void this.offered.load()
  }

  /** The user's own stand first, with what was chosen and is not offered any more. */
  get all() {
    // Without a name, nobody can choose it.
    const offered = (this.offered.data ?? []).filter(nameOf)
    return [...this.chosen.filter((one) => !offered.some((other) => isSame(one, other))), ...offered]
  }

  get found() {
    const wanted = this.keyword.trim().toLowerCase()
    return this.all.filter((service) => nameOf(service).toLowerCase().includes(wanted))
  }

  /** What was typed, when no service is called that. */
  get newName() {
    const name = this.keyword.trim()
    return this.all.some((service) => nameOf(service).toLowerCase() === name.toLowerCase()) ? '' : name
  }

  isChosen(service: HusbandryService) {
    return this.chosen.some((one) => isSame(one, service))
  }

  type(text: string) {
    this.keyword = text
  }

  toggle(service: HusbandryService) {
    this.chosen = this.isChosen(service)
      ? this.chosen.filter((one) => !isSame(one, service))
      : [...this.chosen, service]
  }

  addOwn() {
    this.chosen = [...this.chosen, ownService(this.newName)]
    this.keyword = ''
  }

  clear() {
    this.chosen = []
  }
}
