/*
 * Answers the routes for port calls: an owner or a guest sends a call, agencies give their
 * accounts for it, and both sides follow it to the last payment. A call and the account of each
 * agency are deals of two kinds, joined by requestId. The handlers find the deal that the caller
 * may see, leave the steps of a deal to take, and shape most replies with the functions of told.
 * ownCall finds a call for its buyer, ownAccounts what an agency was asked for, and accountFor an
 * account for either side once it holds an offer.
 */
import { type Context, Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { PurposeEnum } from '@/core/settings/codes'
import type { Operation } from '@/core/settings/operations'
import { paths } from '@/portagency/endpoints'
import type { Acceptance, CallQuery, Completion } from '@/portagency/PortAgencyApi'
import type { AccountForm, CallRow, OfferRecord, PortCall, PortCallForm, Purpose } from '@/portagency/records'
import { fileAddress } from '../../files'
import { type Deal, dealBy, dealsOf, findDeal, open, type Side, timeOf } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { isSide, readsAsBuyer, sideOf } from '../../market/parties'
import { take } from '../../market/steps'
import { countryOf } from '../../records/countries'
import { done, doneUnless, pageOf, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import { type Account, accountsFor, callBehind, hasOffer, owedFor } from './records'
import { withLines } from './sums'
import { accountRecord, agencyRow, callRecord, costsIn, fieldIn, offerRecord, ownerRow } from './told'
import { agenciesAt, husbandryServices, singaporeDollar, usualCosts } from './usualCosts'

const UNKNOWN = 'There is no such request'
/**
 * The samples and the tests write out the same kinds, so a change here has to be made there too.
 */
const KIND = { line: 'PA', kind: 'portagency.call', bidKind: 'portagency.account' }

/** Port calls, and the accounts of the agencies for them. */
export const calling = new Hono()

calling.on(...route(paths.portAgencies), (c) =>
  done(
    c,
    agenciesAt(c.req.query('portId') ?? '')
      .filter(({ id }) => id !== signedIn(c)?.companyId)
      .map(({ id, name, logoUrl, rating, bizType }) => ({
        id,
        name,
        logoUrl,
        rating,
        tag: bizType === 'hrb_supplier' ? 'D' : 'A',
      })),
  ),
)

// A fieldId is the id of the service with the place of the field behind it, such as 121 for the
// second field of a service 12, so a new order of the fields changes their ids.
calling.on(...route(paths.portAgencyServices), (c) =>
  done(c, {
    data: husbandryServices.map(({ serviceId, serviceName, serviceNameZh, fields }) => ({
      // The application knows some of them by their English names.
      serviceId,
      serviceName,
      serviceNameZh,
      fields: fields.map(({ fieldNameZh, ...field }, index) =>
        fieldIn(c, { ...field, fieldId: `${serviceId}${index}` }),
      ),
    })),
  }),
)

/**
 * Takes the sender, the agencies and the ids out of the form, so that the details hold the call
 * alone, for a new request and a changed one alike.
 */
function callIn(form: PortCallForm): PortCall {
  const { deviceId, companyIds, platform, channel, rfqId, visitorRfqId, ...call } = form
  return { ...call, purposes: purposesOf(call.purposes) }
}

/**
 * Goes through the enum and not through the form: a code sent twice counts once, an unknown one
 * drops out, and the order is that of the enum.
 */
const purposesOf = (codes: readonly string[]) =>
  (Object.keys(PurposeEnum) as Purpose[]).filter((purpose) => codes.includes(PurposeEnum[purpose]))

/** Nobody else chosen: every agency at the port. */
const asked = ({ companyIds = [], optPort }: PortCallForm, own?: string) =>
  companyIds.some((id) => id !== own) ? companyIds : agenciesAt(optPort).map(({ id }) => id)

calling.on(...route(paths.createPortAgencyRFQ), async (c) => {
  const form = await c.req.json<PortCallForm>()
  const user = signedIn(c)
  const buyer = user ? { userId: user.id } : { deviceId: form.deviceId }
  // A list with no company but the caller's own counts as empty, and then the agencies at optPort
  // are asked.
  const companyIds = asked(form, user?.companyId)
  sendRequest<PortCall>({ ...KIND, buyer, companyIds, details: callIn(form) })
  return done(c)
})

/** Its owner's, or a guest's, whose key is the id. */
const ownCall = (c: Context, id: unknown) => {
  const call = findDeal<PortCall>(id)
  // findDeal is not bound to port calls, so the kind is checked before the id counts as one.
  return call?.kind === KIND.kind && readsAsBuyer(call, signedIn(c)) ? call : undefined
}

calling.on(...route(paths.rfqModify), async (c) => {
  const form = await c.req.json<PortCallForm>()
  const call = ownCall(c, form.rfqId)
  // Those that were asked before stay so.
  return doneUnless(c, take(signedIn(c), call, 'edit', callIn(form)))
})

/** "ALL" has them all, those that have come to nothing too. */
function listOf<One extends Deal>(rows: { deal: One; row: CallRow }[], query: Partial<CallQuery>) {
  const { status = 'ALL', keyword = '', pagination } = query
  const under = (tab: string) => rows.filter(({ row }) => tab === 'ALL' || row.status === tab)
  // Counted before the keyword is applied, so the tabs keep their numbers during a search. E and X
  // have no tab of their own and show under ALL.
  const countStatuses = ['O', 'A', 'V', 'Z', 'ALL'].map((tab) => ({
    status: tab,
    count: under(tab).length,
    // Nobody opens a call that has come to nothing.
    remind: under(tab).filter(({ row }) => row.statusAck && !'EX'.includes(row.status)).length,
  }))
  const wanted = keyword.trim().toLowerCase()
  // An empty status stands for O, a missing one for ALL. An empty keyword is part of any text, so
  // it lets through each row that has at least one of these four texts.
  const found = under(status || 'O').filter(({ row }) =>
    [row.rfqNo, row.vesselName, row.portName, row.companyName].some((text) =>
      text?.toLowerCase().includes(wanted),
    ),
  )
  const page = { pageNo: pagination?.pageIndex, pageSize: pagination?.pageSize }
  const list = pageOf(found, page).content.map(({ row }) => row)
  // recordCount is the number of rows found, not the length of the page.
  return { countStatuses, list, pagination: { recordCount: found.length } }
}

// Who has lost to another agency is told so; the owner sees one row for each call.
const ownerRows = (c: Context, isOwn: (call: Deal<PortCall>) => boolean) =>
  dealsOf<PortCall>(KIND.kind)
    .filter(isOwn)
    .map((deal) => ({ deal, row: ownerRow(c, deal, signedIn(c)) }))

calling.on(...route(paths.buyOrdersV2), async (c) => {
  const { id } = userOf(c)
  const rows = ownerRows(c, ({ buyer }) => buyer?.userId === id)
  return done(c, listOf(rows, await c.req.json<CallQuery>()))
})

calling.on(...route(paths.visitorSOList), async (c) => {
  const { deviceId, ...query } = await c.req.json<CallQuery & { deviceId?: string }>()
  // Without the check on deviceId, a request that sends none would match the calls of signed-in
  // buyers, since undefined equals their missing deviceId.
  const rows = ownerRows(
    c,
    ({ buyer, status }) => Boolean(deviceId) && buyer?.deviceId === deviceId && status === 'O',
  )
  return done(c, listOf(rows, query))
})

const ownAccounts = (c: Context) =>
  dealsOf<Account>(KIND.bidKind).filter((account) => isSide(account, 'seller', userOf(c)))

/** Suppliers of bunkers have theirs under the same path. */
calling.on(...route(shared.sellOrders), async (c, next) => {
  const { category, ...query } = await c.req.json<CallQuery & { category?: string }>()
  // next() passes the request on to the next handler that fits the path. Hono keeps the body it
  // has read, so that handler can read it again.
  if (category) return next()
  const rows = ownAccounts(c).map((deal) => ({ deal, row: agencyRow(c, deal, userOf(c)) }))
  return done(c, listOf(rows, query))
})

calling.on(...route(paths.searchPdaOrFdaByWords), async (c) => {
  const rows = ownAccounts(c).map((deal) => ({ deal, row: agencyRow(c, deal, userOf(c)) }))
  // status comes after the spread, so a search looks through ALL whatever the form says.
  return done(c, listOf(rows, { ...(await c.req.json<CallQuery>()), status: 'ALL' }))
})

/** Until its estimate is accepted, an agency answers the call, and after that what the owner says of its account. */
const isAboutCall = ({ status }: Deal, side: Side) => side === 'seller' && status === 'O'

/** An agency reads the calls that it was asked for. */
calling.on(...route(paths.paReqDetails), (c) => {
  const id = c.req.param('rfqId')
  const own = ownCall(c, id)
  if (own) {
    own.unseen.buyer = false
    return done(c, callRecord(c, own, 'buyer'))
  }
  // A guest may find it after signing in.
  const account = findDeal(id) && userOf(c) && ownAccounts(c).find((one) => one.requestId === id)
  if (!account) return refused(c, UNKNOWN)
  // Reading the call clears the agency's mark while its estimate is not yet accepted. Later news
  // is about the account, and paQuotationDetails clears that.
  if (isAboutCall(account, 'seller')) open(account, 'seller')
  return done(c, callRecord(c, callBehind(account), 'seller', account))
})

calling.on(...route(paths.offerList), (c) => {
  const call = ownCall(c, c.req.param('rfqId'))
  if (!call) return refused(c, UNKNOWN)
  const records = accountsFor(call).map((account) => offerRecord(c, account, signedIn(c)))
  open(call, 'buyer')
  // Who has not answered yet comes last.
  const rank = ({ quotationId, quotation }: OfferRecord) =>
    quotationId ? quotation : Number.POSITIVE_INFINITY
  // Cheapest first: of 1,004.07, no answer and 900 the order becomes 900, 1,004.07, no answer,
  // which ranks as infinity.
  return done(c, { list: records.sort((one, other) => (rank(one) < rank(other) ? -1 : 1)) })
})

calling.on(...route(paths.paServiceList), (c) => {
  const account = ownAccounts(c).find((one) => one.requestId === c.req.param('rfqId'))
  if (!account) return refused(c, UNKNOWN)
  const usual = usualCosts(callBehind(account).details, account.seller?.companyId)
  // Only what is saved has a number.
  return done(
    c,
    costsIn(
      c,
      withLines(usual, (line) => ({ ...line, expenseId: undefined })),
    ),
  )
})

calling.on(...route(shared.currenciesSGP), (c) => done(c, { data: singaporeDollar() }))

/** For its two sides alone, once there is one. */
function accountFor(c: Context, quotationId: unknown) {
  const account = dealBy<Account>('quotationId', quotationId)
  if (account?.kind !== KIND.bidKind || !hasOffer(account)) return undefined
  // A guest has no user to find a side by, so isSide is asked for the buyer without one. Who has
  // neither side gets undefined, as if there were no such account.
  const side = sideOf(account, signedIn(c)) ?? (isSide(account, 'buyer') ? 'buyer' : undefined)
  return side && { account, side }
}

calling.on(...route(paths.paQuotationDetails), async (c) => {
  const { quotationId, readAck } = await c.req.json<{ quotationId: string; readAck?: boolean }>()
  const found = accountFor(c, quotationId)
  if (!found) return refused(c, UNKNOWN)
  if (readAck && !isAboutCall(found.account, found.side)) open(found.account, found.side)
  return done(c, accountRecord(c, found.account, found.side))
})

calling.on(...route(paths.userInfo), (c) => {
  const { name: contactName, email: contactEmail, phoneNumber: contactNo, ...user } = userOf(c)
  return done(c, {
    contactName,
    contactEmail,
    contactNo,
    contactNoCountry: user.phoneDialingCode,
    contactNoCode2d: 'SG',
    contactCountryId: countryOf('SG')?.id,
  })
})

const STEPS: [operation: Operation, step: string][] = [
  [paths.paQuotationCreate, 'offer'],
  [paths.paQuotationUpdate, 'revise'],
  [paths.fdaQuotationCreate, 'deliver'],
  [paths.fdaQuotationUpdate, 'redeliver'],
]
for (const [operation, step] of STEPS)
  calling.on(...route(operation), async (c) => {
    const { rfqId, quotationId, details } = await c.req.json<AccountForm>()
    // A first estimate has no quotationId yet, and accountFor finds no account without an offer,
    // so the agency's own account for the call is taken by rfqId.
    const account = quotationId
      ? accountFor(c, quotationId)?.account
      : ownAccounts(c).find((one) => one.requestId === rfqId)
    return doneUnless(c, take(userOf(c), account, step, details))
  })

calling.on(...route(paths.padAccept), async (c) => {
  const { quotationId, quotation, details } = await c.req.json<Acceptance>()
  // The agency reads the others.
  const { deviceId, companyName, contactCountry, ...accepted } = details
  // The total goes along so that the step can hold it against the estimate: 1,004 is refused where
  // the account says 1,004.07.
  const form = { quotation, details: accepted }
  return doneUnless(c, take(userOf(c), accountFor(c, quotationId)?.account, 'accept', form))
})

calling.on(...route(paths.askRevise), (c) =>
  doneUnless(c, take(userOf(c), accountFor(c, c.req.param('quotationId'))?.account, 'askRevise')),
)

calling.on(...route(paths.rfqComplete), async (c) => {
  // The account is found by quotationId alone. What remains of the form, such as
  // finalActualAmount, goes to the step, which refuses a wrong total.
  const { rfqId, supplyId, quotationId, ...form } = await c.req.json<Completion>()
  return doneUnless(c, take(userOf(c), accountFor(c, quotationId)?.account, 'complete', form))
})

calling.on(...route(paths.requestPayment), (c) => {
  // Asking a second time succeeds without another step, so this has to come before take.
  const found = accountFor(c, c.req.query('quotationId'))
  // The owner has been told.
  if (found?.side === 'seller' && timeOf(found.account, 'requestPayment')) return done(c)
  return doneUnless(c, take(userOf(c), found?.account, 'requestPayment'))
})

calling.on(...route(paths.paPaytmentDetails), (c) => {
  const found = accountFor(c, c.req.param('quotationId'))
  // The sum is the prefund after acceptance, the balance after completion, and 0 when nothing is
  // due. An estimate of 1,004.07 with a prefund of 60% gives 602.44; a final account of 1,109.85
  // then leaves 507.41.
  return found ? done(c, { usdTotal: owedFor(found.account) }) : refused(c, UNKNOWN)
})

// as const keeps each pair a path followed by a name; without it, both places would have the type
// of either, and route could not take the path.
for (const [path, name] of [
  [paths.downloadPdaQuotation, 'Estimated account'],
  [paths.downloadFdaQuotation, 'Final account'],
] as const)
  calling.on(...route(path), (c) => {
    const found = accountFor(c, c.req.param('quotationId'))
    return found ? done(c, fileAddress(`port-agency/${name} ${found.account.no}.pdf`)) : refused(c, UNKNOWN)
  })
