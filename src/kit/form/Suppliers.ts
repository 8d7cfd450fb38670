import { makeAutoObservable, observable } from 'mobx'
import type { Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { notThere } from '@/components/page/notThere'
import type { Result } from '@/core/request/ErrorCode'

export interface Supplier {
  id: string
  name: string
  logoUrl?: string
  /** "D": of the platform itself, and asked in any case. "A": authorised. */
  tag?: string
}

/** Who was ticked at a port. */
interface Ticked {
  portId: string
  suppliers: Supplier[]
}

const FOLDED = 4

/** The suppliers at a port, of whom the user ticks those who get the form. */
export class Suppliers {
  isShowingAll = false
  readonly found: Loaded<[portId: string], Supplier[]>
  private portId = ''
  /** The ids of those who get the form. */
  private ticked = observable.set<string>()
  /** They wait for the list of their port. */
  private before?: Ticked = undefined

  constructor(find: (portId: string) => Promise<Result<Supplier[]>>, { areAllTicked = false } = {}) {
    this.found = new Loaded(find, (list) => {
      this.tick(list.filter((one) => areAllTicked || this.isHRBSupplier(one) || list.length === 1))
      this.takeBack(this.before)
    })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get supplierList() {
    return this.found.data ?? []
  }

  get showingSupplierList() {
    return this.isShowingAll ? this.supplierList : this.supplierList.slice(0, FOLDED)
  }

  /** There are more than show at first. */
  get folds() {
    return this.supplierList.length > FOLDED
  }

  /** Those who get the form. */
  get checkedSuppliers() {
    return this.supplierList.filter(this.isChecked)
  }

  /** Nobody gets the form before its user has seen who that is. */
  get awaited(): Fault | undefined {
    const message = notThere(this.found)
    return message ? { at: 'suppliers', message } : undefined
  }

  /** Its user has taken out everybody. */
  get asksNobody() {
    return this.supplierList.length > 0 && this.checkedSuppliers.length === 0
  }

  get isAllChecked() {
    return this.supplierList.length > 0 && this.checkedSuppliers.length === this.supplierList.length
  }

  isChecked({ id }: Supplier) {
    return this.ticked.has(id)
  }

  private tick(suppliers: readonly Supplier[]) {
    this.ticked.replace(suppliers.map(({ id }) => id))
  }

  /** For a form that outlives the application. */
  get written(): Ticked | undefined {
    const { supplierList, portId, checkedSuppliers: suppliers } = this
    return supplierList.length ? { portId, suppliers } : this.before
  }

  takeBack(before: Suppliers['written']) {
    this.before = before
    if (!this.found.data || before?.portId !== this.portId) return
    const ids = before.suppliers.map(({ id }) => id)
    this.tick(this.supplierList.filter((one) => this.isHRBSupplier(one) || ids.includes(one.id)))
    this.before = undefined
  }

  isHRBSupplier(supplier?: Supplier) {
    return supplier?.tag === 'D'
  }

  isAuthorizedSupplier(supplier?: Supplier) {
    return supplier?.tag === 'A'
  }

  /** Asks once for each port, so that the ticks outlast a visit to another screen. */
  async getSupplierList(portId: string) {
    if (portId === this.portId && !this.found.isError) return
    this.portId = portId
    if (portId) await this.found.load(portId)
    else this.found.clear()
  }

  toggleShowingMore() {
    this.isShowingAll = !this.isShowingAll
  }

  toggleItemIsChecked(supplier: Supplier) {
    if (this.isHRBSupplier(supplier)) return
    if (!this.ticked.delete(supplier.id)) this.ticked.add(supplier.id)
  }

  toggleIsAllChecked(isChecked = !this.isAllChecked) {
    this.tick(this.supplierList.filter((one) => isChecked || this.isHRBSupplier(one)))
  }

  clear() {
    this.portId = ''
    this.isShowingAll = false
    this.found.clear()
  }
}
