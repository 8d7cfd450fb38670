/*
 * Answers three lookups inside ports with records made on the spot: the terminals of a port, the
 * berths of a terminal, and the companies that act as agents. Terminals and berths are not stored.
 * A terminal's id is the port's id with a position from 0 to 3 behind it, and the berth handler
 * works from the end of that id alone, so one terminal shows the same berths at each request.
 */
import { Hono } from 'hono'
import { paths } from '@/vessels/endpoints'
import { companies } from '../records/companies'
import { ports } from '../records/ports'
import { done, route } from '../reply'

/** Terminals, berths and agents. */
export const inPort = new Hono()

const TERMINALS = ['Container Terminal', 'Bulk Terminal', 'Oil Terminal', 'Cruise Terminal']

/** Only ports that matter have terminals here. */
inPort.on(...route(paths.terminals), (c) => {
  // A port that is unknown or has no `nameZh` gets an empty list, so the optional `port?.id` below
  // never ends up as "undefined" in an id.
  const port = ports.find(({ id }) => id === c.req.param('portId'))
  const kinds = port?.nameZh ? TERMINALS : []
  return done(
    c,
    kinds.map((kind, index) => ({ id: `${port?.id}${index}`, terminalName: `${port?.name} ${kind}` })),
  )
})

inPort.on(...route(paths.berths), (c) => {
  // The last three characters decide everything: "…120" gives 3 + 120 % 3 = 3 berths, the first
  // with a maxLoa of 180. Characters that form no number give NaN, hence no berths; a missing id
  // counts as 0.
  const number = Number((c.req.param('terminalId') ?? '').slice(-3))
  return done(
    c,
    Array.from({ length: 3 + (number % 3) }, (_, index) => ({
      berthName: `Berth ${index + 1}`,
      maxLoa: 180 + ((number + index) % 5) * 45,
      maxDraft: 9.5 + ((number + index) % 6) * 1.5,
      berthLength: 210 + ((number + index) % 5) * 50,
      dwt: 30_000 + ((number + index) % 5) * 45_000,
      maxBeam: 30 + ((number + index) % 4) * 8,
      maxDisplacement: index % 3 === 2 ? null : 45_000 + ((number + index) % 5) * 60_000,
      draught: index % 4 === 3 ? null : 9 + ((number + index) % 6) * 1.5,
    })),
  )
})

inPort.on(...route(paths.agencies), (c) => {
  // One matching category is enough, and a company with several is still listed once.
  const agents = companies.filter(({ categories }) => categories.some((one) => one.startsWith('PA')))
  return c.json(agents.map(({ id, name, logoUrl }) => ({ id, name, logoUrl })))
})
