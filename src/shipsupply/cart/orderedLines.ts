import { signedIn } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import type { CartGroup, CartLine } from '../records'

/** Of the cart, or chosen on the page of a product: then it has no `cartItemId`, and nothing has to leave the cart. */
export type OrderedLine = Omit<CartLine, 'cartItemId' | 'specs'> &
  Partial<Pick<CartLine, 'cartItemId'>> & {
    specs: { itemName: string }[]
    /** So many pieces of it are not meant, and stay in the cart. */
    staying?: number
    /** It waits in the cart of companies' own products. */
    isOfCompanyCart?: boolean
  }

/** What is ordered of one store. */
export type OrderedGroup = Omit<CartGroup, 'data'> & { data: OrderedLine[] }

type Form = 'order' | 'request'

/** What the next form is for, and under which name it was opened. */
const held = new Map<Form, { groups: OrderedGroup[] } & FormLines>()
forgetAtSignOut(() => held.clear())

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
  const { lines } = nameOf(groups)
  held.set('order', { groups, lines })
  NavigationService.navigate('SupplyStartOrderScreen', { lines })
}

/** Opens the request for prices of these lines. Guests may send it too. */
export function askFor(groups: OrderedGroup[]) {
  const { lines } = nameOf(groups)
  held.set('request', { groups, lines })
  NavigationService.navigate('SupplySubmitRFQScreen', { lines })
}

/** For the form that has just opened. A link names none: its form begins empty. */
export function linesFor(form: Form, { lines }: Partial<FormLines> = {}) {
  const known = held.get(form)
  return known?.lines === lines ? (known?.groups ?? []) : []
}

/** They have been sent: no way back leads to a form that would send them again. */
export const forgetLines = (form: Form) => void held.delete(form)
