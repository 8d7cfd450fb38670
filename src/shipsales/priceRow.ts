import { formatCurrency } from '@/common/numbers'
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

interface Expected {
  exepectedPriceDisplay?: string
  exepectedCurrency?: string
  minPrice?: string | number
  maxPrice?: string | number
}

/** What the seller of a posting expects. Of new buildings, servers may send the figures alone. */
export function expectedPriceRow({ exepectedPriceDisplay, exepectedCurrency, minPrice, maxPrice }: Expected) {
  const figures = [minPrice, maxPrice].filter(Number).map((price) => formatCurrency(price, 0))
  const written = figures.length > 0 && [exepectedCurrency, figures.join(' - ')].filter(Boolean).join(' ')
  return priceRow(
    'SP_expected_price',
    exepectedPriceDisplay || written || translate('snp_enquriy_negotiation'),
  )
}
