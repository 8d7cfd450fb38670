import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { FlagView } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import type { PlaceOfCall } from '../records'

const Place = ({ place }: { place?: PlaceOfCall }) => (
  <View style={styles.place}>
    {place?.countryCode2d ? <FlagView code={place.countryCode2d} style={styles.flag} /> : null}
    <Text numberOfLines={2} style={styles.name}>
      {place?.portName || EMPTY_PLACEHOLDER}
    </Text>
  </View>
)

/** From port to port; the port of delivery alone, where a vessel is hired. */
export const RouteLine = ({ from, to }: { from?: PlaceOfCall; to?: PlaceOfCall }) => (
  <View style={styles.line}>
    <Place place={from} />
    {to && (
      <>
        <Text style={textNormalGrey}>→</Text>
        <Place place={to} />
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space_min },
  place: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: AppDimens.space_4 },
  flag: { width: 16, height: 12 },
  name: { ...textNormalBlack, flexShrink: 1 },
})
