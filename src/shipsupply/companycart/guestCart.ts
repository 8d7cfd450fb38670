/*
 * Keeps a cart on the device under one storage key, as groups of lines by company. Each change
 * waits for the one before it, reads the stored groups, edits copies of them and writes the whole
 * record back, so no cart is held in memory between calls. Reading waits in the same queue, and so
 * sees what the changes queued before it have written.
 */
import type { CartGroup } from '@/core/api/cart'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { loadValue, saveValue } from '@/core/storage/stored'
import { product as times } from '@/kit/prices/money'
import type { CompanyProduct } from '../api/CompanyProductApi'

const KEY = 'LocalShippingStore'

interface Stored {
  productList: CartGroup[]
  totalNumber: number
}

let last: Promise<unknown> = Promise.resolve()

async function stored() {
  const record = await loadValue<Stored>(KEY)
  return record?.productList ?? []
}

/** What the phone has kept is read before each change, and changes never cross. */
function change(edit: (groups: CartGroup[]) => CartGroup[]): Promise<Result> {
  // Waiting for the previous change before reading is what prevents lost updates: two quick adds
  // of a new product give qty 2, while two reads at once would both write 1.
  const changed = last.then(async () => {
    const productList = edit(await stored()).filter(({ carts }) => carts.length)
    // Counts pieces, not lines: two lines with qty 2 and 3 make 5.
    const totalNumber = productList.flatMap(({ carts }) => carts).reduce((sum, { qty }) => sum + qty, 0)
    await saveValue(KEY, { productList, totalNumber })
    return { errorCode: ErrorCode.SUCCESS }
  })
  last = changed
  return changed
}

const withQty = (groups: CartGroup[], id: string, qtyOf: (before: number) => number) =>
  groups.map((group) => ({
    ...group,
    carts: group.carts.map((line) => {
      const qty = qtyOf(line.qty)
      return line.id === id ? { ...line, qty, subTotal: times(line.priceForShow, qty).toFixed(2) } : line
    }),
  }))

function withProduct(groups: CartGroup[], product: CompanyProduct) {
  const { id, name, images, price, priceType, uom, companyId, companyName, categoryCode } = product
  // A company new to the cart gets a group that is not in the list yet, so the filter below
  // removes nothing. A known company moves to the end when it gains a line.
  const group = groups.find((one) => one.id === companyId) ?? { id: companyId, name: companyName, carts: [] }
  if (group.carts.some((line) => line.id === id)) return withQty(groups, id, (before) => before + 1)
  const line = {
    id,
    productId: id,
    name,
    imageUrl: images[0]?.url,
    qty: 1,
    priceType,
    uom,
    companyId,
    priceForShow: String(price ?? ''),
    subTotal: times(price, 1).toFixed(2),
    isProduct: categoryCode?.startsWith('SS') ? 1 : 0,
  }
  return [...groups.filter((one) => one !== group), { ...group, carts: [...group.carts, line] }]
}

/** What a guest has collected of companies' own products. The phone keeps it until the guest signs in. */
export const guestCart = {
  async read() {
    await last
    return { errorCode: ErrorCode.SUCCESS, data: await stored() }
  },
  add: (product: CompanyProduct) => change((groups) => withProduct(groups, product)),
  setQty: (id: string, qty: number) => change((groups) => withQty(groups, id, () => qty)),
  remove: (id: string) =>
    change((groups) =>
      groups.map((group) => ({ ...group, carts: group.carts.filter((line) => line.id !== id) })),
    ),
}
