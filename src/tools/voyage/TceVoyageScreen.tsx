/*
 * Shows the voyage on a map, with its ports in a panel below and a button that opens the list to
 * change them. It only reads TcePortStore, so map, lines and button title follow as soon as
 * savePorts has taken a list over.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { FixedFormat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { MapboxComponent } from '../MapboxComponent'
import { type PortStop, TcePortStore } from './TcePortStore'

/** A port, and how far and in which way the vessel sails on. */
const PortLine = observer(function PortLine({ stop, index }: { stop: PortStop; index: number }) {
  // A leg has the index of the port it leaves. The last port has none, so only its name is shown.
  const leg = TcePortStore.legs[index]
  // Whatever is not "Laden", undefined included, counts as ballast, as in PortCall.
  const sails = translate(stop.LegType === 'Laden' ? 'TL_tce_sails_laden' : 'TL_tce_sails_ballast')
  return (
    <View style={styles.port}>
      <Text style={styles.name}>{`${index + 1}. ${stop.port?.display}`}</Text>
      {leg && (
        <Text style={textSmallGrey}>
          {`${sails} · ${FixedFormat(leg.Distance)} ${translate('lang_unit_name_nm')} · ${stop.Speed} ${translate('TL_kn')}`}
        </Text>
      )}
    </View>
  )
})

/** Where the voyage leads. */
export const TceVoyageScreen = observer(function TceVoyageScreen({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  // `places` skips ports without a known position, so the map may mark fewer ports than the panel
  // lists.
  const { Ports, places, waypoints } = TcePortStore
  const edit = () => navigation.navigate('TcePortListNav')
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <MapboxComponent annotation={places} waypoints={waypoints} />
      </View>
      <View style={styles.panel}>
        {Ports.length > 1 && (
          <ScrollView style={styles.ports}>
            {Ports.map((stop, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a voyage may call at a port twice
              <PortLine key={index} stop={stop} index={index} />
            ))}
          </ScrollView>
        )}
        <BottomButtonBar
          title={translate(Ports.length > 1 ? 'lang_port_list' : 'lang_add_port')}
          onPress={edit}
        />
      </View>
    </View>
  )
})

/**
 * The panel takes at most half of the height. Its list may shrink but not grow, so many ports
 * scroll instead of pushing the button out.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: { maxHeight: '50%', backgroundColor: AppColors.white },
  ports: { flexGrow: 0, flexShrink: 1, paddingHorizontal: AppDimens.space_small },
  port: { gap: AppDimens.space_2, paddingVertical: AppDimens.space_min },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
