import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import ShipSupplyNavigator from './ShipSupplyNavigator'

const HOME = { params: { selectedTab: ShipSupplyTabArray.homeTabSupply } }

/** The shop front, whichever tab was open last. */
export default function SSHomeScreen({ navigation }: ScreenProps) {
  return <ShipSupplyNavigator navigation={navigation} route={HOME} />
}
