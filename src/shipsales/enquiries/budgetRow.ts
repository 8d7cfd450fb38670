import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import type { EnquiryRow } from './records'

/** What the buyer can pay, as far as that was said. */
export const budgetRow = ({ budgetPriceDisplay }: EnquiryRow): DetailRow => ({
  leftText: translate('SP_budget'),
  rightText: budgetPriceDisplay || translate('snp_enquriy_negotiation'),
  rightTextStyle: { fontWeight: AppDimens.weight_600, color: AppColors.red },
})
