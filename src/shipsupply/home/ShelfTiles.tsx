import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { allShelves } from '../list/shelves'

/** The way to each shelf of the shop, in two lines that go on beyond the edge, and to an overview. */
export const ShelfTiles = observer(function ShelfTiles() {
  const shelves = allShelves()
  if (shelves.length === 0) return null
  const tiles = [
    <Touchable
      key="all"
      style={styles.tile}
      onPress={() => NavigationService.navigate('ShipSupplyCategoryScreen')}
    >
      <Picture source={images.shipSupply.column_grid} size={28} style={styles.all} />
      <Text numberOfLines={2} style={styles.name}>
        {translate('SS_all_category')}
      </Text>
    </Touchable>,
    ...shelves.map(({ id: categoryId, scode: categoryCode, display, imageApp }, index) => (
      <Touchable
        key={categoryId}
        style={styles.tile}
        onPress={() =>
          NavigationService.navigate('ShipSupplyFilterScreen', {
            categoryId,
            categoryCode,
            navTitle: display,
            index,
          })
        }
      >
        <RemoteImage source={imageApp} needResize showLoading={false} style={styles.picture} />
        <Text numberOfLines={2} style={styles.name}>
          {display}
        </Text>
      </Touchable>
    )),
  ]
  const half = Math.ceil(tiles.length / 2)
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tiles}>
      <View style={styles.lines}>
        <View style={styles.line}>{tiles.slice(0, half)}</View>
        <View style={styles.line}>{tiles.slice(half)}</View>
      </View>
    </ScrollView>
  )
})

const SIDE = AppDimens.MySize(44)
/** The last one in sight is cut: there is more. */
const SHOWN = 4.4

const styles = StyleSheet.create({
  tiles: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  lines: { gap: AppDimens.space_min, padding: AppDimens.space_small },
  line: { flexDirection: 'row' },
  tile: { alignItems: 'center', gap: AppDimens.space_4, width: (AppDimens.width - 36) / SHOWN },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  all: { margin: (SIDE - 28) / 2 },
  name: { ...textSmallBlack, textAlign: 'center', paddingHorizontal: AppDimens.space_4 },
})
