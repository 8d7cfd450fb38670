import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { BottomSheet } from '@/components/overlay/BottomSheet'
import { LoadState } from '@/components/page/LoadState'
import { STORAGE_KEY_TOOLS_HISTORICAL_PORTS } from '@/components/select/CommonSelectPortStore'
import { openPortPicker } from '@/components/select/PortPickerModal'
import { translate } from '@/i18n/translate'
import { DistanceLegDetails } from './DistanceLegDetails'
import type { DistanceTableStore, RoutePort } from './DistanceTableStore'

interface Props {
  store: DistanceTableStore
}

const PortLine = observer(function PortLine({
  store,
  stop: { port },
  index,
}: Props & { stop: RoutePort; index: number }) {
  return (
    <View style={styles.port}>
      <Text style={styles.number}>{index + 1}</Text>
      {port.countryCode && <CountryFlag code={port.countryCode} style={styles.flag} />}
      <Text style={styles.name}>{port.display}</Text>
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${port.display}`}
        imageStyle={styles.delete}
        onPress={() => store.removePort(index)}
      />
    </View>
  )
})

/** Where it rests, below the map. */
export const useSheetTop = () => useWindowDimensions().height * 0.36

/** The ports of the route with the legs between them, over the lower part of the map. */
export const DistanceTableSheet = observer(function DistanceTableSheet({ store }: Props) {
  const rest = useSheetTop()
  const { stops, legs, route } = store
  const add = async () => {
    const port = await openPortPicker({ historyKey: STORAGE_KEY_TOOLS_HISTORICAL_PORTS })
    if (port) store.addPort(port)
  }
  return (
    <BottomSheet snapPonits={[MySize(24), rest]}>
      <View style={styles.list}>
        {stops.map((stop, index) => {
          const leg = legs[index]
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a route may call at a port twice
            <View key={index} style={styles.stop}>
              <PortLine store={store} stop={stop} index={index} />
              {leg && <DistanceLegDetails {...leg} portIndex={index} store={store} />}
            </View>
          )
        })}
        {store.getPortCount() > 1 && !route.data && <LoadState store={route}>{() => null}</LoadState>}
        <AddButton title={translate('lang_add_port')} onPress={() => void add()} />
      </View>
    </BottomSheet>
  )
})

const styles = StyleSheet.create({
  list: {
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    paddingTop: 0,
    paddingBottom: MySize(40),
  },
  stop: { gap: AppDimens.space_min },
  port: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 40 },
  number: {
    width: MySize(20),
    height: MySize(20),
    borderRadius: MySize(10),
    overflow: 'hidden',
    lineHeight: MySize(20),
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
  flag: { width: 24, height: 16 },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  delete: { width: 20, height: 20 },
})
