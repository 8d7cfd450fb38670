import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textSmallGrey } from '@/components/look/CommonStyles'

interface FiguresProps {
  figures: readonly (readonly [label: string, value: string | number])[]
}

/** Results beside each other, each under its name. */
export const Figures = ({ figures }: FiguresProps) => (
  <View style={styles.card}>
    {figures.map(([label, value]) => (
      <View key={label} style={styles.figure}>
        <Text style={styles.label}>{label}</Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.value, figures.length > 2 && styles.narrow]}
        >
          {value}
        </Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  figure: { flex: 1, justifyContent: 'space-between', gap: AppDimens.space_4 },
  label: textSmallGrey,
  value: { ...textMiddleBlack, fontWeight: AppDimens.weight_700 },
  // Millions fit too.
  narrow: { fontSize: AppDimens.MySize(13) },
})
