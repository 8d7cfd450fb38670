import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

export interface StarRatingBarProps {
  value?: number
  size?: number
  /** After each star. */
  margin?: number
  max?: number
  /** Of the stars that count. */
  color?: string
  /** Makes whole stars to choose. */
  onPress?: (rating: number) => void
  /** What is rated. */
  label?: string
}

/** A rating in one colour, where any part of a star may count. */
export function StarRatingBar({
  value = 0,
  size = 20,
  margin = 5,
  max = 5,
  color = '#FFDC00',
  onPress,
  label = '',
}: StarRatingBarProps) {
  const [{ given, shown }, show] = useState({ given: value, shown: value })
  if (value !== given) show({ given: value, shown: value })
  const whole = Math.trunc(shown)
  const places = Array.from({ length: max }, (_, index) => index + 1)
  const star = (place: number, tintColor: string) => (
    <Picture key={place} source={images.icon.star} size={size} style={{ tintColor, marginRight: margin }} />
  )
  const choose = (place: number) => {
    show({ given, shown: place })
    onPress?.(place)
  }
  return (
    <View
      accessible={!onPress}
      accessibilityRole={onPress ? 'radiogroup' : 'image'}
      accessibilityLabel={`${label} ${shown} / ${max}`.trim()}
      style={styles.bar}
    >
      {places.map((place) =>
        onPress ? (
          <Touchable
            key={place}
            accessibilityRole="radio"
            accessibilityLabel={`${label} ${place}`.trim()}
            aria-checked={Math.ceil(shown) === place}
            hitSlop={{ top: 12, bottom: 12 }}
            onPress={() => choose(place)}
          >
            {star(place, AppColors.lightGrey8)}
          </Touchable>
        ) : (
          star(place, AppColors.lightGrey8)
        ),
      )}
      <View
        pointerEvents="none"
        style={[styles.counted, { width: (size + margin) * whole + size * (shown - whole) }]}
      >
        {places.map((place) => star(place, color))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  counted: { position: 'absolute', left: 0, flexDirection: 'row', overflow: 'hidden' },
})
