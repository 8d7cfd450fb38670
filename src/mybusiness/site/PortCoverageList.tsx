/*
 * Draws the ports as plain rows of flag, country and port name, in the order given, with a
 * hairline above each row but the first.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import type { CoveragePort } from '../MiniSiteApi'

/** Where a company delivers. */
export const PortCoverageList = ({ ports }: { ports: readonly CoveragePort[] }) => (
  <View>
    {ports.map(({ countryName, countryCode, portName }, index) => (
      <View key={`${countryCode} ${portName}`} style={[styles.port, index > 0 && styles.line]}>
        <CountryFlag code={countryCode} style={styles.flag} />
        <Text style={styles.country}>{countryName}</Text>
        <Text style={styles.name}>{portName}</Text>
      </View>
    ))}
  </View>
)

/**
 * Country and port both have `flex: 1`, so they share the width beside the 20-point flag equally
 * and the port names line up from row to row.
 */
const styles = StyleSheet.create({
  port: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 40 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: AppColors.line },
  flag: { width: 20, height: 14 },
  country: { ...textNormalGrey, flex: 1 },
  name: { ...textNormalBlack, flex: 1 },
})
