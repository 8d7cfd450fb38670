import type { TextStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'

/** The frame of what is typed among other things in a line. */
export const typedBox: TextStyle = {
  ...textNormalBlack,
  minWidth: 0,
  minHeight: 40,
  paddingHorizontal: AppDimens.space_min,
  borderWidth: 1,
  borderColor: AppColors.border,
  borderRadius: AppDimens.space_min,
}
