import { makeAutoObservable, observable } from 'mobx'
import { getCurrency } from '@/core/currency/currency'
import { isChinese } from '@/core/language/language'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import type { ChoiceChip } from '@/kit/form/ChoiceChips'
import { product as times } from '@/kit/prices/money'
import { isQutationType, needsQuotation } from '../common/prices'
import type { PriceRow, PriceType, Product, SpecChoice } from '../records'

interface SpecGroup {
  id: string
  title: string
  items: ChoiceChip[]
}

export interface Chosen {
  priceId?: string
  qty?: number
}

const UNIT = 'uom'

export const isOnSale = ({ activeStatus }: PriceRow) => activeStatus === '1'
export const uomOf = ({ uom, uomZh }: PriceRow) => (isChinese() && uomZh) || uom

interface UnitPrice {
  priceType: PriceType
  price?: number
  maxPrice?: number
  currency: string
  uom: string
}

/** What a row asks for one piece at the delivery port. Of any other place, its price says nothing. */
function priceHere(row: PriceRow): UnitPrice {
  const { promotePrice, price, maxPrice, costCurrency: currency, portId } = row
  const unit = { currency, uom: uomOf(row) }
  return portId === deliveryPort.port.portId
    ? { ...unit, priceType: row.priceType, price: promotePrice ?? price, maxPrice }
    : { ...unit, priceType: 'QUOTE' }
}

/** Where a product comes in several units, the unit is one more choice. */
const choicesOf = (row: PriceRow): SpecChoice[] => [
  ...row.specs,
  {
    specId: UNIT,
    specName: translate('SS_cartdetails_details_uom'),
    specItemId: row.uom,
    itemName: uomOf(row),
  },
]

const itemOf = (row: PriceRow | undefined, specId: string) =>
  row && choicesOf(row).find((choice) => choice.specId === specId)?.specItemId

const isAlike = (row: PriceRow, other: PriceRow) =>
  choicesOf(other).every(({ specId, specItemId }) => itemOf(row, specId) === specItemId)

/**
 * What a user chooses of a product: an item of each specification, and how many. Each way to combine them at a port is a
 * row with a price of its own, so the row follows from the choice and the delivery port.
 */
export class ShipSupplyProductSpecStore {
  /** The row to begin with. */
  priceId?: string
  qty: number
  /** What the user has pressed, by specification; empty where an item was given up again. */
  private pressed = observable.map<string, string>()

  constructor(
    private read: () => Product | undefined,
    { priceId, qty = 1 }: Chosen = {},
  ) {
    this.priceId = priceId
    this.qty = qty
    makeAutoObservable<this, 'read'>(this, { read: false }, { autoBind: true })
  }

  /** What is shown: the rows in the user's currency, and those whose price has to be asked for. */
  private get known() {
    const { priceList = [] } = this.read() ?? {}
    return priceList.filter((row) => row.costCurrency === getCurrency() || isQutationType(row))
  }

  private get begun() {
    const rowOf = (priceId?: string) => this.known.find(({ id }) => id === priceId)
    return rowOf(this.priceId) ?? rowOf(this.read()?.priceId)
  }

  /** Whose rows say what there is to choose: those of the delivery port, then those for its whole country, then another's. */
  private get soldAt() {
    const { portId, countryId } = deliveryPort.port
    const onSale = this.known.filter(isOnSale)
    const here = [portId, countryId].find((id) => onSale.some((row) => row.portId === id))
    const elsewhere = onSale.find((row) => row.id === this.begun?.id) ?? onSale[0]
    return here ?? elsewhere?.portId
  }

  get isSoldHere() {
    const { portId, countryId } = deliveryPort.port
    return this.soldAt !== undefined && [portId, countryId].includes(this.soldAt)
  }

  private get rows() {
    return this.known.filter(({ portId }) => portId === this.soldAt)
  }

  /** There is more than one way to have it. */
  get hasChoice() {
    return this.rows.length > 1
  }

  private get first() {
    const { begun } = this
    const onSale = this.rows.filter(isOnSale)
    return onSale.find((row) => begun && isAlike(row, begun)) ?? onSale[0]
  }

  private chosenOf(specId: string) {
    return this.pressed.get(specId) ?? itemOf(this.first, specId)
  }

  /** Whether a row has what is chosen, one specification left out. */
  private fits(row: PriceRow, except?: string) {
    return choicesOf(row).every(({ specId, specItemId }) => {
      const chosen = this.chosenOf(specId)
      return specId === except || !chosen || chosen === specItemId
    })
  }

  get groups(): SpecGroup[] {
    const groups = new Map<string, SpecGroup>()
    for (const row of this.rows)
      for (const { specId, specName, specItemId: id, itemName: name } of choicesOf(row)) {
        const group = groups.get(specId) ?? { id: specId, title: specName, items: [] }
        groups.set(specId, group)
        if (group.items.some((item) => item.id === id)) continue
        const isChosen = this.chosenOf(specId) === id
        const isThere = this.rows.some(
          (other) => isOnSale(other) && itemOf(other, specId) === id && this.fits(other, specId),
        )
        group.items.push({ id, name, isChosen, isDisabled: !isThere && !isChosen })
      }
    return [...groups.values()].filter(({ id, items }) => id !== UNIT || items.length > 1)
  }

  /** The first group of which nothing is chosen. */
  get missing() {
    return this.groups.find(({ items }) => !items.some(({ isChosen }) => isChosen))
  }

  /** What the choice comes to; nothing while it is not complete. */
  get showSelectPriceObj() {
    return this.missing ? undefined : this.rows.find((row) => isOnSale(row) && this.fits(row))
  }

  /** The same, or what can be had where the choice cannot, as after a change of the port. */
  get selectPriceObj() {
    return this.showSelectPriceObj ?? this.first
  }

  /** As `priceText` reads it: what one piece costs at the delivery port, or that it has to be asked for. */
  pricedAs(row: PriceRow) {
    return priceHere(row)
  }

  needsQuotation(row: PriceRow) {
    return needsQuotation({ ...priceHere(row), needQuotation: row.needQuotation })
  }

  /** Of all pieces. */
  totalOf(row: PriceRow) {
    return this.needsQuotation(row) ? undefined : times(row.promotePrice ?? row.price, this.qty)
  }

  /** A second press gives the item up: then others can be combined. */
  onSpecItemClick(specId: string, id: string) {
    this.pressed.set(specId, this.chosenOf(specId) === id ? '' : id)
  }

  setQty(qty: number) {
    this.qty = qty
  }

  /** What was chosen elsewhere. */
  setSelectPriceObj({ id }: PriceRow, qty: number) {
    this.pressed.clear()
    this.priceId = id
    this.qty = qty
  }
}
