import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { PRODUCT_PRICE_TYPE } from '@/common/numbers'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { MSProductPriceComponent } from '@/components/named/PriceText'

interface Props {
  row: { priceType?: string; price?: number; uom?: string }
  /** Stands before the price. */
  label?: string
}

export const ProductPrice = observer(function ProductPrice({ row, label }: Props) {
  const { priceType, price, uom } = row
  const isRFQ = !price || priceType?.toUpperCase() === PRODUCT_PRICE_TYPE.QUOTE
  return (
    <Text>
      {label && !isRFQ ? <Text style={textSmallGrey}>{label} </Text> : null}
      <MSProductPriceComponent price={price} uom={uom} isRFQ={isRFQ} />
    </Text>
  )
})
