import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { money } from '@/kit/prices/money'
import { priceBefore, priceText } from '../common/prices'
import type { PriceRow } from '../records'
import type { ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

interface ProductPriceProps {
  store: ShipSupplyProductSpecStore
  row: PriceRow
}

/** What one piece costs at the delivery port, and what it cost before. */
export const ProductPrice = observer(function ProductPrice({ store, row }: ProductPriceProps) {
  const before = store.needsQuotation(row) ? undefined : priceBefore(row)
  return (
    <View style={styles.line}>
      <Text style={styles.price}>{priceText(store.pricedAs(row))}</Text>
      {before !== undefined && <Text style={styles.before}>{money(before, row.costCurrency)}</Text>}
    </View>
  )
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: AppDimens.space_min },
  price: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_700, color: AppColors.red },
  before: { ...textSmallGrey, textDecorationLine: 'line-through' },
})
