/*
 * Draws one found place as a row to press: a sign, the name with its flag, and below it the
 * numbers of a ship or the `unctad` of a port. Both the sign and the lower line ask `isVessel`, so
 * they agree on what the place is. A press hands the same place back to the owner of the list,
 * which decides what follows.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { MapPlace } from '../records'
import { vesselNumbers } from '../search/VesselRow'
import { isVessel } from './MapSearchStore'
import { flagOf, placeName } from './names'

interface PlaceRowProps {
  place: MapPlace
  onPress(place: MapPlace): void
}

/** A ship or a port that the search has found. */
export const PlaceRow = observer(function PlaceRow({ place, onPress }: PlaceRowProps) {
  const { properties } = place
  const { unctad, hdg } = properties
  // An `hdg` of '87' turns the sign by 87 degrees. A missing or unreadable one would give
  // 'NaNdeg', so it counts as 0 and the sign is not turned.
  const turn = { transform: [{ rotate: `${Number(hdg) || 0}deg` }] }
  return (
    <Touchable style={styles.row} onPress={() => onPress(place)}>
      {isVessel(place) ? (
        <Picture source={images.tools.vessel_heading} size={25} style={turn} />
      ) : (
        <Picture source={images.tools.port_search} size={25} />
      )}
      <View style={styles.texts}>
        <View style={styles.name}>
          <Text numberOfLines={1} style={styles.text}>
            {placeName(properties)}
          </Text>
          <CountryFlag code={flagOf(properties)} size={16} />
        </View>
        <Text numberOfLines={1} style={textSmallGrey}>
          {isVessel(place) ? vesselNumbers(properties) : unctad}
        </Text>
      </View>
    </Touchable>
  )
})

/**
 * The texts take the width that the sign leaves. Within them the name may shrink, so a long one is
 * cut and the flag behind it keeps its room.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: MySize(56),
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  text: { ...textNormalBlack, flexShrink: 1 },
})
