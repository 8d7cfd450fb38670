import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { kindOfPrice } from '@/common/numbers'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { MSProductPriceComponent } from '@/components/named/PriceText'

interface Props {
  row: { priceType?: string; price?: number; currency?: string; uom?: string }
  /** Stands before the price. */
  label?: string
}

export const ProductPrice = observer(function ProductPrice({ row, label }: Props) {
  const kind = kindOfPrice(row)
  return (
    <Text>
      {label && kind && kind !== 'asked' ? <Text style={textSmallGrey}>{label} </Text> : null}
      <MSProductPriceComponent
        currency={row.currency}
        price={row.price}
        priceType={row.priceType}
        uom={row.uom}
      />
    </Text>
  )
})
