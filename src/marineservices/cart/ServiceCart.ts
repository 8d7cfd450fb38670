import { makeAutoObservable, reaction, when } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { unasked } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone, isRefused, type Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import type { Call } from '@/core/request/serverApi'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { sum } from '@/kit/prices/money'
import { CartChanges, handOver } from '@/kit/sending/CartChanges'
import { MarineServiceApi } from '../MarineServiceApi'
import { isWhole, piecesIn, totalsOf } from '../prices'
import type { CartLine, ServiceDetails, ServiceLine, ServicesParams } from '../records'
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
    ...service,
    id: service.serviceId,
    priceKey: `PriceKey${ids.join('')}`,
    quantity: service.quantity ?? 1,
    isOnce: service.quantity === undefined,
  }
}

const serviceLine = ({ id, priceKey, isOnce, quantity, ...line }: CartLine): ServiceLine => ({
  ...line,
  quantity: isOnce ? undefined : quantity,
})

/** By the id of the service: nothing where it is not offered. */
type Offered = Map<string, ServiceDetails | undefined>

/** A cart may keep a line as it was put there: names, pictures and prices are those of now. */
async function asOfNow(
  { data: lines = [], ...answer }: Result<CartLine[]>,
  offered: Offered,
): Promise<Result<CartLine[]>> {
  if (!isDone(answer)) return answer
  const unknown = lines.filter(({ serviceId }) => !offered.has(serviceId))
  const { data, ...reading } = await detailsOfNow(unknown, singapore().portId)
  // Without a price, nothing of it can mislead.
  if (!data)
    return lines.some(({ totalPrice }) => totalPrice !== undefined) ? reading : { ...answer, data: lines }
  for (const [place, { serviceId }] of unknown.entries()) offered.set(serviceId, data[place])
  const lineOfNow = (line: CartLine): CartLine => {
    const details = offered.get(line.serviceId)
    // What is not offered any more, or not as it was chosen, has to be asked for.
    if (!details || !isWhole(details, line.specs)) return { ...line, totalPrice: undefined }
    const priced = pricedNow({ ...line, ...serviceOf(details) }, details)
    return currentUser.isLogin && details.isRfq === 0 ? priced : { ...priced, totalPrice: undefined }
  }
  return { ...answer, data: lines.map(lineOfNow) }
}

/** Of a service that is ordered once, its extras are counted. */
const piecesOf = ({ isOnce, quantity, specs }: CartLine) =>
  (isOnce && sum([...piecesIn(specs).values()])) || quantity

/** How many the user's cart has of it: nothing where that cannot be read. */
async function piecesInCart(line: CartLine) {
  const { data = [], ...answer } = await MarineServiceApi.getMarineServiceCartList()
  return isDone(answer) ? sum(data.filter((one) => isSameLine(one, line)).map(piecesOf)) : undefined
}

/** So many from now on; none takes the line out. */
const putQty = (line: CartLine, quantity: number, call?: Call): Promise<Result> =>
  currentUser.isLogin
    ? MarineServiceApi.updateMarineServiceCart({ ...line, quantity }, call)
    : guestLines.setQty(line, quantity)

/**
 * Standard services that are to be ordered together: a user's on the server, a guest's on the phone. Only users order at a
 * price, so a guest has nothing there but what has to be asked for.
 */
class MarineServiceShoppingCartStore {
  readonly cart = new Loaded((userId: string) => {
    const { offered } = this
    return after(
      () => (userId ? MarineServiceApi.getMarineServiceCartList() : guestLines.read()),
      (lines) => asOfNow(lines, offered),
    )
  })
  private offered: Offered = new Map()
  private readonly changes = new CartChanges(
    'service cart',
    this.cart,
    () => this.reload(),
    (lines, what) => sum(lines.filter((line) => ['all', thingOf(line)].includes(what)).map(piecesOf)),
  )
  private takingOver?: Promise<void> = undefined
  /** Of what a guest has collected. It stays on the phone, and its user has been told once. */
  private refused = new Set<string>()

