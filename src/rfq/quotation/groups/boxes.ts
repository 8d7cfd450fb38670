import { StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'

/** How the lines of a quotation look, to read and to write. */
export const boxes = StyleSheet.create({
  list: { gap: AppDimens.space_least },
  /** In a form, whose rows have margins of their own. */
  inForm: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
  belowFields: { paddingTop: AppDimens.space_small },
  box: {
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.background,
  },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  /** Rows to type in, at the foot of a box. */
  fields: { overflow: 'hidden', borderRadius: AppDimens.radius },
})
