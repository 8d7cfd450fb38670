import { makeAutoObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { Result } from '@/core/request/ErrorCode'

export interface Supplier {
  id: string
  name: string
  logoUrl?: string
  /** "D": of the platform itself, and asked in any case. "A": authorised. */
  tag?: string
}

const FOLDED = 4

/** The suppliers at a port, of whom the user ticks those who get the form. */
export class Suppliers {
  isShowingAll = false
  readonly found: Loaded<[portId: string], Supplier[]>
  private portId = ''
  /** The ids of those who get the form. */
  private ticked = observable.set<string>()

  constructor(find: (portId: string) => Promise<Result<Supplier[]>>, { areAllTicked = false } = {}) {
    this.found = new Loaded(find, (list) => {
      this.tick(list.filter((one) => areAllTicked || this.isHRBSupplier(one) || list.length === 1))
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

  get isAllChecked() {
    return this.supplierList.length > 0 && this.checkedSuppliers.length === this.supplierList.length
  }

  isChecked({ id }: Supplier) {
    return this.ticked.has(id)
  }

  private tick(suppliers: readonly Supplier[]) {
    this.ticked.replace(suppliers.map(({ id }) => id))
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
