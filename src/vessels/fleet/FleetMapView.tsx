/*
 * Keeps the company's or guest's ships in one `Loaded` and hands them to `FleetMap`. Opening the
 * page loads them and then centres the map on the first; a reconnect, a sign-in or a fleet change
 * loads again without moving the map.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onEvent, onOpen, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FleetMap, type FleetMapHandle } from './FleetMap'
import { ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from './FleetVessel'
import { getFleetShips } from './ownFleet'

/** Where the ships of the user's company are, or those that a guest has posted. It opens at the first one. */
export default observer(function FleetMapView({ navigation }: { navigation: ScreenNavigation }) {
  const [fleet] = useState(() => new Loaded(getFleetShips))
  const map = useRef<FleetMapHandle>(null)
  const load = async () => {
    const ships = await fleet.load()
    if (fleet.status === 'failed') Toast.fail(fleet.errorMessage, Toast.LONG)
    return ships ?? []
  }
  useRefresh(async () => {
    // A failed or empty load comes as `[]`, and the default `{}` keeps the destructuring from
    // throwing. The map then stays where it is, as it does when the first ship has no position.
    const [{ lon, lat } = {}] = await load()
    if (lon !== undefined && lat !== undefined) map.current?.setCenterCoordinate([lon, lat])
  }, onOpen)
  useRefresh(load, onReconnect, onSignIn, onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS))
  return <FleetMap ref={map} navigation={navigation} curVessel={fleet.data} />
})
