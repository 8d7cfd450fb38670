/*
 * Draws the two lines that name a ship: flag, name and age of its position above, sector and IMO
 * number below. The record is preferred for the name, with the caller's as a stand-by, so the
 * heading can be drawn while the record is loading. typeName turns the sector's key into words for
 * the second line.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { timeSince } from '@/common/timeSince'
import { getVesselType } from '@/common/VesselTypes'
import { FlagView } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { OTHER } from '../map/constants'
import type { VesselRecord } from '../records'

interface VesselHeadingProps {
  /**
   * The type is left out because it comes in its own property, which callers can fill before the
   * record is there.
   */
  vessel: Omit<VesselRecord, 'vesselType'>
  /** Until the record has come. */
  name?: string
  /** Its sector. */
  type?: string
  /** When its position was reported. */
  time?: string | number
}

/** The name of a sector of the map. */
export function typeName(type?: string) {
  // Two keys mean the same sector here, the map's own and the 'OTHERS' that the panel sets when a
  // record has no category.
  if (type === OTHER || type === 'OTHERS') return translate('TL_Vessel_Type_Other')
  const names: Record<string, string | undefined> = { ...getVesselType(), YACHT: translate('SP_yacht') }
  // A key that has no name is shown as it is, while a missing or empty one gives the placeholder.
  return names[type ?? ''] ?? (type || EMPTY_PLACEHOLDER)
}

/** Which ship it is, and how old its position is. */
export const VesselHeading = observer(function VesselHeading({
  vessel,
  name,
  type,
  time,
}: VesselHeadingProps) {
  // The caller's name is used when the record's is undefined. If that is missing or empty too, the
  // placeholder is shown.
  const { name_of_ship = name || EMPTY_PLACEHOLDER, exname, imo, country_code } = vessel
  return (
    <View>
      <View style={styles.line}>
        <FlagView code={country_code} size={24} />
        <Text numberOfLines={1} accessibilityRole="header" style={styles.name}>
          {exname ? `${name_of_ship} (ex. name: ${exname})` : name_of_ship}
        </Text>
        <Text style={textSmallGrey}>{timeSince(time)}</Text>
      </View>
      <Text numberOfLines={1} style={styles.type}>
        {imo ? `${typeName(type)} (IMO: ${imo})` : typeName(type)}
      </Text>
    </View>
  )
})

/**
 * The 24 in the type's margin is the width given to the flag. With the gap added, the type starts
 * right under the name.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textMiddleBlack, flex: 1, fontWeight: AppDimens.weight_700 },
  type: { ...textSmallGrey, marginTop: AppDimens.space_2, marginLeft: 24 + AppDimens.space_min },
})
