import { Big } from 'big.js'
import { type Context, Hono } from 'hono'
import type { Operation } from '@/core/settings/operations'
import { paths } from '@/shipsupply/endpoints'
import type { CartGroup, CartLine, CartPrice, PriceRow, Promotion } from '@/shipsupply/records'
import { misunderstood } from '../../contract'
import { userNamed } from '../../market/parties'
import { newId, sampleList } from '../../records/lists'
import { portAt, ports } from '../../records/ports'
import { users } from '../../records/users'
import { done, nameIn, refused, route } from '../../reply'
import { signedIn } from '../../session'
import { type Good, inLanguage, priceById } from './goods'
import { currencyOf, priceIn, promoted, promotionIn } from './money'

/** A user's, or a guest's phone's. */
interface Kept {
  id: string
  owner: string
  priceId: string
  qty: number
}

/** Every buyer has something with a price, something that has to be asked for, and something that is sold out. */
function sampleLines(): Kept[] {
  const { portId } = portAt('SGSIN')
  const rows = [...priceById.values()].map(({ price }) => price).filter((price) => price.portId === portId)
  const isOn = ({ activeStatus }: PriceRow) => activeStatus === '1'
  const wanted = [
    rows.find((row) => isOn(row) && row.needQuotation === 0),
    rows.find((row) => isOn(row) && row.needQuotation === 1),
    rows.find((row) => !isOn(row)),
  ]
  return (['buyer', 'both', 'cargoOwner'] as const).flatMap((account) =>
    wanted.flatMap((row, index) =>
      row ? [{ id: newId(), owner: userNamed(account).id, priceId: row.id, qty: 12 - 4 * index }] : [],
    ),
  )
}

const lines = sampleList(sampleLines)

interface Asked {
  deviceId?: string
}

/** What a phone has collected goes along with whoever signs in on it. */
function ownerOf(c: Context, { deviceId = '' }: Asked) {
  const user = signedIn(c)
  if (!user || !deviceId) return user?.id ?? deviceId
  for (const line of lines.filter(({ owner }) => owner === deviceId)) {
    const same = lines.find((one) => one.owner === user.id && one.priceId === line.priceId)
    if (!same) line.owner = user.id
    else {
      same.qty += line.qty
      lines.splice(lines.indexOf(line), 1)
    }
  }
  return user.id
}

const qtyOf = (qty: unknown) => Math.max(1, Math.min(99_999, Math.trunc(Number(qty)) || 1))

/** The price may be of another port than it is to be delivered at, and has to be asked for then. */
function lineOf(c: Context, kept: Kept, portId: string): CartLine | undefined {
  const found = priceById.get(kept.priceId)
  if (!found) return undefined
  const { good, price } = found
  const row = priceIn(currencyOf(c), price, good.promotions[0])
  const isHere = row.portId === portId
  const say = (text: string) => inLanguage(c.req.header('language') === 'zh', text)
  const port = ports.find((each) => each.portId === portId)
  return {
    cartItemId: kept.id,
    id: good.id,
    name: nameIn(c, good),
    defaultImage: good.image,
    qty: kept.qty,
    storeName: nameIn(c, good.store),
    priceId: row.id,
    storeId: good.store.id,
    companyId: good.store.company.id,
    impa: row.impa,
    price: isHere ? row.price : undefined,
    priceMax: isHere ? row.maxPrice : undefined,
    priceType: isHere ? row.priceType : 'QUOTE',
    needQuotation: isHere ? row.needQuotation : 1,
    currency: row.costCurrency,
    uom: say(row.uom),
    portId,
    portName: port ? nameIn(c, port) : '',
    specs: row.specs.map((spec) => ({ ...spec, specName: say(spec.specName), itemName: say(spec.itemName) })),
  }
}

const isSold = ({ priceId }: Kept) => priceById.get(priceId)?.price.activeStatus === '1'

