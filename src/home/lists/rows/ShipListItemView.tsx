import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusTag } from '@/kit/record/StatusTag'
import type { ListRow } from '../ListRow'

/** From, to, or both. */
const priceRange = ({ minPrice, maxPrice }: ListRow) =>
  [minPrice, maxPrice]
    .flatMap((price) => (MyParseFloat(price) ? `${translate('lang_USD')} ${formatCurrency(price, 0)}` : []))
    .join(' - ')

/** A vessel for sale. */
export const ShipListItemView = observer(function ShipListItemView({
  row,
  onPress,
}: {
  row: ListRow
  onPress(): void
}) {
  const { vesselType, dwt, builtYear, builtCountry, demolition } = row
  const built = builtCountry && `${translate('MS_builtIn')} ${builtCountry}`
  const price = priceRange(row)
  return (
    <RecordCard onPress={onPress}>
      <PictureRow
        picture={row.vesselImages?.[0]?.imagePath}
        title={`${vesselType ?? '--'}, ${formatCurrency(dwt, 0)} ${translate('lang_DWT_unit')}`}
        lines={[[builtYear, built].filter(Boolean).join(', ')]}
      >
        {price ? <Text style={styles.price}>{price}</Text> : null}
        {Boolean(demolition) && (
          <View style={styles.tag}>
            <StatusTag text={translate('MS_for_demolition')} />
          </View>
        )}
      </PictureRow>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  price: { fontSize: AppDimens.font_size_normal, fontWeight: AppDimens.weight_600, color: AppColors.red },
  tag: { alignSelf: 'flex-start' },
})
