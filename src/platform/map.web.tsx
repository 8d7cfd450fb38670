import { Asset } from 'expo-asset'
// All of it, so that it runs when this module is fetched ahead, and not when the map opens.
import * as maplibre from 'maplibre-gl'
import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import {
  DENSITY,
  isInSight,
  type MapFeature,
  type MapLayer,
  type MapMark,
  type MapProps,
  type MapSource,
  middleFor,
  nearestCopy,
  type Position,
  pressNearest,
  TOUCH,
} from './mapParts'
import { loadStyle, withoutFaults, withToken } from './mapStyle'

export type * from './mapParts'

/** All that is needed of the library's own sheet. */
const SHEET = `
.maplibregl-map { position: relative; overflow: hidden }
.maplibregl-canvas { position: absolute; left: 0; top: 0; outline: none }
.maplibregl-canvas-container.maplibregl-interactive { cursor: grab; touch-action: none; user-select: none }
.maplibregl-marker { position: absolute; left: 0; top: 0; will-change: transform }
`

function addSheet() {
  if (document.getElementById('map-sheet')) return
  const sheet = document.createElement('style')
  sheet.id = 'map-sheet'
  sheet.textContent = SHEET
  document.head.append(sheet)
}

/** One that does not come leaves the others. */
async function addImages(map: maplibre.Map, images: Record<string, number>) {
  await Promise.allSettled(
    Object.entries(images).map(async ([name, picture]) => {
      const { data } = await map.loadImage(Asset.fromModule(picture).uri)
      if (!map.hasImage(name)) map.addImage(name, data, { pixelRatio: DENSITY })
    }),
  )
}

/** Without a source, the layers that it feeds are faults in their turn. */
const ATTEMPTS = 4

/** The map draws nothing of a style that it does not understand in full: it gets the rest of it. */
function setStyle(
  map: maplibre.Map,
  style: maplibre.StyleSpecification,
  onFail: () => void,
  attempts = ATTEMPTS,
) {
  const faults: string[] = []
  const hear = ({ error }: maplibre.ErrorEvent) => {
    // They all come at once.
    if (faults.push(error.message) > 1) return
    queueMicrotask(() => {
      map.off('error', hear)
      if (attempts > 1) setStyle(map, withoutFaults(style, faults), onFail, attempts - 1)
      else onFail()
    })
  }
  map.on('error', hear)
  map.once('style.load', () => map.off('error', hear))
  map.setStyle(style, { diff: false })
}

const withSource = (layer: MapLayer, source: string) => ({ ...layer, source }) as maplibre.LayerSpecification

/** Brings the map from what was drawn to what is to be drawn, and touches nothing that is the same. */
function draw(map: maplibre.Map, drawn: readonly MapSource[], sources: readonly MapSource[]) {
  const old = new Map(drawn.map((source) => [source.id, source]))
  for (const { id, layers } of drawn) {
    if (sources.some((source) => source.id === id)) continue
    for (const layer of layers) map.removeLayer(layer.id)
    map.removeSource(id)
  }
  for (const { id, data, layers } of sources) {
    const before = old.get(id)
    if (!before) map.addSource(id, { type: 'geojson', data })
    else if (before.data !== data) map.getSource<maplibre.GeoJSONSource>(id)?.setData(data)
    if (before?.layers === layers) continue
    for (const layer of before?.layers ?? []) map.removeLayer(layer.id)
    for (const layer of layers) map.addLayer(withSource(layer, id))
  }
}

/** A mark's view is drawn by the page, in an element that the map moves. */
function Mark({ map, mark: { at, view } }: { map: maplibre.Map; mark: MapMark }) {
  const [element] = useState(() => document.createElement('div'))
  const [lon, lat] = at
  useEffect(() => {
    const marker = new maplibre.Marker({ element }).setLngLat([lon, lat]).addTo(map)
    return () => {
      marker.remove()
    }
  }, [map, element, lon, lat])
  return createPortal(view, element)
}

