import { makeAutoObservable, reaction, when } from 'mobx'
import type { Said } from '@/common/said'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { CartChanges, handOver } from '@/rfq'
import { MarineServiceApi } from '../MarineServiceApi'
import { piecesIn, totalsOf } from '../prices'
import type { CartLine, ServiceLine, ServicesParams } from '../records'
import { askFor } from '../request/askFor'
import { mayOrder } from '../service/mayOrder'
import { detailsOfNow, pricedNow, serviceOf } from '../service/ofNow'
import { singapore } from '../service/servicePort'
import { guestLines } from './guestLines'
import { isSameLine } from './joinLines'

/** Whatever changes a line is the same thing to send: what was lost of an earlier change says nothing about a later one. */
const thingOf = ({ id, priceKey }: CartLine) => `${id} ${priceKey}`

/** The same choice, made again, joins the line that is there. */
const cartLine = (service: ServiceLine): CartLine => {
  const ids = service.specs?.flatMap(({ fields }) => fields.map(({ fieldId }) => fieldId)) ?? []
  return {
    ...{ ...service, id: service.serviceId, priceKey: `PriceKey${ids.join('')}` },
    ...{ quantity: service.quantity ?? 1, isOnce: service.quantity === undefined },
  }
}

const serviceLine = ({ id, priceKey, isOnce, quantity, ...line }: CartLine): ServiceLine => ({
  ...line,
  quantity: isOnce ? undefined : quantity,
})

/** A cart may keep a line as it was put there: names, pictures and prices are those of now. */
async function asOfNow({ data: lines = [], ...answer }: Result<CartLine[]>): Promise<Result<CartLine[]>> {
  if (!isDone(answer)) return answer
  const { data, ...reading } = await detailsOfNow(lines, singapore().portId)
  // Without a price, nothing of it can mislead.
  if (!data)
    return lines.some(({ totalPrice }) => totalPrice !== undefined) ? reading : { ...answer, data: lines }
  const lineOfNow = (line: CartLine, place: number): CartLine => {
    const details = data[place]
    // What is not offered any more has to be asked for.
    if (!details) return { ...line, totalPrice: undefined }
    const priced = pricedNow({ ...line, ...serviceOf(details) }, details)
    return details.isRfq === 0 ? priced : { ...priced, totalPrice: undefined }
  }
  return { ...answer, data: lines.map(lineOfNow) }
}

/** By it the cart shows what became of a change. */
const amountOf = ({ quantity, specs }: CartLine): Said => [quantity, [...piecesIn(specs)]]

/** How much of it the user's cart has: nothing where that cannot be read. */
async function amountInCart(line: CartLine) {
  const { data = [], ...answer } = await MarineServiceApi.getMarineServiceCartList()
  return isDone(answer) ? data.filter((one) => isSameLine(one, line)).map(amountOf) : undefined
}

/**
 * Standard services that are to be ordered together: a user's on the server, a guest's on the phone. Only users order at a
 * price, so a guest has nothing there but what has to be asked for.
 */
class MarineServiceShoppingCartStore {
  readonly cart = new Loaded(async (userId: string) =>
    asOfNow(await (userId ? MarineServiceApi.getMarineServiceCartList() : guestLines.read())),
  )
  private readonly changes = new CartChanges(
    'service cart',
    this.cart,
    () => this.load(),
    (lines, what) => lines.filter((line) => ['all', thingOf(line)].includes(what)).map(amountOf),
  )
  private takingOver?: Promise<void> = undefined

  constructor() {
    makeAutoObservable<this, 'changes' | 'takingOver'>(
      this,
      { changes: false, takingOver: false },
      { autoBind: true },
    )
    forgetAtSignOut(this.cart.clear)
    reaction(
      () => [currentUser.userInformation.userId, getLanguage()].join(),
      () => void this.load(),
    )
  }

  async load() {
    if (currentUser.isLogin) {
      this.takingOver ??= this.takeOver().finally(() => {
        this.takingOver = undefined
      })
      await this.takingOver
    }
    // Whoever has signed in or out meanwhile has another one.
    await this.cart.load(currentUser.userInformation.userId)
    // Another one may have overtaken this.
    await when(() => this.cart.status !== 'loading')
  }

  /** Whoever signs in keeps what he has collected as a guest. A line leaves the phone once the server has it. */
  private async takeOver() {
    const { data } = await guestLines.read()
    for (const line of data) {
      const thing = `service cart of a guest ${line.id} ${line.priceKey}`
      const add = () => MarineServiceApi.addToMarineServiceCart(line)
      if (!(await handOver(thing, add, () => amountInCart(line)))) return
      await guestLines.setQty(line, 0)
    }
  }

  get lines() {
    return this.cart.data ?? []
  }

  get count() {
    return this.lines.length
  }

  /** One service without a price, and all are asked for together. */
  get isRfq() {
    return this.lines.some(({ totalPrice }) => totalPrice === undefined)
  }

  /** With what comes off for several services. */
  get totals() {
    return totalsOf(this.isRfq ? [] : this.lines.map(({ totalPrice = 0 }) => totalPrice))
  }

  get total() {
    return this.totals.totalAmount
  }

  get currency() {
    return this.lines[0]?.currency
  }

  /** What was chosen of a service. Answers whether it is in the cart. */
  async add(params: ServicesParams) {
    if (!(await mayOrder(params))) return false
    const added = await Promise.all(
      params.services
        .map(cartLine)
        .map((line) =>
          this.changes.send(
            thingOf(line),
            () =>
              currentUser.isLogin ? MarineServiceApi.addToMarineServiceCart(line) : guestLines.add(line),
            { said: 'lang_Added_to_cart_successfully', adds: true },
          ),
        ),
    )
    return added.every(Boolean)
  }

  /** None takes the line out. */
  setQty(line: CartLine, quantity: number) {
    const known = { id: thingOf(line), qty: line.quantity }
    return this.changes.setQty(known, quantity, () =>
      currentUser.isLogin
        ? MarineServiceApi.updateMarineServiceCart({ ...line, quantity })
        : guestLines.setQty(line, quantity),
    )
  }

  remove(line: CartLine) {
    return this.setQty(line, 0)
  }

  empty() {
    return this.changes.send('all', () =>
      currentUser.isLogin ? MarineServiceApi.emptyMarineServiceCartList() : guestLines.clear(),
    )
  }

  /** Opens the form with all that is in the cart, as the server has it now: the last press may still be on its way. */
  async order() {
    const screen = NavigationService.getCurrentRoute()?.key
    await this.changes.settled()
    await this.load()
    const { lines, isRfq, total, cart } = this
    // What was read before may have another quantity or price by now.
    if (cart.status === 'failed') return Toast.fail(cart.errorMessage)
    const hasLeft = NavigationService.getCurrentRoute()?.key !== screen
    if (!lines.length || hasLeft) return
    askFor(
      { isRfq, port: singapore(), services: lines.map(serviceLine), totalPrice: total },
      // Only what was sent leaves the cart, all of it before the next order.
      () => Promise.all(lines.map(this.remove)),
    )
  }
}

export const ServiceCart = new MarineServiceShoppingCartStore()
