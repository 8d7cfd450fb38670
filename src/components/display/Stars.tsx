import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

type Rating = number | string | null | undefined

const tenthsOf = (rating: Rating) => (Number(rating ?? Number.NaN) * 10) % 10

/** Any part of a star counts as half of it. */
export const getRatingHalf = <Given extends Rating>(rating: Given) =>
  tenthsOf(rating) > 0 ? Math.trunc(Number(rating)) + 0.5 : rating

const starOf = (tenths: number) => images.star[`star_unit_${tenths}` as 'star_unit_0']()

/** The star that is filled as far as the first decimal of a rating says. */
export function getRatingImage(rating: Rating) {
  const tenths = Math.trunc(tenthsOf(rating))
  return tenths >= 0 ? starOf(tenths) : undefined
}

export interface StarsProps {
  value?: number | null
  /** Makes stars to choose. */
  onChange?: (value: number) => void
  /** What is rated. */
  label?: string
  size?: number
}

/** A rating of up to five stars, by tenths, or one to choose by halves. */
export function Stars({ value, onChange, label = '', size = 23 }: StarsProps) {
  const rating = Number(getRatingHalf(value) ?? 0)
  const stars = [1, 2, 3, 4, 5].map((star) => {
    const partly = rating > star - 1 ? getRatingImage(value) : undefined
    const source = rating >= star ? starOf(10) : (partly ?? starOf(0))
    const picture = <Picture key={star} source={source} size={size} />
    if (!onChange) return picture
    return (
      <Touchable
        key={star}
        accessibilityRole="radio"
        accessibilityLabel={`${label} ${star}`}
        aria-checked={Math.ceil(rating) === star}
        style={styles.choice}
        // Half a star is too small for a finger: a second press on the same one takes half of it.
        onPress={() => onChange(rating === star ? star - 0.5 : star)}
      >
        {picture}
      </Touchable>
    )
  })
  if (onChange)
    return (
      <View role="radiogroup" accessibilityLabel={`${label} ${rating} / 5`} style={styles.choices}>
        {stars}
      </View>
    )
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${label} ${value ?? 0} / 5`.trim()}
      style={[styles.stars, { gap: size / 6 }]}
    >
      {stars}
    </View>
  )
}

const styles = StyleSheet.create({
  stars: { flexDirection: 'row' },
  choices: { flexDirection: 'row', marginHorizontal: -5 },
  choice: { minHeight: 44, paddingHorizontal: 5, justifyContent: 'center' },
})
