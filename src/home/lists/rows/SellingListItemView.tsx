import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PICTURE, PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import type { ListRow } from '../ListRow'
import { ProductPrice } from './ProductPrice'
import { Rating } from './Rating'

/** A product or a service. One of the platform's own store leads to the store too. */
export const SellingListItemView = observer(function SellingListItemView({
  row,
  onPress,
}: {
  row: ListRow
  onPress(): void
}) {
  const { storeId } = row
  const isOwn = row.isByHRB === 1
  const seller = (
    <View style={styles.seller}>
      <Rating value={isOwn ? row.storeRating : row.rating} />
      <Text style={textSmallGrey} numberOfLines={2}>
        {isOwn ? row.storeName : row.companyName}
      </Text>
    </View>
  )
  const price = <ProductPrice row={row} />
  const store = isOwn && storeId && (
    <View style={styles.below}>
      <Touchable
        style={styles.store}
        onPress={() => NavigationService.navigate('SupplierStoreDetailScreen', { storeId })}
      >
        {seller}
      </Touchable>
      {price}
    </View>
  )
  return (
    <RecordCard onPress={onPress} foot={store}>
      <PictureRow picture={row.url ?? row.defaultImage} title={row.name} goesOn={Boolean(store)}>
        {isOwn && <Text style={styles.tag}>{translate('lane_harborly')}</Text>}
        {!store && seller}
        {!store && price}
      </PictureRow>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  // It goes on with the texts above it.
  below: { marginTop: -AppDimens.space_min, marginLeft: PICTURE + AppDimens.space_small },
  store: { justifyContent: 'center', minHeight: 44 },
  seller: { gap: AppDimens.space_4 },
  tag: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: 1,
    borderRadius: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.orange,
    backgroundColor: AppColors.noteBackground,
  },
})