/** The map of the world. It is large: load this module when a map is opened. */
export default function MapView({
  ref,
  styleURL,
  service,
  center,
  zoom,
  minZoom,
  maxZoom,
  sources,
  images = {},
  marks = [],
  onPress,
  onReady,
  onDrawn,
  onFail,
  onMissing,
}: MapProps) {
  const frame = useRef<HTMLDivElement>(null)
  const [map, setMap] = useState<maplibre.Map>()
  const drawn = useRef<readonly MapSource[]>([])

  const press = useEffectEvent((created: maplibre.Map, x: number, y: number, at: Position) => {
    const touchable = sources.filter((source) => source.onPress)
    const hits = touchable.flatMap((source) => {
      const layers = source.layers.map(({ id }) => id).filter((id) => created.getLayer(id))
      const found = created.queryRenderedFeatures(
        [
          [x - TOUCH, y - TOUCH],
          [x + TOUCH, y + TOUCH],
        ],
        { layers },
      )
      return found.map((feature) => ({ source, feature: feature as unknown as MapFeature }))
    })
    if (!pressNearest(at, hits)) onPress?.()
  })
  const ready = useEffectEvent((created: maplibre.Map) => {
    setMap(created)
    onReady?.()
  })
  const finish = useEffectEvent(() => onDrawn?.())
  const fail = useEffectEvent(() => onFail?.())
  const hear = useEffectEvent((error: object, isDrawn: boolean) => {
    // What is drawn on the map may be missing, and later also a piece of the map itself.
    if ('sourceId' in error && sources.some(({ id }) => id === error.sourceId)) onMissing?.()
    else if (!isDrawn) onFail?.()
  })
  const open = useEffectEvent((container: HTMLElement) => {
    const created = new maplibre.Map({
      container,
      center,
      zoom,
      minZoom,
      maxZoom,
      attributionControl: false,
      dragRotate: false,
      pitchWithRotate: false,
      touchPitch: false,
      transformRequest: (address) => ({ url: withToken(address, service) }),
    })
    let isOpen = true
    created.once('remove', () => {
      isOpen = false
    })
    loadStyle(styleURL, service).then(
      (style) => isOpen && setStyle(created, style, fail),
      () => isOpen && onFail?.(),
    )
    return created
  })

  // Whoever draws the map has let the rest of the screen appear before.
  useLayoutEffect(() => {
    if (!frame.current) return
    addSheet()
    let created: maplibre.Map
    try {
      created = open(frame.current)
    } catch {
      // The browser cannot draw it.
      return fail()
    }
    created.touchZoomRotate.disableRotation()
    created.on('click', ({ point, lngLat }) => press(created, point.x, point.y, [lngLat.lng, lngLat.lat]))
    let isDrawn = false
    created.once('style.load', () => {
      created.on('error', (error) => hear(error, isDrawn))
      ready(created)
    })
    created.once('load', () => {
      isDrawn = true
      finish()
    })
    return () => {
      drawn.current = []
      created.remove()
    }
  }, [])

  const [hasImages, setHasImages] = useState(false)
  const pictures = useRef(images)
  useEffect(() => {
    if (map) void addImages(map, pictures.current).finally(() => setHasImages(true))
  }, [map])

  useEffect(() => {
    if (!map || !hasImages) return
    draw(map, drawn.current, sources)
    drawn.current = sources
  }, [map, hasImages, sources])

  useImperativeHandle(
    ref,
    () => ({
      flyTo: (at, { zoom: to, duration = 1000 } = {}) =>
        map?.flyTo({ center: at, zoom: to ?? map.getZoom(), duration }),
      reveal(at, room) {
        if (!map) return
        // As the map knows them: asking the page would make it lay out everything at once.
        const { width, height } = map.transform
        const { x, y } = map.project(nearestCopy(at, map.getCenter().lng))
        if (isInSight(x, y, width, room)) return
        map.easeTo({ center: middleFor(at, (height - room) / 2, map.getZoom()) })
      },
      zoomBy(steps, at, room) {
        if (!map) return
        const { width, height } = map.transform
        const place = at && nearestCopy(at, map.getCenter().lng)
        const { x, y } = place ? map.project(place) : { x: -1, y: -1 }
        const around = isInSight(x, y, width, room ?? height) ? place : undefined
        map.zoomTo(map.getZoom() + steps, { duration: 300, around })
      },
    }),
    [map],
  )

  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <div ref={frame} style={{ width: '100%', height: '100%' }} />
      {map && marks.map((mark) => <Mark key={mark.id} map={map} mark={mark} />)}
    </div>
  )
}
