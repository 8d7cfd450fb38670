/*
 * Answers the lists and pages on which cargoes are read, and matches cargoes with vessels both
 * ways. A request is first turned into a reader, by user or by device, then open cargoes are
 * filtered or matched, and marketCargo shapes each one for that reader before portsIn and the
 * reply. Charterers get their own cargoes through ownEnquiry. Reading changes nothing but the
 * count of views on one of the pages.
 */
import { type Context, Hono } from 'hono'
import type { MarketQuery } from '@/chartering/api/CargoApi'
import type { PageQuery } from '@/chartering/api/calls'
import { paths } from '@/chartering/endpoints'
import type { CargoEnquiry, CharteringType } from '@/chartering/records'
import { paths as sharedPaths } from '@/core/settings/ApiEndpoints'
import { findDeal } from '../market/deals'
import { buyerOf } from '../market/parties'
import { DAY } from '../market/times'
import { companies } from '../records/companies'
import { portNamed, portsIn } from '../records/portsIn'
import { vessels } from '../records/vessels'
import { done, pageOf, refused, route } from '../reply'
import { userOf } from '../session'
import { commodities } from './commodities'
import { enquiryRecord, isNameless, isStanding, ownEnquiry } from './deals/enquiries'
import { fleet } from './fleet'
import { livingOffer } from './invitations'
import { sorted } from './marketLists'
import { cargoesFor, openCargoes, openingOf, vesselsFor } from './matches'
import { isOfSector } from './matching'
import { isOwn, type Reader, readerOf } from './reader'
import type { Cargo, CargoDetails } from './records'
import { offerStatusOf, statusOf } from './steps'

/** Cargoes on the market, and those that suit somebody. */
export const market = new Hono()

/**
 * A buyer may be stored with a userId alone, as the sample account is, and the company then comes
 * from buyerOf.
 */
const companyIdOf = (cargo: Cargo) => cargo.buyer?.companyId ?? buyerOf(cargo)?.companyId
/** Companies are verified, other users are not. */
const hasCompany = (cargo: Cargo) => Boolean(companyIdOf(cargo))
const companyOfCargo = (cargo: Cargo) => companies.find(({ id }) => id === companyIdOf(cargo))

/** A cargo as anybody may read it, and its charterer all of it. */
export function marketCargo(cargo: Cargo, reader: Reader): CargoEnquiry & { id: string } {
  const { known } = cargo.details
  const living = livingOffer(cargo, reader.user?.companyId)
  // One flag rules the record, the verified mark and the logo together. If one of them went by
  // another rule, it could give away a charterer whose name is withheld. The reader's living offer
  // has a say in it.
  const isHidden = isNameless(cargo, 'seller', living)
  const isMine = isOwn(cargo.buyer, reader)
  return {
    ...(isMine ? ownEnquiry(cargo, reader.user) : enquiryRecord(cargo, isHidden)),
    browseCount: known?.views,
    recommendFlag: known?.isRecommended ? '1' : undefined,
    offered: Boolean(living && isStanding(living)),
    autFlag: !isHidden && hasCompany(cargo) ? '1' : undefined,
    chartererLogoUrl: isHidden ? undefined : companyOfCargo(cargo)?.logoUrl,
  }
}

/**
 * An open cargo with any other cargoStatus stays out of the public lists, though cargoesFor still
 * matches it with vessels.
 */
const onMarket = () => openCargoes().filter(({ details }) => details.cargoStatus === 'MARKET_ORDER')

type Query = Partial<MarketQuery> & { deviceId?: string }

/**
 * The laycan passes when it overlaps the wanted days. A day is added to the end so that the last
 * day counts in full: for the 10th to the 12th, a cargo from the 12th to the 15th passes, since
 * its start lies before the 13th, and one that ends on the 9th does not. A cargo without a
 * laycanTo fails once a first day is given. A port matches in any of the three roles.
 */
