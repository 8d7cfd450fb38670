/*
 * Lists the ships bound for one port, with a row for port and period, a bar of ship filters, and a
 * head with the count and the sort order. The views hold no state: what the user picks goes to the
 * store's change, and the new filter and pages come back through the observed store. Pressing a
 * ship opens its details by id and type.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CallsFilterRow } from './CallsFilterRow'
import { ExpectedCallRow } from './ExpectedCallRow'
import type { PortCallsStore } from './PortCallsStore'
import { ShipFilterBar } from './ShipFilterBar'

/** How many ships are expected, and which of them come first. */
const ListHead = observer(function ListHead({ store }: { store: PortCallsStore }) {
  // True lights the upper arrow. A press then sends false, and the lower one lights instead.
  const { etaUP } = store.filter
  // Undefined until a count is there, which leaves the text empty; a count of 0 is shown. The
  // empty Text still takes part in the layout and keeps the sort button on the right.
  const { futurePortCallsOnPortNumb: count } = store
  // The number stands between two phrases, so each language can put words on either side of it.
  const [before, after] = [translate('TL_PortCalls_Records_start'), translate('TL_PortCalls_Records')]
  const color = (isUsed: boolean) => (isUsed ? AppColors.baseColor : AppColors.lightGrey)
  return (
    <View style={styles.head}>
      <Text style={textSmallGrey}>{count === undefined ? '' : `${before}${count}${after}`}</Text>
      <Touchable hitSlop={8} style={styles.sort} onPress={() => store.change({ etaUP: !etaUP })}>
        <Text style={textSmallBlack}>{translate('TL_PortCalls_ETA')}</Text>
        <View>
          <Picture source={images.icon.icon_triangle_nor} size={14} tintColor={color(etaUP)} />
          <Picture
            source={images.icon.icon_triangle_nor_down}
            size={14}
            tintColor={color(!etaUP)}
            style={styles.lower}
          />
        </View>
      </Touchable>
    </View>
  )
})

interface PortCallsByPortViewProps {
  store: PortCallsStore
  navigation: ScreenNavigation
}

/** The ships that are on their way to a port. */
export const PortCallsByPortView = observer(function PortCallsByPortView({
  store,
  navigation,
}: PortCallsByPortViewProps) {
  // change leaves the store here and is handed on as a bare function, so it must not depend on
  // `this`. It has to accept a whole filter from CallsFilterRow as well as a single field from the
  // ship bar or the sort button.
  const { calls, filter, change } = store
  // refresh is passed on without its pages object too, and has to be bound in the same way.
  useRefresh(calls.refresh, onOpen)
  return (
    <>
      <View style={styles.top}>
        <CallsFilterRow isAhead filter={filter} onFilter={change} />
      </View>
      <ShipFilterBar chosen={filter} onChoose={(kind, values) => change({ [kind]: values })}>
        <ListHead store={store} />
        <PagesList
          pages={calls}
          renderItem={(call) => (
            <ExpectedCallRow
              call={call}
              onPress={() =>
                navigation.navigate('MapVesselDetailsNewScreen', {
                  item: { vesselId: call.vesselId, vesselType: call.vesselType },
                })
              }
            />
          )}
        />
      </ShipFilterBar>
    </>
  )
})

/**
 * The arrow pictures are 14 high, and the lower one is pulled up by 8 to close the space between
 * them.
 */
const styles = StyleSheet.create({
  top: {
    paddingHorizontal: AppDimens.space_small,
    paddingTop: AppDimens.space_least,
    backgroundColor: AppColors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: AppDimens.space_small,
  },
  sort: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_2 },
  // The two arrows are one sign.
  lower: { marginTop: -8 },
})
