/*
 * Holds the answers that begin a port call and tells whether they suffice. The screen changes them
 * through setPort, toggle and tick, and the agencies keep their own ticks in Suppliers. Both lack
 * and params are derived from these, so they follow each change without being set.
 */
import { makeAutoObservable, observable } from 'mobx'
import { missing } from '@/components/forms/Check'
import type { Port } from '@/core/api/ports'
import { Suppliers } from '@/kit/form/Suppliers'
import { PortAgencyApi } from '../PortAgencyApi'
import { toggled } from '../purposes'
import type { Purpose } from '../records'
import type { PortCallParams } from '../routes'

/** Where a vessel calls and what for, and which agencies are asked what that costs. */
export class CallChoice {
  port?: Port = undefined
  purposes: Purpose[] = []
  readonly agencies = new Suppliers(PortAgencyApi.getAgencies, { areAllTicked: true })

  constructor(purpose?: Purpose) {
    if (purpose) this.purposes = [purpose]
    makeAutoObservable(this, { port: observable.ref }, { autoBind: true })
  }

  /** Why nobody can be asked yet. */
  get lack() {
    // The first gap wins: port, then purposes, then whatever the agencies still wait for.
    // Undefined means that the request can open.
    if (!this.port) return missing('port', 'PA_Port_Of_Call')
    if (this.purposes.length === 0) return missing('purposes', 'PA_purpose_of_call')
    return this.agencies.awaited
  }

  setPort(port: Port) {
    this.port = port
  }

  toggle(purpose: Purpose) {
    this.purposes = toggled(this.purposes, purpose)
  }

  /**
   * Unlike toggle, this can be repeated: a purpose that is already chosen stays chosen.
   */
  tick(purpose: Purpose) {
    if (!this.purposes.includes(purpose)) this.toggle(purpose)
  }

  /** With which the request opens. */
  get params(): PortCallParams {
    // The port is cut down to three fields and the purposes are copied, so the route gets plain
    // values and not the observable list itself.
    const { port, purposes, agencies } = this
    return {
      port: port && { portId: port.portId, name: port.name, display: port.display },
      purposes: [...purposes],
      companyIds: agencies.checkedSuppliers.map(({ id }) => id),
    }
  }
}
