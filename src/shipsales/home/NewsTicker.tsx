import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, useWindowDimensions, View } from 'react-native'
import Animated, { FadeInDown, FadeOutUp } from 'react-native-reanimated'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { useIsShown } from '@/kit/lists/KeptPages'

const TURNS_EVERY = 8000
const MOST = 5
/** What it is about often stands at the end. */
const TWO_LINES = 36

const come = FadeInDown.duration(400)
const go = FadeOutUp.duration(400)

export const useTickerHeight = () => TWO_LINES * useWindowDimensions().fontScale

interface NewsTickerProps {
  lines: readonly string[]
  textStyle?: StyleProp<TextStyle>
}

/** One line of news at a time, by default for a dark page. */
export function NewsTicker({ lines, textStyle = textSmallWhite }: NewsTickerProps) {
  const [turn, setTurn] = useState(0)
  const isShown = useIsShown()
  const height = useTickerHeight()
  const count = Math.min(lines.length, MOST)
  useEffect(() => {
    if (count < 2 || !isShown) return
    const timer = setInterval(() => setTurn((now) => now + 1), TURNS_EVERY)
    return () => clearInterval(timer)
  }, [count, isShown])
  if (count === 0) return null
  return (
    <View style={[styles.ticker, { height }]}>
      <Animated.View key={turn} entering={come} exiting={go} style={styles.line}>
        <Text numberOfLines={2} style={textStyle}>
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
