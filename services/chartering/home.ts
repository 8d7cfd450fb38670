/*
 * Feeds the home page and its search with the cargoes and vessels that are on the chartering
 * market. Both are gathered from the deals and the fleet at each call, then shaped into rows for
 * the two lists or into hits for the search. A cargo's name comes from nameOf in both shapes, but
 * vesselRow and vesselHit each decide for themselves what to show of an anonymous vessel, so a
 * change to that rule belongs in both.
 */
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { charteringTypes } from '@/core/settings/codes'
import { field } from '../home/filters'
import { homeLists, ROW } from '../home/lists'
import type { Hit } from '../home/search'
import { dealsOf } from '../market/deals'
import { buyerOf } from '../market/parties'
import { companies } from '../records/companies'
import { portNamed } from '../records/portsIn'
import { companyOf } from '../records/users'
import { commodityNamed } from './commodities'
import { type FleetVessel, fleet } from './fleet'
import { sectorOf } from './matching'
import type { Cargo, CargoDetails } from './records'

/** As strangers read it: of whoever stays without a name, nothing here tells who it is. */
const cargoes = () =>
  dealsOf<CargoDetails>('chartering.cargo').filter(
    ({ status, details }) => 'OASFZ'.includes(status) && details.cargoStatus === 'MARKET_ORDER',
  )

/** What the ships of a sector carry. */
const CARRIED: Record<string, { name: string; nameZh: string } | undefined> = {
  'DRY BULK': { name: 'Dry Bulk', nameZh: '干散货' },
  TANKER: { name: 'Oil', nameZh: '油品' },
  CHEMICAL: { name: 'Chemicals', nameZh: '化学品' },
  GAS: { name: 'Gas', nameZh: '液化气' },
  CONTAINER: { name: 'Containers', nameZh: '集装箱' },
  OFFSHORE: { name: 'Offshore Cargo', nameZh: '海工货物' },
  YACHT: { name: 'Guests', nameZh: '乘客' },
}

/** What a cargo is called: time charters, and those of somebody without a name, by what such ships carry. */
function nameOf({ details }: Cargo, language = 'en') {
  const { cargoName, anonymous, vesselType } = details
  // The cargoName of an anonymous charterer is passed over even when it is known: a TANKER cargo
  // is then just 'Oil'.
  const known = !cargoName || anonymous ? CARRIED[vesselType] : commodityNamed(cargoName)
  // When no list knows the cargo, a named one keeps its cargoName as typed, in both languages, and
  // an anonymous one falls back to the vesselType instead. An empty cargoName counts as missing.
  return (
    (language === 'zh' ? known?.nameZh : known?.name) ?? (anonymous ? vesselType : cargoName || vesselType)
  )
}

function charterer(cargo: Cargo) {
  if (cargo.details.anonymous) return undefined
  const user = buyerOf(cargo)
  // Without a user among its buyers, a cargo is still shown under the company recorded for it.
  // With neither, there is no charterer to name.
  return user ? companyOf(user) : companies.find(({ id }) => id === cargo.buyer?.companyId)
}

/**
 * A missing time, and 0 as well, gives an empty string, as toISOString would throw on an invalid
 * date. The text is in UTC.
 */
const dateOf = (time?: number) => (time ? new Date(time).toISOString() : '')

function cargoRow(cargo: Cargo) {
  const { id, no, status, details } = cargo
  const { loadingPort, deliveryPort, dischargingPort, volume, laycanFrom, laycanTo } = details
  const company = charterer(cargo)
  // The list also holds cargoes past the open status, and quotable tells the page which ones still
  // take offers. A hire has no loading port, so its delivery port stands in that field. The end of
  // the laycan serves as the validity too.
  return {
    id,
    rfqNo: no,
    quotable: status === 'O',
    nameZh: nameOf(cargo, 'zh'),
    companyName: company?.name,
    companyLogoUrl: company?.logoUrl,
    details: {
      cargoName: nameOf(cargo),
      quantity: Number(volume ?? 0),
      potentialLoadingPort: (loadingPort ?? deliveryPort)?.portName ?? '',
      potentialDischargingPort: dischargingPort?.portName ?? '',
      laycan: dateOf(laycanFrom),
      laycanEnd: dateOf(laycanTo),
      validityDttm: dateOf(laycanTo),
    },
  }
}

