/*
 * Answers the requests for the deal lists of both sides: a charterer's cargoes, an owner's offers
 * and quotations, the unread counts and the ports to narrow by. The lists start from the reader's
 * own deals, turn them into rows as that reader may see them, and only then search and cut pages,
 * so a filter works on what the row says. Cargo lists also serve a guest, who is known by the
 * deviceId in the request, while offers go by the signed-in user.
 */
import { type Context, Hono } from 'hono'
import type { DealFilter, TabCounts } from '@/chartering/api/CargoApi'
import type { PageQuery } from '@/chartering/api/calls'
import type { QuotationTab } from '@/chartering/api/OfferApi'
import { paths } from '@/chartering/endpoints'
import type { CargoEnquiry, CharterOffer, DealTab, PlaceOfCall } from '@/chartering/records'
import { charteringStatuses } from '@/core/settings/codes'
import { type Deal, dealsOf, open, since } from '../../market/deals'
import { isSide } from '../../market/parties'
import { portsIn } from '../../records/portsIn'
import { done, pageOf, refused, route } from '../../reply'
import { signedIn, userOf } from '../../session'
import type { CargoDetails, OfferDetails } from '../records'
import { isOffered, ownEnquiry } from './enquiries'
import { offerRecord, quotationRecord } from './offerRecord'

/** The deals of both sides, under their tabs. */
export const lists = new Hono()

interface ListCall extends DealFilter {
  tag?: DealTab
  keyword?: string
  page?: PageQuery
  deviceId?: string
}

type Row = CargoEnquiry | CharterOffer

/** Closed ones are under "all" alone. */
const DEAL_TABS: DealTab[] = ['OPEN', 'ON_SUB', 'FIXED', charteringStatuses.all]
/**
 * A status without an entry gives undefined in isUnder and so matches no tab but the one for all.
 * An 'A' deal is under OPEN, and a delivered 'Z' stays under FIXED.
 */
const TABS: Record<string, DealTab> = { O: 'OPEN', Q: 'OPEN', A: 'OPEN', S: 'ON_SUB', F: 'FIXED', Z: 'FIXED' }
const isUnder = (tab: DealTab) => (deal: Deal) => tab === charteringStatuses.all || TABS[deal.status] === tab

/**
 * Takes the ports a row has and drops the missing ones, since a voyage and a hire fill different
 * fields.
 */
const placesIn = ({ loadingPort, dischargingPort, deliveryPort }: Row) =>
  [loadingPort, dischargingPort, deliveryPort].flatMap((port) => port ?? [])

/**
 * Filters left out or empty let every row through their line. The laycans need only overlap: a row
 * of days 10 to 20 passes a filter of 15 to 30, because 20 >= 15 and 10 <= 30. A row without
 * laycanTo counts as 0 and fails a filter with a start. An empty keyword matches any word that is
 * present.
 */
const passes =
  ({ portIds, vesselTypes, laycanFrom, laycanTo, keyword = '' }: ListCall) =>
  (row: Row) =>
    (!portIds?.length || placesIn(row).some(({ portId = '' }) => portIds.includes(portId))) &&
    (!vesselTypes?.length || vesselTypes.includes(row.vesselType)) &&
    (!laycanFrom || (row.laycanTo ?? 0) >= laycanFrom) &&
    (!laycanTo || (row.laycanFrom ?? 0) <= laycanTo) &&
    wordsOf(row).some((word) => word?.toLowerCase().includes(keyword.trim().toLowerCase()))

/** As they are shown: nobody may find out a name by searching for it. */
const wordsOf = (row: Row) => [
  ...[row.enquiryNo, row.cargoName, row.vesselName, row.shipownerName, row.companyName, row.shipType],
  ...placesIn(row).map(({ portName }) => portName),
]

/** Two people have one chat about all their deals, but for those in which one of them has no name. */
function chatOf(row: Row) {
  // A nameless deal is keyed by its own enquiry, so its messages are not merged with those of
  // another deal of the same person.
  if (row.anonymous) return row.enquiryId
  // Only offers carry offerStatus, which tells the two kinds of row apart: the partner is the
  // enquirer for an offer and the offerer for a cargo.
  const partner = 'offerStatus' in row ? row.enquiryUserId : row.offerUserId
  return row.businessType === 'Comm' ? row.ownUserId : partner
}

/** What a reader has not seen yet: offers and answers, and messages, each once. */
function newIn(rows: Row[]) {
  // The Map keeps one chatUnread for each chat, that of its last row. Three rows of one chat, each
  // with readNew 1 and chatUnread 2, give 3 + 2 = 5, not 9.
  const chats = new Map(rows.map((row) => [chatOf(row), row.chatUnread ?? 0]))
  return [...rows.map(({ readNew = 0 }) => readNew), ...chats.values()].reduce((sum, count) => sum + count, 0)
}

/** One page of a tab, with what all tabs have: new things count by what a row says of them. */
function listOf<One extends Deal, Found extends Row>(
  c: Context,
  mine: One[],
  rowOf: (deal: One) => Found,
  call: ListCall,
) {
  // Ports are put through portsIn before filtering, so the keyword is compared with the names the
  // reader gets. The deal stays beside its row because the tabs go by the deal's status.
  const all = mine.map((deal) => ({ deal, row: portsIn(c, rowOf(deal)) }))
  const under = (tab: DealTab) => all.filter(({ deal }) => isUnder(tab)(deal)).map(({ row }) => row)
  // Relies on the order of DEAL_TABS. The fourth list, that of all deals, is not taken out, as its
  // length is that of all. The redPoints below follow the same order.
  const [open = [], onSub = [], fixed = []] = DEAL_TABS.map(under)
  const counts: TabCounts = {
    open: open.length,
    onSub: onSub.length,
    fixed: fixed.length,
    all: all.length,
    redPoints: DEAL_TABS.map((tab) => newIn(under(tab))),
  }
  // The filters come in only after the counts are made, so narrowing a list does not change the
  // numbers on its tabs. A call without a tag gets all deals.
  const rows = under(call.tag ?? charteringStatuses.all).filter(passes(call))
  return { counts, rows: pageOf(rows, call.page).content }
}

