import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { pairUp, pairUpBy } from '@/common/pairUp'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { follower } from '@/kit/form/follower'
import { inCents, sum } from '@/kit/prices/money'
import { typedAgain } from '@/kit/prices/typedAgain'
import { estimatedRate, isAt, linesOf, sumOf, toDollars, toLocal } from '../costs'
import { purposes } from '../purposes'
import type { AccountDetails, BunkeringJob, ExpenseLine, Purpose, UsualCosts } from '../records'
import { jobOf } from './lines'

/** One cost while it is typed: in the local currency or in dollars. The other amount is as it came, or follows from the rate. */
export interface Cost {
  /** As it came: its name, and what was estimated. Lines that the agency adds have none. */
  readonly line?: ExpenseLine
  name: string
  typed: string
  isInDollars: boolean
  /** What its other side has read, until the amount or the rate changes: servers need not round as we do. */
  dollarsAt?: { rate: number; dollars: string }
  reason: string
  /** Differs from the estimate, as an account that was sent before says. */
  isChanged?: boolean
  /** Its amount was typed here, or it was added: it stays when the account comes again. */
  isTyped?: boolean
}

export interface CostGroup {
  purpose: Purpose
  title: string
  costs: Cost[]
}

// Servers may number a line only when it is saved, or anew each time. Then the name tells which one it is.
const hasId = (one?: ExpenseLine, other?: ExpenseLine) =>
  Boolean(one?.expenseId) && one?.expenseId === other?.expenseId
const hasName = (one?: ExpenseLine, other?: ExpenseLine) =>
  one !== undefined && one.expenseItem === other?.expenseItem

/** Services come with their names in English or Chinese, as their reader had chosen then. */
const isInEnglish = ({ expenseItem }: ExpenseLine) => /^[ -~]*$/.test(expenseItem)

/** A cost without a name says nothing. */
const servicesFor = (purpose: Purpose, costs?: UsualCosts) =>
  costs?.[jobOf[purpose]]?.services.filter(({ expenseItem }) => expenseItem) ?? []
/** What the agency has added itself belongs where it stands. */
const isAmong = (line: ExpenseLine, purpose: Purpose, costs?: UsualCosts) =>
  servicesFor(purpose, costs).some((one) => hasId(one, line) || (!one.addType && hasName(one, line)))

interface Section extends Omit<CostGroup, 'costs'> {
  now: Cost[]
  typed: Cost[]
}

const hasCost = (costs: readonly Cost[], cost: Cost) => costs.some(({ line }) => hasName(line, cost.line))

/**
 * What the owner asks for no longer goes with its price, and what has moved to another purpose takes it along. What the agency
 * has added itself, nobody has asked for.
 */
function stillAsked(sections: readonly Section[]): Section[] {
  const hasGone = (cost: Cost, now: readonly Cost[]) => cost.line && !cost.line.addType && !hasCost(now, cost)
  let left = sections.flatMap(({ typed, now }) => typed.filter((cost) => cost.isTyped && hasGone(cost, now)))
  return sections.map(({ typed, now, ...section }) => {
    const fresh = now.filter((cost) => !hasCost(typed, cost))
    const moved = pairUp(fresh, left, (own, cost) => hasName(own.line, cost.line)).flatMap((own) => own ?? [])
    // One price is charged once.
    left = left.filter((own) => !moved.includes(own))
    return { ...section, now, typed: [...typed.filter((cost) => !hasGone(cost, now)), ...moved] }
  })
}

/** By its name here, or that of before. */
const isCalled = (line: Cost, { name, line: before }: Cost) =>
  [name.trim(), before?.expenseItem].includes(line.name)

/** Only what was typed stays: a reason does not bring back the amount of before. */
function follow(cost: Cost, own: Cost) {
  const { name, reason, typed, isInDollars, dollarsAt, isTyped, line } = own
  return Object.assign(own, cost, {
    ...(isTyped && { typed, isInDollars, dollarsAt, isTyped }),
    name: name === line?.expenseItem ? cost.name : name,
    reason: reason === (line?.reason ?? '') ? cost.reason : reason,
  })
}

export const isEstimated = (cost: Cost): cost is Cost & { line: ExpenseLine } =>
  cost.line?.pdaUsd !== undefined