const passes =
  ({ vesselType, portId, laycanFrom, laycanTo }: Query) =>
  ({ details }: Cargo) =>
    isOfSector(details.vesselType, vesselType || 'ALL') &&
    (!portId ||
      [details.loadingPort, details.dischargingPort, details.deliveryPort].some(
        (port) => port?.portId === portId,
      )) &&
    (!laycanFrom || (details.laycanTo ?? 0) >= laycanFrom) &&
    (!laycanTo || (details.laycanFrom ?? 0) < laycanTo + DAY)

for (const name of [paths.getCargoList, paths.getOpenEnquiryList])
  market.on(...route(name), async (c) => {
    const { deviceId, page, sorts, ...query } = await c.req.json<Query>()
    // Sorting reads fields of the finished records, such as updateDate, so all rows are shaped
    // before they are sorted and cut to a page.
    const rows = onMarket()
      .filter(passes(query))
      .map((cargo) => marketCargo(cargo, readerOf(c, deviceId)))
    return done(c, portsIn(c, pageOf(sorted(rows, sorts), page)))
  })

/** The same by what another list is narrowed to. */
market.on(...route(sharedPaths.cargoOpenList), (c) => {
  const { offset = '0', sector, shipTypeSector, quantity, laycanFrom, loadingPortName } = c.req.query()
  const port = portNamed(loadingPortName)
  // A missing or unreadable date parses to NaN, which becomes undefined here and so narrows
  // nothing.
  const query = { vesselType: sector, laycanFrom: Date.parse(laycanFrom ?? '') || undefined }
  // A cargo without a ship type takes any ship, so it stays in under each type asked for. The
  // quantity is an upper limit: 50000 keeps a cargo of 45000 and drops one of 55000, and a cargo
  // without a volume counts as 0 and stays.
  const rows = onMarket()
    .filter(passes(query))
    .filter(
      ({ details: { shipType = 'Any' } }) => !shipTypeSector || ['Any', shipTypeSector].includes(shipType),
    )
    .filter(({ details }) => !quantity || Number(details.volume ?? 0) <= Number(quantity))
    .filter(({ details }) => !loadingPortName || details.loadingPort?.portId === port?.id)
  // The offset counts rows, not pages: 20 gives the 21st to the 30th, and one past the end gives
  // an empty list.
  const from = Number(offset)
  const found = rows.slice(from, from + 10).map((cargo) => marketCargo(cargo, readerOf(c)))
  return done(c, portsIn(c, found))
})

market.on(...route(paths.getRecommendCargolList), async (c) => {
  const { deviceId, ...page } = await c.req.json<PageQuery & { deviceId?: string }>()
  const recommended = onMarket().filter(({ details }) => details.known?.isRecommended)
  // Nothing is sorted here, so only the rows of the page need shaping.
  const records = pageOf(recommended, page).content.map((cargo) => marketCargo(cargo, readerOf(c, deviceId)))
  return done(c, portsIn(c, { records }))
})

const UNKNOWN = 'There is no such record'

const cargoWith = (id: unknown) => {
  // Offers are deals too. The check of the kind makes the id of an offer answer like an unknown
  // one.
  const cargo = findDeal<CargoDetails>(id)
  return cargo?.kind === 'chartering.cargo' ? cargo : undefined
}

/** The pages on which a cargo is read: for whoever looks for one, for owners who offer, and for both sides of its deal. */
const pages = [
  ...[paths.getCargoDetails, paths.getEnquiryById, paths.getMyCargoDetails, paths.getEnquiryInfo],
  paths.enquiryDetails,
]

for (const name of pages)
  market.on(...route(name), async (c) => {
    const reader = readerOf(c, c.req.query('deviceId'))
    const cargo = cargoWith(c.req.param('enquiryId'))
    if (!cargo) return refused(c, UNKNOWN)
    const { details, history } = cargo
    // Only this page counts views, and the charterer's own visits are left out. The count goes up
    // before marketCargo reads it, so the first visitor already sees 1.
    if (name === paths.getCargoDetails && !isOwn(cargo.buyer, reader))
      details.known = { ...details.known, views: (details.known?.views ?? 0) + 1 }
    return done(c, portsIn(c, { ...marketCargo(cargo, reader), enquiryDate: history[0]?.time }))
  })

