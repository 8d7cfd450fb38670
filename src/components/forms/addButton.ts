import { BorderConfig } from '../buttons/ButtonBar'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'

/** Adds something to a form, and leaves the eye to the button that sends it. */
export const addButton = {
  ...BorderConfig,
  activateColor: AppColors.white,
  textStyle: { fontSize: AppDimens.font_size_normal, fontWeight: AppDimens.weight_400 },
  style: {
    minHeight: 44,
    marginTop: AppDimens.space_min,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: AppDimens.radius,
    borderColor: AppColors.baseColor,
  },
} as const
