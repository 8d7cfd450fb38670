import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Images,
  Layer,
  type LayerProps,
  LogManager,
  type MapRef,
  Map as MapView,
  Marker,
  TransformRequestManager,
} from '@maplibre/maplibre-react-native'
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import {
  DENSITY,
  isInSight,
  type MapFeature,
  type MapProps,
  type MapSource,
  middleAround,
  middleFor,
  nearestCopy,
  type Position,
  pressNearest,
  TOUCH,
} from './mapParts'
import { loadStyle } from './mapStyle'

export type * from './mapParts'

const dense = (images: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(images).map(([name, picture]) => [
      name,
      { source: { ...Image.resolveAssetSource(picture), scale: DENSITY } },
    ]),
  )

const listeners = new Set<(message: string) => void>()

// Of a source that does not come, the map tells nobody but its log.
LogManager.onLog(({ message }) => {
  for (const hear of listeners) hear(message)
  // It is logged all the same.
  return false
})

function useMissing(sources: readonly MapSource[], onMissing?: () => void) {
  useEffect(() => {
    const loaded = sources.filter(({ data }) => typeof data === 'string')
    const hear = (message: string) => {
      if (loaded.some(({ id }) => message.includes(`Failed to load source ${id}:`))) onMissing?.()
    }
    listeners.add(hear)
    return () => {
      listeners.delete(hear)
    }
  }, [sources, onMissing])
}

/** The map of the world. It is large: load this module when a map is opened. */
export default function WorldMap({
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
  const map = useRef<MapRef>(null)
  const camera = useRef<CameraRef>(null)
  const size = useRef({ width: 0, height: 0 })
  useMissing(sources, onMissing)

  const [style, setStyle] = useState<string>()
  const fail = useEffectEvent(() => onFail?.())
  useEffect(() => {
    let isOpen = true
    loadStyle(styleURL, service).then(
      (loaded) => isOpen && setStyle(JSON.stringify(loaded)),
      () => isOpen && fail(),
    )
    return () => {
      isOpen = false
    }
  }, [styleURL, service])

  useEffect(() => {
    const { host, token } = service
    if (!token) return
    const match = `^${host.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}`
    const id = TransformRequestManager.addUrlSearchParam({ match, name: 'access_token', value: token })
    return () => {
      TransformRequestManager.removeUrlSearchParam(id)
    }
  }, [service])

  useImperativeHandle(ref, () => ({
    async flyTo(at, { zoom: to, duration = 1000 } = {}) {
      camera.current?.flyTo({ center: at, zoom: to ?? (await map.current?.getZoom()), duration })
    },
    async reveal(at, room) {
      if (!map.current) return
      const { width, height } = size.current
      const [middle] = await map.current.getCenter()
      const [x, y] = await map.current.project(nearestCopy(at, middle))
      if (isInSight(x, y, width, room)) return
      const now = await map.current.getZoom()
      camera.current?.easeTo({ center: middleFor(at, (height - room) / 2, now) })
    },
    async zoomBy(steps, around, room = size.current.height) {
      if (!map.current) return
      const now = await map.current.getZoom()
      const next = Math.min(maxZoom, Math.max(minZoom, now + steps))
      const middle = await map.current.getCenter()
      const [x, y] = around ? await map.current.project(nearestCopy(around, middle[0])) : []
      const stays = x !== undefined && y !== undefined && isInSight(x, y, size.current.width, room)
      const center = around && stays ? middleAround(around, middle, next - now) : middle
      camera.current?.easeTo({ center, zoom: next, duration: 300 })
    },
  }))

  const press = async ([x, y]: [number, number], at: Position) => {
    const touchable = sources.filter((source) => source.onPress)
    const found = await Promise.all(
      touchable.map(async (source) => {
        const features = await map.current?.queryRenderedFeatures(
          [
            [x - TOUCH, y - TOUCH],
            [x + TOUCH, y + TOUCH],
          ],
          { layers: source.layers.map(({ id }) => id) },
        )
        return (features ?? []).map((feature) => ({ source, feature: feature as MapFeature }))
      }),
    )
    if (!pressNearest(at, found.flat())) onPress?.()
  }

  if (!style) return null
  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      mapStyle={style}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout
      }}
      attribution={false}
      logo={false}
      compass={false}
      touchRotate={false}
      touchPitch={false}
      onPress={({ nativeEvent }) =>
        void press(nativeEvent.point as [number, number], nativeEvent.lngLat as Position)
      }
      onDidFinishLoadingStyle={onReady}
      onDidFinishRenderingMapFully={onDrawn}
      onDidFailLoadingMap={onFail}
    >
      <Camera ref={camera} initialViewState={{ center, zoom }} minZoom={minZoom} maxZoom={maxZoom} />
      <Images images={dense(images)} />
      {sources.map(({ id, data, layers }) => (
        <GeoJSONSource key={id} id={id} data={data}>
          {layers.map((layer) => (
            <Layer key={layer.id} {...(layer as LayerProps)} />
          ))}
        </GeoJSONSource>
      ))}
      {marks.map(({ id, at, view }) => (
        <Marker key={id} id={id} lngLat={at}>
          {view}
        </Marker>
      ))}
    </MapView>
  )
}
