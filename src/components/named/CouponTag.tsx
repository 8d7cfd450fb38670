import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** The small tag of a coupon, for a row that shows what was chosen. */
export const renderCoupon = (coupon: string) => <Text style={styles.tag}>{coupon}</Text>

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
    borderWidth: 1,
    borderColor: AppColors.red,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.lightRed,
    fontSize: AppDimens.font_size_11,
    color: AppColors.red,
  },
})