/** As a final account has it. */
const isPaid = ({ actLocal, actUsd }: ExpenseLine) => (actLocal ?? actUsd) !== undefined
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
  /** At which rate the owner has accepted the estimate. */
  private rateOfEstimate = 0
  bunkerSupplier = ''
  bunkerSurveyor = ''
  private followNames = follower<CostSheet>(this)

  constructor(readonly isFinal: boolean) {
    makeAutoObservable(this, { isFinal: false }, { autoBind: true })
  }

  /**
   * An account as it is now, and the usual costs of the port: those that it leaves out wait without an amount. When one of
   * them has changed meanwhile, what was typed stays. `named` says who bunkers the vessel, as the
   * owner has accepted it.
   */
  fill(asked: readonly Purpose[], account?: AccountDetails, usual?: UsualCosts, named?: BunkeringJob) {
    const source = account ?? usual
    if (!source) return
    if (this.groups.length) this.follow(source)
    else this.begin(source, usual)
    // The owner names them after the estimate, and the agency again with the final account.
    const own = source.bunkeringOperationsJobInfo
    const [last, before] = linesOf(source).some(isPaid) ? [own, named] : [named, own]
    this.followNames({
      bunkerSupplier: last?.bunkerSupplier || before?.bunkerSupplier || '',
      bunkerSurveyor: last?.bunkerSurveyor || before?.bunkerSurveyor || '',
    })
    // Where the port's own currency is the dollar, nothing has to be converted, and its list may name no rate.
    const isLocal = source.selectedCurrency === this.localCurrency && this.localCurrency !== 'USD'
    this.rateOfEstimate = isLocal ? estimatedRate(linesOf(source), source.exchangeRate) : 0
    // At another rate all of them differ.
    const isRateKept = linesOf(source).some(({ actLocal, pdaLocal }) => actLocal === pdaLocal)
    const savedAs = (line: ExpenseLine) => {
      // In another currency, only the dollars say how much it is.
      const amounts = isLocal ? {} : { pdaLocal: undefined, actLocal: undefined }
      return {
        ...this.costOf({ ...line, ...amounts }, source.exchangeRate),
        isChanged: isRateKept && line.actLocal !== undefined && line.actLocal !== line.pdaLocal,
      }
    }
    const isOpen = (purpose: Purpose) => this.isFinal || asked.includes(purpose)
    const withdrawn = purposes.flatMap(({ value }) => (isOpen(value) ? [] : servicesFor(value, account)))
    const costsFor = (purpose: Purpose) => {
      if (!isOpen(purpose)) return []
      const saved = servicesFor(purpose, source)
      const listed = servicesFor(purpose, usual)
      const asUsual = pairUpBy(saved, listed, [hasId, hasName])
      const unpaired = listed.filter((line) => !asUsual.includes(line))
      // Of husbandry, the owner asks for each service. One that is missing may be listed in another language.
      const isWithdrawn = (line: ExpenseLine) =>
        purpose === 'HUSBANDRY' &&
        !line.addType &&
        listed.length > 0 &&
        unpaired.every((other) => isInEnglish(other) === isInEnglish(line))
      const lines = saved.flatMap((line, place) => {
        if (!account) return this.usualOf(line, source)
        if (!asUsual[place] && isWithdrawn(line)) return []
        // How much of it the owner asks for now.
        const { expenseItemFields } = asUsual[place] ?? line
        return savedAs({ ...line, expenseItemFields })
      })
      const others = unpaired.filter(
        (line) =>
          // With the call, a cost moves to another purpose.
          !asked.some((other) => isAmong(line, other, source) && !isAmong(line, other, usual)),
      )
      // What the agency was not asked for before is priced as usual.
      const isAdded = !source[jobOf[purpose]]
      const waiting = others.map((line) => {
        // It was offered for a purpose that the owner has withdrawn.
        const offered = withdrawn.find((one) => !one.addType && hasName(one, line))
        if (offered) return savedAs({ ...line, pdaLocal: offered.pdaLocal, pdaUsd: offered.pdaUsd })
        return isAdded && usual ? this.usualOf(line, usual) : { ...newCost(line), name: line.expenseItem }
      })
      return [...lines, ...waiting]
    }
    const sections = purposes.map(({ value: purpose, title }) => {
      const { costs: typed = [] } = this.groups.find((group) => group.purpose === purpose) ?? {}
      return { purpose, title, now: costsFor(purpose), typed }
    })
    // A list without any costs does not say what is asked for.
    const isListed = linesOf((this.isFinal ? account : usual) ?? {}).length > 0
    const { isWorth } = this
    const cameAs = ({ line }: Cost) => line
    this.groups = (isListed ? stillAsked(sections) : sections).flatMap(({ purpose, title, now, typed }) => {
      const costs = typedAgain(now, typed, { isCalled, isWorth, cameAs, follow })
      return asked.includes(purpose) || (this.isFinal && costs.length) ? { purpose, title, costs } : []
    })
  }

  /** With what it follows when the account comes again. */
  get written() {
    const { groups, localCurrency, isInDollars, typedRate, bunkerSupplier, bunkerSurveyor } = this
    const { rateBefore, wasInDollars, rateOfEstimate } = this
    const before = { rateBefore, wasInDollars, rateOfEstimate }
    return { groups, localCurrency, isInDollars, typedRate, bunkerSupplier, bunkerSurveyor, ...before }
  }

  /** After `fill` has taken the account of then. */
  takeBack(written: CostSheet['written']) {
    Object.assign(this, written)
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
    const isUntouched = this.isInDollars === this.wasInDollars && this.typedRate === asRate(this.rateBefore)
    // A port that counts in dollars has no other currency to choose.
    this.wasInDollars = [selectedCurrency, this.localCurrency].includes('USD')
    // That of today may be out of reach this time.
    if (selectedCurrency === this.localCurrency && exchangeRate) this.rateBefore = exchangeRate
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
    const { expenseItem: name, reason = '', pdaLocal, pdaUsd, actLocal, actUsd } = line
    const isActual = this.isFinal && isPaid(line)
    const [local, dollars] = isActual ? [actLocal, actUsd] : [pdaLocal, pdaUsd]
    const isInDollars = local === undefined || (!local && Boolean(dollars))
    return {
      ...newCost(line),
      name,
      reason,
      isInDollars,
      typed: asTyped(isInDollars ? dollars : local),
      dollarsAt: dollars ? { rate, dollars: asTyped(dollars) } : undefined,
    }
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

  dollarsOf({ typed, isInDollars, dollarsAt }: Cost) {
    if (isInDollars || !typed) return typed
    if (dollarsAt?.rate === this.rate) return dollarsAt.dollars
    // Without a rate nobody knows, and it is not free.
    return this.rate > 0 ? asTyped(toDollars(MyParseFloat(typed), this.rate)) : ''
  }

  private isWorth(one: Cost, other: Cost) {
    return this.dollarsOf(one) === this.dollarsOf(other)
  }

  localOf({ typed, isInDollars }: Cost) {
    return !isInDollars || !typed ? typed : asTyped(toLocal(MyParseFloat(typed), this.rate))
  }

  typeLocal(cost: Cost, typed: string) {
    Object.assign(cost, { typed, isInDollars: false, isTyped: true, dollarsAt: undefined })
  }

  typeDollars(cost: Cost, typed: string) {
    Object.assign(cost, { typed, isInDollars: true, isTyped: true, dollarsAt: undefined })
  }

  setName(cost: Cost, name: string) {
    cost.name = name
  }

  setReason(cost: Cost, reason: string) {
    cost.reason = reason
  }

  add({ costs }: CostGroup) {
    costs.push({ ...newCost(), isInDollars: this.isInDollars, isTyped: true })
  }

  /** Dollars are what the owner has accepted: they stay when the rate changes. */
  estimateOf(line: ExpenseLine) {
    const { pdaUsd = 0, pdaLocal } = line
    if (this.isInDollars) return pdaUsd
    const isAccepted = this.rate === this.rateOfEstimate || isAt(this.rate, line)
    return pdaLocal !== undefined && isAccepted ? pdaLocal : toLocal(pdaUsd, this.rate)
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
    const amount = this.isInDollars ? this.dollarsOf(cost) : cost.typed
    return amount !== '' || (this.isFinal && isEstimated(cost))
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
      ...own,
      actLocal: local,
      actUsd: dollars,
      reason: reason.trim() || undefined,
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
      selectedCurrency: this.currency,
      exchangeRate: this.isInDollars ? 1 : this.rate,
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

const newCost = (line?: ExpenseLine): Cost => ({
  line,
  name: '',
  typed: '',
  isInDollars: false,
  dollarsAt: undefined,
  reason: '',
  isChanged: false,
  isTyped: false,
})
