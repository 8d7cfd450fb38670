import { StyleSheet, Text, View } from 'react-native'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { CardPort } from '../records'

const Port = ({ port }: { port: CardPort }) => (
  <View style={styles.port}>
    {port.code2d ? <CountryFlag code={port.code2d} size={MySize(16)} /> : null}
    <Text style={styles.name} numberOfLines={1}>
      {port.portName}
    </Text>
  </View>
)

/** A port, or the way from one to another. */
export function CardPortsRow({ ports: [from, to] = [] }: { ports?: CardPort[] }) {
  return (
    <View style={styles.row}>
      {from && <Port port={from} />}
      {to && (
        <>
          <Picture source={images.icon.return} size={MySize(16)} />
          <Port port={to} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  port: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: {
    flexShrink: 1,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
})
