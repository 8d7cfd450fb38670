/*
 * Answers the requests of the calculators: port costs, currencies, distances, voyages and the
 * value of vessels. The handlers look up ports and vessels in the records, leave the reckoning to
 * the neighbouring modules, and wrap the result. The wrapping differs by operation: some answer
 * with a `code` and `data`, some bare, and some in the envelope that `done` and `refused` make. A
 * client reads each in its own form, so they cannot be swapped.
 */
import { Hono } from 'hono'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { paths } from '@/tools/endpoints'
import { heldTo } from '../contract'
import { countries } from '../records/countries'
import { type Port, ports } from '../records/ports'
import { seaRoute } from '../records/seaRoutes'
import { findVessels } from '../records/vessels'
import { done, nameIn, refused, route, status } from '../reply'
import * as contract from './contract'
import { currencies, currencyOfCountry } from './currencies'
import { COMMENTS, costsOf, estimate, fieldsOf, particulars, total } from './portCosts'
import { formOf, TYPES, valuationOf, valueRange } from './valuation'
import { bunkerPrices, type Voyage, voyageReport } from './voyage'

/** The calculators. Anybody may use them. */
export const tools = new Hono()
// Stands before the handlers because Hono runs what matches in the order of registration. The
// spread passes on every export of contract.ts by name.
tools.route('/', heldTo({ paths, ...contract }))

/** The envelope of the calculators' own service. */
const answer = (data: unknown) => ({ code: 200, data })
/**
 * The HTTP status stays 200; only `code` tells a refusal from an answer. `data` is null, or a list
 * of labels where fields are missing.
 */
const refusal = (data: unknown = null) => ({ code: 400, data })

// The cost of a port call, by a form that depends on the port.

const withPorts = new Set(ports.map(({ countryCode }) => countryCode))
// Countries without a port in the records are left out, so none is offered whose list of ports
// would be refused as empty.
tools.on(...route(paths.country), (c) =>
  c.json(
    answer(
      countries.flatMap((one) =>
        withPorts.has(one.iso) ? [{ country: one.iso, countryFullName: nameIn(c, one) }] : [],
      ),
    ),
  ),
)

const portsOf = (country: string) => ports.filter(({ countryCode }) => countryCode === country)
/**
 * Takes the English or the Chinese name, since the list of ports gives out whichever `nameIn`
 * picks for the request.
 */
const portIn = (country: string, name: string) =>
  portsOf(country).find((port) => port.name === name || port.nameZh === name)

tools.on(...route(paths.portList), (c) => {
  const found = portsOf(c.req.param('countryCode') ?? '').map((port) => ({ port: nameIn(c, port) }))
  return c.json(found.length > 0 ? answer(found) : refusal())
})

tools.on(...route(paths.field), (c) => {
  const port = portIn(c.req.param('country') ?? '', c.req.param('port') ?? '')
  return c.json(port ? answer(fieldsOf(port)) : refusal())
})

tools.on(...route(paths.calculate), async (c) => {
  const form = await c.req.json<Record<string, string>>()
  const port = portIn(form.country ?? '', form.port ?? '')
  // Checked first, because the port decides which fields are required. The label has the same
  // shape as those of missing fields below.
  if (!port) return c.json(refusal([{ label: 'Port' }]))
  // An empty text counts as missing, but the text "0" does not, so a stay of "0" passes.
  const isMissing = (field: { required?: boolean; paramName: string }) =>
    field.required && !form[field.paramName]
  const missing = fieldsOf(port).filter(isMissing)
  if (missing.length > 0) return c.json(refusal(missing.map(({ fieldName }) => ({ label: fieldName }))))
  // The form arrives as texts, hence the conversion. Of all that it asks for, only these three
  // change the costs.
  const items = costsOf(port, {
    grt: Number(form.grt),
    loa: Number(form.loa),
    stay: Number(form.portStay),
  })
  const rows = items.map(({ name, cost }) => ({ fieldName: name, value: cost, comment: COMMENTS[name] }))
  // Sums the rounded rows, so the total agrees with what is shown above it.
  return c.json(answer([...rows, { fieldName: 'Grand Total', value: total(items), comment: '' }]))
})

