import { Big } from 'big.js'
import { type Context, Hono } from 'hono'
import type { CartGroup, CartLine } from '@/core/api/cart'
import { paths } from '@/core/settings/ApiEndpoints'
import { newId, sampleList } from '../records/lists'
import { done, refused, route } from '../reply'
import { userOf } from '../session'
import { goodById } from './catalogue/goods'
import { companyProduct, recordOf } from './companyProducts'

/** What a user wants to order of what companies sell outside of the shop. */
interface Kept {
  id: string
  userId: string
  productId: string
  qty: number
}

const lines = sampleList<Kept>(() => [])

const linesOf = (c: Context) => lines.filter(({ userId }) => userId === userOf(c).id)
const qtyOf = (qty: unknown) => Math.max(1, Math.min(99_999, Math.trunc(Number(qty)) || 1))

/** They leave the cart with the order that they become. */
export function takeFromCart(userId: string, productIds: readonly string[]) {
  const ordered = lines.filter((line) => line.userId === userId && productIds.includes(line.productId))
  for (const line of ordered) lines.splice(lines.indexOf(line), 1)
  return ordered.map(({ productId, qty }) => ({ productId, qty }))
}

function put(userId: string, { productId, qty }: { productId: string; qty: number }) {
  const same = lines.find((line) => line.userId === userId && line.productId === productId)
  if (same) same.qty = qtyOf(same.qty + qtyOf(qty))
  else lines.push({ id: newId(), userId, productId, qty: qtyOf(qty) })
}

/** Where the shop sells it too. */
function inShop(productId: string) {
  const { store, prices: [row] = [] } = goodById.get(productId) ?? {}
  if (!store || !row) return {}
  const { id: priceId, portId, portName } = row
  return { storeId: store.id, storeName: store.name, priceId, portId, portName }
}

function groupsOf(c: Context) {
  const groups = new Map<string, CartGroup>()
  for (const { id, productId, qty } of linesOf(c)) {
    const sold = companyProduct(productId)
    if (!sold) continue
    const { name, images, price, priceType, uom, companyId, companyName, categoryCode } = recordOf(c, sold)
    const line: CartLine = {
      id,
      productId,
      name,
      imageUrl: images[0]?.url,
      qty,
      priceType,
      uom,
      companyId,
      priceForShow: String(price ?? ''),
      subTotal: new Big(price ?? 0).times(qty).toFixed(2),
      isProduct: categoryCode?.startsWith('SS') ? 1 : 0,
      ...inShop(productId),
    }
    const group = groups.get(companyId) ?? {
      id: companyId,
      name: companyName,
      storeId: line.storeId,
      storeName: line.storeName,
      carts: [],
    }
    group.carts.push(line)
    groups.set(companyId, group)
  }
  return [...groups.values()]
}

export const companyCart = new Hono()

const GONE = 'This is no longer in your cart'

companyCart.on(...route(paths.getCartList), (c) => c.json(groupsOf(c)))

companyCart.on(...route(paths.addToCart), async (c) => {
  const line = await c.req.json<{ productId: string; qty: number }>()
  if (!companyProduct(line.productId)) return refused(c, 'This is no longer offered')
  put(userOf(c).id, line)
  return done(c)
})

companyCart.on(...route(paths.addAllToCart), async (c) => {
  const added = await c.req.json<{ productId: string; qty: number }[]>()
  for (const line of added) if (companyProduct(line.productId)) put(userOf(c).id, line)
  return done(c)
})

companyCart.on(...route(paths.getShoppingCartList), async (c) => {
  const { id, qty } = await c.req.json<{ id: string; qty: number }>()
  const line = linesOf(c).find((one) => one.id === id)
  if (!line) return refused(c, GONE)
  line.qty = qtyOf(qty)
  return done(c)
})

companyCart.on(...route(paths.cartItem), (c) => {
  const line = linesOf(c).find(({ id }) => id === c.req.param('id'))
  if (line) lines.splice(lines.indexOf(line), 1)
  return done(c)
})
