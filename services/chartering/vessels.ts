/*
 * Lists vessels that are open for charter and lets owners keep their fleets. Everything works on
 * the one shared fleet array: market handlers read the entries with isOnMarket set, owner handlers
 * those for which isOwn holds. Writes go through save, which passes a complete entry to enter,
 * apart from the anonymity switch, which changes an entry in place, and claimVessels, which
 * receives a phone's vessels when its user signs in. Before they leave, entries are shaped into
 * rows, and most replies also pass through portsIn.
 */
import { type Context, Hono } from 'hono'
import type { PageQuery } from '@/chartering/api/calls'
import type { VesselForm, VesselQuery } from '@/chartering/api/VesselApi'
import { paths } from '@/chartering/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { paths as fleetPaths } from '@/vessels/endpoints'
import type { FleetShip, OpenPosition } from '@/vessels/fleet/CharteringFleetApi'
import type { Party } from '../market/deals'
import { ports } from '../records/ports'
import { portNamed, portsIn } from '../records/portsIn'
import { companyOf, type User } from '../records/users'
import { findVessels, vessels } from '../records/vessels'
import { done, pageOf, refused, route } from '../reply'
import { signedIn, userOf } from '../session'
import { reportOf } from '../vessels/features'
import { claimVessels, contactOfCompany, enter, type FleetVessel, fleet } from './fleet'
import { sorted } from './marketLists'
import { isOfSector, sectorOf } from './matching'
import { isOwn, isSet, type Reader, readerOf } from './reader'
import { fleetRow, namedVessel, openVessel, vesselToSell } from './vesselRecords'

/** Vessels on the market, and the fleets to which they belong. */
export const openVessels = new Hono()

// The market

const onMarket = (vesselType = 'ALL') =>
  fleet.filter(({ isOnMarket, vessel }) => isOnMarket && isOfSector(sectorOf(vessel), vesselType))

openVessels.on(...route(paths.getOpenVesselList), async (c) => {
  const query = await c.req.json<VesselQuery & { deviceId?: string }>()
  const { vesselType, openDate, portId, sorts, page, deviceId } = query
  // A filter that is missing or 0 lets everything through. openDate is an inclusive lower bound: a
  // request for 100 keeps entries with 100 and 101 and drops 99. The fallback to "ALL" is spelled
  // out because the default parameter of onMarket covers undefined, but not null or empty text.
  const found = onMarket(vesselType || 'ALL').filter(
    (entry) => (!openDate || entry.openDate >= openDate) && (!portId || entry.openPort.id === portId),
  )
  // Sorting sees the entry's own fields plus updateDate, the name under which rows show updated.
  // The entry itself rides along, so that openVessel is called only for the page that is sent.
  const inOrder = sorted(
    found.map((entry) => ({ entry, ...entry, updateDate: entry.updated })),
    sorts,
  )
  const { content, ...place } = pageOf(inOrder, page)
  const rows = content.map(({ entry }) => openVessel(entry, readerOf(c, deviceId)))
  return done(c, portsIn(c, { ...place, content: rows }))
})

openVessels.on(...route(paths.getRecommendVesselList), async (c) => {
  const { deviceId, ...page } = await c.req.json<PageQuery & { deviceId?: string }>()
  // onMarket returns a fresh array from filter, so sorting it in place leaves the order of the
  // shared fleet alone.
  const soonest = onMarket().sort((a, b) => a.openDate - b.openDate)
  const records = pageOf(soonest, page).content.map((entry) => openVessel(entry, readerOf(c, deviceId)))
  return done(c, portsIn(c, { records }))
})

openVessels.on(...route(paths.findOpenVesselList), async (c) => {
  const { vesselType } = await c.req.json<{ vesselType: string }>()
  // No deviceId is read here, so to this list a guest owns nothing, not even the vessels posted
  // from the same phone.
  const rows = onMarket(vesselType).map((entry) => openVessel(entry, readerOf(c)))
  return done(c, portsIn(c, { openVessels: rows }))
})

const UNKNOWN = 'There is no such record'

/** A vessel off the market is for its owner alone. */
function entryFor(id: unknown, reader: Reader) {
  const entry = fleet.find((one) => one.id === String(id))
  // Somebody else's vessel that is off the market comes back as undefined, and the caller answers
  // as if the id did not exist.
  return entry && (entry.isOnMarket || isOwn(entry.owner, reader)) ? entry : undefined
}

openVessels.on(...route(paths.getVesselDetails), (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const entry = entryFor(c.req.param('id'), reader)
  return entry ? done(c, portsIn(c, openVessel(entry, reader))) : refused(c, UNKNOWN)
})

