import { makeAutoObservable } from 'mobx'
import { momentOfDay } from '@/common/dates'
import { getVesselTypeArray } from '@/common/VesselTypes'
import { groupByLetter } from '@/components/lists/SectionIndexList'
import { isChinese } from '@/core/language/language'
import { isDone, type Result } from '@/core/request/ErrorCode'
import type { DealFilter } from '../api/CargoApi'
import type { PlaceOfCall } from '../records'

/** As many ports show at first. */
const FEW = 6

/** What a user chooses in the filter of the own deals. Its lists know nothing of it until it is confirmed. */
export class DealFilterStore {
  isOpen = false
  ports: PlaceOfCall[] = []
  showsAllPorts = false
  /** Ids, in the order in which they were chosen. */
  chosenPorts: string[] = []
  /** Those that were chosen when the list was folded or opened: they come first there, and none moves under a press. */
  private firstPorts: string[] = []
  chosenTypes: string[] = []
  from?: Date = undefined
  to?: Date = undefined

  constructor(private loadPorts: () => Promise<Result<PlaceOfCall[]>>) {
    makeAutoObservable<this, 'loadPorts'>(this, { loadPorts: false }, { autoBind: true })
  }

  /** New deals bring new ports: they are asked for each time. */
  async open() {
    this.isOpen = true
    this.firstPorts = this.chosenPorts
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
    const isFirst = ({ portId = '' }: PlaceOfCall) => this.firstPorts.includes(portId)
    const all = groups.flatMap(({ data }) => data)
    const chosen = all.filter(isFirst)
    const others = all.filter((port) => !isFirst(port))
    return [{ key: '', data: [...chosen, ...others.slice(0, Math.max(0, FEW - chosen.length))] }]
  }

  get vesselTypes() {
    return getVesselTypeArray()
  }

  toggleAllPorts() {
    this.showsAllPorts = !this.showsAllPorts
    this.firstPorts = this.chosenPorts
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
    this.firstPorts = []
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
      laycanFrom: from && momentOfDay(from).getTime(),
      laycanTo: to && momentOfDay(to).getTime(),
    }
  }
}

const toggled = (chosen: readonly string[], id: string) =>
  chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]
