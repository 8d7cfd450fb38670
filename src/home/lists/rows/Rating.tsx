import { StyleSheet, Text, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'

/** Five stars, and the same as a number. Some lists write it as text. */
export function Rating({ value }: { value?: number | string }) {
  const rating = Number(value) || 0
  return (
    <View style={styles.row}>
      <Stars value={rating} size={13} />
      <Text style={textSmallGrey}>{rating.toFixed(1)}/5.0</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
})