function groupsOf(c: Context, owner: string, portId: string): CartGroup[] {
  const own = lines.filter((line) => line.owner === owner)
  const stores = new Map<string, CartGroup>()
  for (const kept of own.filter(isSold)) {
    const store = priceById.get(kept.priceId)?.good.store
    const line = lineOf(c, kept, portId)
    if (!store || !line) continue
    const group: CartGroup = stores.get(store.id) ?? {
      isByHrb: store.isOwn ? 1 : 0,
      sectionId: store.id,
      sectionTitle: nameIn(c, store),
      sectionImage: store.company.logoUrl,
      data: [],
    }
    group.data.push(line)
    stores.set(store.id, group)
  }
  const gone = own.filter((line) => !isSold(line)).flatMap((line) => lineOf(c, line, portId) ?? [])
  const rest: CartGroup = { isByHrb: -1, sectionId: '', sectionTitle: '', data: gone }
  return [...stores.values(), ...(gone.length ? [rest] : [])]
}

interface Off {
  kind: keyof CartPrice['discountDetail']
  amount: Big
}

/** What a promotion takes off one line. */
function offOf(promotion: Promotion, price: Big, qty: number): Off | undefined {
  const whole = price.times(qty)
  const { discount, minSpendDiscount, minQuantityDiscount } = promotion
  const share = (rate: number) => whole.times(rate).div(100).round(2)
  // So many pieces cost as many times what is shown for one.
  const each = promoted(price.toNumber(), promotion)
  if (each !== undefined)
    return {
      kind: discount ? 'totalDiscountAmount' : 'totalInstantDiscountAmount',
      amount: price.minus(each).times(qty),
    }
  if (minSpendDiscount) {
    const isReached = whole.gte(minSpendDiscount.minSpend)
    return { kind: 'totalFullAmount', amount: new Big(isReached ? minSpendDiscount.discountAmount : 0) }
  }
  if (minQuantityDiscount) {
    const isReached = qty >= minQuantityDiscount.minQuantity
    return {
      kind: 'totalFullQuantity',
      amount: isReached ? share(minQuantityDiscount.discountRate) : new Big(0),
    }
  }
  return undefined
}

export interface Priced {
  good: Good
  unitPrice: number
  qty: number
  whole: Big
  off?: Off
}

/** A line that can be ordered at its price, and what comes off it. */
export function pricedLine(
  currency: string,
  priceId: string,
  qty: number,
  portId: string,
): Priced | undefined {
  const found = priceById.get(priceId)
  const { activeStatus, priceType, portId: soldAt } = found?.price ?? {}
  if (!found || activeStatus !== '1' || soldAt !== portId || priceType !== 'FIXED') return undefined
  const unitPrice = priceIn(currency, found.price).price ?? 0
  const [promotion] = found.good.promotions
  return {
    good: found.good,
    unitPrice,
    qty,
    whole: new Big(unitPrice).times(qty),
    off: promotion && offOf(promotionIn(currency, promotion), new Big(unitPrice), qty),
  }
}

const sumOf = (amounts: readonly Big[]) => amounts.reduce((sum, amount) => sum.plus(amount), new Big(0))

export function totalsOf(currency: string, priced: readonly Priced[]): CartPrice {
  const offs = priced.flatMap(({ off }) => off ?? [])
  const of = (kind: Off['kind']) =>
    sumOf(offs.filter((off) => off.kind === kind).map(({ amount }) => amount)).toNumber()
  const total = sumOf(priced.map(({ whole }) => whole))
  const discount = sumOf(offs.map(({ amount }) => amount))
  return {
    totalAmount: total.toNumber(),
    totalPromotionDiscountAmount: discount.toNumber(),
    totalPaymentAmount: total.minus(discount).toNumber(),
    discountDetail: {
      totalFullAmount: of('totalFullAmount'),
      totalFullQuantity: of('totalFullQuantity'),
      totalDiscountAmount: of('totalDiscountAmount'),
      totalInstantDiscountAmount: of('totalInstantDiscountAmount'),
    },
    storeTip: {},
    currency,
  }
}

