import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'

/** What a vessel may cost. Its label is a key. */
export const priceRow = (label: string, price?: string): DetailRow => ({
  leftText: translate(label),
  rightText: price,
  rightTextStyle: { fontWeight: AppDimens.weight_600, color: AppColors.red },
})
