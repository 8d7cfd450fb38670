import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onEvent, onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { CharteringFleetApi } from './CharteringFleetApi'
import { FleetMap, type FleetMapHandle } from './FleetMap'
import { ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from './FleetVessel'

/** Where the ships of the user's company are. It opens at the first one. */
export default observer(function FleetMapView({ navigation }: { navigation: ScreenNavigation }) {
  const [fleet] = useState(() => new Loaded(CharteringFleetApi.getFleetListForAISInfo))
  const map = useRef<FleetMapHandle>(null)
  const load = async () => {
    const found = await fleet.load()
    if (fleet.status === 'failed') Toast.fail(fleet.errorMessage, Toast.LONG)
    return found?.fleetItems ?? []
  }
  useRefresh(async () => {
    const [{ lon, lat } = {}] = await load()
    if (lon !== undefined && lat !== undefined) map.current?.setCenterCoordinate([lon, lat])
  }, onOpen)
  useRefresh(load, onReconnect, onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS))
  return <FleetMap ref={map} navigation={navigation} curVessel={fleet.data?.fleetItems} />
})
