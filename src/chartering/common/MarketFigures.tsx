import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { CargoApi } from '../api/CargoApi'

/** Without a count nothing is known yet. */
const Figure = ({ count, name }: { count?: number; name: string }) => (
  <View style={styles.figure}>
    <Text style={styles.count}>{count?.toLocaleString('en-US') ?? EMPTY_PLACEHOLDER}</Text>
    <Text style={styles.name}>{name}</Text>
  </View>
)

/** How much there is on the market, on a dark page. */
export const MarketFigures = observer(function MarketFigures({ style }: { style?: StyleProp<ViewStyle> }) {
  const [numbers] = useState(() => new Loaded(CargoApi.getNumbers))
  useRefresh(numbers.load, onOpen, onReconnect)
  const { data, hasLoaded } = numbers
  const countOf = (count = 0) => (hasLoaded ? count : undefined)
  return (
    <View style={[styles.figures, style]}>
      <Figure count={countOf(data?.shipOwners)} name={translate('CH_online_shipowners_new')} />
      <Figure count={countOf(data?.openTonnages)} name={translate('CH_open_Tonages')} />
      <Figure count={countOf(data?.openCargoes)} name={translate('CH_available_cargos_new')} />
    </View>
  )
})

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: AppDimens.space_min },
  figure: { flex: 1, alignItems: 'center', gap: AppDimens.space_2 },
  count: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  name: { ...textSmallWhite, textAlign: 'center' },
})
