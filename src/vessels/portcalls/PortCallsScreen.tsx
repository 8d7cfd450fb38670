/*
 * Shows port calls in two tabs, by port and by vessel, each fed by a store that the screen creates
 * and hands to its view. The route parameters pick the opening tab and may bring a ship, which
 * goes to the vessel store on opening. The port tab is offered only once the loaded switch permits
 * it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { TABS_HEIGHT } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { Room } from '@/components/page/Room'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { TabPager } from '@/kit/page/TabPager'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { PortCallsByPortView } from './PortCallsByPortView'
import { PortCallsByVesselView } from './PortCallsByVesselView'
import { PortCallsStore } from './PortCallsStore'
import { type CallingVessel, VesselCallsStore } from './VesselCallsStore'

/**
 * Positions in the tabs array below. A port tab that is not offered leaves false in its slot, so
 * the vessel tab keeps index 1.
 */
const BY_PORT = 0
const BY_VESSEL = 1

export interface PortCallsParams {
  /** Where it opens; with a ship, always at that ship. */
  tabIndex?: number
  item?: CallingVessel
}

/** Which ships a port expects, and where a ship has called. */
export default observer(function PortCallsScreen({
  navigation,
  route,
}: ScreenProps<PortCallsParams | undefined>) {
  const { item, tabIndex = BY_VESSEL } = route.params ?? {}
  // The initialiser runs on the first render only, so both stores keep what they have loaded
  // across renders.
  const [atPort] = useState(() => new PortCallsStore())
  const [ofVessel] = useState(() => new VesselCallsStore())
  useRefresh(() => {
    void atPort.loadPortCallSwitch()
    // A ship without an id is not handed on, though any item makes the vessel tab the first.
    if (item?.vessel_id) ofVessel.show(item)
  }, onOpen)
  return (
    <>
      <HeaderBar title={translate('TL_Port_Calls')} navigation={navigation} />
      <Room store={atPort.portCallSwitch} height={TABS_HEIGHT + AppDimens.line} />
      <TabPager
        initialPage={item ? BY_VESSEL : tabIndex}
        tabs={[atPort.showByPort && translate('TL_PortCalls_By_Port'), translate('TL_PortCalls_By_Vessel')]}
        renderTabPage={(page) =>
          page === BY_PORT ? (
            <PortCallsByPortView store={atPort} navigation={navigation} />
          ) : (
            <PortCallsByVesselView store={ofVessel} navigation={navigation} />
          )
        }
      />
    </>
  )
})
