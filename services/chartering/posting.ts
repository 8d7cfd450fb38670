/*
 * Turns the form that describes a cargo into a cargo record, looks for vessels that suit it, and
 * posts it with invitations to owners. Matching and posting share cargoIn and faultOf, so both
 * hold a cargo to the same rules on ports and laycan. Where nobody is signed in, a deviceId says
 * whose cargo it is. Later changes to a posted cargo first go through ownCargo, which finds only
 * what belongs to the reader.
 */
import { Hono } from 'hono'
import type { CargoForm, MatchQuery } from '@/chartering/api/CargoApi'
import { paths } from '@/chartering/endpoints'
import type { Invited, PlaceOfCall } from '@/chartering/records'
import { addDeal, findDeal } from '../market/deals'
import { take } from '../market/steps'
import { DAY } from '../market/times'
import { ports } from '../records/ports'
import { portsIn } from '../records/portsIn'
import { refusalIn } from '../refusals'
import { done, doneUnless, refused, route } from '../reply'
import { signedIn } from '../session'
import { invite } from './invitations'
import { vesselsFor } from './matches'
import type { Wanted } from './matching'
import { isOwn, isSet, type Reader, readerOf } from './reader'
import type { Cargo, CargoDetails } from './records'

/** A cargo is described, matched and posted, and owners are invited. */
export const posting = new Hono()

type Form = MatchQuery & Partial<CargoForm> & { matched?: Invited[]; deviceId?: string }

/**
 * An id that is missing or not in the list gives undefined, so faultOf treats an unknown port just
 * like one that was not entered.
 */
function placeOf(portId?: string): PlaceOfCall | undefined {
  const port = ports.find(({ id }) => id === portId)
  return port && { portId: port.id, portName: port.name, countryCode2d: port.countryCode }
}

const UNITS: Record<string, string | undefined> = { CONTAINER: 'TEU' }

/** The cargo travels under the name of its sector, and to be posted, also beside it. */
function cargoIn({ vesselType, charteringType, matched, page, deviceId, ...form }: Form): Wanted {
  const { drybulkInfo, tankerInfo, chemicalInfo, gasInfo, containerInfo, UNDEFINED, ...beside } = form
  // The first sector block that is present counts, in this order; further blocks are dropped.
  const ofSector = drybulkInfo ?? tankerInfo ?? chemicalInfo ?? gasInfo ?? containerInfo ?? UNDEFINED
  // Fields beside the sector block win over those inside it: a laycanTo of 5 in the block and 7
  // beside it gives 7. Port ids and phone number are taken out here because the record keeps them
  // in another shape or under another name.
  const { loadingPortId, dischargingPortId, deliveryPortId, shipType, phoneNumber, ...cargo } = {
    ...ofSector,
    ...beside,
  }
  // What follows the spread wins over the form. Setting known to undefined therefore discards
  // anything sent under that name, and a shipType of "Any" becomes no restriction at all.
  return {
    ...cargo,
    shipType: shipType === 'Any' ? undefined : shipType,
    vesselType,
    charteringType,
    known: undefined,
    contactNumber: phoneNumber,
    volumeUnit: UNITS[vesselType] ?? 'MT',
    loadingPort: placeOf(loadingPortId),
    dischargingPort: placeOf(dischargingPortId),
    deliveryPort: placeOf(deliveryPortId),
  }
}

/** Why nobody could find a vessel for it. */
function faultOf({
  charteringType,
  loadingPort,
  dischargingPort,
  deliveryPort,
  laycanFrom,
  laycanTo,
}: Wanted) {
  // A TC cargo needs only its delivery port, any other needs both ends of the voyage.
  const hasPorts = charteringType === 'TC' ? deliveryPort : loadingPort && dischargingPort
  if (!hasPorts || !laycanFrom || !laycanTo || laycanTo < laycanFrom)
    return 'Please enter the port and the laycan'
  // With laycanTo at T, the cargo still passes at exactly T + DAY and fails a millisecond later.
  // The expire step counts to the same moment when no validUntil is set.
  return laycanTo + DAY < Date.now() ? 'The laycan is over' : undefined
}

