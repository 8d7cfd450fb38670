import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Check } from '@/components/inputs/Check'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'

export interface SuppliersItemProps {
  item: { name?: string; logoUrl?: string; rating?: number }
  isCheck?: boolean
  /** Shown as chosen for good. */
  disable?: boolean
  /** The whole row can be pressed, not only its box. */
  itemPress?: boolean
  onPress?: () => void
}

const STARS = [1, 2, 3, 4, 5]

const starOf = (rating: number, star: number) => {
  if (rating >= star) return images.icon.star_full
  return rating >= star - 0.5 ? images.icon.star_half : images.icon.star_empty
}

/** A supplier with its rating, to be chosen. */
export const SuppliersItem = observer(function SuppliersItem(props: SuppliersItemProps) {
  const { item, disable, itemPress, onPress } = props
  const { name = '', rating = 0 } = item
  const checked = Boolean(disable || props.isCheck)
  const company = (
    <>
      <RemoteImage source={item.logoUrl} style={styles.logo} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textNormalBlack}>
          {name}
        </Text>
        <View accessible accessibilityRole="image" accessibilityLabel={`${rating} / 5`} style={styles.stars}>
          {STARS.map((star) => (
            <Picture key={star} source={starOf(rating, star)} size={12} />
          ))}
        </View>
      </View>
    </>
  )
  if (itemPress)
    return (
      <Check
        atEnd
        checked={checked}
        disabled={disable}
        accessibilityLabel={name}
        style={styles.row}
        onPress={onPress}
      >
        {company}
      </Check>
    )
  return (
    <View style={styles.row}>
      {company}
      <Check checked={checked} disabled={disable} accessibilityLabel={name} onPress={onPress} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 52 },
  logo: { width: 26, height: 26, borderRadius: AppDimens.radius, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_2 },
  stars: { flexDirection: 'row', gap: AppDimens.space_2 },
})
