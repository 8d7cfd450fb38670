import { type Deal, since } from '../../market/deals'
import { defineKind, type Step } from '../../market/kinds'

/** What was ordered of one company, as it sells it by itself. */
export interface CompanyOrder {
  lines: { productId: string; qty: number; price?: number }[]
  paymentMethod: string
  /** Vessel, port and consignee, where there are goods. */
  [field: string]: unknown
}

const isPriced = ({ lines }: CompanyOrder) => lines?.every(({ price }) => Number(price) >= 0)

/** The statuses are those of the application: "NW" to price, "PD" to confirm, "CMD", "PAING", "PAD", "FIN", "REJ". */
const steps: Record<string, Step<CompanyOrder>> = {
  price: {
    by: 'seller',
    from: ['NW'],
    to: 'PD',
    tells: { buyer: 'Order_Updated' },
    refuse: (_, form: CompanyOrder) => (isPriced(form) ? undefined : 'An offer needs a price'),
    change: ({ details }, { lines, ...terms }: CompanyOrder) => {
      // What was ordered is the buyer's to say.
      const priced = details.lines.map((line, index) => ({ ...line, price: lines[index]?.price }))
      Object.assign(details, terms, { lines: priced })
    },
  },
  reject: { by: 'seller', from: ['NW'], to: 'REJ', tells: { buyer: 'Order_Updated' } },
  confirm: {
    by: 'buyer',
    from: ['PD'],
    to: 'CMD',
    answers: ['price'],
    tells: { seller: 'Order_Confirmed' },
  },
  /** No button leads to the payment: the operator's people see to it. */
  pay: {
    by: 'desk',
    from: ['CMD'],
    to: 'PAING',
    tells: { seller: 'Order_Updated' },
    due: (order: Deal) => since(order) + 30_000,
  },
  deliver: { by: 'seller', from: ['PAING'], to: 'PAD', tells: { buyer: 'Order_Updated' } },
  finish: { by: 'buyer', from: ['PAD'], to: 'FIN', tells: { seller: 'Order_Updated' } },
  finishSale: { by: 'seller', from: ['PAD'], to: 'FIN', tells: { buyer: 'Order_Updated' } },
}

const STAGES: Record<string, string | undefined> = {
  NW: 'O',
  PD: 'Q',
  PAD: 'V',
  FIN: 'Z',
  REJ: 'X',
  CXD: 'C',
}

export const companyOrders = defineKind<CompanyOrder>({
  steps,
  stage: ({ status }) => STAGES[status] ?? 'A',
  notice: ({ id }) => ({ orderId: id }),
})