// For a charterer

/** These answer without a code. */
function myOpenCargoes(c: Context, { deviceId, ...page }: PageQuery & { deviceId?: string }) {
  const reader = readerOf(c, deviceId)
  // Private cargoes are included, as these are the charterer's own and not the market's.
  const mine = openCargoes().filter(({ buyer }) => isOwn(buyer, reader))
  const { content, total } = pageOf(mine, page)
  const openCargos = content.map((cargo) => ownEnquiry(cargo, reader.user))
  return c.json({ data: portsIn(c, { openCargos, total }) })
}
market.on(...route(paths.findMyOpenCargo), async (c) => myOpenCargoes(c, await c.req.json()))
// This request carries no page, and the infinite size puts all cargoes on the first one.
market.on(...route(paths.getFindMyOpenCargo), (c) =>
  myOpenCargoes(c, { pageNo: 1, pageSize: Infinity, deviceId: c.req.query('deviceId') }),
)

market.on(...route(paths.matchByEnquiryId), async (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const cargo = cargoWith(c.req.query('id'))
  // Somebody else's cargo is refused in the same words as a missing one, so the answer does not
  // reveal that it exists.
  if (!cargo || !isOwn(cargo.buyer, reader)) return refused(c, UNKNOWN)
  return done(c, portsIn(c, await vesselsFor(cargo.details, reader)))
})

async function namesFor(c: Context) {
  const { cargoName = '', vesselType } = await c.req.json<{ cargoName?: string; vesselType?: string }>()
  // An empty word is contained in every name, so without one the whole list comes back, narrowed
  // by sector at most. Both languages are searched whatever the reader's is; the header decides
  // only which name is shown. " Coal " would thus find a name like "Steam coal".
  const wanted = cargoName.trim().toLowerCase()
  const isChinese = c.req.header('language') === 'zh'
  const found = commodities.filter(
    ({ name, nameZh, sector = '' }) =>
      (!vesselType || isOfSector(sector, vesselType)) &&
      [name.toLowerCase(), nameZh].some((text) => text.includes(wanted)),
  )
  return found.map(({ id, name, nameZh }) => ({ id, cargoName: isChinese ? nameZh : name }))
}

// One of the two wraps them once more.
market.on(...route(paths.cargoName), async (c) => done(c, { data: await namesFor(c) }))
market.on(...route(paths.findLastCargoByWords), async (c) => done(c, await namesFor(c)))

// For an owner

market.on(...route(paths.matchByVesselId), async (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const id = c.req.query('id')
  // Both conditions stand in one search, so another owner's entry for the same ship is passed over
  // instead of ending it.
  const entry = fleet.find((one) => one.vessel.vessel_id === id && isOwn(one.owner, reader))
  if (!entry) return refused(c, UNKNOWN)
  const found = await cargoesFor(openingOf(entry), reader)
  return done(
    c,
    portsIn(
      c,
      found.map((cargo) => marketCargo(cargo, reader)),
    ),
  )
})

interface Position {
  vesselId?: string
  openDate?: number
  openPortName?: string
  charteringType?: CharteringType | 'ALL'
  page?: PageQuery
  deviceId?: string
}

market.on(...route(paths.getOpenCargoList), async (c) => {
  const { vesselId, openDate, openPortName, page, ...more } = await c.req.json<Position>()
  const { charteringType = 'ALL', deviceId } = more
  const reader = readerOf(c, deviceId)
  const vessel = vessels.find(({ vessel_id }) => vessel_id === vesselId)
  const port = portNamed(openPortName)
  // Where the ship, the port or the day is missing or unknown, the list is empty and not refused.
  if (!vessel || !port || !openDate) return done(c, { openCargos: [] })
  // The opening is made from the request, for any recorded ship, whereas matchByVesselId takes it
  // from the reader's fleet entry.
  const found = await cargoesFor({ vessel, port, free: Number(openDate), charteringType }, reader)
  const openCargos = pageOf(found, page).content.map((cargo) => marketCargo(cargo, reader))
  return done(c, portsIn(c, { openCargos }))
})

