/*
 * Keeps the cargo lines of a call while they are edited, starting with one blank line. `fill`
 * brings in lines from outside, `add`, `remove` and `set` change them, `findMissing` reports the
 * first incomplete one, and `job` gives copies for the record. `inOperations` works apart from the
 * store and fits a list of cargoes to the chosen operations without changing that list.
 */
import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { type Fault, missing } from '@/components/forms/Check'
import { rowFollower } from '@/kit/form/follower'
import type { CargoOperation, PortCall } from '../records'

/** What the vessel loads and discharges. */
export class CargoOperationsStore {
  cargoes: CargoOperation[] = [newCargo()]
  private follow = rowFollower<CargoOperation>(
    (one, other) => one.cargoType === other.cargoType && one.operation === other.operation,
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The first line that is not complete is a spot of its place. */
  findMissing(): Fault | undefined {
    const isNamed = ({ cargoType }: CargoOperation) => cargoType.trim() !== ''
    const place = this.cargoes.findIndex((cargo) => !isNamed(cargo) || !(MyParseFloat(cargo.quantity) > 0))
    // When no line is incomplete, `place` is -1, so `cargo` and the result are undefined.
    const cargo = this.cargoes[place]
    return cargo && missing(`cargo ${place}`, isNamed(cargo) ? 'lang_Quantity_MT' : 'lang_Cargo_Type')
  }

  get job(): PortCall['cargoOperationsJobInfo'] {
    return { cargoes: this.cargoes.map((cargo) => ({ ...cargo })) }
  }

  /** The last one stays. */
  fill(cargoes: readonly CargoOperation[] = []) {
    if (cargoes.length === 0) return
    // The blank line comes first in the spread, so a cargo that lacks an operation becomes
    // `LOADING`.
    const now = cargoes.map((cargo) => ({ ...newCargo(), ...cargo }))
    this.cargoes = this.follow(this.cargoes, now)
  }

  add() {
    this.cargoes.push(newCargo())
  }

  remove(cargo: CargoOperation) {
    this.cargoes = this.cargoes.filter((one) => one !== cargo)
  }

  set(cargo: CargoOperation, change: Partial<CargoOperation>) {
    Object.assign(cargo, change)
  }
}

/** The same cargoes for these operations, with a row for each. */
export function inOperations(
  cargoes: readonly CargoOperation[],
  operations: readonly CargoOperation['operation'][] = [],
) {
  // A single operation is written over that of each cargo; no operations leave the cargoes as they
  // are.
  const [only, second] = operations
  if (only && !second) return cargoes.map((cargo) => ({ ...cargo, operation: only }))
  // With both operations wanted and cargoes that are all `LOADING`, one blank `DISCHARGING` row is
  // added at the end.
  const others = operations.filter((one) => !cargoes.some(({ operation }) => operation === one))
  return [...cargoes, ...others.map((operation) => ({ ...newCargo(), operation }))]
}

const newCargo = (): CargoOperation => ({ cargoType: '', quantity: '', operation: 'LOADING' })
