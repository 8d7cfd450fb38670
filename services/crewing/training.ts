/*
 * Lists training orders page by page, either to the buyer or to the school whose course was
 * ordered. The sample orders refer to users by id and to courses by index, and `rowFor` looks up
 * names, logo and price for each row that is shown.
 */
import { type Context, Hono } from 'hono'
import type { CatalogueOrder } from '@/core/api/orders'
import { Role } from '@/core/roles/roles'
import { HRBMockURL, supplierOrderList } from '@/core/settings/ApiEndpoints'
import { companies } from '../records/companies'
import { sampleId, sampleList } from '../records/lists'
import { accounts, companyOf, findUser, users } from '../records/users'
import { at, done, nameIn } from '../reply'
import { userOf } from '../session'
import { courses } from './courses'
import { dayFromToday } from './inLanguage'

const STATUSES = ['NW', 'PD', 'CMD', 'PAING', 'PAD', 'DEL', 'FIN', 'REJ', 'CXD']
const BUYERS = [accounts.buyer, accounts.supplier, accounts.both, accounts.cargoOwner]

interface TrainingOrder {
  /** Orders of this kind have 12 characters. */
  id: string
  userId: string
  status: string
  /** Of `courses`. */
  course: number
  seats: number
  day: number
}

/** Everybody who buys has one in each status. */
const orders = sampleList(() =>
  BUYERS.flatMap((email, buyer) =>
    STATUSES.map((status, index): TrainingOrder => {
      // The numbers run on from one buyer to the next so that no two orders share one: with nine
      // statuses, the fourth order of the third buyer gets 2 * 9 + 3 = 21.
      const id = sampleId('731000000001', buyer * STATUSES.length + index)
      const userId = findUser(email)?.id ?? ''
      // The remainder keeps the index within the catalogue. Index 4 gives 2 seats and a day 16
      // days back.
      return { id, userId, status, course: index % courses().length, seats: (index % 3) + 1, day: -index * 4 }
    }),
  ),
)

function rowFor(c: Context, order: TrainingOrder, isBuyer: boolean): CatalogueOrder {
  const course = courses()[order.course]
  const school = companies.find(({ name }) => name === course?.companyName)
  const buyer = users.find(({ id }) => id === order.userId)
  // The row names the other side: a buyer sees the school, and the school sees the buyer's
  // company.
  const company = isBuyer ? school : buyer && companyOf(buyer)
  return {
    id: order.id,
    company: company?.name ?? '',
    companySource: company?.logoUrl,
    items: course && [{ name: nameIn(c, course), qty: order.seats }],
    amount: course?.price && course.price * order.seats,
    createdDate: dayFromToday(order.day),
  }
}

export const training = new Hono()

// What is on sale in other lines of business is ordered under the same path.
training.get(at(HRBMockURL, supplierOrderList), (c, next) => {
  const { productType, status, offset = 0, limit = 10, isBuyer } = c.req.query()
  if (productType !== Role.Crewing) return next()
  const user = userOf(c)
  const isMine = ({ userId, course }: TrainingOrder) =>
    isBuyer ? userId === user.id : courses()[course]?.companyName === companyOf(user)?.name
  const found = orders.filter((order) => order.status === status && isMine(order))
  // The query holds text, hence `Number`. Offset 10 and limit 10 take rows 10 to 19, while `total`
  // counts the whole of `found`.
  const page = found.slice(Number(offset), Number(offset) + Number(limit))
  return done(c, { list: page.map((order) => rowFor(c, order, Boolean(isBuyer))), total: found.length })
})