/**
 * O is the status that offerOf gives a new record. Once the offer has moved on to another, the
 * cargo no longer counts as an invitation.
 */
const isInvited = (cargo: Cargo, companyId?: string) => livingOffer(cargo, companyId)?.status === 'O'

/** All that the company's vessels could carry, each once. */
async function matchedBy(reader: Reader) {
  const own = fleet.filter(({ owner }) => isOwn(owner, reader))
  // The vessels are searched side by side. The set then drops repeats by identity, so it works
  // only while the searches hand out the stored cargoes and not copies.
  const found = await Promise.all(own.map((entry) => cargoesFor(openingOf(entry), reader)))
  return new Set(found.flat())
}

market.on(...route(paths.getEnquiryList), async (c) => {
  const {
    enquiryType,
    keyword = '',
    page,
  } = await c.req.json<{
    enquiryType?: string
    keyword?: string
    page?: PageQuery
  }>()
  const reader = { user: userOf(c) }
  const { companyId } = reader.user
  const isWanted = (kind: string) => !enquiryType || enquiryType === 'ALL' || enquiryType === kind
  // Needed even when only matches are wanted, because invited cargoes are taken out of those.
  const invited = openCargoes().filter((cargo) => isInvited(cargo, companyId))
  // Matching runs a search for each vessel of the company, so it is skipped when nobody asked for
  // it.
  const matched = isWanted('MATCHED') ? [...(await matchedBy(reader))] : []
  // With an invitation to cargo A and ships that suit A and B, ALL gives A as INVITED and B as
  // MATCHED, while MATCHED alone gives only B.
  const found = [
    ...(isWanted('INVITED') ? invited : []),
    ...matched.filter((cargo) => !invited.includes(cargo)),
  ]
  const wanted = keyword.trim().toLowerCase()
  const rows = portsIn(
    c,
    found.map(
      (cargo): CargoEnquiry => ({
        ...marketCargo(cargo, reader),
        enquiryType: invited.includes(cargo) ? 'INVITED' : 'MATCHED',
      }),
    ),
  )
  // The keyword is compared with the finished records, so it finds only what the reader is given.
  // Fields left out there count as empty text, and an empty keyword keeps every row. Paging comes
  // after this, so pages are cut from the hits alone.
  const holds = ({ enquiryNo, cargoName = '', loadingPort, dischargingPort, deliveryPort }: CargoEnquiry) =>
    [
      enquiryNo,
      cargoName,
      ...[loadingPort, dischargingPort, deliveryPort].map((port) => port?.portName ?? ''),
    ].some((text) => text.toLowerCase().includes(wanted))
  return done(c, pageOf(rows.filter(holds), page))
})

market.on(...route(paths.checkOfferStatusOfEnquiry), (c) => {
  const cargo = cargoWith(c.req.param('enquiryId'))
  if (!cargo) return refused(c, UNKNOWN)
  const user = userOf(c)
  const living = livingOffer(cargo, user.companyId)
  // Whose offer has run out may send another one, while the cargo is open. Nobody offers on an own one.
  if (living && living.status !== 'E') return done(c, offerStatusOf(living))
  // UNKNOWN stands for a cargo on which the reader can still offer. A closed cargo, or the
  // reader's own, answers with the status of the cargo itself.
  return done(c, cargo.status === 'O' && !isOwn(cargo.buyer, { user }) ? 'UNKNOWN' : statusOf(cargo))
})

// For everybody

market.on(...route(paths.getNumbers), (c) =>
  done(c, {
    shipOwners: companies.filter(({ bizType }) => bizType === 'shipowner').length,
    openTonnages: fleet.filter(({ isOnMarket }) => isOnMarket).length,
    openCargoes: onMarket().length,
  }),
)
