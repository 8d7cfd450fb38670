import { makeAutoObservable, observable, runInAction } from 'mobx'
import { Check } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { getCurrency } from '@/core/currency/currency'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { ErrorCode, isLost } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import { askForLast, isUnanswered, lastUnanswered, tellLast } from '@/core/user/sends'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { money, sum, product as times } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendWritten } from '@/kit/sending/sent'
import { CatalogueApi } from '../api/CatalogueApi'
import { OrderApi } from '../api/OrderApi'
import { forgetLines, type OrderedGroup, type OrderedLine } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { DeliveryPlan } from './DeliveryPlan'
import { copyOf, linesToSend } from './linesToSend'
import type { OrderForm, OrderLine, OrderPrice, OrderQuery } from './records'

const GST = 7
/** All of them: one that is paid on delivery is not among the unpaid. */
const LOOK: RouteLink = ['MyOrderScreen', { currentTab: 'APP_ALL' }]
/** Whatever is ordered: after a lost answer it is still in the cart, and may be ordered again beside something new. */
const THING = 'supply order'

/** An order of supplies at the prices of the shop. The server adds up whenever something changes that costs. */
export class StartOrder implements Lasting {
  remarks = ''
  readonly price = new Loaded(
    () => OrderApi.getOrderPrice(this.query),
    (price) => void this.renewLines(price),
  )
  readonly plan = new DeliveryPlan(() => void this.price.load())
  readonly check = new Check(() => this.fault)
  private lastSent?: number
  /** One form places one order, however long it stays in sight. */
  private isPlaced = false
  /** An answer was lost: what comes now may be that of the press before, which may have wanted to pay in another way. */
  mayBeEarlier = false
  /** The prices of the lines for which something was typed that is no quantity. */
  private wrongQty = observable.set<string>()
  /** The groups whose lines are taxed. */
  private taxed = observable.set<string>()

  groups: OrderedGroup[]
  /** All of it was in the cart, and has left it meanwhile. */
  isGone = false
  /** The sum of what the form was opened for. */
  private readonly record: number
  /** For which the lines were chosen. */
  private readonly portId = this.plan.port.portId

  constructor(groups: readonly OrderedGroup[]) {
    this.groups = copyOf(groups)
    this.record = sumOf(this.lines.map(({ priceId, portId, qty }) => [priceId, portId, qty]))
    makeAutoObservable<this, 'record'>(this, { record: false }, { autoBind: true })
    if (groups.length) void this.price.load()
  }

  get lines() {
    return this.groups.flatMap(({ data }) => data)
  }

  /** What is ordered, and for how much. What was ordered has left the cart: a line that is there again is another. */
  get read() {
    const inCart = this.lines.flatMap(({ cartItemId }) => cartItemId ?? [])
    const all = sumOf(this.lines.map(({ priceId, price }) => [priceId, price]))
    return { says: () => ({ all, own: inCart.length ? sumOf(inCart) : undefined }) }
  }

  get written() {
    const { lines, taxed, remarks, plan } = this
    const quantities = lines.map(({ priceId, qty }) => ({ priceId, qty }))
    return { quantities, taxed: [...taxed], remarks, plan: plan.written }
  }

  /** The lines are those of now, at the prices of now. */
  takeBack({ quantities, taxed, remarks, plan }: StartOrder['written']) {
    for (const line of this.lines)
      line.qty = quantities.find(({ priceId }) => priceId === line.priceId)?.qty ?? line.qty
    this.taxed.replace(taxed)
    this.remarks = remarks
    this.plan.takeBack(plan)
  }

  /** Where the sum is not that of the prices beside the lines, those have changed since the lines were chosen. */
  private async renewLines({ itemSubTotal }: OrderPrice) {
    if (sum(this.lines.map(({ price, qty }) => times(price, qty))) === itemSubTotal) return
    await Promise.all(this.lines.map(this.renewLine))
  }

  private async renewLine(line: OrderedLine) {
    const { data } = await CatalogueApi.getProductDetail(line.id, line.storeId)
    const row = data?.priceList.find(({ id }) => id === line.priceId)
    if (row)
      runInAction(() => {
        line.price = row.price
      })
  }

  /** What the lines of one store cost. */
  priceOf({ sectionId, isByHrb, data: [line] }: OrderedGroup) {
    const prices = this.price.data?.orderList
    return (
      prices?.find(({ storeId }) => storeId === sectionId) ??
      // The platform's own store may be known by its company alone.
      (isByHrb === 1
        ? prices?.find(({ companyId }) => companyId === sectionId || companyId === line?.companyId)
        : undefined)
    )
  }