posting.on(...route(paths.matchVesselNew), async (c) => {
  const { deviceId, ...form } = await c.req.json<Form>()
  const cargo = cargoIn(form)
  const fault = faultOf(cargo)
  // This fault travels in an ordinary reply with status F, so its text is put into the reader's
  // language here.
  if (fault) return done(c, { status: 'F', errMsg: refusalIn(c.req.header('language'), fault) })
  return done(c, portsIn(c, await vesselsFor(cargo, readerOf(c, deviceId))))
})

/** Puts a cargo on the market: its charterer is a user, a guest's phone, or in samples a company. */
export function post(
  buyer: Cargo['buyer'],
  details: CargoDetails,
  sample?: { time: number; place?: number },
): Cargo {
  const entry = {
    kind: 'chartering.cargo',
    status: 'O',
    buyer,
    details,
    isSample: Boolean(sample),
    place: sample?.place,
  }
  return addDeal('CH', entry, sample?.time)
}

posting.on(...route(paths.inviteOfferV3), async (c) => {
  const { matched = [], deviceId, ...form } = await c.req.json<Form>()
  const user = signedIn(c)
  if (!user && !deviceId) return refused(c, 'Please sign in', 401)
  const cargo = cargoIn(form)
  const fault = faultOf(cargo)
  if (fault) return refused(c, fault)
  const { cargoStatus = 'MARKET_ORDER', businessType = 'No-Comm', anonymous } = cargo
  const details = { ...cargo, cargoStatus, businessType, anonymous: isSet(anonymous) }
  // An account takes precedence over the phone. A cargo posted while signed in is stored without
  // the deviceId, and the same phone does not own it once signed out.
  const posted = post(user ? { userId: user.id } : { deviceId }, details)
  for (const invited of matched) invite(posted, invited)
  return done(c, { succeed: true })
})

const UNKNOWN = 'There is no such record'

/** A guest's cargo is known to all who look at the market: only the phone shows whose it is. */
function ownCargo(id: unknown, reader: Reader) {
  const cargo = findDeal<CargoDetails>(id)
  // Another kind of deal and somebody else's cargo both come back as undefined, so callers answer
  // them just like an id that does not exist.
  return cargo?.kind === 'chartering.cargo' && isOwn(cargo.buyer, reader) ? cargo : undefined
}

posting.on(...route(paths.addToEnquiry), async (c) => {
  const { enquiryId, vesselId, shiponwerId, deviceId } = await c.req.json<{
    enquiryId: string
    vesselId: string
    shiponwerId: string
    deviceId?: string
  }>()
  const cargo = ownCargo(enquiryId, readerOf(c, deviceId))
  if (!cargo) return refused(c, UNKNOWN)
  // The status is checked here because ownCargo also returns cargoes that are closed, fixed or
  // expired.
  if (cargo.status !== 'O') return refused(c, 'This cargo is no longer on the market')
  return doneUnless(c, invite(cargo, { vesselId, shipOwnerId: shiponwerId }))
})

posting.on(...route(paths.updateCargoAnonymous), async (c) => {
  const { id, anonymous, deviceId } = await c.req.json<{
    id: string
    anonymous: unknown
    deviceId?: string
  }>()
  const cargo = ownCargo(id, readerOf(c, deviceId))
  return doneUnless(c, cargo ? take(signedIn(c), cargo, 'mask', { anonymous: isSet(anonymous) }) : UNKNOWN)
})

posting.on(...route(paths.closeCargoAction), async (c) => {
  const { enquiryId, deviceId } = await c.req.json<{ enquiryId: string; deviceId?: string }>()
  const cargo = ownCargo(enquiryId, readerOf(c, deviceId))
  // Closing works from O, A and S and cancels the bids too, while mask above is limited to O.
  return doneUnless(c, cargo ? take(signedIn(c), cargo, 'close') : UNKNOWN)
})
