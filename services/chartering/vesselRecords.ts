/*
 * Shapes a fleet entry, which joins a registered vessel to its owner and open position, into the
 * rows that the different screens expect. Rows for the market depend on the reader: the owner's
 * deviceId and the real id behind an anonymous entry are given only to those who own it. Rows for
 * the owner and for matching take no reader, so the caller decides which entries may be shown.
 * Nothing here changes an entry.
 */
import type { ChatIds, MatchedVessel, OpenVessel, Poster } from '@/chartering/records'
import { BizType } from '@/chat/ChatConstants'
import type { FleetVesselRow, NamedVessel, VesselToSell } from '@/core/api/vessels'
import { accountOfUser, deskOf } from '../chat/accounts'
import { aliasIn } from '../chat/aliases'
import { companies } from '../records/companies'
import { users } from '../records/users'
import type { Vessel } from '../records/vessels'
import { reportOf } from '../vessels/features'
import { type FleetVessel, hasPosition } from './fleet'
import { sectorOf, subTypeOf } from './matching'
import { isOwn, type Reader } from './reader'

// The names of those who stay without one come along: the application hides them.

function posterOf(entry: FleetVessel, reader: Reader): Poster {
  const { companyName, contactPerson, email, phoneNumber, contactNoCountry, countryCode, owner } = entry
  const company = companies.find(({ id }) => id === owner.companyId)
  // The deviceId goes back only to the reader who owns the entry, because for a guest it is the
  // sole proof of ownership. autFlag is set only when the owner's company has status A, and stays
  // undefined for an owner without a company.
  return {
    anonymous: entry.isAnonymous ? 1 : 0,
    companyName,
    contactPerson,
    email,
    contactNumber: phoneNumber,
    contactNoCountry,
    countryCode,
    autFlag: company?.status === 'A' ? '1' : undefined,
    deviceId: isOwn(owner, reader) ? owner.deviceId : undefined,
  }
}

/** By what a chat finds the owner: "0" where nobody is there, and the chartering team speaks. */
function ownerId(entry: FleetVessel, reader: Reader) {
  const user = users.find(({ id }) => id === entry.owner.userId)
  if (!user) return '0'
  // Only an anonymous entry seen by somebody else gets an alias, made from the entry's id and the
  // account's chat name. The owner sees the real user id even on an anonymous entry.
  const isHidden = entry.isAnonymous && !isOwn(entry.owner, reader)
  return isHidden ? aliasIn(entry.id, accountOfUser(user).imUserName) : user.id
}

/**
 * bizId is the id of the fleet entry, not of the vessel, since one vessel may stand in several
 * fleets.
 */
const chatIdsOf = ({ id, businessType }: FleetVessel): ChatIds => ({
  businessType,
  ownUserId: deskOf(BizType.CHARTERING)?.imUserName,
  bizId: id,
})

const placeOf = ({ vessel, openPort }: FleetVessel) => {
  // Both coordinates come from one source: the vessel's report if there is one, otherwise the open
  // port. A row therefore has a place on the map even without a report.
  const { lon, lat } = reportOf(vessel) ?? openPort
  return { lon, lat }
}

/** As the market shows it. */
export function openVessel(entry: FleetVessel, reader: Reader): OpenVessel {
  const { vessel, openPort, openDate, charteringType } = entry
  // id names the fleet entry and vesselId the vessel in the register. Later requests to change or
  // open the entry look it up by id, so the two must not be swapped.
  return {
    ...posterOf(entry, reader),
    ...chatIdsOf(entry),
    ...placeOf(entry),
    id: entry.id,
    vesselId: vessel.vessel_id,
    vesselName: vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselFlagCode2d: vessel.country_code,
    openPortId: openPort.id,
    openPortName: openPort.name,
    openDate,
    charteringType,
    dwt: vessel.deadweight,
    year: Number(vessel.year),
    updateDate: entry.updated,
    createUserId: ownerId(entry, reader),
  }
}

/** For its owner. */
export function fleetRow(entry: FleetVessel): FleetVesselRow {
  const { vessel, openPort, openDate, charteringType } = entry
  // Unlike the market row, this one does not fall back on the open port: without a report, lon,
  // lat, destinationPort and eta all stay empty. The voyage leg is worked out in either case, but
  // shown only beside a report.
  const report = reportOf(vessel)
  const { to } = vessel.voyages().leg(Date.now())
  return {
    id: entry.id,
    vesselId: vessel.vessel_id,
    vesselName: vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselFlagCode2d: vessel.country_code,
    imo: vessel.imo,
    mmsi: vessel.mmsi,
    dwt: vessel.deadweight,
    buildYear: Number(vessel.year),
    volume: vessel.hull()?.space,
    lon: report?.lon,
    lat: report?.lat,
    availability: entry.isOnMarket ? 1 : 0,
    anonymous: entry.isAnonymous ? 1 : 0,
    openPortId: openPort.id,
    openPortName: openPort.name,
    openDate,
    charteringType,
    destinationPort: report && to.port.name,
    eta: report && to.arrived,
  }
}

/** As a search by name finds it. */
export const namedVessel = (vessel: Vessel, own?: FleetVessel): NamedVessel => ({
  vesselId: vessel.vessel_id,
  vesselName: vessel.name_of_ship,
  currentVesselName: vessel.name_of_ship,
  countryCode2d: vessel.country_code,
  imo: vessel.imo,
  mmsi: vessel.mmsi,
  shipType: subTypeOf(vessel),
  dwt: vessel.deadweight,
  volume: vessel.hull()?.space,
  ...(own && {
    id: own.id,
    openDate: own.openDate,
    openPortId: own.openPort.id,
    openPortName: own.openPort.name,
    charteringType: own.charteringType,
  }),
})

/** For its owner, who may want to sell it. */
export const vesselToSell = ({ vessel, updated }: FleetVessel): VesselToSell => ({
  vesselId: vessel.vessel_id,
  vesselName: vessel.name_of_ship,
  vesselType: vessel.sector,
  vesselFlagCode2d: vessel.country_code,
  imo: vessel.imo,
  dwt: vessel.deadweight,
  year: Number(vessel.year),
  countryOfBuild: vessel.country_of_build,
  updatedDate: updated,
})

/** For a charterer who may invite its owner. */
export function matchedVessel(entry: FleetVessel) {
  const { vessel, openPort, openDate, owner } = entry
  const { to } = vessel.voyages().leg(Date.now())
  const shipOwnerId = owner.companyId ?? ''
  // An owner without a company, such as a guest, yields no name here.
  const shipOwnerName = companies.find(({ id }) => id === owner.companyId)?.name
  // An entry for which hasPosition holds is offered with its open date and port, under source
  // "Open". Any other is offered by where its present voyage leg ends, under source "AIS", with
  // eta and destination instead. A screen must read source before it relies on either pair.
  return {
    ...placeOf(entry),
    anonymous: entry.isAnonymous ? 1 : 0,
    vesselId: vessel.vessel_id,
    vesselName: vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselClass: vessel.class_name,
    countryCode2d: vessel.country_code,
    year: Number(vessel.year),
    volume: vessel.deadweight,
    ...(hasPosition(entry)
      ? { source: 'Open', openDate, openPortName: openPort.name }
      : { source: 'AIS', eta: to.arrived, destinationPortName: to.port.name }),
    // The two operations spell the owner in two ways.
    shipOwnerId,
    shipOwnerName,
    shipownerId: shipOwnerId,
    shipownerName: shipOwnerName,
  } satisfies MatchedVessel & { shipownerId: string; shipownerName?: string }
}
