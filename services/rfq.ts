import { type Context, Hono } from 'hono'
import { Role, SubCategory } from '@/core/roles/roles'
import * as paths from '@/core/settings/ApiEndpoints'
import { findDeal } from './market/deals'
import { sendRequest } from './market/enquiries'
import { take } from './market/steps'
import { newId, onReset } from './records/lists'
import { at, done, doneUnless, refused, status } from './reply'
import { isGuest, userOf } from './session'

const NOT_SIGNED_IN = 401

type Request = Record<string, unknown>

/** What was sent, by its id. */
const requests = new Map<string, { rfqNo: string; request: Request }>()
onReset(() => requests.clear())

function keep(c: Context, request: Request) {
  if (isGuest(c)) return refused(c, 'Please sign in', NOT_SIGNED_IN)
  const id = newId()
  const rfqNo = `${request.category ?? 'SP'}${String(requests.size + 1).padStart(6, '0')}`
  requests.set(id, { rfqNo, request })
  return done(c, { id, rfqNo })
}

const business = (name: string) => at(paths.HRBMockURL, name)

export const rfq = new Hono()

/** Ships for sale and wanted stand among the requests of their line, where their owner finds and changes them. */
function list(c: Context, { id, ...form }: Request, subCategory: string) {
  if (isGuest(c)) return refused(c, 'Please sign in', NOT_SIGNED_IN)
  const user = userOf(c)
  const listed = findDeal(id)
  if (listed) return doneUnless(c, take(user, listed, 'edit', form), { id: listed.id, rfqNo: listed.no })
  const sent = sendRequest({
    line: Role.SaleNPurchase,
    kind: 'request',
    bidKind: 'request.bid',
    buyer: { userId: user.id },
    companyIds: [],
    details: { ...form, category: Role.SaleNPurchase, subCategory },
  })
  return done(c, { id: sent.id, rfqNo: sent.no })
}

rfq.post(business(paths.vesselPurchase), async (c) =>
  list(c, (await c.req.json<{ details: Request }>()).details, SubCategory.SP.SNPP),
)
rfq.post(business(paths.vessel4Sale), async (c) => list(c, await c.req.json<Request>(), SubCategory.SP.SNP))
rfq.post(business(paths.sendOffer), async (c) => keep(c, await c.req.json<Request>()))

rfq.get(business(`${paths.offerDetailByOfferId}/:id`), (c) => {
  const found = requests.get(c.req.param('id') ?? '')
  return found ? done(c, found.request) : status(c, 404, 'There is no such offer')
})

rfq.get(business(paths.RFQ), (c) => {
  const found = requests.get(c.req.query('rfqId') ?? '')
  if (!found) return status(c, 404, 'There is no such request')
  const { rfqNo, request } = found
  return done(c, { info: { rfqNo }, details: [], rfqEditType: 'edit', request })
})
