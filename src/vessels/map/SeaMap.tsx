/*
 * Wraps `WorldMap` with its defaults, a spinner, an error page and a bar for missing sources. The
 * state goes from loading to ready to drawn as the map reports back, or to failed, which takes the
 * map away. Callers get a handle that works from the start: a move made too early waits until the
 * map is ready. A retry goes back to loading and mounts a new map.
 */
import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { RequestErrorView } from '@/components/page/EmptyView'
import { Later } from '@/components/page/Later'
import { getLanguage } from '@/core/language/language'
import { MAP_ACCESS_TOKEN, MAPBOX_HOST } from '@/core/settings/ApiEndpoints'
import type { MapHandle, MapProps } from '@/platform/mapParts'
import {
  MAP_IMAGES,
  MAPBOX_DEFAULT_CENTER_COORDINATE,
  MAPBOX_DEFAULT_ZOOM_LEVEL,
  MAPBOX_MAX_ZOOM_LEVEL,
  MAPBOX_MIN_ZOOM_LEVEL,
  MAPBOX_URL,
} from './constants'
import { WorldMap } from './WorldMap'

const WATER = '#CFE5F3'
/**
 * Kept outside the component, so that the map gets the same object at each render.
 */
const SERVICE = { host: MAPBOX_HOST, token: MAP_ACCESS_TOKEN }

/**
 * Only `sources` is required. A caller may replace `minZoom`, which is set before the props are
 * spread, but not the highest zoom, which is set after them.
 */
export type SeaMapProps = Pick<MapProps, 'sources'> &
  Partial<Pick<MapProps, 'ref' | 'center' | 'zoom' | 'minZoom' | 'marks' | 'onPress' | 'onReady'>>

/** The one map of ships, ports and routes. It fills its place, and loads when it is first drawn. */
export const SeaMap = observer(function SeaMap({
  ref,
  center = MAPBOX_DEFAULT_CENTER_COORDINATE,
  zoom = MAPBOX_DEFAULT_ZOOM_LEVEL,
  ...props
}: SeaMapProps) {
  // Part of the map's key: going from 0 to 1 discards the old map and mounts another.
  const [attempt, setAttempt] = useState(0)
  // The spinner stays through both loading and ready, and goes once the map is drawn or has
  // failed.
  const [state, setState] = useState<'loading' | 'ready' | 'drawn' | 'failed'>('loading')
  // Apart from the state, because a missing source leaves the map in use: the bar lies over its
  // top edge.
  const [lacksSource, setLacksSource] = useState(false)
  const language = getLanguage()

  const map = useRef<MapHandle>(null)
  // Drawn counts as ready, so the step from one to the other neither runs the effect again nor
  // builds a new handle.
  const isReady = state === 'ready' || state === 'drawn'
  // Where it was sent before it was there.
  const next = useRef<(there: MapHandle) => void>(undefined)
  // Carries out the move that was waiting, then forgets it, so that it is not repeated when a
  // later map becomes ready.
  useEffect(() => {
    if (!isReady || !map.current) return
    next.current?.(map.current)
    next.current = undefined
  }, [isReady])
  // Built anew when readiness changes, since `run` holds the value of `isReady` from its own
  // render.
  useImperativeHandle(ref, () => {
    const run = (move: (there: MapHandle) => void) => {
      // There is room for one waiting move, and the last one wins: after an early `flyTo` and then
      // `reveal`, only the `reveal` is carried out.
      if (isReady && map.current) move(map.current)
      else next.current = move
    }
    return {
      flyTo: (...flight) => run((there) => there.flyTo(...flight)),
      reveal: (...place) => run((there) => there.reveal(...place)),
      zoomBy: (...zoom) => run((there) => there.zoomBy(...zoom)),
    }
  }, [isReady])

  // Serves both the error page and the bar. Going back to loading brings the map back after a
  // failure, and makes new moves wait for the new map.
  const again = () => {
    setState('loading')
    setLacksSource(false)
    setAttempt(attempt + 1)
  }
  return (
    <View style={styles.frame}>
      {state === 'failed' ? (
        <RequestErrorView onPress={again} />
      ) : (
        // To set it up takes longer than to draw all that stands around it.
        <Later>
          <Suspense>
            <WorldMap
              // The names on the map follow the language.
              key={`${language} ${attempt}`}
              ref={map}
              center={center}
              zoom={zoom}
              minZoom={MAPBOX_MIN_ZOOM_LEVEL}
              {...props}
              styleURL={`${MAPBOX_URL}${MAPBOX_URL.includes('?') ? '&' : '?'}language=${language}`}
              service={SERVICE}
              maxZoom={MAPBOX_MAX_ZOOM_LEVEL}
              images={MAP_IMAGES}
              onReady={() => {
                // This handler stands after the spread props and replaces the caller's `onReady`,
                // which is therefore called by hand.
                setState('ready')
                props.onReady?.()
              }}
              onDrawn={() => setState('drawn')}
              onFail={() => setState('failed')}
              onMissing={() => setLacksSource(true)}
            />
          </Suspense>
        </Later>
      )}
      {lacksSource && state !== 'failed' && (
        <View style={styles.lack}>
          <ListFailedFooter onPress={again} />
        </View>
      )}
      {(state === 'loading' || state === 'ready') && (
        <View pointerEvents="none" style={styles.loading}>
          <Spinner />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: WATER },
  lack: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: AppColors.white },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
