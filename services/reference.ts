/*
 * Answers lookups of ports, countries, vessels, dictionaries and settings over Hono, from records
 * held in memory. A typical handler reads the query or the JSON body, searches the records and
 * replies through done, or through c.json where the caller takes the bare value. For each path,
 * route supplies the leading arguments of on. Two maps are shared between handlers: they keep a
 * device's currency and delivery port until lastDeliveryPort asks for them.
 */
import { Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { countries } from './records/countries'
import { dictionary } from './records/dictionaries'
import { findPorts, popularPorts, portAt, ports, portsWithin } from './records/ports'
import { settings } from './records/settings'
import { findVessels, type Vessel, vessels } from './records/vessels'
import { done, nameIn, route } from './reply'

/**
 * The length of a reply where the caller names no size.
 */
const PAGE = 20

export const reference = new Hono()

/** These two answer without the envelope, under names of their own. */
const callingCodes = countries.map((country) => ({
  ...country,
  countryCode: country.iso,
  dialingCode: country.phonecode,
}))
reference.on(...route(paths.countryCode), (c) => c.json(callingCodes))
reference.on(...route(paths.countryCodeNew), (c) => c.json(callingCodes))
reference.on(...route(paths.getNationalityList), (c) => done(c, countries))
const nationalities = countries.map(({ name }) => name)
reference.on(...route(paths.nationalityList), (c) => done(c, nationalities))

reference.on(...route(paths.getAllPorts), (c) => done(c, ports))
reference.on(...route(paths.soPort), (c) => done(c, ports))
reference.on(...route(paths.getAllPopularPorts), (c) => done(c, popularPorts()))

interface PortSearch {
  name?: string
  /** Without it, all ports are asked for. */
  page?: { size: number; current: number }
  needHot?: boolean
  /** Which popular ports. */
  hot?: string
}

reference.on(...route(paths.getCommonSearchPorts), async (c) => {
  const { name, page, needHot, hot } = await c.req.json<PortSearch>()
  const found = findPorts(name)
  // Pages count from 1, so size 10 and current 2 cut out the places 10 to 19. The total below
  // still counts everything that was found.
  const list = page ? found.slice((page.current - 1) * page.size, page.current * page.size) : found
  return done(c, { list, total: found.length, hot: needHot ? popularPorts(hot) : undefined })
})

reference.on(...route(paths.searchPortSimple), (c) => {
  const offset = Number(c.req.query('offset') ?? 0)
  // The offset counts ports, not pages: 40 gives the third twenty.
  return done(c, findPorts(c.req.query('portName')).slice(offset, offset + PAGE))
})
reference.on(...route(paths.portsForKey), (c) => done(c, findPorts(c.req.query('keyword')).slice(0, PAGE)))
reference.on(...route(paths.searchPortRFQ), (c) => done(c, findPorts(c.req.query('keyword')).slice(0, PAGE)))

reference.on(...route(paths.getCountryByRegion), (c) => {
  // A set, so that a country with many ports is listed once, in the order of countries.
  const within = new Set(portsWithin(c.req.query('regionId')).map(({ countryId }) => countryId))
  const found = countries.flatMap(({ id, name }) => (within.has(id) ? [{ id, name, type: 'country' }] : []))
  return done(c, found)
})
reference.on(...route(paths.getPortByRegionCountry), (c) =>
  done(c, portsWithin(c.req.query('regionId'), c.req.query('countryId'))),
)

const TERMINALS = ['Container Terminal', 'Bulk Terminal', 'Oil Terminal', 'Cruise Terminal']
/** The shop answers without the envelope. */
reference.on(...route(paths.locationPort), async (c) => {
  const { name, id, pageSize } = await c.req.json<{ name?: string; id?: string; pageSize: number }>()
  // A missing or empty id lets every country through.
  const found = findPorts(name).filter(({ countryId }) => !id || countryId === id)
  const named = found.map((port) => {
    const name = nameIn(c, port)
    return { id: port.id, name, display: `${name}, ${port.countryName}` }
  })
  // Starts at the first match, as there is no page number; without a pageSize, slice returns the
  // whole list.
  return c.json(named.slice(0, pageSize))
})

reference.on(...route(paths.getTerminalList), (c) => {
  // An unknown or missing portId falls back to Singapore, so the list is never empty. Each
  // terminal's id is the port's id with a digit from 0 to 3 added.
  const port = ports.find(({ id }) => id === c.req.query('portId')) ?? portAt('SGSIN')
  return done(
    c,
    TERMINALS.map((kind, index) => ({ id: `${port.id}${index}`, terminalName: `${port.name} ${kind}` })),
  )
})

reference.on(...route(paths.searchPortGql), async (c) => {
  const { limit, keyword } = await c.req.json<{ limit: number; keyword: string }>()
  return done(c, findPorts(keyword).slice(0, limit))
})

/** The search has its vessels from a map. */
const asPlace = (properties: Vessel) => ({ properties })

reference.on(...route(paths.vesselSearchGql), async (c) => {
  const { limit, keyword } = await c.req.json<{ limit: number; keyword: string }>()
  // Matches keep the order of the fleet, so an empty keyword gives its first ships, up to the
  // limit.
  return done(c, findVessels(keyword).slice(0, limit).map(asPlace))
})
reference.on(...route(paths.vesselDetailForMmsi), (c) => {
  const vessel = vessels.find(({ mmsi }) => mmsi === c.req.query('mmsi'))
  return done(c, vessel)
})

reference.on(...route(paths.getDictData), (c) =>
  done(c, dictionary(c.req.query('dicType'), c.req.query('language'))),
)
/** The shop keeps what a device chose. */
const currencies = new Map<string, string>()
/**
 * Kept in memory by device, like the currencies: a restart empties both maps, and a later choice
 * replaces the earlier one.
 */
const deliveryPorts = new Map<string, string>()

reference.on(...route(paths.syncSupplyCurrency), async (c) => {
  const { currency, deviceId } = await c.req.json<{ currency: string; deviceId: string }>()
  currencies.set(deviceId, currency)
  return done(c, { currency })
})
reference.on(...route(paths.recordDeliveryPort), async (c) => {
  const { portId, deviceId } = await c.req.json<{ portId: string; deviceId: string }>()
  deliveryPorts.set(deviceId, portId)
  return done(c, null)
})
reference.on(...route(paths.lastDeliveryPort), async (c) => {
  const { deviceId } = await c.req.json<{ deviceId: string }>()
  const port = ports.find(({ portId }) => portId === deliveryPorts.get(deviceId))
  // Without a port that matches the remembered portId the whole reply is null, so a currency the
  // device chose is not sent either.
  if (!port) return done(c, null)
  const { id, portId, name, nameZh, countryCode, countryId } = port
  // The Chinese name is given only when the header is exactly 'zh' and the port has one; otherwise
  // the && yields a falsy value and name is used.
  const portName = (c.req.header('language') === 'zh' && nameZh) || name
  return done(c, { id, portId, portName, countryCode, countryId, currency: currencies.get(deviceId) })
})

reference.on(...route(paths.getLanguageList), (c) => done(c, dictionary('HRB_LANGUAGE_LIST')))

reference.on(...route(paths.fastSearchPdaOrFda), async (c) => {
  const { keyword } = await c.req.json<{ keyword: string }>()
  const names = [
    ...findVessels(keyword).map((vessel) => vessel.name_of_ship),
    ...findPorts(keyword).map((port) => nameIn(c, port)),
  ]
  // Vessels stand before ports in the list, so ports appear only when fewer than twenty vessels
  // match.
  return done(c, names.slice(0, PAGE))
})

reference.on(...route(paths.getDefaultData), (c) => {
  const configContent = settings.get(c.req.param('name') ?? '')
  // An unknown name or an empty setting gives null here, whereas queryConfigByName passes on an
  // object in either case.
  return done(c, configContent ? { configContent } : null)
})

reference.on(...route(paths.queryConfigByName), (c) =>
  done(c, { configContent: settings.get(c.req.query('name') ?? '') }),
)

/** What goes with a screen, for each the same here. */
const guides = ['BU', 'PA', 'SS', 'MS'].map((buType) => ({ buType }))
reference.on(...route(paths.guideList), (c) => done(c, guides))
reference.on(...route(paths.guideListNew), (c) => done(c, guides))

// The application holds every text that there is so far.
reference.on(...route(paths.queryLatestLangPackage), (c) => done(c, { version: 1, texts: {} }))
