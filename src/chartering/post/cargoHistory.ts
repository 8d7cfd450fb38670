import type { Port } from '@/core/api/ports'
import { getUniqueID } from '@/core/settings/deviceId'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import type { CargoFields } from './cargoForm'

/** A cargo that was posted from this phone, for the next one that is like it. */
export interface PastCargo {
  cargoName: string
  loadingPort?: Partial<Port>
  dischargingPort?: Partial<Port>
  laycanFrom?: number
  laycanTo?: number
  volume: string
  loadRate?: string
  dischargeRate?: string
}

interface Entry {
  data: PastCargo
}

const LONGEST = 10

/** Guests of this phone share theirs. */
const owner = () => currentUser.userInformation.userId || getUniqueID()

export const loadCargoHistory = async () =>
  ((await StorageManager.loadCargoHistoryByUserId(owner())) ?? []) as Entry[]

export const clearCargoHistory = () => StorageManager.saveCargoHistory([], owner())

const isAlike = (one: PastCargo, other: PastCargo) =>
  one.cargoName === other.cargoName &&
  one.loadingPort?.portId === other.loadingPort?.portId &&
  one.dischargingPort?.portId === other.dischargingPort?.portId

/** The newest comes first, and takes the place of an earlier one on the same way. */
export async function keepCargo({ laycanFrom, laycanTo, ...cargo }: CargoFields) {
  const { cargoName, loadingPort, dischargingPort, volume, loadRate, dischargeRate } = cargo
  const data: PastCargo = {
    cargoName,
    loadingPort,
    dischargingPort,
    volume,
    loadRate,
    dischargeRate,
    laycanFrom: laycanFrom?.getTime(),
    laycanTo: laycanTo?.getTime(),
  }
  const others = (await loadCargoHistory()).filter((entry) => !isAlike(entry.data, data))
  await StorageManager.saveCargoHistory([{ data }, ...others].slice(0, LONGEST), owner())
}
