import { Hono } from 'hono'
import { MAP_URL, MAPBOX_URL, PORT_LAYER_URL } from '@/core/settings/ApiEndpoints'
import { paths } from '@/vessels/endpoints'
import { heldTo } from '../contract'
import { findPorts } from '../records/ports'
import { vessels } from '../records/vessels'
import { at, done, route } from '../reply'
import * as contract from './contract'
import { graph } from './graph'
import { inPort } from './inPort'
import { mapSource, mapStyle } from './mapStyle'
import { calls } from './portCalls'
import { foundOnMap, portOnMap, searches } from './searches'
import { ships } from './ships'
import { weatherAt } from './weather'

/** Ships on the map and in searches, ports with what is in them, and the map itself. Anybody may ask. */
export const vesselServices = new Hono()

vesselServices.route('/', heldTo({ paths, ...contract }))
for (const part of [ships, calls, searches, graph, inPort]) vesselServices.route('/', part)

vesselServices.on(...route(paths.weather), async (c) => {
  const { lon, lat } = await c.req.json<{ lon: number; lat: number }>()
  return c.json(weatherAt(lon, lat, Date.now()))
})

/** Layers that the map loads by itself. */
vesselServices.get(at(PORT_LAYER_URL, 'geoserver/gis/ows'), (c) => {
  const isOfPorts = c.req.query('typeName')?.includes('ports')
  const features = isOfPorts ? findPorts().map(portOnMap) : vessels.map(foundOnMap)
  return c.json({ type: 'FeatureCollection', features })
})

vesselServices.get(at(MAPBOX_URL), (c) => c.json(mapStyle(c.req.url, c.req.query('language') === 'zh')))
vesselServices.get(at(MAP_URL, '', ':source'), (c) => {
  const source = mapSource(c.req.param('source') ?? '')
  return source ? c.body(source, 200, { 'content-type': 'application/json' }) : c.notFound()
})

/** What goes with a screen, for each the same here. */
vesselServices.on(...route(paths.guideList), (c) =>
  done(
    c,
    ['BU', 'PA', 'SS', 'MS'].map((buType) => ({ buType })),
  ),
)
