/*
 * Draws one search hit: a port as a plain field row, a vessel as a block with name, flag, type and
 * numbers. Both report a press through the same callback, and the caller knows which hit it was.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { type Hit, isPort } from './hits'

export interface VesselPortResultRowProps {
  hit: Hit
  /**
   * Gets no hit: the caller binds its own.
   */
  onPress(): void
}

/** A vessel or a port that was found. */
export const VesselPortResultRow = observer(function VesselPortResultRow({
  hit,
  onPress,
}: VesselPortResultRowProps) {
  // Returning here also narrows the type, so the lines below may read the fields of a vessel.
  if (isPort(hit)) return <FieldRow frame="line" value={hit.portName} end="none" onPress={onPress} />
  // Without the defaults, a number that is undefined would print as "undefined"; now its label
  // stands alone.
  const { nameOfShip, country_code, shipType, imo = '', mmsi = '' } = hit
  return (
    <Touchable style={styles.vessel} onPress={onPress}>
      <View style={styles.head}>
        <Text style={styles.name}>{nameOfShip}</Text>
        <CountryFlag code={country_code} style={styles.flag} />
      </View>
      {shipType ? <Text style={textSmallGrey}>{shipType}</Text> : null}
      <Text style={textSmallGrey}>{`IMO: ${imo}   MMSI: ${mmsi}`}</Text>
    </Touchable>
  )
})

/**
 * The name may shrink, so a long one leaves room for the flag.
 */
const styles = StyleSheet.create({
  vessel: {
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
  flag: { width: 24, height: 16 },
})
