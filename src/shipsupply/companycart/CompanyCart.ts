import { makeAutoObservable, observable, reaction, when } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { unasked, unseen } from '@/core/api/calls'
import { type CartGroup, type CartLine, cartApi } from '@/core/api/cart'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_ADD_TO_CART } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import { isDone, isRefused } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { sum } from '@/kit/prices/money'
import { CartChanges, handOver } from '@/kit/sending/CartChanges'
import type { CompanyProduct } from '../api/CompanyProductApi'
import { guestCart } from './guestCart'

const linesOf = (groups: readonly CartGroup[]) => groups.flatMap(({ carts }) => carts)

/** What is to be ordered of companies' own products, as courses: a user's on the server, a guest's on the phone. */
class CompanyCartStore {
  readonly page = new Loaded((userId: string) => (userId ? cartApi.getShoppingCartList() : guestCart.read()))
  private left = observable.set<string>()
  /** The lines for which something was typed that is no quantity. */
  private wrongQty = observable.set<string>()
  private readonly changes = new CartChanges(
    'company cart',
    this.page,
    () => this.load(),
    (groups, what) =>
      sum(
        linesOf(groups).map(({ id, productId, qty }) => ([id, `add ${productId}`].includes(what) ? qty : 0)),
      ),
  )
  private takingOver?: Promise<void> = undefined
  /** Of what a guest has collected. It stays on the phone, and its user has been told once. */
  private refused = new Set<string>()

  constructor() {
    makeAutoObservable<this, 'changes' | 'takingOver' | 'refused'>(
      this,
      { changes: false, takingOver: false, refused: false },
      { autoBind: true },
    )
    forgetAtSignOut(this.clear)
    EventBus.subscribe(EVENT_ADD_TO_CART, () => void this.load())
    reaction(
      () => currentUser.userInformation.userId,
      () => void this.load(),
    )
  }

  private clear() {
    this.page.clear()
    this.left.clear()
    this.wrongQty.clear()
    this.refused.clear()
  }

  async load() {
    const { userId } = currentUser.userInformation
    if (userId)
      this.takingOver ??= this.takeOver().finally(() => {
        this.takingOver = undefined
      })
    await after(
      () => this.takingOver,
      () => this.page.load(userId),
    )
    // Another one may have overtaken this.
    await when(() => this.page.status !== 'loading')
  }

  /** Whoever signs in keeps what he has collected as a guest. A line leaves the phone once the server has it. */
  private async takeOver() {
    const { data } = await guestCart.read()
    for (const { id, productId, qty } of linesOf(data).filter((line) => !this.refused.has(line.id))) {
      const pieces = async () => {
        const { data: groups = [], ...answer } = await cartApi.getShoppingCartList()
        const same = linesOf(groups).filter((line) => line.productId === productId)
        return isDone(answer) ? sum(same.map((line) => line.qty)) : undefined
      }
      const add = async () => {
        const answer = await cartApi.addAllToCart([{ productId, qty }])
        if (isRefused(answer)) {
          this.refused.add(id)
          Toast.fail(answer.errorMessage, Toast.LONG)
        }
        return answer
      }
      if (await handOver(`guest cart ${productId}`, add, pieces)) await guestCart.remove(id)
    }
  }

  get groups() {
    return this.page.data ?? []
  }

  private get lines() {
    return linesOf(this.groups)
  }

  /** How many pieces. What the platform sells itself is counted in the shop's cart. */
  get count() {
    return sum(this.lines.map(({ qty, isByHrb }) => (isByHrb === 1 ? 0 : qty)))
  }

  /** Of one product; nothing while the cart is not known. */
  piecesOf(id: string) {
    return this.page.data && sum(this.lines.map(({ productId, qty }) => (productId === id ? qty : 0)))
  }

  /** What the user may order of a group. */
  orderable({ noPermission, carts }: CartGroup) {
    return noPermission ? [] : carts
  }

  private get allOrderable() {
    return this.groups.flatMap(this.orderable)
  }

