import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallWhite } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { CargoApi } from '../api/CargoApi'

const Figure = ({ count = 0, name }: { count?: number; name: string }) => (
  <View style={styles.figure}>
    <Text style={styles.count}>{count.toLocaleString('en-US')}</Text>
    <Text style={styles.name}>{name}</Text>
  </View>
)

/** How much there is on the market, on a dark page. */
export const MarketFigures = observer(function MarketFigures({ style }: { style?: StyleProp<ViewStyle> }) {
  const [numbers] = useState(() => new Loaded(CargoApi.getNumbers))
  useRefresh(numbers.load, onOpen, onReconnect)
  const { shipOwners, openTonnages, openCargoes } = numbers.data ?? {}
  return (
    <View style={[styles.figures, style]}>
      <Figure count={shipOwners} name={translate('CH_online_shipowners_new')} />
      <Figure count={openTonnages} name={translate('CH_open_Tonages')} />
      <Figure count={openCargoes} name={translate('CH_available_cargos_new')} />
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
