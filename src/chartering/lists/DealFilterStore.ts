import { makeAutoObservable } from 'mobx'
import { getVesselTypeArray } from '@/common/VesselTypes'
import { groupByLetter } from '@/components/lists/SectionIndexList'
import { isChinese } from '@/core/language/language'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { DealFilter } from '../api/CargoApi'
import type { PlaceOfCall } from '../records'

/** As many ports show at first. */
const FEW = 6

/** Wheels of days leave the time as it is now. */
const dayOf = (date: Date) => new Date(date).setHours(0, 0, 0, 0)

/** What a user chooses in the filter of the own deals. Its lists know nothing of it until it is confirmed. */
export class DealFilterStore {
  isOpen = false
  ports: PlaceOfCall[] = []
  showsAllPorts = false
  /** Ids, in the order in which they were chosen. */
  chosenPorts: string[] = []
  chosenTypes: string[] = []
  from?: Date = undefined
  to?: Date = undefined

  constructor(private loadPorts: () => Promise<Result<PlaceOfCall[]>>) {
    makeAutoObservable<this, 'loadPorts'>(this, { loadPorts: false }, { autoBind: true })
  }

  /** New deals bring new ports: they are asked for each time. */
  async open() {
    this.isOpen = true
    const answer = await this.loadPorts()
    if (isDone(answer)) this.setPorts(answer.data)
  }

  private setPorts(ports: PlaceOfCall[] = []) {
    this.ports = ports
    this.chosenPorts = this.chosenPorts.filter((id) => ports.some(({ portId }) => portId === id))
  }

  close() {
    this.isOpen = false
  }

  get hasMorePorts() {
    return this.ports.length > FEW
  }

  /** Under their letters once all show. */
  get portGroups() {
    const groups = groupByLetter(this.ports, ({ portName }) => portName, { pinyin: isChinese(), rest: '#' })
    if (this.showsAllPorts) return groups
    return [{ key: '', data: groups.flatMap(({ data }) => data).slice(0, FEW) }]
  }

  get vesselTypes() {
    return getVesselTypeArray()
  }

  toggleAllPorts() {
    this.showsAllPorts = !this.showsAllPorts
  }

  togglePort(id = '') {
    this.chosenPorts = toggled(this.chosenPorts, id)
  }

  toggleType(type: string) {
    this.chosenTypes = toggled(this.chosenTypes, type)
  }

  setFrom(date: Date) {
    this.from = date
  }

  setTo(date: Date) {
    this.to = date
  }

  clear() {
    this.showsAllPorts = false
    this.chosenPorts = []
    this.chosenTypes = []
    this.from = undefined
    this.to = undefined
  }

  /** What is not chosen stays away; nothing where nothing is. */
  get filter(): DealFilter | undefined {
    const { chosenPorts, chosenTypes, from, to } = this
    if (!chosenPorts.length && !chosenTypes.length && !from && !to) return undefined
    return {
      portIds: chosenPorts.length ? [...chosenPorts] : undefined,
      vesselTypes: chosenTypes.length ? [...chosenTypes] : undefined,
      laycanFrom: from && dayOf(from),
      laycanTo: to && dayOf(to),
    }
  }
}

const toggled = (chosen: readonly string[], id: string) =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]
