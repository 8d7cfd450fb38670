import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLargeText } from '@/components/look/useLargeText'

/** Two fields that belong together stand side by side, and with large text below each other. */
export const Pair = ({ children }: { children: ReactNode }) => {
  const isBeside = !useLargeText()
  return (
    <View style={isBeside && styles.row}>
      {Children.map(children, (child) => (
        <View style={isBeside && styles.half}>{child}</View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Their lines meet, whatever is written above.
  half: { flex: 1, justifyContent: 'flex-end' },
})
