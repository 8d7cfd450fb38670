import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { priceText } from './priceText'

/** What a vessel may cost. Its label is a key. */
export const priceRow = (label: string, price?: string): DetailRow => ({
  leftText: translate(label),
  rightText: price,
  rightTextStyle: { fontWeight: AppDimens.weight_600, color: AppColors.red },
})

interface Expected {
  exepectedPriceDisplay?: string
  exepectedCurrency?: string
  minPrice?: string | number
  maxPrice?: string | number
}

/** What the seller of a posting expects. Of new buildings, servers may send the figures alone. */
export const expectedPriceRow = ({
  exepectedPriceDisplay,
  exepectedCurrency: currency,
  minPrice,
  maxPrice,
}: Expected) =>
  priceRow(
    'SP_expected_price',
    exepectedPriceDisplay ||
      priceText([minPrice, maxPrice], { currency }) ||
      translate('snp_enquriy_negotiation'),
  )