/** What is missing for a promotion, by store. */
function tipsFor(c: Context, priced: readonly Priced[]) {
  const currency = currencyOf(c)
  const tips: CartPrice['storeTip'] = {}
  for (const { good, whole, qty, off } of priced) {
    const [promotion] = good.promotions
    if (!promotion || off?.amount.gt(0)) continue
    const { minSpendDiscount: spend, minQuantityDiscount: number } = promotionIn(currency, promotion)
    const name = nameIn(c, good)
    const tip =
      (spend && {
        name: `${name}: ${currency} ${new Big(spend.minSpend).minus(whole).toFixed(2)} more for ${currency} ${spend.discountAmount} off`,
        nameZh: `${name}：再买${currency} ${new Big(spend.minSpend).minus(whole).toFixed(2)}，立减${currency} ${spend.discountAmount}`,
      }) ||
      (number && {
        name: `${name}: ${number.minQuantity - qty} more for ${number.discountRate}% off`,
        nameZh: `${name}：再买${number.minQuantity - qty}件，享${(100 - number.discountRate) / 10}折`,
      })
    if (tip) tips[good.store.id] = [...(tips[good.store.id] ?? []), { tip: nameIn(c, tip) }]
  }
  return tips
}

export const cart = new Hono()

/** Users and guests each have operations of their own, which do the same. */
function on(operations: readonly Operation[], answer: (c: Context, asked: never, owner: string) => Response) {
  for (const operation of operations)
    cart.on(...route(operation), async (c) => {
      const asked = await c.req.json<Asked>()
      return answer(c, asked as never, ownerOf(c, asked))
    })
}

const isOfGuest = ({ owner }: Kept) => !users.some(({ id }) => id === owner)
/** Guests name their lines, and not themselves. */
const ownLine = (owner: string, id: string) =>
  lines.find((line) => line.id === id && (owner ? line.owner === owner : isOfGuest(line)))
const GONE = 'This is no longer in your cart'

on(
  [paths.supplyAddToCart, paths.addToGuestCart],
  (c, { priceId, qty, storeId }: { priceId: string; qty: number; storeId: string }, owner) => {
    if (priceById.get(priceId)?.good.store.id !== storeId) return misunderstood(c, `no store ${storeId}`)
    if (!priceById.has(priceId)) return refused(c, 'This product is no longer sold')
    const same = lines.find((one) => one.owner === owner && one.priceId === priceId)
    if (same) same.qty = qtyOf(same.qty + qtyOf(qty))
    else lines.push({ id: newId(), owner, priceId, qty: qtyOf(qty) })
    // This call alone says so when it has gone well.
    return c.json({ errorCode: 200, errorMessage: '', data: null })
  },
)

on(
  [paths.supplyGetCartList, paths.getGuestCartList],
  (c, { deliveryPort }: { deliveryPort: string }, owner) => done(c, groupsOf(c, owner, deliveryPort)),
)

on(
  [paths.updateCartItemQty, paths.updateGuestCartItemQty],
  (c, { id, qty }: { id: string; qty: number }, owner) => {
    const line = ownLine(owner, id)
    if (!line) return refused(c, GONE)
    line.qty = qtyOf(qty)
    return done(c)
  },
)

on(
  [paths.updateCartItemSpec, paths.updateGuestCartItemSpec],
  (c, { id, priceId, qty }: Pick<Kept, 'id' | 'priceId' | 'qty'>, owner) => {
    const line = ownLine(owner, id)
    if (!line) return refused(c, GONE)
    if (!priceById.has(priceId)) return refused(c, 'This product is no longer sold')
    const same = lines.find((one) => one !== line && one.owner === line.owner && one.priceId === priceId)
    Object.assign(line, { priceId, qty: qtyOf(qty) + (same?.qty ?? 0) })
    if (same) lines.splice(lines.indexOf(same), 1)
    return done(c)
  },
)

on(
  [paths.deleteBatchToCart, paths.deleteBatchToGuestCart],
  (c, { cartIds }: { cartIds: string[] }, owner) => {
    for (const id of cartIds) {
      const line = ownLine(owner, id)
      if (line) lines.splice(lines.indexOf(line), 1)
    }
    return done(c)
  },
)

on(
  [paths.cartCalculationPrice],
  (c, { deliveryPort, cartIds }: { deliveryPort: string; cartIds: string[] }, owner) => {
    const currency = currencyOf(c)
    const ticked = cartIds.flatMap((id) => ownLine(owner, id) ?? []).filter(isSold)
    const priced = ticked.flatMap(
      ({ priceId, qty }) => pricedLine(currency, priceId, qty, deliveryPort) ?? [],
    )
    return done(c, { ...totalsOf(currency, priced), storeTip: tipsFor(c, priced) })
  },
)
