import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { formatCurrency, kindOfPrice } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

export interface PriceTextProps {
  price?: number | string | null
  /** "FIXED", "RANGE" or "QUOTE", where the record has it. It then says what `isDef` and `isRFQ` say. */
  priceType?: string
  /** What the price is for one of. */
  uom?: string
  /** A lowest price: a "+" follows it. */
  isDef?: boolean
  /** There is no price yet; the text invites to ask for one. So it does where the price is missing. */
  isRFQ?: boolean
  currency?: string
  numberOfLines?: number
  Style?: StyleProp<TextStyle>
  currencyStyle?: StyleProp<TextStyle>
  uomStyle?: StyleProp<TextStyle>
}

export const MSProductPriceComponent = observer(function MSProductPriceComponent({
  price,
  priceType,
  uom,
  isDef,
  isRFQ,
  currency,
  numberOfLines,
  Style,
  currencyStyle,
  uomStyle,
}: PriceTextProps) {
  const kind = kindOfPrice({ priceType, price })
  return (
    <Text numberOfLines={numberOfLines} style={[styles.price, Style]}>
      {isRFQ || !kind || kind === 'asked' ? (
        translate('search_askForQuote')
      ) : (
        <>
          <Text style={currencyStyle}>{currency || translate('lang_USD')}</Text> {formatCurrency(price)}
          {(isDef || kind === 'lowest') && ' +'}
          {uom ? <Text style={[styles.unit, uomStyle]}>{` /\u00a0${uom}`}</Text> : null}
        </>
      )}
    </Text>
  )
})

const styles = StyleSheet.create({
  price: {
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.redPoint,
  },
  unit: { fontSize: AppDimens.font_size_small, fontWeight: 'normal', color: AppColors.grey3 },
})
