/*
 * Shows up to five lines of news in turn, eight seconds each, in a box whose height follows the
 * font scale. A timer raises a counter, which picks the line and is also the key of the animated
 * view, so each turn slides the old text out and the new one in.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import Animated, { FadeInDown, FadeOutUp } from 'react-native-reanimated'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { useIsShown } from '@/kit/lists/KeptPages'
import { exiting } from '@/platform/exiting'

const TURNS_EVERY = 8000
const MOST = 5
/** What it is about often stands at the end. */
const TWO_LINES = 36

const come = FadeInDown.duration(400)
const go = exiting(FadeOutUp.duration(400))

export const useTickerHeight = () => TWO_LINES * useWindowDimensions().fontScale

/** One line of news at a time, for a dark page. */
export function NewsTicker({ lines }: { lines: readonly string[] }) {
  // It only grows, and the remainder picks the line: with 3 lines, turn 7 shows index 1.
  const [turn, setTurn] = useState(0)
  const isShown = useIsShown()
  const height = useTickerHeight()
  const count = Math.min(lines.length, MOST)
  useEffect(() => {
    // A single line has nothing to turn to.
    if (count < 2 || !isShown) return
    const timer = setInterval(() => setTurn((now) => now + 1), TURNS_EVERY)
    return () => clearInterval(timer)
  }, [count, isShown])
  if (count === 0) return null
  return (
    <View style={[styles.ticker, { height }]}>
      <Animated.View key={turn} entering={come} exiting={go} style={styles.line}>
        <Text numberOfLines={2} style={textSmallWhite}>
          {lines[turn % count]}
        </Text>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  ticker: { overflow: 'hidden' },
  line: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
})
