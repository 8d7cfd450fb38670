/*
 * Shows a map of two fixed ships, a port and a route, with two buttons below it. The ships, port
 * and route go in as props, while the buttons start and stop the scan through the map's handle.
 */
import { useRef } from 'react'
import { View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Position } from '@/platform/mapParts'
import type { FleetShip } from './CharteringFleetApi'
import { FleetMap, type FleetMapHandle } from './FleetMap'

/**
 * Has `navigate` alone, which does nothing; the cast hides that any other method is absent.
 */
const navigation = { navigate() {} } as unknown as ScreenNavigation

/**
 * The index spreads the ships: the first lies at 104, 3 heading 60, the second at 108, 6 heading
 * 150, on the second point of the route.
 */
const ships: FleetShip[] = [
  { vesselId: '504100000000000001', vesselName: 'SILVER PLOVER', vesselType: 'DRY BULK' },
  { vesselId: '504100000000000002', vesselName: 'CALM MERIDIAN', vesselType: 'TANKER' },
].map((ship, index) => ({
  ...ship,
  lon: 104 + index * 4,
  lat: 3 + index * 3,
  hdg: 60 + index * 90,
  shipOwnerName: 'Northern Lantern Shipping Pte. Ltd.',
  destinationPort: 'SINGAPORE',
}))

const route: Position[] = [
  [103.8, 1.2],
  [108, 6],
  [113, 17],
  [120, 24],
]

/** Ships around a port, and the look for them. */
function Matched() {
  // Null until the map has mounted, hence the `?.` in both buttons.
  const map = useRef<FleetMapHandle>(null)
  return (
    <View style={{ height: 700 }}>
      <FleetMap
        ref={map}
        navigation={navigation}
        curVessel={ships}
        port={{ lon: 103.8, lat: 1.2 }}
        route={route}
      />
      <ActionBar
        actions={[
          { title: 'Stop', onPress: () => map.current?.stopScan() },
          { title: 'Look', onPress: () => map.current?.startScan() },
        ]}
      />
    </View>
  )
}

export const samples = { FleetMap: Matched }
