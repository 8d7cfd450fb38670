import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onEvent, onOpen, onReconnect, useRefresh } from '@/rfq'
import { CharteringFleetApi } from './CharteringFleetApi'
import { FleetMap, type FleetMapHandle } from './FleetMap'
import { ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from './FleetVessel'

/** Where the ships of the user's company are. It opens at the first one. */
export default observer(function FleetMapView({ navigation }: { navigation: ScreenNavigation }) {
  const [fleet] = useState(() => new Loaded(CharteringFleetApi.getFleetListForAISInfo))
  const map = useRef<FleetMapHandle>(null)
  useRefresh(async () => {
    const found = await fleet.load()
    const { lon, lat } = found?.fleetItems[0] ?? {}
    if (lon !== undefined && lat !== undefined) map.current?.setCenterCoordinate([lon, lat])
  }, onOpen)
  useRefresh(() => fleet.load(), onReconnect, onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS))
  return <FleetMap ref={map} navigation={navigation} curVessel={fleet.data?.fleetItems} />
})
