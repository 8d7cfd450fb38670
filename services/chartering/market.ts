import { Hono } from 'hono'
import type { MarketQuery } from '@/chartering/api/CargoApi'
import type { PageQuery } from '@/chartering/api/calls'
import { paths } from '@/chartering/endpoints'
import type { CargoEnquiry, CharteringType } from '@/chartering/records'
import { findDeal } from '../market/deals'
import { buyerOf } from '../market/parties'
import { DAY } from '../market/times'
import { companies } from '../records/companies'
import { ports } from '../records/ports'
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
import { offerStatusOf } from './steps'

/** Cargoes on the market, and those that suit somebody. */
export const market = new Hono()

/** Companies are verified, other users are not. */
const hasCompany = (cargo: Cargo) => Boolean(cargo.buyer?.companyId ?? buyerOf(cargo)?.companyId)

/** A cargo as anybody may read it, and its charterer all of it. */
export function marketCargo(cargo: Cargo, reader: Reader): CargoEnquiry {
  const { known } = cargo.details
  const living = livingOffer(cargo, reader.user?.companyId)
  const isHidden = isNameless(cargo, 'seller', living)
  const isMine = isOwn(cargo.buyer, reader)
  return {
    ...(isMine ? ownEnquiry(cargo, reader.user) : enquiryRecord(cargo, isHidden)),
    browseCount: known?.views,
    recommendFlag: known?.isRecommended ? '1' : undefined,
    offered: Boolean(living && isStanding(living)),
    autFlag: !isHidden && hasCompany(cargo) ? '1' : undefined,
  }
}

const onMarket = () => openCargoes().filter(({ details }) => details.cargoStatus === 'MARKET_ORDER')

type Query = Partial<MarketQuery> & { deviceId?: string }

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

for (const name of [paths.cargoList, paths.getOpenEnquiryList])
  market.on(...route(name), async (c) => {
    const { deviceId, page, sorts, ...query } = await c.req.json<Query>()
    const rows = onMarket()
      .filter(passes(query))
      .map((cargo) => marketCargo(cargo, readerOf(c, deviceId)))
    return done(c, portsIn(c, pageOf(sorted(rows, sorts), page)))
  })

const UNKNOWN = 'There is no such record'

const cargoWith = (id: unknown) => {
  const cargo = findDeal<CargoDetails>(id)
  return cargo?.kind === 'chartering.cargo' ? cargo : undefined
}

// Words after the same "/" are other calls.
market.on(...route(paths.enquiryDetails), async (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const cargo = cargoWith(c.req.param('id'))
  if (!cargo) return refused(c, UNKNOWN)
  const { details, history } = cargo
  if (!isOwn(cargo.buyer, reader))
    details.known = { ...details.known, views: (details.known?.views ?? 0) + 1 }
  return done(c, portsIn(c, { ...marketCargo(cargo, reader), enquiryDate: history[0]?.time }))
})

// For a charterer

market.on(...route(paths.findMyOpenCargo), async (c) => {
  const { deviceId, ...page } = await c.req.json<PageQuery & { deviceId?: string }>()
  const reader = readerOf(c, deviceId)
  const mine = openCargoes().filter(({ buyer }) => isOwn(buyer, reader))
  const { content, total } = pageOf(mine, page)
  const openCargos = content.map((cargo) => ownEnquiry(cargo, reader.user))
  return done(c, portsIn(c, { openCargos, total }))
})

market.on(...route(paths.matchByEnquiryId), async (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const cargo = cargoWith(c.req.param('id'))
  if (!cargo || !isOwn(cargo.buyer, reader)) return refused(c, UNKNOWN)
  return done(c, portsIn(c, await vesselsFor(cargo.details, reader, cargo)))
})

market.on(...route(paths.cargoName), async (c) => {
  const { cargoName = '', vesselType } = await c.req.json<{ cargoName?: string; vesselType?: string }>()
  const wanted = cargoName.trim().toLowerCase()
  const isChinese = c.req.header('language') === 'zh'
  const found = commodities.filter(
    ({ name, nameZh, sector = '' }) =>
      (!vesselType || isOfSector(sector, vesselType)) &&
      [name.toLowerCase(), nameZh].some((text) => text.includes(wanted)),
  )
  return done(
    c,
    found.map(({ id, name, nameZh }) => ({ id, cargoName: isChinese ? nameZh : name })),
  )
})

// For an owner

market.on(...route(paths.matchByVesselId), async (c) => {
  const reader = readerOf(c, c.req.query('deviceId'))
  const id = c.req.param('id') ?? ''
  const entry = fleet.find((one) => [one.id, one.vessel.vessel_id].includes(id) && isOwn(one.owner, reader))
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
  openPortId?: string
  openPortName?: string
  charteringType?: CharteringType | 'ALL'
  page?: PageQuery
  deviceId?: string
}

market.on(...route(paths.getOpenCargoList), async (c) => {
  const { vesselId, openDate, openPortId, openPortName, page, ...more } = await c.req.json<Position>()
  const { charteringType = 'ALL', deviceId } = more
  const reader = readerOf(c, deviceId)
  const vessel = vessels.find(({ vessel_id }) => vessel_id === vesselId)
  const port = ports.find(({ id }) => id === openPortId) ?? portNamed(openPortName)
  if (!vessel || !port || !openDate) return done(c, { openCargos: [] })
  const found = await cargoesFor({ vessel, port, free: Number(openDate), charteringType }, reader)
  const openCargos = pageOf(found, page).content.map((cargo) => marketCargo(cargo, reader))
  return done(c, portsIn(c, { openCargos }))
})

const isInvited = (cargo: Cargo, companyId?: string) => livingOffer(cargo, companyId)?.status === 'O'

/** All that the company's vessels could carry, each once. */
async function matchedBy(reader: Reader) {
  const own = fleet.filter(({ owner }) => isOwn(owner, reader))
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
  const invited = openCargoes().filter((cargo) => isInvited(cargo, companyId))
  const matched = isWanted('MATCHED') ? [...(await matchedBy(reader))] : []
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
  const living = cargo && livingOffer(cargo, userOf(c).companyId)
  // Whose offer has run out may send another one.
  return done(c, living && living.status !== 'E' ? offerStatusOf(living) : 'UNKNOWN')
})

// For everybody

market.on(...route(paths.getNumbers), (c) =>
  done(c, {
    shipOwners: companies.filter(({ bizType }) => bizType === 'shipowner').length,
    openTonnages: fleet.filter(({ isOnMarket }) => isOnMarket).length,
    openCargoes: onMarket().length,
  }),
)
