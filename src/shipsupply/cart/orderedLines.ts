import { signedIn } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import type { CartGroup, CartLine } from '../records'

/** Of the cart, or chosen on the page of a product: then it has no `cartItemId`, and nothing has to leave the cart. */
export type OrderedLine = Omit<CartLine, 'cartItemId' | 'specs'> &
  Partial<Pick<CartLine, 'cartItemId'>> & { specs: { itemName: string }[] }

/** What is ordered of one store. */
export type OrderedGroup = Omit<CartGroup, 'data'> & { data: OrderedLine[] }

interface Held {
  order: OrderedGroup[]
  request: OrderedGroup[]
}

const held: Held = { order: [], request: [] }
forgetAtSignOut(() => void Object.assign(held, { order: [], request: [] }))

export interface FormLines {
  /** For other lines, it is another form. */
  lines: string
}

const nameOf = (groups: OrderedGroup[]): FormLines => ({
  lines: groups
    .flatMap(({ data }) => data.map(({ priceId, portId, qty }) => [priceId, portId, qty].join(' ')))
    .join(),
})

/** Opens the order of these lines at their prices. Guests sign in first. */
export async function startOrder(groups: OrderedGroup[]) {
  if (!(await signedIn({ showTouristEntry: false }))) return
  held.order = groups
  NavigationService.navigate('SupplyStartOrderScreen', nameOf(groups))
}

/** Opens the request for prices of these lines. Guests may send it too. */
export function askFor(groups: OrderedGroup[]) {
  held.request = groups
  NavigationService.navigate('SupplySubmitRFQScreen', nameOf(groups))
}

/** For the form that has just opened. */
export const linesFor = (form: keyof Held) => held[form]
