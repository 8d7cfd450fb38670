import { randomUUID } from 'node:crypto'
import { Big } from 'big.js'
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import type { Deal } from '../market/deals'
import { kinds } from '../market/kinds'
import { memory } from '../onlyOnce'
import { onReset } from '../records/lists'
import type { User } from '../records/users'
import { at } from '../reply'
import { centsOf, dollars } from './amounts'
import { dueFor, paidAtProvider } from './paying'
import { NOTHING_DONE, refuse } from './refusal'

export const PAYPAL_RATE = 0.044

interface Order {
  deal: Deal
  user: User
  /** In US dollars. */
  amount: number
  /** The user has paid here; the operator does not know yet. */
  isPaid: boolean
  isConfirmed?: boolean
}

const orders = new Map<string, Order>()
onReset(() => orders.clear())

export const chargeOn = (amount: number) => new Big(amount).times(PAYPAL_RATE).round(2).toNumber()

/** The order at the provider for a record. Only a server with a memory goes on with the one that was left there. */
export function orderAt(deal: Deal, user: User) {
  const amount = dollars(dueFor(user, deal).cents)
  // A confirmed one that is due again was refused.
  const known = [...orders].find(
    ([, order]) => memory.isThere && order.deal === deal && order.amount === amount && !order.isConfirmed,
  )
  if (known) return known[0]
  const id = randomUUID()
  orders.set(id, { deal, user, amount, isPaid: false })
  return id
}

export function paidOrder(id: string, { id: userId }: User) {
  const order = orders.get(id)
  if (order?.user.id !== userId) return refuse('There is no such payment')
  return order.isPaid ? order : refuse('payment_not_completed', NOTHING_DONE)
}

const page = (c: Context, content: unknown) =>
  c.html(html`<!doctype html>
    <meta name="viewport" content="width=device-width">
    <title>PayPal</title>
    <style>
      body { max-width: 22rem; margin: 4rem auto; padding: 0 1rem; font: 1rem system-ui; text-align: center }
      button { width: 100%; margin: 0.4rem 0; padding: 0.8rem; border: 0; border-radius: 2rem; font: inherit }
      [value=pay] { background: #ffc439 }
    </style>
    ${content}`)

/** Only the application's own scheme: the address comes with the link. */
const returnTo = (c: Context) => {
  const address = c.req.query('return') ?? ''
  return address.startsWith('rozuve://') ? address : undefined
}

/** A window that was left open may come too late: the order has been paid in another way, or only a balance is left. */
function isDue({ deal, amount }: Order) {
  const owed = kinds[deal.kind]?.owed?.(deal)
  return Boolean(owed) && dollars(centsOf(owed)) === amount
}

/** Stands in for the payment provider's site. */
export const provider = new Hono()
const path = at(PAYPAL_URL, ':id')

provider.get(path, (c) => {
  const order = orders.get(c.req.param('id') ?? '')
  if (!order) return page(c, 'This payment is not known here.')
  if (order.isPaid) return page(c, 'This payment is complete. Please go back to Harborly.')
  if (!isDue(order)) return page(c, 'Nothing is due for this order any more. Please go back to Harborly.')
  const total = new Big(order.amount).plus(chargeOn(order.amount)).toFixed(2)
  return page(
    c,
    html`<p>Harborly · ${order.deal.no}</p><h1>USD ${total}</h1>
      <form method="post"><button name="choice" value="pay">Pay Now</button><button name="choice" value="leave">Cancel</button></form>`,
  )
})

provider.post(path, async (c) => {
  const order = orders.get(c.req.param('id') ?? '')
  const { choice } = await c.req.parseBody()
  if (order && choice === 'pay') {
    if (!order.isPaid && !isDue(order)) return c.redirect(c.req.url)
    order.isPaid = true
    paidAtProvider.add(order.deal.id)
  }
  const address = returnTo(c)
  return address
    ? c.redirect(address)
    : page(c, html`You can close this window.<script>window.close()</script>`)
})