  isTicked({ id }: CartLine) {
    return !this.left.has(id)
  }

  areTicked(lines: readonly CartLine[] = this.allOrderable) {
    return lines.length > 0 && lines.every(this.isTicked)
  }

  toggle(lines: readonly CartLine[] = this.allOrderable) {
    const isTicked = this.areTicked(lines)
    for (const { id } of lines)
      if (isTicked) this.left.add(id)
      else this.left.delete(id)
  }

  get chosen() {
    return this.allOrderable.filter(this.isTicked)
  }

  /** What is ticked, by company. */
  get chosenGroups(): CartGroup[] {
    return this.groups
      .map((group) => ({ ...group, carts: this.orderable(group).filter(this.isTicked) }))
      .filter(({ carts }) => carts.length)
  }

  /** Of what has a price. */
  get total() {
    return sum(this.chosen.map(({ subTotal }) => subTotal))
  }

  /** Services need no delivery. */
  get hasGoods() {
    return this.chosen.some(({ isProduct }) => isProduct === 1)
  }

  /** As the server has it now. */
  async has(id: string) {
    await this.changes.settled()
    await this.load()
    return this.lines.some(({ productId }) => productId === id)
  }

  /** One more of it. `said`: the text for whoever has asked for it. */
  add(product: CompanyProduct, said = 'SS_add_to_cart_successfully') {
    const { isLogin, userInformation } = currentUser
    const line = { productId: product.id, qty: 1, userId: userInformation.userId }
    return this.changes.send(
      `add ${product.id}`,
      () => (isLogin ? cartApi.addToCart(line, false, {}) : guestCart.add(product)),
      { said, adds: 1 },
    )
  }

  get hasWrongQty() {
    return this.chosen.some(({ id }) => this.wrongQty.has(id))
  }

  noteWrongQty({ id }: CartLine) {
    this.wrongQty.add(id)
  }

  /** A box that is gone holds nothing wrong any more: the next one begins with what is known. */
  forgetWrongQty() {
    this.wrongQty.clear()
  }

  setQty(line: CartLine, qty: number) {
    const { id } = line
    this.wrongQty.delete(id)
    return this.changes.setQty(line, qty, () =>
      currentUser.isLogin ? cartApi.updateCart(id, qty, unseen) : guestCart.setQty(id, qty),
    )
  }

  /** What is ticked, as the server has it now: the last press may still be on its way, and another phone may have ordered. */
  async checkOut() {
    await this.changes.settled()
    await this.load()
    return this.chosenGroups
  }

  /** What a guest has ticked, after the sign-in: the server knows its price and store, too. No other pieces are meant. */
  async joined(ticked: readonly CartGroup[]): Promise<CartGroup[]> {
    await this.load()
    const meant = new Map(linesOf(ticked).map(({ productId, qty }) => [productId, qty]))
    return this.groups
      .map((group) => ({
        ...group,
        carts: this.orderable(group).flatMap((line) => {
          const qty = meant.get(line.productId)
          return qty ? { ...line, qty } : []
        }),
      }))
      .filter(({ carts }) => carts.length)
  }

  /** What was asked for elsewhere leaves the cart. Other pieces of the same stay. */
  async takeOut(asked: readonly { id: string; qty: number }[]) {
    const changes = asked.flatMap(({ id: productId, qty }) =>
      this.lines
        .filter((line) => line.productId === productId)
        .map((line) => () => {
          const left = line.qty - qty
          return left > 0
            ? cartApi.updateCart(line.id, left, unasked)
            : cartApi.deleteCartItem(line.id, unasked)
        }),
    )
    if (changes.length) await this.changes.takeOut(changes)
  }

  remove({ id }: CartLine) {
    return this.changes.send(
      id,
      () => (currentUser.isLogin ? cartApi.deleteCartItem(id) : guestCart.remove(id)),
      { said: 'SS_Delete_Success' },
    )
  }
}

export const CompanyCart = new CompanyCartStore()
