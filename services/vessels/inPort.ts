import { Hono } from 'hono'
import { HRB_URL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/vessels/endpoints'
import { companies } from '../records/companies'
import { ports } from '../records/ports'
import { at, done } from '../reply'

/** Terminals, berths and agents. */
export const inPort = new Hono()

const data = (path: string, rest = '') => at(HRB_URL, path, rest)

const TERMINALS = ['Container Terminal', 'Bulk Terminal', 'Oil Terminal', 'Cruise Terminal']

/** Only ports that matter have terminals here. */
inPort.get(data(paths.terminals, '/:environment/:port'), (c) => {
  const port = ports.find(({ id }) => id === c.req.param('port'))
  const kinds = port?.nameZh ? TERMINALS : []
  return done(
    c,
    kinds.map((kind, index) => ({ id: `${port?.id}${index}`, terminalName: `${port?.name} ${kind}` })),
  )
})

inPort.get(data(paths.berths, '/:environment/:terminal'), (c) => {
  const number = Number((c.req.param('terminal') ?? '').slice(-3))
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

inPort.post(data(paths.agencies), (c) => {
  const agents = companies.filter(({ categories }) => categories.some((one) => one.startsWith('PA')))
  return done(
    c,
    agents.map(({ id, name, logoUrl }) => ({ id, name, logoUrl })),
  )
})
