import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

export interface PriceTextProps {
  price?: number | string | null
  /** What the price is for one of. */
  uom?: string
  /** A lowest price: a "+" follows it. */
  isDef?: boolean
  /** There is no price yet; the text invites to ask for one. */
  isRFQ?: boolean
  currency?: string
  numberOfLines?: number
  Style?: StyleProp<TextStyle>
  currencyStyle?: StyleProp<TextStyle>
  uomStyle?: StyleProp<TextStyle>
}

export const MSProductPriceComponent = observer(function MSProductPriceComponent({
  price,
  uom,
  isDef,
  isRFQ,
  currency,
  numberOfLines,
  Style,
  currencyStyle,
  uomStyle,
}: PriceTextProps) {
  return (
    <Text numberOfLines={numberOfLines} style={[styles.price, Style]}>
      {isRFQ ? (
        translate('search_askForQuote')
      ) : (
        <>
          <Text style={currencyStyle}>{currency || translate('lang_USD')}</Text> {formatCurrency(price)}
          {isDef && ' +'}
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
