import { action, computed, makeObservable, observable } from 'mobx'
import { Check } from '@/components/forms/Check'
import { FormStore } from '@/components/forms/FormStore'
import { createFields } from '@/components/forms/FormWidgets'
import type { DetailGroup, QuotationDisplayStatus } from '@/core/api/rfq'
import { QuotationHeader } from '@/core/api/rfqCodes'
import { Role } from '@/core/roles/roles'
import type { QuotationEditor } from '../../details/DetailsStore'
import { fieldsIn } from '../groups/records'
import type { Assembled, QuotationForm, QuotationParams } from './assembly'
import { CrewCosts, type WageRow } from './CrewCosts'
import { linesIn, moveTyped } from './lineFields'
import { PortExpenses, type PortGroup } from './PortExpenses'
import { type PricedLine, PricedLines } from './PricedLines'
import { type SupplyExtras, type SupplyLine, SupplyOffer } from './SupplyOffer'

/**
 * The form in which a seller writes a quotation. The server says which fields it has; what they come to, and how they
 * are sent, is the matter of one part for each kind of business.
 */
export class QuotationEditStore extends FormStore implements QuotationForm, QuotationEditor {
  paramsObj: QuotationParams = {}
  termsAgree = false
  private lines: ReturnType<typeof linesIn> = []

  readonly prices = new PricedLines(this)
  readonly crew = new CrewCosts(this)
  readonly port = new PortExpenses(this)
  readonly supply = new SupplyOffer(this)

  /** Of the whole form. */
  readonly faults = new Check(() => this.assembled.fault)

  constructor(
    readonly displayStatus: QuotationDisplayStatus,
    readonly line: string,
  ) {
    super()
    makeObservable<this, 'assembled'>(this, {
      paramsObj: observable.ref,
      termsAgree: observable,
      assembled: computed,
      setParameters: action,
      agreeTerms: action.bound,
    })
  }

  /**
   * All fields are made at once, also those on pages that the seller may never open. When the request has changed
   * meanwhile, this comes again, and what was typed stays.
   */
  setParameters(paramsObj: QuotationParams, details: DetailGroup[]) {
    this.paramsObj = paramsObj
    const lines = linesIn(details)
    if (this.lines.length) moveTyped(this, this.lines, lines)
    this.lines = lines
    createFields(this, fieldsIn(details), this.line)
    const { productList = [], otherCost = {} } = paramsObj
    const priced = details.find(({ group }) => group === QuotationHeader.Quotation_Details)
    const delivery = details.find(({ group }) => group === QuotationHeader.Delivery_Method)
    switch (this.line) {
      case Role.Crewing:
        return this.crew.fill(productList as WageRow[], otherCost as Record<string, string>)
      case Role.PortAgency:
        return this.port.fill(priced as unknown as PortGroup)
      case Role.ShipSupply:
        return this.supply.fill(productList as SupplyLine[], { ...priced, ...delivery } as SupplyExtras)
      default:
        this.prices.fill(productList as PricedLine[])
    }
  }

  agreeTerms(agrees: boolean) {
    this.termsAgree = agrees
  }

  private get assembled(): Assembled {
    switch (this.line) {
      case Role.Crewing:
        return this.crew.verifyAndAssemblyCrewing()
      case Role.PortAgency:
        return this.port.verifyAndAssemblyPortAgency()
      case Role.ShipSupply:
        return this.supply.verifyAndAssemblyShipSupply()
      default:
        return this.prices.verifyAndAssemblyBunkering(this.line === Role.Bunkering)
    }
  }

  /** What is sent, or nothing once the first fault has been told, and marked in its row. */
  submit() {
    return this.check(this.faults) ? this.assembled.body : undefined
  }
}
