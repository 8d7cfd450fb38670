/*
 * Draws the buttons below a ship on the map and decides by the intent what the first one does. A
 * `FleetVessel` kept for the life of the bar is loaded with the ship's id on opening, on return,
 * after signing in and after a ship was saved. Its `own` tells whether the first button has
 * something to work on, and its `step` whether the search for cargo is offered beside it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ButtonPairBar } from '@/components/named/ButtonPairBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { CharteringTabArray } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FleetVessel, ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from '../fleet/FleetVessel'
import { openPositionForm } from '../fleet/OpenPositionForm'

/** What the user has come to do with a ship. */
export const VesselIntent = {
  UPDATE_VESSEL: 'UPDATE_VESSEL',
  OPEN_VESSEL: 'OPEN_VESSEL',
  POST_MY_CARGO: 'POST_MY_CARGO',
} as const
export type VesselIntent = keyof typeof VesselIntent

/**
 * Typed over all intents, so that a new one without a title does not compile.
 */
const TITLES: Record<VesselIntent, string> = {
  UPDATE_VESSEL: 'CH_update_vessel',
  OPEN_VESSEL: 'CH_button_open_vessel',
  POST_MY_CARGO: 'CH_mobile_post_my_cargo',
}

interface MapSearchActionBarProps {
  intent: VesselIntent
  vesselId?: string
  navigation: ScreenNavigation
}

export const MapSearchActionBar = observer(function MapSearchActionBar({
  intent,
  vesselId,
  navigation,
}: MapSearchActionBarProps) {
  const [fleet] = useState(() => new FleetVessel())
  useRefresh(
    () => fleet.load(vesselId),
    onOpen,
    onReturn(navigation),
    onSignIn,
    onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS),
  )
  const entry = fleet.own
  const act = () => {
    // Comes before the look at `entry`, since posting a cargo needs neither a ship nor a login
    // here.
    if (intent === 'POST_MY_CARGO') return navigation.navigate('MatchedVesselsScreen', { vesselType: '' })
    // Without an entry, this is reached only by guests, as the button is disabled for users who
    // are signed in. Signing in loads the fleet again.
    if (entry) openPositionForm(entry, intent)
    else if (!currentUser.isLogin) navigation.navigate('login')
  }
  return (
    <ButtonPairBar
      primaryTitle={translate(TITLES[intent])}
      disabledPrimaryButton={intent !== 'POST_MY_CARGO' && currentUser.isLogin && !entry}
      onPrimaryButtonPress={act}
      hideSecondaryButton={fleet.step !== 'findCargo'}
      secondaryTitle={translate('CH_find_cargo')}
      onSecondaryButtonPress={() =>
        navigation.navigate('CharteringNavigator', {
          selectedTab: CharteringTabArray.foundTab,
          defaultVesselId: vesselId,
        })
      }
    />
  )
})
