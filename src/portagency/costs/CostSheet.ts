import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { follower } from '@/kit/form/follower'
import { inCents, sum } from '@/kit/prices/money'
import { isAt, linesOf, sumOf, toDollars, toLocal } from '../costs'
import { purposes } from '../purposes'
import type { AccountDetails, ExpenseLine, Purpose, UsualCosts } from '../records'
import { jobOf } from './lines'

/** One cost while it is typed: in the local currency or in dollars. The other amount follows from the rate. */
export interface Cost {
  /** As it came: its name, and what was estimated. Lines that the agency adds have none. */
  readonly line?: ExpenseLine
  name: string
  typed: string
  isInDollars: boolean
  reason: string
  /** Differs from the estimate, as an account that was sent before says. */
  isChanged?: boolean
  /** Typed here: it stays when the account comes again. */
  isTyped?: boolean
}

export interface CostGroup {
  purpose: Purpose
  title: string
  costs: Cost[]
}

const idOf = ({ expenseId, expenseItem }: ExpenseLine) => expenseId || expenseItem
/** Lines that the agency has just added are known by their names. */
const keyOf = ({ line, name }: Cost) => (line ? idOf(line) : name.trim())

/** A cost without a name says nothing. */
const servicesFor = (purpose: Purpose, costs?: UsualCosts) =>
  costs?.[jobOf[purpose]]?.services.filter(({ expenseItem }) => expenseItem) ?? []
const findLine = (line: ExpenseLine, purpose: Purpose, costs?: UsualCosts) =>
  servicesFor(purpose, costs).find((one) => idOf(one) === idOf(line))

/** Each line once, also where several have the same name: as it was typed, or else as it has come. */
function withTyped(known: readonly Cost[], typed: readonly Cost[]) {
  const left = [...typed]
  const costs = known.map((cost) => {
    const place = left.findIndex((one) => keyOf(one) === keyOf(cost))
    const [before] = place < 0 ? [] : left.splice(place, 1)
    return before?.isTyped ? { ...before, line: cost.line } : cost
  })
  return [...costs, ...left.filter(({ line }) => !line)]
}

export const isEstimated = (cost: Cost): cost is Cost & { line: ExpenseLine } =>
  cost.line?.pdaUsd !== undefined
/** Other clients do not round what they reckon. */
const asTyped = (amount?: number) => (amount === undefined ? '' : String(inCents(amount)))
/** Some servers leave it to the agency. */
const asRate = (rate?: number) => (rate ? String(rate) : '')

/** What a port call costs, line by line: estimated, or as it has turned out. */
export class CostSheet {
  groups: CostGroup[] = []
  /** Of the port. The whole account can be in dollars instead. */
  localCurrency = 'SGD'
  isInDollars = false
  /** How much of the local currency a dollar is, as typed. */
  typedRate = ''
  /** As the account came. */
  private rateBefore = 0
  private wasInDollars = false
  bunkerSupplier = ''
  bunkerSurveyor = ''
  private followNames = follower<CostSheet>(this)

  constructor(readonly isFinal: boolean) {
    makeAutoObservable(this, { isFinal: false }, { autoBind: true })
  }

  /**
   * An account as it is now, and the usual costs of the port: those that it leaves out wait without an amount. When one of
   * them has changed meanwhile, what was typed stays.
   */
  fill(asked: readonly Purpose[], account?: AccountDetails, usual?: UsualCosts) {
    const source = account ?? usual
    if (!source) return
    if (this.groups.length) this.follow(source)
    else this.begin(source, usual)
    const { bunkerSupplier = '', bunkerSurveyor = '' } = source.bunkeringOperationsJobInfo ?? {}
    this.followNames({ bunkerSupplier, bunkerSurveyor })
    const isLocal = source.selectedCurrency === this.localCurrency
    // At another rate all of them differ.
    const isRateKept = linesOf(source).some(({ actLocal, pdaLocal }) => actLocal === pdaLocal)
    this.groups = purposes.flatMap(({ value: purpose, title }) => {
      const typed = this.groups.find((group) => group.purpose === purpose)?.costs ?? []
      const lines = servicesFor(purpose, source).map((line) => {
        if (!account) return this.usualOf(line, source)
        // How much of it the owner asks for now.
        const { expenseItemFields } = findLine(line, purpose, usual) ?? line
        // In another currency, only the dollars say how much it is.
        const amounts = isLocal ? {} : { pdaLocal: undefined, actLocal: undefined }
        return {
          ...this.costOf({ ...line, ...amounts, expenseItemFields }, source.exchangeRate),
          isChanged: isRateKept && line.actLocal !== undefined && line.actLocal !== line.pdaLocal,
        }
      })
      const others = servicesFor(purpose, usual).filter(
        (line) =>
          !findLine(line, purpose, source) &&
          // With the call, a cost moves to another purpose.
          !asked.some((other) => findLine(line, other, source) && !findLine(line, other, usual)),
      )
      // What the agency was not asked for before is priced as usual.
      const isAdded = !source[jobOf[purpose]]
      const waiting = others.map((line) =>
        isAdded && usual ? this.usualOf(line, usual) : { ...newCost(line), name: line.expenseItem },
      )
      const known = [...lines, ...waiting]
      const costs = withTyped(known, typed)
      return asked.includes(purpose) || (this.isFinal && costs.length) ? { purpose, title, costs } : []
    })
  }

