/*
 * Draws a scrolling row of pills that act as tabs. The caller owns the selection; the strip only
 * remembers where its pills lie, so that a press can scroll to the right place.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

interface Props {
  labels: readonly string[]
  selected: number
  onSelect(index: number): void
}

/** One pill for each business. The chosen one is kept in sight, with what stands before it. */
export function BusinessStrip({ labels, selected, onSelect }: Props) {
  const strip = useRef<ScrollView>(null)
  // The left edge of each pill, by index. A ref, since measuring must not cause another render.
  const places = useRef<number[]>([])
  const select = (index: number) => {
    onSelect(index)
    // Scrolls to the pill before the chosen one: pressing index 3 brings pill 2 to the left edge.
    // Index 0 has none before it and goes to 0, as does one not yet measured.
    strip.current?.scrollTo({ x: places.current[index - 1] ?? 0 })
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.strip}
      contentContainerStyle={styles.pills}
    >
      {labels.map((label, index) => {
        // With 6 added above and below, a pill 32 high can be pressed over 44, within the strip's
        // 48.
        const isSelected = index === selected
        return (
          <Touchable
            key={label}
            accessibilityRole="tab"
            aria-selected={isSelected}
            hitSlop={{ top: 6, bottom: 6 }}
            style={[styles.pill, isSelected && styles.selected]}
            onLayout={({ nativeEvent }) => {
              // Measured from the start of the scrolled content, so it can serve as a scroll
              // offset unchanged.
              places.current[index] = nativeEvent.layout.x
            }}
            onPress={() => select(index)}
          >
            <Text style={[styles.name, isSelected && styles.selectedName]}>{label}</Text>
          </Touchable>
        )
      })}
    </ScrollView>
  )
}

/**
 * A scroll view grows to fill its parent by default; both flex values at 0 keep the strip as high
 * as its pills.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, backgroundColor: AppColors.white },
  pills: {
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 48,
    paddingHorizontal: AppDimens.space_small,
  },
  pill: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: 16,
    backgroundColor: AppColors.background,
  },
  selected: { backgroundColor: AppColors.tintColor },
  name: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  selectedName: { color: AppColors.white, fontWeight: AppDimens.weight_600 },
})
