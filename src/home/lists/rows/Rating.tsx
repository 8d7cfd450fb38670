import { StyleSheet, Text, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'

/** Five stars, and the same as a number. */
export const Rating = ({ value = 0 }: { value?: number }) => (
  <View style={styles.row}>
    <Stars value={value} size={13} />
    <Text style={textSmallGrey}>{value.toFixed(1)}/5.0</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
})
