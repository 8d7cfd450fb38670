/*
 * Takes ships wanted and ships for sale from two posts and files both through `list` as requests
 * of the same line. An `id` that belongs to a deal changes that deal; otherwise a new request is
 * sent.
 */
import { type Context, Hono } from 'hono'
import { Role, SubCategory } from '@/core/roles/roles'
import * as paths from '@/core/settings/ApiEndpoints'
import { findDeal } from '../market/deals'
import { sendRequest } from '../market/enquiries'
import { take } from '../market/steps'
import { at, done, doneUnless, refused } from '../reply'
import { isGuest, userOf } from '../session'

type Form = Record<string, unknown>

const business = (name: string) => at(paths.HRBMockURL, name)

/** Ships for sale and wanted stand among the requests of their line, where their owner finds and changes them. */
export const listings = new Hono()

function list(c: Context, { id, ...form }: Form, subCategory: string) {
  if (isGuest(c)) return refused(c, 'Please sign in', 401)
  const user = userOf(c)
  const listed = findDeal(id)
  if (listed) return doneUnless(c, take(user, listed, 'edit', form), { id: listed.id, rfqNo: listed.no })
  // The category is set after the form is spread, so values of the same name in the form cannot
  // replace it.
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

// This body wraps the form in `details`, while the one for a sale is the form itself.
listings.post(business(paths.vesselPurchase), async (c) =>
  list(c, (await c.req.json<{ details: Form }>()).details, SubCategory.SP.SNPP),
)
listings.post(business(paths.vessel4Sale), async (c) => list(c, await c.req.json<Form>(), SubCategory.SP.SNP))
