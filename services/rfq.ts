import { type Context, Hono } from 'hono'
import * as paths from '@/core/settings/ApiEndpoints'
import { newId, onReset } from './records/lists'
import { at, done, refused, status } from './reply'
import { isGuest } from './session'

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

rfq.post(business(paths.vesselPurchase), async (c) =>
  keep(c, (await c.req.json<{ details: Request }>()).details),
)
for (const bare of [paths.sendOffer, paths.vessel4Sale])
  rfq.post(business(bare), async (c) => keep(c, await c.req.json<Request>()))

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
