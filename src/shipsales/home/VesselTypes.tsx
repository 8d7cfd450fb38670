/*
 * Shows a grid, three tiles wide, with a picture and a name for each vessel type of the filters. A
 * press counts the tap and opens the vessels for sale, narrowed to that type.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { nameOf } from '../market/filterNames'
import { vesselTypes } from '../market/filters'
import { countTap } from './countTap'

const { snp } = images

/**
 * The keys are the values of the filters, not the names on show, so they must match them to the
 * letter and do not depend on the language. A type without a picture here gets the one for dry
 * bulk.
 */
const PICTURES: Record<string, PictureSource> = {
  'DRY BULK': snp.dry_bulk,
  TANKER: snp.tanker,
  CONTAINER: snp.container,
  GAS: snp.lng,
  CHEMICAL: snp.chemical,
  OFFSHORE: snp.offshore,
}

/** Vessels for sale, a type at a time. */
export const VesselTypes = observer(function VesselTypes() {
  return (
    <GridLayout
      data={vesselTypes}
      numColumns={3}
      square={false}
      flat={false}
      renderItem={({ item: type }) => (
        <Touchable
          style={styles.tile}
          onPress={() => {
            // All types count under one name; the event does not tell which was pressed.
            countTap('VesselType')
            // The route takes a list even for one type: the tile for gas passes ['GAS'].
            NavigationService.navigate('VesselOnSale', { vesselTypes: [type.value] })
          }}
        >
          <View style={styles.picture}>
            <Picture source={PICTURES[type.value] ?? snp.dry_bulk} size={40} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {nameOf(type)}
          </Text>
        </Touchable>
      )}
    />
  )
})

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', borderRadius: AppDimens.space_min, backgroundColor: AppColors.white },
  picture: { alignItems: 'center', justifyContent: 'center', height: 56 },
  name: {
    ...textSmallBlack,
    paddingHorizontal: AppDimens.space_4,
    paddingVertical: AppDimens.space_6,
    textAlign: 'center',
    backgroundColor: AppColors.lightBlue,
  },
})