// Of its owner

const ownEntry = (id: unknown, reader: Reader) =>
  fleet.find((one) => one.id === String(id) && isOwn(one.owner, reader))

openVessels.on(...route(paths.editVesselAnonymous), async (c) => {
  const { id, anonymous, deviceId } = await c.req.json<{
    id: string
    anonymous: unknown
    deviceId?: string
  }>()
  const entry = ownEntry(id, readerOf(c, deviceId))
  if (!entry) return refused(c, UNKNOWN)
  // This writes straight into the shared entry and leaves updated untouched, so the vessel keeps
  // its rank in lists sorted by that time. A missing value counts as not anonymous.
  entry.isAnonymous = isSet(anonymous)
  return done(c)
})

/** A company's vessels belong to all of its people. */
const partyOf = ({ user, deviceId }: Reader): Party =>
  user ? { userId: user.id, companyId: user.companyId } : { deviceId }

/**
 * The company's contact comes first and the user's own data overrides it. Without a company the
 * spread adds nothing, and the company name written in the account is used.
 */
const contactOf = (user: User) => ({
  ...(companyOf(user) && contactOfCompany(companyOf(user)?.id ?? '')),
  companyName: companyOf(user)?.name ?? user.companyName,
  contactPerson: user.name,
  email: user.email,
  phoneNumber: user.phoneNumber,
  contactNoCountry: user.phoneDialingCode,
})

/**
 * The name is tried only when the id is missing or matches no port.
 */
const portOf = ({ openPortId, openPortName }: { openPortId?: string; openPortName?: string }) =>
  ports.find(({ id }) => id === openPortId) ?? portNamed(openPortName)

/**
 * availability and anonymous are left as unknown because screens send them as numbers, texts or
 * flags; isSet settles them in save.
 */
type Position = Pick<OpenPosition, 'vesselId' | 'openDate' | 'openPortId' | 'openPortName'> &
  Partial<Omit<VesselForm, 'availability' | 'anonymous'>> & { availability: unknown; anonymous?: unknown }

/** Puts a vessel into the reader's fleet, or changes where it will be free. */
function save(c: Context, reader: Reader, form: Position) {
  const vessel = vessels.find(({ vessel_id }) => vessel_id === form.vesselId)
  const openPort = portOf(form)
  if (!reader.user && !reader.deviceId) return refused(c, 'Please sign in', 401)
  if (!vessel) return refused(c, UNKNOWN)
  if (!openPort || !form.openDate) return refused(c, 'Please enter the open port and the open date')
  const owner = partyOf(reader)
  // An entry is known only if the reader owns it, so the same vessel in another owner's fleet is
  // left out of account. A colleague's entry does match through the company, and the new entry
  // then names whoever saved it last as its user.
  const known = fleet.find((one) => one.vessel === vessel && isOwn(one.owner, reader))
  // The form goes first, then the known entry, then the fixed default. A known entry with
  // charteringType "TC" keeps it when the form sends none, and a new vessel gets "ALL".
  const { charteringType = known?.charteringType ?? 'ALL', businessType = known?.businessType ?? 'No-Comm' } =
    form
  const { companyName, contactPerson, email, phoneNumber, contactNoCountry, countryCode } = form
  // The email decides for the whole contact. With one, all six fields come from the form, even
  // those left undefined; without one, they come from the account, and a guest has none to give.
  const contact = email
    ? { companyName, contactPerson, email, phoneNumber, contactNoCountry, countryCode }
    : reader.user && contactOf(reader.user)
  // The order of the spreads matters. The known entry brings its id and everything not named
  // below, and its contact is replaced only if the form has an email. A missing anonymous keeps
  // the earlier choice, but a missing availability takes the vessel off the market.
  const entry = enter({
    ...known,
    ...(known && !email ? {} : contact),
    vessel,
    owner,
    openPort,
    charteringType,
    businessType,
    openDate: Number(form.openDate),
    isOnMarket: isSet(form.availability),
    isAnonymous: form.anonymous === undefined ? Boolean(known?.isAnonymous) : isSet(form.anonymous),
  })
  return done(c, portsIn(c, fleetRow(entry)))
}

// Adding, updating and fixing are one operation: save finds out by itself whether the vessel is
// already in the fleet.
for (const name of [paths.addVesselToFleet, fleetPaths.updateVessel, fleetPaths.fixVessel])
  openVessels.on(...route(name), async (c) => {
    const { deviceId, ...form } = await c.req.json<Position & { deviceId?: string }>()
    return save(c, readerOf(c, deviceId), form)
  })

