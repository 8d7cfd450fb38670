import { makeAutoObservable, observable, reaction, when } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { unasked } from '@/core/api/calls'
import { getCurrency } from '@/core/currency/currency'
import { getLanguage } from '@/core/language/language'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { sum } from '@/kit/prices/money'
import { CartChanges } from '@/kit/sending/CartChanges'
import { SupplyCartApi } from '../api/SupplyCartApi'
import { needsQuotation } from '../common/prices'
import type { CartGroup, CartLine, PriceRow } from '../records'
import type { OrderedGroup, OrderedLine } from './orderedLines'

export interface Added {
  productId: string
  priceId: string
  storeId: string
  qty: number
}

const isOnSale = ({ isByHrb }: CartGroup) => isByHrb !== -1

/** What was chosen elsewhere is in no cart. */
const idsOf = (lines: readonly Pick<OrderedLine, 'cartItemId'>[]) =>
  lines.flatMap(({ cartItemId }) => cartItemId ?? [])

const linesOf = <Line>(groups: readonly { data: Line[] }[]) => groups.flatMap(({ data }) => data)

/**
 * The cart of supplies, at the prices of the chosen delivery port. The server keeps it, for guests too; each change is sent
 * after the one before, and what the server then says is the cart.
 */
class SupplyCartStore {
  /** Of another port or another user, nothing of it stays. */
  readonly cart = new Loaded(
    (portId: string, _owner: string) => SupplyCartApi.getCartList(portId),
    () => void this.addUp(),
  )
  /** What the ticked lines come to. */
  readonly total = new Loaded(() =>
    SupplyCartApi.cartCalculationPrice(
      deliveryPort.port.portId,
      this.chosenLines.map(({ cartItemId }) => cartItemId),
    ),
  )
  isEditing = false
  /** What is in the cart is to be ordered, unless the user says otherwise. */
  private left = observable.set<string>()
  /** What is to be removed is ticked one by one. */
  private toRemove = observable.set<string>()
  private readonly changes = new CartChanges(
    'cart',
    this.cart,
    () => this.load(),
    (groups, what) => {
      const ids = what.split(' ')
      const lines = linesOf(groups).filter(
        (line) => ids.includes(line.cartItemId) || ids.includes(line.priceId),
      )
      return sum(lines.map(({ qty }) => qty))
    },
  )

  constructor() {
    makeAutoObservable<this, 'changes'>(this, { changes: false }, { autoBind: true })
    forgetAtSignOut(this.clear)
    reaction(
      () => [deliveryPort.port.portId, currentUser.userInformation.userId, getLanguage(), getCurrency()],
      () => this.isWanted && void this.load(),
    )
  }

  /** From the first time on that somebody has asked for it. */
  private isWanted = false

  /** Answers once it is there. */
  async load() {
    this.isWanted = true
    await this.cart.load(deliveryPort.port.portId, currentUser.userInformation.userId)
    // Another one may have overtaken this.
    await when(() => this.cart.status !== 'loading')
  }

  get groups() {
    return this.cart.data ?? []
  }

  get storeGroups() {
    return this.groups.filter(isOnSale)
  }

  private get lines() {
    return linesOf(this.storeGroups)
  }

  /** How many lines can be bought: the number at the cart. */
  get count() {
    return this.lines.length
  }

  isTicked({ cartItemId }: CartLine) {
    return this.isEditing ? this.toRemove.has(cartItemId) : !this.left.has(cartItemId)
  }

  areTicked(lines: readonly CartLine[]) {
    return lines.every(this.isTicked)
  }

  get isAllTicked() {
    return this.areTicked(this.lines)
  }

  get chosenLines() {
    return this.lines.filter(this.isTicked)
  }

  private chosen(isWanted: (line: CartLine) => boolean): OrderedGroup[] {
    return this.storeGroups
      .map((group) => ({
        ...group,
        data: group.data.filter((line) => this.isTicked(line) && isWanted(line)),
      }))
      .filter(({ data }) => data.length)
  }

  /** What would bring more off in the stores of these lines. */
  tipsOf(lines: readonly CartLine[]) {
    const { storeTip } = this.total.data ?? {}
    const tips = [...new Set(lines.map(({ storeId }) => storeId))].flatMap((id) => storeTip?.[id] ?? [])
    return tips.flatMap(({ tip }) => tip || []).join('\n')
  }

  /** What is ticked, by store. */
  get chosenGroups() {
    return this.chosen(() => true)
  }

  /** The same without what has to be asked for. */
  get pricedGroups() {
    return this.chosen((line) => !needsQuotation(line))
  }

  /** What is ticked, as the server has it now: the last press may still be on its way, and prices change. */
  async checkOut() {
    await this.changes.settled()
    await this.load()
    return { all: this.chosenGroups, priced: this.pricedGroups }
  }

