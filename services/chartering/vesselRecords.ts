import type { ChatIds, MatchedVessel, OpenVessel, Poster } from '@/chartering/records'
import { BizType } from '@/chat/ChatConstants'
import type { FleetVesselRow } from '@/core/api/vessels'
import { accountOfUser, deskOf } from '../chat/accounts'
import { aliasIn } from '../chat/aliases'
import { companies } from '../records/companies'
import { users } from '../records/users'
import { reportOf } from '../vessels/features'
import { type FleetVessel, hasPosition } from './fleet'
import { sectorOf, subTypeOf } from './matching'
import { isOwn, type Reader } from './reader'

/** Of whom nobody may know, others know no ship, no owner and no contact either. */
export const isHidden = (entry: FleetVessel, reader: Reader) =>
  entry.isAnonymous && !isOwn(entry.owner, reader)

/** A ship without a name goes by its listing, and so does its owner: whoever is invited is found by that. */
const shipId = (entry: FleetVessel, reader: Reader) =>
  isHidden(entry, reader) ? entry.id : entry.vessel.vessel_id

function posterOf(entry: FleetVessel, reader: Reader): Poster {
  const anonymous = entry.isAnonymous ? 1 : 0
  if (isHidden(entry, reader)) return { anonymous }
  const { companyName, contactPerson, email, phoneNumber, contactNoCountry, countryCode, owner } = entry
  const company = companies.find(({ id }) => id === owner.companyId)
  return {
    ...{ anonymous, companyName, contactPerson, email, contactNumber: phoneNumber },
    ...{ contactNoCountry, countryCode },
    autFlag: company?.status === 'A' ? '1' : undefined,
    deviceId: isOwn(owner, reader) ? owner.deviceId : undefined,
  }
}

/** By what a chat finds the owner: "0" where nobody is there, and the chartering team speaks. */
function ownerId(entry: FleetVessel, reader: Reader) {
  const user = users.find(({ id }) => id === entry.owner.userId)
  if (!user) return '0'
  return isHidden(entry, reader) ? aliasIn(entry.id, accountOfUser(user).imUserName) : user.id
}

const chatIdsOf = ({ id, businessType }: FleetVessel): ChatIds => ({
  businessType,
  ownUserId: deskOf(BizType.CHARTERING)?.imUserName,
  bizId: id,
})

/** The transmitter would tell which ship it is. */
const placeOf = (entry: FleetVessel, reader: Reader) => {
  const { lon, lat } = (isHidden(entry, reader) ? undefined : reportOf(entry.vessel)) ?? entry.openPort
  return { lon, lat }
}

/** As the market shows it. */
export function openVessel(entry: FleetVessel, reader: Reader): OpenVessel {
  const { vessel, openPort, openDate, charteringType } = entry
  const isNameless = isHidden(entry, reader)
  return {
    ...posterOf(entry, reader),
    ...chatIdsOf(entry),
    ...placeOf(entry, reader),
    id: entry.id,
    vesselId: shipId(entry, reader),
    vesselName: isNameless ? undefined : vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselFlagCode2d: vessel.country_code,
    ...{ openPortId: openPort.id, openPortName: openPort.name, openDate, charteringType },
    dwt: vessel.deadweight,
    year: isNameless ? undefined : Number(vessel.year),
    updateDate: entry.updated,
    createUserId: ownerId(entry, reader),
  }
}

/** For its owner. */
export function fleetRow(entry: FleetVessel): FleetVesselRow {
  const { vessel, openPort, openDate, charteringType } = entry
  const report = reportOf(vessel)
  const { to } = vessel.voyages().leg(Date.now())
  return {
    id: entry.id,
    vesselId: vessel.vessel_id,
    vesselName: vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselFlagCode2d: vessel.country_code,
    ...{ imo: vessel.imo, mmsi: vessel.mmsi, dwt: vessel.deadweight, buildYear: Number(vessel.year) },
    volume: vessel.hull()?.space,
    ...{ lon: report?.lon, lat: report?.lat },
    availability: entry.isOnMarket ? 1 : 0,
    anonymous: entry.isAnonymous ? 1 : 0,
    ...{ openPortId: openPort.id, openPortName: openPort.name, openDate, charteringType },
    destinationPort: report && to.port.name,
    eta: report && to.arrived,
  }
}

/** For a charterer who may invite its owner. */
export function matchedVessel(entry: FleetVessel, reader: Reader, invited: boolean): MatchedVessel {
  const { vessel, openPort, openDate, owner } = entry
  const isNameless = isHidden(entry, reader)
  const { to } = vessel.voyages().leg(Date.now())
  return {
    ...placeOf(entry, reader),
    anonymous: entry.isAnonymous ? 1 : 0,
    vesselId: shipId(entry, reader),
    vesselName: isNameless ? undefined : vessel.name_of_ship,
    vesselType: sectorOf(vessel),
    shipType: subTypeOf(vessel),
    vesselClass: vessel.class_name,
    countryCode2d: vessel.country_code,
    year: isNameless ? undefined : Number(vessel.year),
    volume: vessel.deadweight,
    ...(hasPosition(entry)
      ? { source: 'Open', openDate, openPortName: openPort.name }
      : { source: 'AIS', eta: to.arrived, destinationPortName: to.port.name }),
    shipOwnerId: isNameless ? entry.id : (owner.companyId ?? ''),
    shipOwnerName: isNameless ? undefined : companies.find(({ id }) => id === owner.companyId)?.name,
    invited,
  }
}
