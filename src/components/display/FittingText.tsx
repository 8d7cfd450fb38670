import { type StyleProp, StyleSheet, Text, type TextStyle, useWindowDimensions } from 'react-native'

/** Nobody reads smaller letters. */
const SMALLEST = 9
/** Those beside a long name need not be smaller than this. */
const SMALL = 10

/** How wide a text is in letters of size 1. Roughly: it is needed before anything is drawn. */
export const breadthOf = (text: string) =>
  Array.from(text).reduce((sum, letter) => sum + (letter < '\u0400' ? 0.56 : letter < '\u2e80' ? 0.66 : 1), 0)

interface FittingTextProps {
  children: string
  /** All names that stand in its row: they are written alike. */
  row: readonly string[]
  /** How wide its place is. */
  room: number
  fontSize: number
  numberOfLines?: number
  style?: StyleProp<TextStyle>
}

/** By how much the user's settings may enlarge it. */
const LARGEST = 1.3

/** A name in a narrow place: its letters get smaller until the longest word of its row fits, or the longest name into a single line. */
export function FittingText({ children, row, room, fontSize, numberOfLines = 2, style }: FittingTextProps) {
  const { fontScale } = useWindowDimensions()
  const sizeFor = (names: readonly string[]) => {
    const pieces = numberOfLines === 1 ? names : names.flatMap((name) => name.split(/\s/))
    return Math.min(fontSize, room / (Math.max(...pieces.map(breadthOf)) * Math.min(fontScale, LARGEST)))
  }
  const size = Math.max(SMALLEST, Math.min(sizeFor([children]), Math.max(SMALL, sizeFor(row))))
  return (
    <Text
      numberOfLines={numberOfLines}
      maxFontSizeMultiplier={LARGEST}
      style={[styles.text, style, { fontSize: size }]}
    >
      {children}
    </Text>
  )
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } })
