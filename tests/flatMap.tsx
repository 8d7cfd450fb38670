import { Fragment, useEffect, useImperativeHandle } from 'react'
import { Pressable, Text } from 'react-native'
import type { MapFeature, MapProps } from '@/platform/mapParts'

const DRAWN = 5

/** Stands in for the map, which only a phone or a browser can draw: a list of the first things that can be pressed on it. */
export default function FlatMap({ ref, sources, marks = [], onPress, onReady }: MapProps) {
  useImperativeHandle(ref, () => ({ flyTo() {}, reveal() {}, zoomBy() {} }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the map does
  useEffect(() => onReady?.(), [])
  return (
    <>
      <Pressable accessibilityRole="button" onPress={onPress}>
        <Text>Water</Text>
      </Pressable>
      {sources.flatMap(({ id, data, onPress: press }) =>
        (typeof data === 'string' ? [] : data.features.slice(0, DRAWN)).map((feature, index) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: a ship can be there twice
            key={`${id} ${index}`}
            accessibilityRole="button"
            onPress={() => press?.(feature as MapFeature)}
          >
            <Text>{`On the map: ${feature.properties?.vesselName ?? feature.properties?.name}`}</Text>
          </Pressable>
        )),
      )}
      {marks.map(({ id, view }) => (
        <Fragment key={id}>{view}</Fragment>
      ))}
    </>
  )
}
