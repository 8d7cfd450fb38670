import { companies } from '../../records/companies'
import type { accounts } from '../../records/users'
import { bidsOf } from '../deals'
import { sendRequest } from '../enquiries'
import { exampleFor } from '../kinds'
import { companyNamed, userNamed } from '../parties'
import { apply } from '../steps'
import { DAY, HOUR, writeTime } from '../times'
import type { Quotation, Request } from './terms'

/** What has happened to a request, in the steps of its request and its bid. */
export interface Story {
  steps: string[]
  /** Another company than the usual seller has taken part in them. */
  winner?: string
}

/** Puts a sample request on the market, and lets happen to it what its story tells. */
export function playRequest(
  account: keyof typeof accounts,
  seller: string,
  { steps, winner }: Story,
  request: Request,
  terms: Quotation = {},
) {
  const isExpired = steps.includes('expire')
  const ovDateWithTz = writeTime(Date.now() + (isExpired ? -1 : 5) * DAY)
  let time = Date.now() - (isExpired ? 4 * DAY : (steps.length + 1) * 9 * HOUR)
  const companyIds = [seller, winner ?? 'Harborly'].map(companyNamed)
  const matchedSuppliers = companies.flatMap(({ id, name, logoUrl, status }) =>
    companyIds.includes(id) ? [{ id, name, logoUrl, isChosen: 'Y', isDisable: status }] : [],
  )
  const sent = sendRequest(
    {
      line: request.category,
      kind: 'request',
      bidKind: 'request.bid',
      isSample: true,
      buyer: { userId: userNamed(account).id },
      companyIds,
      details: { ...request, matchedSuppliers, ovDateWithTz },
    },
    time,
  )
  const bid = bidsOf(sent).find((each) => each.seller?.companyId === companyNamed(winner ?? seller))
  for (const step of steps) {
    time += 9 * HOUR
    const deal = step === 'expire' ? sent : bid
    if (!deal) throw new Error(`${sent.no} has no bid of ${winner ?? seller}`)
    const form = { ...exampleFor(deal, step), ...(step === 'offer' && { ovDateWithTz, ...terms }) }
    apply(deal, step, form, time)
  }
}
