import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { allShelves } from '../list/shelves'

const COLUMNS = 4
/** Two lines, with the way to all of them. */
const SHOWN = 2 * COLUMNS - 1
const ALL = { id: '', display: '', imageApp: undefined }

/** The first shelves of the shop, and the way to all. */
export const ShelfTiles = observer(function ShelfTiles() {
  const shelves = allShelves()
  if (shelves.length === 0) return null
  return (
    <GridLayout
      flat={false}
      square={false}
      numColumns={COLUMNS}
      spacing={AppDimens.space_min}
      style={styles.tiles}
      data={[...shelves.slice(0, SHOWN), ALL]}
      renderItem={({ item: { id, display, imageApp } }) => (
        <Touchable
          style={styles.tile}
          onPress={() =>
            id
              ? NavigationService.navigate('ShipSupplyFilterScreen', { categoryId: id })
              : NavigationService.navigate('ShipSupplyCategoryScreen')
          }
        >
          {id ? (
            <RemoteImage source={imageApp} needResize showLoading={false} style={styles.picture} />
          ) : (
            <Picture source={images.shipSupply.column_grid} size={28} style={styles.all} />
          )}
          <Text numberOfLines={2} style={styles.name}>
            {id ? display : translate('SS_all_category')}
          </Text>
        </Touchable>
      )}
    />
  )
})

const SIDE = AppDimens.MySize(44)

const styles = StyleSheet.create({
  tiles: {
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  tile: { alignItems: 'center', gap: AppDimens.space_4 },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  all: { margin: (SIDE - 28) / 2 },
  name: { ...textSmallBlack, textAlign: 'center' },
})