/**
 * Vessels on the market come first. If a is off and b is on, the difference is 1 and b moves
 * ahead; if both are alike it is 0, and the later update decides.
 */
const newestFirst = (a: FleetVessel, b: FleetVessel) =>
  Number(b.isOnMarket) - Number(a.isOnMarket) || b.updated - a.updated

/** Of a search by name. */
const MOST = 100

/**
 * The filter makes a copy, so the sort does not disturb the shared fleet. Rows are built for the
 * whole fleet, and callers cut the page afterwards.
 */
const ownFleet = (c: Context, deviceId?: string) =>
  fleet
    .filter(({ owner }) => isOwn(owner, readerOf(c, deviceId)))
    .sort(newestFirst)
    .map(fleetRow)

openVessels.on(...route(shared.fleetAppSample), async (c) => {
  const { deviceId, ...page } = await c.req.json<PageQuery & { deviceId?: string }>()
  return done(c, portsIn(c, pageOf(ownFleet(c, deviceId), page)))
})

openVessels.on(...route(shared.getMyFleet), async (c) => {
  const { page } = await c.req.json<{ page: PageQuery }>()
  // ownFleet cannot serve here: vesselToSell needs the entries themselves, not finished rows. The
  // page is cut before they are shaped.
  const own = fleet.filter(({ owner }) => isOwn(owner, readerOf(c))).sort(newestFirst)
  return done(c, { fleet: pageOf(own, page).content.map(vesselToSell) })
})

openVessels.on(...route(paths.getFleetAppSample), (c) =>
  done(c, portsIn(c, ownFleet(c, c.req.query('deviceId')))),
)

/** Of the register. The reader's own come with where they are free. */
openVessels.on(...route(shared.getVesselByName), (c) => {
  // The cap applies to the register's matches before the reader's own are looked up, so an own
  // vessel beyond the first 100 matches is not in the reply.
  const found = findVessels(c.req.query('vesselName')).slice(0, MOST)
  const own = fleet.filter(({ owner }) => isOwn(owner, readerOf(c)))
  return done(
    c,
    portsIn(
      c,
      found.map((vessel) =>
        namedVessel(
          vessel,
          own.find((entry) => entry.vessel === vessel),
        ),
      ),
    ),
  )
})

/** All of them, whichever are asked for. */
openVessels.on(...route(fleetPaths.getFleetList), async (c) => {
  const { page, deviceId } = await c.req.json<{ page?: PageQuery; deviceId?: string }>()
  return done(c, portsIn(c, { fleet: pageOf(ownFleet(c, deviceId), page) }))
})

openVessels.on(...route(fleetPaths.charteringGetMyFleet), async (c) => {
  const { page } = await c.req.json<{ page: PageQuery }>()
  return done(c, portsIn(c, pageOf(ownFleet(c), page)))
})

openVessels.on(...route(fleetPaths.fleetDetails), (c) => {
  const reader = { user: userOf(c) }
  const entry = fleet.find(
    ({ vessel, owner }) => vessel.vessel_id === c.req.query('vesselId') && isOwn(owner, reader),
  )
  // A vessel outside the reader's fleet is answered with null in a normal reply, not with a
  // refusal.
  return done(c, entry ? portsIn(c, fleetRow(entry)) : null)
})

openVessels.on(...route(fleetPaths.fleetPositions), (c) => {
  const reader = { user: userOf(c) }
  const fleetItems = fleet
    .filter(({ owner }) => isOwn(owner, reader))
    .map(({ vessel, companyName }): FleetShip => {
      // Without a report the ship still appears in the list, with heading, place and destination
      // undefined.
      const { lon, lat, hdg, match_end_port: destinationPort } = reportOf(vessel) ?? {}
      const { vessel_id: vesselId, name_of_ship: vesselName } = vessel
      return {
        vesselId,
        vesselName,
        vesselType: sectorOf(vessel),
        hdg,
        lon,
        lat,
        shipOwnerName: companyName,
        destinationPort,
      }
    })
  return done(c, { fleetItems })
})

/** What the phone has posted before, all businesses hand over. */
openVessels.on(...route(shared.belongTo), async (c, next) => {
  const user = signedIn(c)
  const { deviceId } = await c.req.json<{ deviceId?: string }>()
  // The claim needs both an account and a phone, and passes on the company too, so that colleagues
  // can own what is claimed. The handler then calls next() in every case, because others on this
  // path have their own records to hand over.
  if (user && deviceId) claimVessels(partyOf({ user }), deviceId)
  return next()
})
