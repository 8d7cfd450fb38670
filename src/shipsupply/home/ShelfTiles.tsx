import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { Room } from '@/components/page/Room'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { allShelves, shelves } from '../list/shelves'

/** The way to each shelf of the shop, in two lines that go on beyond the edge, and to an overview. */
export const ShelfTiles = observer(function ShelfTiles() {
  const { fontScale } = useWindowDimensions()
  const lines = isChinese() ? 2 : 3
  const names = { minHeight: lines * LINE * fontScale }
  const height =
    2 * (SIDE + AppDimens.space_4 + names.minHeight) + AppDimens.space_min + 2 * AppDimens.space_small
  const offered = allShelves()
  if (offered.length === 0) return <Room store={shelves} height={height} />
  const tiles = [
    <Touchable
      key="all"
      style={styles.tile}
      onPress={() => NavigationService.navigate('ShipSupplyCategoryScreen')}
    >
      <Picture source={images.shipSupply.column_grid} size={28} style={styles.all} />
      <Text numberOfLines={lines} style={[styles.name, names]}>
        {translate('SS_all_category')}
      </Text>
    </Touchable>,
    ...offered.map(({ id: categoryId, scode: categoryCode, display, imageApp }, index) => (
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
        <Text numberOfLines={lines} style={[styles.name, names]}>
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
/** Of a name. */
const LINE = 16
/** The last one in sight is cut: there is more. */
const SHOWN = 4.4

const styles = StyleSheet.create({
  tiles: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  lines: { gap: AppDimens.space_min, padding: AppDimens.space_small },
  line: { flexDirection: 'row' },
  tile: { alignItems: 'center', gap: AppDimens.space_4, width: (AppDimens.width - 36) / SHOWN },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  all: { margin: (SIDE - 28) / 2 },
  name: { ...textSmallBlack, lineHeight: LINE, textAlign: 'center', paddingHorizontal: AppDimens.space_4 },
})
