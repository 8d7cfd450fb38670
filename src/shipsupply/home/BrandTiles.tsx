import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { ShelfParams } from '../list/ShipSupplyFilterScreen'
import type { PopularBrand } from './popularBrands'

interface BrandTilesProps {
  brands: readonly PopularBrand[]
  /** On which they stand. Otherwise each knows its own. */
  shelf?: ShelfParams
  columns: number
}

/** Each leads to its products. */
export const BrandTiles = observer(function BrandTiles({ brands, shelf, columns }: BrandTilesProps) {
  const names = { minHeight: heightOfName(useWindowDimensions().fontScale) }
  return (
    <GridLayout
      flat={false}
      square={false}
      numColumns={columns}
      spacing={AppDimens.space_min}
      data={brands}
      renderItem={({ item: { id, name, nameZh, imageApp, categoryId } }) => (
        <Touchable
          style={styles.brand}
          onPress={() =>
            NavigationService.navigate('ShipSupplyFilterScreen', { categoryId, ...shelf, brandItem: { id } })
          }
        >
          <RemoteImage source={imageApp} needResize showLoading={false} style={styles.logo} />
          <Text numberOfLines={NAME} style={[styles.name, names]}>
            {(isChinese() && nameZh) || name}
          </Text>
        </Touchable>
      )}
    />
  )
})

const SIDE = AppDimens.MySize(40)
/** Of a name. */
const NAME = 2
const LINE = 16
const heightOfName = (fontScale: number) => NAME * LINE * fontScale

export const heightOfBrands = (lines: number, fontScale: number) =>
  lines * (SIDE + AppDimens.space_4 + heightOfName(fontScale)) + (lines - 1) * AppDimens.space_min

const styles = StyleSheet.create({
  brand: { alignItems: 'center', gap: AppDimens.space_4 },
  name: { ...textSmallBlack, lineHeight: LINE, textAlign: 'center' },
  logo: { width: SIDE, height: SIDE, borderRadius: AppDimens.space_min },
})
