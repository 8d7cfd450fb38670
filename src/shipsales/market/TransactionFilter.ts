import { makeAutoObservable, observable } from 'mobx'
import { ages, capacities, vesselTypes } from './filters'
import { OptionFilter } from './OptionFilter'

/** Past sales by type, size and age, and by the days between which they were made. */
export class TransactionFilter {
  readonly filter = new OptionFilter([
    { id: 'vesselTypes', title: 'SP_Vessel_Type', options: vesselTypes },
    { id: 'dwts', title: 'SP_capacityDWT', options: capacities },
    { id: 'ages', title: 'SP_age', options: ages },
  ])
  /** No request takes them yet. */
  from?: Date = undefined
  to?: Date = undefined

  constructor() {
    makeAutoObservable(this, { from: observable.ref, to: observable.ref }, { autoBind: true })
  }

  setFrom(date?: Date) {
    this.from = date
  }

  setTo(date?: Date) {
    this.to = date
  }

  reset() {
    this.filter.reset()
    this.from = undefined
    this.to = undefined
  }
}
