import { makeAutoObservable, observable } from 'mobx'
import { getVesselTypeNameByCode, VESSEL_TYPES } from '@/common/VesselTypes'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { OpenCargoFilter } from '@/core/api/rfq'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { getShipType, getShipTypesByVesselType, isAnyShip } from '../common/shipTypes'

/** Ships of one type within a sector. */
export interface CargoType {
  label: string
  value: string
  sector: string
  shipTypeSector: string
}

export const cargoTypes = (): CargoType[] =>
  VESSEL_TYPES.flatMap((sector) =>
    getShipTypesByVesselType(sector)
      .filter(({ value }) => !isAnyShip(value))
      .map(({ value: type }) => ({
        label: `${getVesselTypeNameByCode(sector)} - ${getShipType(type)}`,
        value: `${sector} - ${type}`,
        sector,
        shipTypeSector: type,
      })),
  )

export interface OpenCargoFilterData extends Pick<OpenCargoFilter, 'quantity' | 'loadingPortName'> {
  cargoType?: CargoType
  laycanFrom?: number
}

const dataOf = <Data>(answer: Result<Data>) => (isDone(answer) ? answer.data : undefined)

/** The open cargoes of all businesses, by what they are filtered. */
export class OpenCargoListStore {
  filterData: OpenCargoFilterData = {}
  /** Turns whenever the list is to load again. */
  filterToRefresh = false
  /** For a store of a single page, which closes: the end of a session need not reach it any more. */
  readonly leave: () => void

  constructor() {
    makeAutoObservable(this, { filterData: observable.ref, leave: false }, { autoBind: true })
    this.leave = forgetAtSignOut(() => this.setFilterData())
  }

  setFilterData(filter: OpenCargoFilterData = {}) {
    this.filterData = filter
  }

  refreshSwitcher() {
    this.filterToRefresh = !this.filterToRefresh
  }

  async requestOpenCargoList(offset: number) {
    const { cargoType, ...filter } = this.filterData
    const { sector, shipTypeSector } = cargoType ?? {}
    return dataOf(await REVIZERodirad.getOpenCargoList(offset, { ...filter, sector, shipTypeSector }))
  }

  async showInterest(id: string) {
    return dataOf(await REVIZERodirad.putInterest(id))
  }

  async searchPort(portName: string, offset = 0) {
    return dataOf(await REVIZERodirad.searchPort(portName, offset)) ?? []
  }
}