  private begin(source: UsualCosts, usual = source) {
    this.isInDollars = source.selectedCurrency === 'USD'
    this.wasInDollars = this.isInDollars
    const local = this.isInDollars ? usual : source
    this.localCurrency = local.selectedCurrency
    this.typedRate = asRate(local.exchangeRate)
    this.rateBefore = local.exchangeRate
  }

  /** A colleague may have sent the account in another currency, or at another rate: it holds where nothing else was chosen. */
  private follow({ selectedCurrency, exchangeRate }: UsualCosts) {
    const isUntouched = this.isInDollars === this.wasInDollars && this.rate === this.rateBefore
    this.wasInDollars = selectedCurrency === 'USD'
    if (selectedCurrency === this.localCurrency) this.rateBefore = exchangeRate
    if (!isUntouched) return
    this.isInDollars = this.wasInDollars
    this.typedRate = asRate(this.rateBefore)
  }

  /** A port has its prices in its own currency. The dollars beside them may be of another day, or missing. */
  private usualOf(line: ExpenseLine, { selectedCurrency }: UsualCosts): Cost {
    const { expenseItem: name, pdaLocal, pdaUsd } = line
    const local = selectedCurrency === this.localCurrency ? pdaLocal : undefined
    const isInDollars = !local || selectedCurrency === 'USD'
    // Without a price it is not free: the agency names one.
    return { ...newCost(line), name, isInDollars, typed: asTyped(local || pdaUsd || undefined) }
  }

  /** What has not been paid yet begins as it was estimated. */
  private costOf(line: ExpenseLine, rate: number): Cost {
    const { expenseItem: name, reason = '', pdaLocal, pdaUsd } = line
    const local = this.isFinal ? (line.actLocal ?? pdaLocal) : pdaLocal
    const dollars = this.isFinal ? (line.actUsd ?? pdaUsd) : pdaUsd
    const isInDollars =
      this.isInDollars ||
      local === undefined ||
      (Boolean(dollars) && toDollars(local, rate) !== inCents(dollars))
    return { ...newCost(line), name, reason, isInDollars, typed: asTyped(isInDollars ? dollars : local) }
  }

  get rate() {
    return MyParseFloat(this.typedRate)
  }

  get currency() {
    return this.isInDollars ? 'USD' : this.localCurrency
  }

  setRate(rate: string) {
    this.typedRate = rate
  }

  setCurrency(currency: string) {
    this.isInDollars = currency === 'USD'
    // The amounts in the local currency still need one.
    if (this.rate <= 0) this.typedRate = asRate(this.rateBefore)
  }

  setBunkerSupplier(name: string) {
    this.bunkerSupplier = name
  }

  setBunkerSurveyor(name: string) {
    this.bunkerSurveyor = name
  }

  dollarsOf({ typed, isInDollars }: Cost) {
    return isInDollars || !typed ? typed : asTyped(toDollars(MyParseFloat(typed), this.rate))
  }

  localOf({ typed, isInDollars }: Cost) {
    return !isInDollars || !typed ? typed : asTyped(toLocal(MyParseFloat(typed), this.rate))
  }

  typeLocal(cost: Cost, typed: string) {
    Object.assign(cost, { typed, isInDollars: false, isTyped: true })
  }

  typeDollars(cost: Cost, typed: string) {
    Object.assign(cost, { typed, isInDollars: true, isTyped: true })
  }

  setName(cost: Cost, name: string) {
    Object.assign(cost, { name, isTyped: true })
  }

  setReason(cost: Cost, reason: string) {
    Object.assign(cost, { reason, isTyped: true })
  }

  add({ costs }: CostGroup) {
    costs.push({ ...newCost(), isInDollars: this.isInDollars })
  }