  /** What bringing it on board costs, where the platform's own store sells some of it. */
  get freight() {
    const own = this.plan.isOnBoard ? this.groups.find(({ isByHrb }) => isByHrb === 1) : undefined
    return own && this.priceOf(own)
  }

  isTaxed({ sectionId }: OrderedGroup) {
    return this.taxed.has(sectionId)
  }

  toggleTax({ sectionId }: OrderedGroup) {
    if (!this.taxed.delete(sectionId)) this.taxed.add(sectionId)
    void this.price.load()
  }

  private get fault() {
    if (!this.wrongQty.size) return this.plan.fault
    return { at: 'quantity', message: translate('SS_cart_shoppingCart_checkout_quantity_msg') }
  }

  noteWrongQty({ priceId }: OrderedLine) {
    this.wrongQty.add(priceId)
  }

  setQty(line: OrderedLine, qty: number) {
    this.wrongQty.delete(line.priceId)
    if (line.qty === qty) return
    line.qty = qty
    void this.price.load()
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  private get productList(): OrderLine[] {
    const taxes = this.groups.flatMap((group) => group.data.map(() => (this.isTaxed(group) ? GST : 0)))
    return linesToSend(this.groups).map((line, index) => ({ ...line, gst: taxes[index] ?? 0 }))
  }

  private get query(): OrderQuery & Pick<OrderForm, 'productList'> {
    const { productList, plan } = this
    return { ...plan.record, productList, channel: 'Purchase', currency: getCurrency() }
  }

  private get thing() {
    const { grandTotalAmount, currency } = this.price.data ?? {}
    return { thing: THING, look: LOOK, text: money(grandTotalAmount, currency), record: this.record }
  }

  /** An answer was lost, and its form left: whoever orders again hears of it first. The next press is another order. */
  private async isOrderedBefore() {
    const isSame = lastUnanswered(THING)?.record === this.record
    const last = await askForLast(this.thing)
    if (last?.became !== 'arrived') return last?.became === 'unknown' && !isLost(last.answer)
    const title = translate('SS_order_Order_Successfully_Placed')
    tellLast({ ...last, title, text: translate('SS_order_arrived_before') })
    if (isSame) {
      void SupplyCart.takeOut(this.lines)
      // Whoever orders it again has heard of it.
      runInAction(() => {
        for (const line of this.lines) line.cartItemId = undefined
      })
    }
    return true
  }

  private async leaveOutGone() {
    const gone = await SupplyCart.goneOf(this.lines, this.portId)
    runInAction(() => {
      for (const group of this.groups) group.data = group.data.filter((line) => !gone.includes(line))
      this.groups = this.groups.filter(({ data }) => data.length)
      this.isGone = this.groups.length === 0
      if (this.isGone) this.price.clear()
    })
  }

  /** The total that its user has read: it is another one where some of it was ordered on another phone meanwhile. */
  private get answers() {
    const { data, read, reload, peek } = this.price
    const now = () => (this.lines.length ? peek() : { errorCode: ErrorCode.SUCCESS })
    const page = { data, read, reload, peek: () => after(this.leaveOutGone, now) }
    return asRead(page, (price) => price.grandTotalAmount)
  }

  /** Answers the orders that were placed, one for each store. It is placed at the total that the user has read, or not at all. */
  async send(paymentType?: 'COD', page = formInFront()) {
    const written = sumOf([this.query, this.remarks])
    // It may be paid in another way by now, or cost something else: it is the same order all the same.
    const isOne = written === this.lastSent
    if (this.isPlaced || (!isOne && (await this.isOrderedBefore()))) return undefined
    this.lastSent = written
    this.mayBeEarlier = isUnanswered(THING)
    const { subTotalAmount, deliveryFee, grandTotalAmount } = this.price.data ?? {}
    const { remarks, query } = this
    const form = { ...query, remarks, subTotalAmount, deliveryFee, grandTotalAmount, paymentType }
    const sent = { ...this.thing, form: page, answers: this.answers, isOne, adds: true }
    const answer = await sendWritten(() => OrderApi.loginStartOrder({ ...form, need2Pay: true }), sent)
    if (!answer) return undefined
    this.isPlaced = true
    forgetLines('order')
    return answer.data ?? []
  }
}
