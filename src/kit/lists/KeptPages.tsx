import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { behind } from '@/components/overlay/layers'
import { Shown, useIsShown } from '@/components/page/shown'

export { Shown, useIsShown }

export interface KeptPagesProps {
  count: number
  selected: number
  /** Makes all of them at once. */
  eager?: boolean
  render(index: number): ReactNode
}

/**
 * Pages that are made when they are first shown and then stay, with their rows, place and listeners. Hidden ones keep
 * their size, since a list without one would forget how far it was scrolled.
 */
export function KeptPages({ count, selected, eager, render }: KeptPagesProps) {
  const isShown = useIsShown()
  const [made, setMade] = useState([selected])
  if (!made.includes(selected)) setMade([...made, selected])
  return (
    <View style={styles.room}>
      {Array.from({ length: count }, (_, index) => {
        const isSelected = index === selected
        if (!eager && !made.includes(index)) return null
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the pages never change places
            key={index}
            {...behind(!isSelected)}
            style={[StyleSheet.absoluteFill, !isSelected && styles.hidden]}
          >
            <Shown value={isShown && isSelected}>{render(index)}</Shown>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  hidden: { zIndex: -1, opacity: 0, pointerEvents: 'none' },
})
