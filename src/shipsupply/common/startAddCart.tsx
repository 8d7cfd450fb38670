import { useEffect } from 'react'
import { StyleSheet, type View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { overlays } from '@/components/overlay/overlays'

export interface Point {
  x: number
  y: number
}

interface FlightProps {
  imageUrl?: string
  from: Point
  to: Point
  onEnd(): void
}

const SIZE = 64

function Flight({ imageUrl, from, to, onEnd }: FlightProps) {
  const way = useSharedValue(0)
  useEffect(() => {
    way.value = withTiming(1, { duration: 1000 }, () => scheduleOnRN(onEnd))
  }, [way, onEnd])
  const style = useAnimatedStyle(() => ({
    opacity: 1 - way.value,
    transform: [
      { translateX: from.x - SIZE / 2 + way.value * (to.x - from.x) },
      { translateY: from.y - SIZE / 2 + way.value * (to.y - from.y) },
      { rotate: `${way.value * 180}deg` },
      { scale: 1 - way.value },
    ],
  }))
  return (
    <Animated.View pointerEvents="none" style={[styles.picture, style]}>
      <PlaceholderImage needResize source={{ uri: imageUrl }} style={styles.image} />
    </Animated.View>
  )
}

/** The picture of what was added flies to the cart. */
export const startAddCart = (imageUrl: string | undefined, from: Point, to: Point) =>
  overlays.open((close) => <Flight imageUrl={imageUrl} from={from} to={to} onEnd={close} />, {
    back: 'ignore',
  })

const carts: View[] = []

/** Where the way to the cart is. The newest one belongs to the screen in sight. */
export function noteCart(view: View | null) {
  if (!view) return undefined
  carts.push(view)
  return () => void carts.splice(carts.indexOf(view), 1)
}

export const placeOf = (view?: View | null) =>
  new Promise<Point>((resolve) =>
    view?.measure((_x, _y, width, height, left, top) =>
      resolve({ x: left + width / 2, y: top + height / 2 }),
    ),
  )

export const placeOfCart = () => placeOf(carts.at(-1))

const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    overflow: 'hidden',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
  },
  image: { width: SIZE, height: SIZE },
})