  /**
   * What the user had of the same has joined what a guest has put there. Where the server keeps their carts apart, there is no
   * such line, or it has fewer pieces: those are the user's own.
   */
  private joinedLine({ priceId, qty }: OrderedLine) {
    return this.lines.find((line) => line.priceId === priceId && line.qty >= qty)
  }

  /** What a guest has ticked, after the sign-in. What has not joined the user's cart need not leave it. */
  async joined(groups: readonly OrderedGroup[]): Promise<OrderedGroup[]> {
    await this.load()
    const asOwn = ({ cartItemId, ...line }: OrderedLine): OrderedLine => {
      const own = cartItemId ? this.joinedLine(line) : undefined
      return own ? { ...own, qty: line.qty, staying: own.qty - line.qty } : line
    }
    return groups.map((group) => ({ ...group, data: group.data.map(asOwn) }))
  }

  /** Which of these lines were in the cart of that port, and have left it since, as by an order on another phone. */
  async goneOf(lines: readonly OrderedLine[], portId: string) {
    if (idsOf(lines).length) await this.load()
    const { data, status } = this.cart
    // For another port, servers may list other lines.
    if (!data || status === 'failed' || portId !== deliveryPort.port.portId) return []
    // Servers may number a line anew at each reading.
    const isThere = ({ cartItemId, priceId }: OrderedLine) =>
      linesOf(data).some((line) => line.cartItemId === cartItemId || line.priceId === priceId)
    return lines.filter((line) => line.cartItemId && !isThere(line))
  }

  /** What is sent leaves the cart. Of what a guest had ticked, the user's own pieces stay. */
  async takeOut(lines: readonly OrderedLine[]) {
    const ids = idsOf(lines.filter(({ staying }) => !staying))
    const changes = lines.flatMap(({ cartItemId, staying }) =>
      cartItemId && staying ? () => SupplyCartApi.updateCartItemQty({ cartItemId }, staying, unasked) : [],
    )
    if (ids.length) changes.push(() => SupplyCartApi.deleteBatchToCart(ids, unasked))
    if (changes.length) await this.changes.takeOut(changes)
  }

  /** Ticks all of them, or none when all were. */
  toggle(lines: readonly CartLine[]) {
    const isTicked = !this.areTicked(lines)
    const [marked, isMarked] = this.isEditing ? [this.toRemove, isTicked] : [this.left, !isTicked]
    for (const { cartItemId } of lines)
      if (isMarked) marked.add(cartItemId)
      else marked.delete(cartItemId)
    if (!this.isEditing) void this.addUp()
  }

  toggleAll() {
    this.toggle(this.lines)
  }

  setEditing(isEditing: boolean) {
    this.isEditing = isEditing
    this.toRemove.clear()
    // Meanwhile, lines may have gone.
    void this.addUp()
  }

  /** Answers whether it is in the cart. */
  add({ qty, ...line }: Added) {
    return this.changes.send(
      `add ${line.priceId}`,
      () => SupplyCartApi.addToCart({ ...line, qty: Math.max(1, qty) }),
      { said: 'SS_add_to_cart_successfully', adds: Math.max(1, qty) },
    )
  }

  setQty(line: CartLine, qty: number) {
    const { cartItemId: id, qty: known } = line
    return this.changes.setQty({ id, qty: known }, qty, () => SupplyCartApi.updateCartItemQty(line, qty))
  }

  /** Another specification, port or unit of the same product. */
  setChoice(line: CartLine, { id: priceId }: Pick<PriceRow, 'id'>, qty: number) {
    const { id: productId, storeId } = line
    return this.changes.send(
      line.priceId,
      () => SupplyCartApi.updateCartItemSpec(line, { productId, storeId, priceId, qty }),
      // Nothing is left of what it was.
      { leaves: priceId === line.priceId ? qty : 0 },
    )
  }

  async remove(lines: readonly CartLine[]) {
    const ids = idsOf(lines)
    if (!ids.length) return false
    const isDone = await this.changes.send(ids.join(' '), () => SupplyCartApi.deleteBatchToCart(ids), {
      said: 'SS_Delete_Success',
    })
    if (isDone && this.isEditing) this.setEditing(false)
    return isDone
  }

  /** What cannot be bought any more. */
  clearGone() {
    return this.remove(linesOf(this.groups.filter((group) => !isOnSale(group))))
  }

  private async addUp() {
    if (this.isEditing) return
    if (this.chosenLines.length) await this.total.load()
    else this.total.clear()
  }

  private clear() {
    this.cart.clear()
    this.total.clear()
    this.left.clear()
    this.toRemove.clear()
    this.isEditing = false
  }
}

export const SupplyCart = new SupplyCartStore()
