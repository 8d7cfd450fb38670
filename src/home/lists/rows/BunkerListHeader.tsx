import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { BunkerPrices } from '../listTypes'

const Price = ({ grade, price, unit }: { grade: string; price?: string; unit?: string }) => (
  <View style={styles.price}>
    <Text style={textSmallGrey}>{grade}</Text>
    <Text style={styles.value}>{price ?? '--'}</Text>
    <Text style={textSmallGrey}>{unit}</Text>
  </View>
)

/** What bunkers cost at the port that the list is about. */
export const BunkerListHeader = ({ prices }: { prices: BunkerPrices }) => (
  <View style={styles.header}>
    <View style={styles.port}>
      <View style={styles.name}>
        <CountryFlag code={prices.countryCode} size={20} style={styles.flag} />
        <Text style={styles.value}>{prices.departurePort}</Text>
      </View>
      {prices.arrivalPort ? <Text style={textNormalBlack}>{prices.arrivalPort}</Text> : null}
      <Text style={textSmallGrey}>{format(prices.departureDate)}</Text>
    </View>
    <Price grade={`IFO ${prices.IFOFirst ?? ''}`} price={prices.priceFirst} unit={prices.unitFirst} />
    <Price grade={`IFO ${prices.IFOSecond ?? ''}`} price={prices.priceSecond} unit={prices.unitSecond} />
    <Price grade={`MGO ${prices.MGO ?? ''}`} price={prices.priceMGO} unit={prices.unitSGMO} />
  </View>
)

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  port: { flex: 1.4, gap: AppDimens.space_2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  flag: { height: 14 },
  price: { flex: 1, gap: AppDimens.space_2 },
  value: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
})