/**
 * filter makes a new array, so the sort leaves the order of the shared fleet alone.
 */
const openVessels = () => fleet.filter(({ isOnMarket }) => isOnMarket).sort((a, b) => b.updated - a.updated)

function vesselRow({ id, vessel, isAnonymous, owner, openPort, openDate }: FleetVessel) {
  const company = companies.find((one) => one.id === owner.companyId)
  return {
    id,
    vesselId: vessel.vessel_id,
    ...(isAnonymous ? {} : { name: vessel.name_of_ship, company }),
    countryCode: vessel.country_code,
    shipType: vessel.ship_type,
    sector: sectorOf(vessel),
    deadweight: vessel.deadweight,
    port: openPort,
    openPort: openPort.name,
    openDate: dateOf(openDate),
  }
}

export const listsAtHome = homeLists(
  {
    id: 6,
    from: shared.getCharteringCargo,
    name: ['Open Cargoes', '公开货盘'],
    itemType: ROW.cargo,
    // Given as a function, so the rows are made from the deals as they stand when the list is
    // asked for.
    rows: () => cargoes().map(cargoRow),
    filter: {
      from: shared.getCharteringCargoFilter,
      fields: [
        field('Cargo', '货物', 'cargoName', 'details'),
        field('Loading port', '装货港', 'potentialLoadingPort', 'details'),
      ],
    },
  },
  {
    id: 7,
    from: shared.getCharteringVessel,
    name: ['Open Vessels', '公开船盘'],
    itemType: ROW.vessel,
    rows: () => openVessels().map(vesselRow),
    filter: {
      from: shared.getCharteringVesselFilter,
      fields: [field('Ship type', '船型', 'shipType')],
      hasPlaces: true,
    },
  },
)

/**
 * A cargo's port is looked up by its name here, and an unknown or missing name gives undefined.
 * Vessels need no such search, since their openPort carries nameZh.
 */
const portZh = (name?: string) => portNamed(name)?.nameZh

const cargoHit = (cargo: Cargo): Hit => {
  const { charteringType, loadingPort, deliveryPort, dischargingPort, laycanFrom, laycanTo } = cargo.details
  // Same choice of ports as in cargoRow: the delivery port steps in when there is no loading port.
  const [from, to] = [(loadingPort ?? deliveryPort)?.portName, dischargingPort?.portName]
  return {
    dataId: cargo.id,
    tag: charteringTypes.Cargo,
    charterType: charteringType,
    name: nameOf(cargo),
    nameZh: nameOf(cargo, 'zh'),
    portName1: from,
    portName2: to,
    portNameZh1: portZh(from),
    portNameZh2: portZh(to),
    laycanFrom: dateOf(laycanFrom),
    laycanTo: dateOf(laycanTo),
  }
}

const vesselHit = ({ id, vessel, isAnonymous, openPort, openDate }: FleetVessel): Hit => {
  // An anonymous vessel goes by its type. The one name serves for both languages.
  const name = isAnonymous ? vessel.ship_type : vessel.name_of_ship
  return {
    dataId: id,
    tag: charteringTypes.Vessel,
    name,
    nameZh: name,
    countryCode: vessel.country_code,
    vesselType: sectorOf(vessel),
    portName1: openPort.name,
    portNameZh1: openPort.nameZh,
    laycanFrom: dateOf(openDate),
  }
}

/** What has found its vessel is no longer looked for. */
export const hits = (): Hit[] => [
  ...cargoes()
    .filter(({ status }) => status === 'O')
    .map(cargoHit),
  ...openVessels().map(vesselHit),
]