  /** Dollars are what the owner has accepted: they stay when the rate changes. */
  estimateOf(line: ExpenseLine) {
    const { pdaUsd = 0, pdaLocal } = line
    if (this.isInDollars) return pdaUsd
    return pdaLocal !== undefined && isAt(this.rate, line) ? pdaLocal : toLocal(pdaUsd, this.rate)
  }

  /** As it goes back to the owner, who has read these amounts. In another currency, only the dollars say how much it is. */
  private acceptedOf({ pdaUsd = 0, pdaLocal }: ExpenseLine) {
    return this.isInDollars ? pdaUsd : (pdaLocal ?? toLocal(pdaUsd, this.rate))
  }

  /** Above the estimate, or below it. */
  varianceOf(cost: Cost) {
    if (!isEstimated(cost)) return 0
    const amount = this.isInDollars ? this.dollarsOf(cost) : this.localOf(cost)
    return sum([amount, -this.estimateOf(cost.line)])
  }

  /** The owner has accepted the others under their names. */
  canName(cost: Cost) {
    return this.isFinal ? !isEstimated(cost) : !cost.line || cost.line.addType !== undefined
  }

  linesFor({ costs }: CostGroup): ExpenseLine[] {
    return costs.filter((cost) => this.isSent(cost)).map((cost) => this.lineOf(cost))
  }

  /** An estimate leaves out what has no amount; a final account answers for every line of the estimate. */
  private isSent(cost: Cost) {
    return cost.typed !== '' || (this.isFinal && isEstimated(cost))
  }

  private lineOf(cost: Cost): ExpenseLine {
    const { line, name, reason } = cost
    const dollars = MyParseFloat(this.dollarsOf(cost))
    const local = this.isInDollars ? dollars : MyParseFloat(this.localOf(cost))
    const known: Partial<ExpenseLine> = line ?? { addType: 'ADDED' }
    const { expenseId, expenseItemLabel, expenseItemFields, addType } = known
    const own = { expenseId, expenseItem: name.trim(), expenseItemLabel, expenseItemFields, addType }
    if (!this.isFinal) return { ...own, pdaLocal: local, pdaUsd: dollars }
    return {
      ...{ ...own, actLocal: local, actUsd: dollars, reason: reason.trim() || undefined },
      ...(isEstimated(cost) && { pdaLocal: this.acceptedOf(cost.line), pdaUsd: cost.line.pdaUsd }),
    }
  }

  get lines() {
    return this.groups.flatMap(this.linesFor)
  }

  /** In the local currency, and in dollars. */
  totalOf(lines: readonly ExpenseLine[]) {
    const amount = this.isFinal ? 'act' : 'pda'
    return { local: sumOf(lines, `${amount}Local`), dollars: sumOf(lines, `${amount}Usd`) }
  }

  get total() {
    return this.totalOf(this.lines)
  }

  get estimated() {
    const lines = this.groups.flatMap(({ costs }) => costs.filter(isEstimated).map(({ line }) => line))
    return { local: sum(lines.map((line) => this.estimateOf(line))), dollars: sumOf(lines, 'pdaUsd') }
  }

  /** As an account has them. */
  get details(): UsualCosts {
    const { groups, bunkerSupplier, bunkerSurveyor } = this
    const costsFor = (purpose: Purpose) => {
      const group = groups.find((one) => one.purpose === purpose)
      return group && { services: this.linesFor(group) }
    }
    const bunkering = costsFor('BUNKERING_OPERATIONS')
    return {
      ...{ selectedCurrency: this.currency, exchangeRate: this.isInDollars ? 1 : this.rate },
      cargoOperationsJobInfo: costsFor('CARGO_OPERATIONS'),
      bunkeringOperationsJobInfo: bunkering && { ...bunkering, bunkerSupplier, bunkerSurveyor },
      husbandryJobInfo: costsFor('HUSBANDRY'),
    }
  }

  findFault(): Fault | undefined {
    if (!this.isInDollars && this.rate <= 0)
      return { at: 'rate', message: translate('lang_Quotation_Edit_currency_label') }
    const unnamed = this.groups.find((group) => this.linesFor(group).some(({ expenseItem }) => !expenseItem))
    if (unnamed) return { at: unnamed.purpose, message: translate('lang_Delivery_Toast_message_lable') }
    const at = this.groups[0]?.purpose ?? 'rate'
    if (this.total.dollars <= 0) return { at, message: translate('lang_Quotation_Edit_expense_label') }
  }
}

const newCost = (line?: ExpenseLine): Cost => ({ line, name: '', typed: '', isInDollars: false, reason: '' })