/** A guest's are those of the phone. */
function cargoesOf(c: Context, deviceId?: string) {
  const user = signedIn(c)
  // Somebody signed in is matched as a party, and the deviceId is then ignored. The check for
  // undefined matters: without it, a call that names no device would match every cargo that has
  // none either.
  return dealsOf<CargoDetails>('chartering.cargo').filter((cargo) =>
    user ? isSide(cargo, 'buyer', user) : deviceId !== undefined && cargo.buyer?.deviceId === deviceId,
  )
}

const offersOf = (c: Context) =>
  dealsOf<OfferDetails>('chartering.offer').filter((offer) => isSide(offer, 'seller', userOf(c)))

const offerRow = (c: Context) => (offer: ReturnType<typeof offersOf>[number]) =>
  offerRecord(offer, 'seller', userOf(c))

lists.on(...route(paths.getMyCargoList), async (c) => {
  const call = await c.req.json<ListCall>()
  const { counts, rows } = listOf(
    c,
    cargoesOf(c, call.deviceId),
    (cargo) => ownEnquiry(cargo, signedIn(c)),
    call,
  )
  return done(c, { ...counts, enquiryList: rows })
})

lists.on(...route(paths.charteringGetMyOrderList), async (c) => {
  const { counts, rows } = listOf(c, offersOf(c), offerRow(c), await c.req.json<ListCall>())
  return done(c, { ...counts, offerList: rows })
})

lists.on(...route(paths.charteringRedCount), async (c) => {
  const user = signedIn(c)
  const cargoes = cargoesOf(c, (await c.req.json<ListCall>()).deviceId).map((cargo) =>
    ownEnquiry(cargo, user),
  )
  // offersOf needs a user, so it is not called for a guest, who gets 0.
  return done(c, {
    myCargoRedCnt: newIn(cargoes),
    myOrderRedCnt: user ? newIn(offersOf(c).map(offerRow(c))) : 0,
  })
})

/** What the lists can be narrowed to, each port once. */
const portsOf = (c: Context, rows: Row[]): PlaceOfCall[] =>
  portsIn(c, [...new Map(rows.flatMap(placesIn).map((port) => [port.portId, port])).values()])

lists.on(...route(paths.getCandidatePortForMycargo), async (c) => {
  const { deviceId } = await c.req.json<ListCall>()
  // portsOf keys the ports by portId, so a port named by several cargoes is listed once, at the
  // place where it first came up.
  return done(
    c,
    portsOf(
      c,
      cargoesOf(c, deviceId).map((cargo) => ownEnquiry(cargo)),
    ),
  )
})

lists.on(...route(paths.getCandidatePortForMyOrder), (c) => done(c, portsOf(c, offersOf(c).map(offerRow(c)))))

// The offers that an owner has made

const QUOTATIONS: Record<Exclude<QuotationTab, 'all'>, string> = {
  offered: 'QA',
  onsub: 'S',
  fixed: 'F',
  delivered: 'Z',
}

/**
 * Each tab holds its status letters in one string, and includes looks for the letter in it: an 'A'
 * offer is still under 'offered', since 'QA' contains it.
 */
const isQuotationUnder = (tab: QuotationTab) => (offer: Deal) =>
  tab === 'all' || QUOTATIONS[tab].includes(offer.status)

/** An offer may take up an older invitation: what has changed last comes first. */
const quotationsOf = (c: Context) =>
  offersOf(c)
    .filter(isOffered)
    .sort((a, b) => since(b) - since(a))

lists.on(...route(paths.queryOfferedList), async (c) => {
  const { tab, ...call } = await c.req.json<{ tab: QuotationTab } & ListCall>()
  // quotationsOf has sorted the offers already, and the filters and map keep that order, so the
  // pages run from the latest change to the oldest.
  const rows = quotationsOf(c).filter(isQuotationUnder(tab)).map(offerRow(c))
  return done(c, portsIn(c, pageOf(rows.filter(passes(call)), call.page)))
})

lists.on(...route(paths.soCountOffered), (c) => {
  const mine = quotationsOf(c)
  const tabs: QuotationTab[] = ['offered', 'onsub', 'fixed', 'delivered', 'all']
  // Counted without the search filters, over the same offers that the quotation list starts from.
  return done(c, Object.fromEntries(tabs.map((tab) => [tab, mine.filter(isQuotationUnder(tab)).length])))
})

lists.on(...route(paths.charteringQuotationDetail), (c) => {
  const { offerId, enquiryId } = c.req.param() as Record<string, string>
  // Both ids must fit. As only the reader's own offers are searched, somebody else's offer gets
  // the same refusal as one that does not exist.
  const offer = offersOf(c).find(({ id, requestId }) => id === offerId && requestId === enquiryId)
  if (!offer) return refused(c, 'There is no such offer')
  open(offer, 'seller')
  return done(c, portsIn(c, quotationRecord(offer, userOf(c))))
})
