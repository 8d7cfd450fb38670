import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FixedFormat } from '@/common/numbers'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { bottomViewStyle, textMiddleBlack, textNormalGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { MapboxComponent } from '../MapboxComponent'
import { timeText } from './DistanceLegDetails'
import { DistanceTableSheet, useSheetTop } from './DistanceTableSheet'
import { DistanceTableStore } from './DistanceTableStore'

const Summary = observer(function Summary({ store }: { store: DistanceTableStore }) {
  const { bottom } = useSafeAreaInsets()
  const amounts = [
    FixedFormat(store.totalDistance) + translate('lang_unit_name_nm'),
    timeText(store.totalHours / 24, 'quotation_text_days'),
  ]
  return (
    <View style={[styles.summary, { paddingBottom: bottom + AppDimens.space_small }]}>
      {store.getPortCount() < 2 ? (
        <Text style={styles.tip}>{translate('must_choose_more_than_one_port')}</Text>
      ) : (
        <>
          <Text style={textNormalGrey}>{translate('Total')}</Text>
          {store.route.data &&
            amounts.map((amount) => (
              <Text key={amount} style={styles.amount}>
                {amount}
              </Text>
            ))}
        </>
      )}
    </View>
  )
})

/** Tells how far it is by sea along a route of ports, and how long that takes. */
export default observer(function DistanceTableScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const [store] = useState(() => new DistanceTableStore())
  const mapHeight = useSheetTop() + AppDimens.space
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('lang_distance_table')} navigation={navigation} />
      <View style={styles.screen}>
        <View style={{ height: mapHeight }}>
          <MapboxComponent annotation={store.places} waypoints={store.route.data?.Waypoints} />
        </View>
        <DistanceTableSheet store={store} />
      </View>
      <Summary store={store} />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1 },
  summary: {
    ...bottomViewStyle,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 56,
  },
  tip: { ...textNormalGrey, flex: 1, textAlign: 'center' },
  amount: { ...textMiddleBlack, fontWeight: AppDimens.weight_700 },
})
