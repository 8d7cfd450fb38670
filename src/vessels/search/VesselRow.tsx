/*
 * Draws one found ship as a row with flag, name and, where known, its numbers, and hands the whole
 * record to onPress. The line of numbers is built by a function of its own, which needs no more
 * than the two fields.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { VesselRecord } from '../records'

interface VesselRowProps {
  vessel: VesselRecord
  onPress(vessel: VesselRecord): void
}

/**
 * A missing or empty number leaves neither its label nor a gap. An imo of 9000001 without an mmsi
 * gives 'IMO: 9000001', and without both the result is empty text.
 */
export const vesselNumbers = ({ imo, mmsi }: Pick<VesselRecord, 'imo' | 'mmsi'>) =>
  [imo && `IMO: ${imo}`, mmsi && `MMSI: ${mmsi}`].filter(Boolean).join('   ')

/** A ship that a search has found. */
export function VesselRow({ vessel, onPress }: VesselRowProps) {
  // Empty text counts as false below, so a ship without numbers gets no second line, and the name
  // stands alone in the middle.
  const numbers = vesselNumbers(vessel)
  return (
    <Touchable style={styles.row} onPress={() => onPress(vessel)}>
      <Picture source={images.icon.search} size={18} tintColor={AppColors.lightGrey} />
      <CountryFlag code={vessel.country_code} size={24} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textNormalBlack}>
          {vessel.name_of_ship}
        </Text>
        {numbers ? (
          <Text numberOfLines={1} style={textSmallGrey}>
            {numbers}
          </Text>
        ) : null}
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_least,
    minHeight: MySize(58),
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
})
