import { observable, runInAction } from 'mobx'
import { loadValue, saveValue } from '@/core/storage/stored'

const KEY = 'ShipSupplyListColumnStatus'

/** Whether all lists of products stand two in a row. The phone keeps what the user has chosen. */
const grid = observable.box(true)

export const isGrid = () => grid.get()

export async function loadLayout() {
  const stored = await loadValue<boolean>(KEY)
  if (stored !== undefined) runInAction(() => grid.set(stored))
}

export function toggleLayout() {
  runInAction(() => grid.set(!grid.get()))
  void saveValue(KEY, grid.get())
}