  constructor() {
    makeAutoObservable<this, 'offered' | 'changes' | 'takingOver' | 'refused'>(
      this,
      { offered: false, changes: false, takingOver: false, refused: false },
      { autoBind: true },
    )
    forgetAtSignOut(() => {
      this.cart.clear()
      this.refused.clear()
    })
    reaction(
      () => [currentUser.userInformation.userId, getLanguage()].join(),
      () => void this.load(),
    )
  }

  async load() {
    this.offered = new Map()
    await this.reload()
  }

  /** After a change: what was known of the services a moment ago still holds. */
  private async reload() {
    if (currentUser.isLogin)
      this.takingOver ??= this.takeOver().finally(() => {
        this.takingOver = undefined
      })
    // Whoever has signed in or out meanwhile has another one.
    await after(
      () => this.takingOver,
      () => this.cart.load(currentUser.userInformation.userId),
    )
    // Another one may have overtaken this.
    await when(() => this.cart.status !== 'loading')
  }

  /** Whoever signs in keeps what he has collected as a guest. A line leaves the phone once the server has it. */
  private async takeOver() {
    const { data } = await guestLines.read()
    for (const line of data.filter((one) => !this.refused.has(thingOf(one)))) {
      const thing = thingOf(line)
      const add = async () => {
        const answer = await MarineServiceApi.addToMarineServiceCart(line, unasked)
        if (isRefused(answer)) {
          this.refused.add(thing)
          Toast.fail(answer.errorMessage, Toast.LONG)
        }
        return answer
      }
      const isThere = await handOver(`service cart of a guest ${thing}`, add, () => piecesInCart(line))
      if (isThere) await guestLines.setQty(line, 0)
    }
  }

  get lines() {
    return this.cart.data ?? []
  }

  get count() {
    return this.lines.length
  }

  /** One service without a price, or in another currency, and all are asked for together. */
  get isRfq() {
    const [{ currency: first = 'USD' } = {}] = this.lines
    return this.lines.some(
      ({ totalPrice, currency = 'USD' }) => totalPrice === undefined || currency !== first,
    )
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
            { said: 'lang_Added_to_cart_successfully', adds: piecesOf(line) },
          ),
        ),
    )
    return added.every(Boolean)
  }

  /** None takes the line out. */
  setQty(line: CartLine, quantity: number) {
    const known = { id: thingOf(line), qty: line.quantity }
    return this.changes.setQty(known, quantity, () => putQty(line, quantity))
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
    const isOfGuest = !currentUser.isLogin
    // What was read before may have another quantity or price by now.
    if (cart.status === 'failed') return Toast.fail(cart.errorMessage)
    const hasLeft = NavigationService.getCurrentRoute()?.key !== screen
    if (!lines.length || hasLeft) return
    askFor(
      { isRfq, port: singapore(), services: lines.map(serviceLine), totalPrice: total },
      // Only what was sent leaves the cart, all of it before the next order.
      () =>
        isOfGuest && currentUser.isLogin
          ? this.takeOutJoined(lines)
          : this.changes.takeOut(lines.map((line) => () => putQty(line, 0, unasked))),
    )
  }

  /** Of what a guest has sent after a sign-in on the way. What the user had of the same has joined it, and stays. */
  private async takeOutJoined(lines: readonly CartLine[]) {
    await this.load()
    const { data: waiting } = await guestLines.read()
    const joined = lines.flatMap((line) => {
      // The user's cart has not taken it.
      if (waiting.some((one) => isSameLine(one, line))) return () => guestLines.setQty(line, 0)
      const own = this.lines.find((one) => isSameLine(one, line))
      const left = own && Math.max(0, own.quantity - line.quantity)
      return left === undefined ? [] : () => putQty(line, left, unasked)
    })
    await this.changes.takeOut(joined)
  }
}

export const ServiceCart = new MarineServiceShoppingCartStore()
