import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

/** What the credit line has to say first, in white on the sea. */
export const SeaCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    <Picture source={images.payment.bg_ledra} contentFit="cover" style={StyleSheet.absoluteFill} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    gap: AppDimens.space_min,
    padding: AppDimens.space,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
})
