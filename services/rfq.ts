import { type Context, Hono } from 'hono'
import * as paths from '@/core/settings/ApiEndpoints'
import { companies } from './records/companies'
import { newId, onReset } from './records/lists'
import { at, done, refused, status } from './reply'
import { isGuest } from './session'

const NOT_SIGNED_IN = 401

type Request = Record<string, unknown>

/** What was sent, by its id. */
const requests = new Map<string, { rfqNo: string; request: Request }>()
onReset(() => requests.clear())

function keep(c: Context, request: Request, id = newId()) {
  if (isGuest(c)) return refused(c, 'Please sign in', NOT_SIGNED_IN)
  const rfqNo =
    requests.get(id)?.rfqNo ?? `${request.category ?? 'SP'}${String(requests.size + 1).padStart(6, '0')}`
  requests.set(id, { rfqNo, request })
  return done(c, { id, rfqNo })
}

const business = (name: string) => at(paths.HRBMockURL, name)

export const rfq = new Hono()

for (const wrapped of [paths.createRFQ, paths.vesselPurchase])
  rfq.post(business(wrapped), async (c) => keep(c, (await c.req.json<{ details: Request }>()).details))
for (const bare of [paths.sendOffer, paths.vessel4Sale])
  rfq.post(business(bare), async (c) => keep(c, await c.req.json<Request>()))

rfq.get(business(`${paths.offerDetailByOfferId}/:id`), (c) => {
  const found = requests.get(c.req.param('id') ?? '')
  return found ? done(c, found.request) : status(c, 404, 'There is no such offer')
})

rfq.post(business(paths.modifyRFQ), async (c) => {
  const { details, id } = await c.req.json<{ details: Request; id: string }>()
  return requests.has(id) ? keep(c, details, id) : status(c, 404, 'There is no such request')
})

rfq.get(business(paths.RFQ), (c) => {
  const found = requests.get(c.req.query('rfqId') ?? '')
  if (!found) return status(c, 404, 'There is no such request')
  const { rfqNo, request } = found
  return done(c, { info: { rfqNo }, details: [], rfqEditType: 'edit', request })
})

/** Who sells in the line of business of a request. */
const suppliersFor = (category = '') =>
  companies
    .filter(
      ({ bizType, categories }) =>
        bizType.endsWith('supplier') && categories.some((one) => one.startsWith(category)),
    )
    .map(({ id, name, logoUrl, rating, status: state }) => ({ id, name, logoUrl, rating, status: state }))

for (const search of [paths.getSupRFQ, paths.getPreSupRFQ])
  rfq.post(business(search), async (c) =>
    done(c, suppliersFor((await c.req.json<{ category?: string }>()).category)),
  )
