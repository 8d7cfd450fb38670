import { Hono } from 'hono'
import { PORT_LAYER_URL } from '@/core/settings/ApiEndpoints'
import { paths } from '@/vessels/endpoints'
import { heldTo } from '../contract'
import { findPorts } from '../records/ports'
import { at, route } from '../reply'
import * as contract from './contract'
import { point } from './features'
import { graph } from './graph'
import { inPort } from './inPort'
import { mapService } from './mapStyle'
import { calls } from './portCalls'
import { searches } from './searches'
import { ships } from './ships'
import { weatherAt } from './weather'

/** Ships on the map and in searches, ports with what is in them, and the map itself. Anybody may ask. */
export const vesselServices = new Hono()

vesselServices.route('/', heldTo({ paths, ...contract }))
for (const part of [mapService, ships, calls, searches, graph, inPort]) vesselServices.route('/', part)

vesselServices.on(...route(paths.weather), async (c) => {
  const { lon, lat } = await c.req.json<{ lon: number; lat: number }>()
  return c.json(weatherAt(lon, lat, Date.now()))
})

/** A layer that the map loads by itself. */
vesselServices.get(at(PORT_LAYER_URL, 'geoserver/gis/ows'), (c) => {
  const features = findPorts().map((port) => {
    const { id, name, nameZh, countryCode, portCode: unctad, timezone } = port
    return point(id, port, { id, name, nameZh, countryCode, unctad, others: { timezone } })
  })
  return c.json({ type: 'FeatureCollection', features })
})
