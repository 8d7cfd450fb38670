/*
 * Draws the bar of actions below a ship: her port calls, one action for the user's fleet, and
 * similar ships for sale. `VesselActions` reads the ship from the details store, while
 * `FleetAction` follows the `step` of the fleet store and shows a single button to match. Pressing
 * one navigates, opens the position form or adds the ship to the fleet.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { CharteringTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { onEvent, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { getSNPVesselTypeBySector } from '../ais/AISFormatters'
import { type FleetVessel, ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from '../fleet/FleetVessel'
import { openPositionForm } from '../fleet/OpenPositionForm'
import type { VesselDetailsStore } from './VesselDetailsStore'

interface ActionProps {
  icon: PictureSource
  title: string
  disabled?: boolean
  onPress(): void
}

/**
 * `disabled` both blocks the press and fades the button, so a waiting action keeps its place in
 * the bar.
 */
const Action = ({ icon, title, disabled, onPress }: ActionProps) => (
  <Touchable disabled={disabled} style={[styles.action, disabled && styles.waiting]} onPress={onPress}>
    <Picture source={icon} size={MySize(22)} tintColor={AppColors.baseColor} />
    <Text numberOfLines={2} style={styles.text} maxFontSizeMultiplier={1.3}>
      {title}
    </Text>
  </Touchable>
)

interface VesselActionsProps {
  store: VesselDetailsStore
  fleet: FleetVessel
  navigation: ScreenNavigation
}

/**
 * An observer of its own, so a change of `step` redraws this button without the rest of the bar.
 */
const FleetAction = observer(function FleetAction({ fleet, navigation }: Omit<VesselActionsProps, 'store'>) {
  // The step depends on the user and on the fleet, so it is loaded again after signing in, after
  // reconnecting and when a ship was added or updated.
  useRefresh(() => fleet.load(), onSignIn, onReconnect, onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS))
  const { step, vesselId, own } = fleet
  const { tools } = images
  // Hands on the id from the fleet store, so that the search for cargo opens with this ship
  // chosen.
  if (step === 'findCargo')
    return (
      <Action
        icon={tools.tools_find_cargo()}
        title={translate('TL_Find_Cargo')}
        onPress={() =>
          navigation.navigate('CharteringNavigator', {
            selectedTab: CharteringTabArray.foundTab,
            defaultVesselId: vesselId,
          })
        }
      />
    )
  // The form needs the user's own entry of the ship; without one the press does nothing.
  if (step === 'update')
    return (
      <Action
        icon={tools.tools_update_position()}
        title={translate('TL_Update_Position')}
        onPress={() => own && openPositionForm(own)}
      />
    )
  // Covers all remaining steps with one look: 'wait' disables it, 'signIn' leads to the login, and
  // any other step adds the ship.
  return (
    <Action
      icon={tools.tools_add()}
      title={translate('TL_My_Fleet')}
      disabled={step === 'wait'}
      onPress={() => (step === 'signIn' ? navigation.navigate('login') : void fleet.addFleet())}
    />
  )
})

/** What can be done with the ship that is shown. */
export const VesselActions = observer(function VesselActions({
  store,
  fleet,
  navigation,
}: VesselActionsProps) {
  const { vessel, shown } = store
  // May be a string, a list or undefined, which is why it is flattened below: "TANKER" becomes
  // ['TANKER'], "DRY, OSV" becomes ['DRY BULK', 'OFFSHORE'], and an unknown sector gives an empty
  // list.
  const sector = getSNPVesselTypeBySector(vessel.sector)
  // Port calls need the ship's id, so that action waits for it. The ship type comes from `shown`
  // and is added to a copy of the record.
  return (
    <View style={styles.bar}>
      <Action
        icon={images.tools.tools_port_calls()}
        title={translate('TL_Port_Calls')}
        disabled={!vessel.vessel_id}
        onPress={() =>
          navigation.navigate('PortCallsScreen', {
            tabIndex: 0,
            item: { ...vessel, vesselType: shown?.vesselType },
          })
        }
      />
      <FleetAction fleet={fleet} navigation={navigation} />
      <Action
        icon={images.tools.tools_similar_ships()}
        title={translate('TL_Similar_Vessels')}
        onPress={() => navigation.navigate('VesselOnSale', { vesselTypes: sector ? [sector].flat() : [] })}
      />
    </View>
  )
})

/**
 * `flex: 1` gives the three actions equal widths, and a minimum height instead of a fixed one
 * leaves room for titles of two lines.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: AppColors.white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    minHeight: MySize(62),
    paddingHorizontal: AppDimens.space_4,
  },
  waiting: { opacity: 0.4 },
  text: { ...textSmallBlack, textAlign: 'center' },
})
