import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { translate } from '@/i18n/translate'

type Price = string | number | null | undefined

/** Cents show only where there are any. */
const exactly = (price: Price) => formatCurrency(price, 2, 3, ',', '.', true)

/** "USD 12,000,000 - 13,500,000"; one end may be open. Without any price, there is no text. */
export function priceText(
  ends: readonly Price[],
  {
    currency = translate('lang_USD'),
    write = exactly,
  }: { currency?: string; write?(price: Price): string } = {},
) {
  const prices = ends.filter(MyParseFloat).map(write)
  return prices.length > 0 ? `${currency} ${prices.join(' - ')}` : undefined
}
