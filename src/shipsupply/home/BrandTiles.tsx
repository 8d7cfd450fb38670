import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { PopularBrand } from './popularBrands'

/** Each leads to its products. */
export const BrandTiles = ({ brands, columns }: { brands: readonly PopularBrand[]; columns: number }) => (
  <GridLayout
    flat={false}
    square={false}
    numColumns={columns}
    spacing={AppDimens.space_min}
    data={brands}
    renderItem={({ item: { id, name, image, categoryId } }) => (
      <Touchable
        style={styles.brand}
        onPress={() =>
          NavigationService.navigate('ShipSupplyFilterScreen', { categoryId, brandItem: { id } })
        }
      >
        <RemoteImage source={image} needResize showLoading={false} style={styles.logo} />
        <Text numberOfLines={1} style={textSmallBlack}>
          {name}
        </Text>
      </Touchable>
    )}
  />
)

const SIDE = AppDimens.MySize(40)

const styles = StyleSheet.create({
  brand: { alignItems: 'center', gap: AppDimens.space_4 },
  logo: { width: SIDE, height: SIDE, borderRadius: AppDimens.space_min },
})
