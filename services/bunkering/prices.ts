import { type Context, Hono } from 'hono'
import { paths } from '@/bunkering/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { dealsOf } from '../market/deals'
import { isSide } from '../market/parties'
import { type Port, popularPorts, ports } from '../records/ports'
import { done, nameIn, refused, route } from '../reply'
import { signedIn } from '../session'
import { grades, latestPrices, pricedPorts } from './priceModel'
import type { EnquiryForm } from './terms'

const RECENT = 3

const portOf = (portId?: string) => ports.find(({ id }) => id === String(portId))

const rowOf = (c: Context, port: Port) => {
  const gradeprices = latestPrices(port)
  const { portId, portCode } = port
  return {
    portId,
    portCode,
    portName: nameIn(c, port),
    gradeprices,
    lastUpdateTime: gradeprices[0]?.obtainDate,
  }
}

export const prices = new Hono()

prices.on(...route(paths.selectAllGrade), (c) => done(c, grades))

prices.on(...route(paths.selectAllPricesByPort), async (c) => {
  const {
    ports: wanted = [],
    page,
    deviceId,
  } = await c.req.json<{
    ports?: string[]
    page?: { pageNo: number; pageSize: number }
    deviceId?: string
  }>()
  const chosen = wanted.length > 0 ? wanted.flatMap((id) => portOf(id) ?? []) : popularPorts()
  const { pageNo = 1, pageSize = 20 } = page ?? {}
  const user = signedIn(c)
  const enquired = dealsOf<EnquiryForm>('bunkering.enquiry')
    .filter((deal) => (user ? isSide(deal, 'buyer', user) : deal.buyer?.deviceId === deviceId))
    .map(({ details }) => portOf(details.optPort))
  const recent = pricedPorts.filter((port) => enquired.includes(port) && !chosen.includes(port))
  return done(c, {
    records: chosen.slice((pageNo - 1) * pageSize, pageNo * pageSize).map((port) => rowOf(c, port)),
    recentPortsRecords: recent.slice(0, RECENT).map((port) => rowOf(c, port)),
  })
})

prices.on(...route(paths.selectPortGradesLatestPrices), async (c) => {
  const { portId } = await c.req.json<{ portId?: string }>()
  const port = portOf(portId)
  return port ? done(c, latestPrices(port)) : refused(c, 'There is no such port')
})

prices.on(...route(shared.portDistanceRangePrice), (c) => {
  const port = portOf(c.req.param('portId'))
  if (!port) return refused(c, 'There is no such port')
  return done(c, { portName: nameIn(c, port), prices: latestPrices(port) })
})