tools.on(...route(paths.searchVessel), async (c) => {
  const { name } = await c.req.json<{ name?: string }>()
  const found = findVessels(name).slice(0, 50).map(particulars)
  return c.json({ totalRecord: found.length, data: found })
})

tools.on(...route(paths.allCurrencies), (c) => c.json(answer(currencies)))
tools.on(...route(paths.getCurrencyByCountryCode), (c) =>
  c.json(answer(currencyOfCountry(c.req.param('countryCode') ?? ''))),
)

tools.on(...route(shared.apiPortV2Calculate), async (c) => {
  const { portId, dwt, purpose } = await c.req.json<{ portId: string; dwt: string; purpose: string }>()
  const port = ports.find(({ id }) => id === portId)
  return port ? done(c, estimate(port, Number(dwt), purpose)) : refused(c, 'There is no such port')
})

// Distances and voyages.

/** By its English name alone. */
const portCalled = (text: string) => ports.find(({ name }) => name === text)

/**
 * Joins the legs between ports in the order given, or gives undefined if any name is unknown. Each
 * longitude is brought into the range from -180 up to, but not including, 180: 190 becomes 370 %
 * 360 - 180 = -170. The second `+ 360` is there because `%` keeps the sign in JavaScript: -190
 * gives -10, then 350, then 170.
 */
async function routeThrough(names: string[]) {
  const stops = names.map(portCalled)
  if (!stops.every((port): port is Port => port !== undefined)) return undefined
  // `slice(1)` shifts the list by one, so `index` points at the stop before `port`: A, B, C gives
  // A to B and B to C. `Promise.all` keeps that order. Fewer than two stops give no legs.
  const routes = await Promise.all(stops.slice(1).map((port, index) => seaRoute(stops[index] as Port, port)))
  const Legs = routes.map(({ distance }) => ({ Distance: distance }))
  return {
    Legs,
    // Longitudes end at 180°, and a route that goes on begins anew at the other end.
    Waypoints: routes
      .flatMap(({ line }) => line)
      .map(([lon, lat]) => [((((lon + 180) % 360) + 360) % 360) - 180, lat]),
  }
}

tools.on(...route(paths.ds_distance), async (c) => {
  const route = await routeThrough((await c.req.json<{ Ports: string[] }>()).Ports)
  // The bare form has no field for a refusal, so the HTTP status has to carry it.
  return route ? c.json(route) : status(c, 404, 'There is no such port')
})
// The same for the businesses, in their envelope.
tools.on(...route(shared.portDistance), async (c) => {
  const route = await routeThrough((await c.req.json<{ Ports: string[] }>()).Ports)
  return route ? done(c, route) : refused(c, 'There is no such port')
})

// Success is 0 here, not the 200 of `answer`.
tools.on(...route(paths.tce_bunker_price), (c) => c.json({ code: 0, info: bunkerPrices() }))
tools.on(...route(paths.tce_data), async (c) => c.json(voyageReport(await c.req.json<Voyage>())))

// What a vessel is worth.

tools.on(...route(paths.valuation), async (c) => {
  const data = valuationOf(await c.req.json())
  return data ? c.json({ data }) : status(c, 404, 'There is no such vessel')
})

tools.on(...route(paths.msitype), (c) => c.json(Object.keys(TYPES)))
tools.on(...route(paths.msiField), (c) => done(c, formOf(c.req.query('type') ?? '')))
tools.on(...route(paths.valuationWithMSI), async (c) => {
  const { type, dwt, yearBuild } = await c.req.json<{ type: string; dwt: number; yearBuild: number }>()
  const sector = TYPES[type]
  if (!sector) return refused(c, 'This type cannot be valued')
  // The range sits in a `data` of its own within the envelope of `done`.
  return done(c, { data: valueRange({ sector, dwt: Number(dwt), yearBuild: Number(yearBuild) }) })
})

tools.on(...route(paths.createEnquiry), async (c) => {
  const { email } = await c.req.json<{ email?: string }>()
  // The code goes out as a text here, while `answer` sends a number, so a client has to accept
  // both.
  return c.json(email ? { code: '200' } : { code: '400', message: 'Somebody has to be told' })
})
